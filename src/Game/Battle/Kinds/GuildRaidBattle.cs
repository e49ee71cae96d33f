/*
 * Runs a guild's raid battle against the server, from start or resumption to its end or surrender.
 * TellBoss stores the battle type and remaining turns from the server's answer in GlobalVars, and
 * IsPractice later reads that type to choose the texts, the banner and what End reports. The guild
 * is looked up afresh at each use, as the player may have left it in the meantime.
 */
using static VIDA.Network;

namespace VIDA;

/// <summary>The boss that a guild wears down together, or a practice fight against it.</summary>
internal sealed class GuildRaidBattle() : RaidBattle(QuestTypes.GuildRaid)
{
    public override PlayerPartyTypes Party => PlayerPartyTypes.GuildRaid;
    public override RestorePoints Room => RestorePoints.GuildRaid;
    public override string? LeaveQuestion => IsPractice ? "sys.CONFIRM_GIVEUP_PRACTICE" : "sys.CONFIRM_GIVEUP_GUILDRAID";
    public override string AbandonedNotice => "sys.ABANDONED_GUILDRAID";
    /// <summary>
    /// Start relies on this, as it uses the manager without a check.
    /// </summary>
    public override bool MayStart => Guild is not null && GuildRaidManager.Instance?.CurrentBossInfo is not null;
    /// <summary>
    /// A player outside the guild can't go on, so the open battle is given up through Abandon.
    /// </summary>
    public override bool MayResume => Guild is { IsJoined: true };
    private static PlayerGuildData? Guild => GameManager.Instance.Player.PlayerGuild;
    /// <summary>
    /// Any type but Main counts as practice. The answer holds only once TellBoss has stored the
    /// type of this battle.
    /// </summary>
    private static bool IsPractice => GlobalVars.CurrentBattleType != GuildRaidBattleType.Main;

    public override WebAPI? Start(BattleChoice choice, ResponseCallback reply) => GuildRaidManager.Instance!.StartRequest(reply);

    public override WebAPI Resume(long battle, ResponseCallback reply) =>
        Guild is { } guild ? new ReqGuildRaidBtlResume(guild.Gid, battle, reply) : base.Resume(battle, reply);

    /// <summary>
    /// Must work without a guild too, and then sends 0 as its id. Boss, turns and items stay blank
    /// because no battle has been played out here.
    /// </summary>
    public override WebAPI Abandon(long battle, ResponseCallback reply) =>
        new ReqGuildRaidBtlEnd(Guild?.Gid ?? 0, battle, BtlResultTypes.Retire, 0, 0, null, null, reply);

    public override WebAPI? End(BattleEnd end)
    {
        var (battle, record) = (end.Battle, end.Record);
        // The turns left are counted against the map's condition for defeat.
        int turns = battle.GetRemainingActionCount(battle.CurrentMap!.LoseMonitorCondition);
        return new ReqGuildRaidBtlEnd(
            Guild?.Gid ?? 0, end.Id, end.Result, GlobalVars.CurrentRaidBossId, turns, battle.Enemys!.Find(static unit => unit.IsRaidBoss),
            IsPractice ? null : record.used_items, www =>
            {
                // Stored before the scene's callback runs, so that it is there for what follows; a
                // failed request has no body to read.
                if (!IsError) GameManager.Instance.RecentGuildRaidBtlEndParam = FlowNode_Network.ReadBody<ReqGuildRaidBtlEnd.Response>(www);
                end.Scene.SubmitResultCallback(www);
            }, record, end.Trophies, end.Bingo);
    }

    public override void TellBoss(QuestParam quest, Json_BtlInfo info)
    {
        base.TellBoss(quest, info);
        GlobalVars.CurrentBattleType.Set((GuildRaidBattleType)info.battle_type);
        GlobalVars.CurrentGuildRaidTurnRemain.Set(info.turn);
    }

    public override void ShowResult(FlowNode_BattleUI ui) => ui.OnResult_GuildRaid();

    protected override void ShowGoal(FlowNode_BattleUI ui) => Either(IsPractice, ui.OnQuestStart_GuildRaidMock, ui.OnQuestStart_Raid);
}
