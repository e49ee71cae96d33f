/*
 * Runs a raid boss battle on requests of its own, while inheriting from QuestBattle what it
 * doesn't override. The selected boss comes from RaidManager before the battle; once the server
 * has described the battle, TellBoss puts the boss's id, round and health into GlobalVars. End
 * takes the id from there, so TellBoss has to run before it. The reply to the end is stored in
 * GameManager before the scene goes on.
 */
using static VIDA.Network;

namespace VIDA;

/// <summary>A raid boss that the player has found, or helps others with.</summary>
internal class RaidBattle : QuestBattle
{
    public RaidBattle() : this(QuestTypes.Raid)
    {
    }

    protected RaidBattle(params QuestTypes[] types) : base(types)
    {
    }

    public override PlayerPartyTypes Party => PlayerPartyTypes.Raid;
    public override RestorePoints Room => RestorePoints.Raid;
    public override bool PaysSpoils => false;
    public override string? LeaveQuestion => "sys.CONFIRM_GIVEUP_RAID";
    public override string AbandonedNotice => "sys.ABANDONED_RAID";
    public override bool MayStart => Boss is not null;

    private static RaidBossData? Boss => RaidManager.Instance?.GetSelectedRaidBoss();

    /// <summary>
    /// Null, and so no request, if no boss is selected or the selected one has no RaidBossInfo.
    /// </summary>
    public override WebAPI? Start(BattleChoice choice, ResponseCallback reply) =>
        Boss is { RaidBossInfo: { } info } boss ? new ReqRaidBtlReq(boss.AreaId, info.BossId, info.Round, boss.OwnerUID, reply) : null;

    public override WebAPI Resume(long battle, ResponseCallback reply) => new ReqRaidBtlResume(battle, reply);

    /// <summary>
    /// A battle given up is sent with boss id 0 and without a boss unit, since no battle is at hand
    /// to take them from.
    /// </summary>
    public override WebAPI Abandon(long battle, ResponseCallback reply) => new ReqRaidBtlEnd(battle, BtlResultTypes.Retire, 0, null, null, reply);

    /// <summary>
    /// Sends the raid boss's unit, found among the enemies, along with the result; Enemys must be
    /// set by then.
    /// </summary>
    public override WebAPI? End(BattleEnd end) => new ReqRaidBtlEnd(
        end.Id, end.Result, GlobalVars.CurrentRaidBossId, end.Battle.Enemys!.Find(static unit => unit.IsRaidBoss), end.Record.used_items, www =>
        {
            // An unreadable body leaves an empty response rather than null. On an error the value
            // of an earlier battle stays.
            if (!IsError) GameManager.Instance.RaidBtlEndParam = FlowNode_Network.ReadBody<ReqRaidBtlEnd.Response>(www) ?? new();
            end.Scene.SubmitResultCallback(www);
        }, end.Record, end.Trophies, end.Bingo);

    public override void TellBoss(QuestParam quest, Json_BtlInfo info)
    {
        GlobalVars.CurrentRaidBossId.Set(info.boss_id);
        GlobalVars.CurrentRaidRound.Set(info.round);
        // Health counts as 0 when the server sends no boss_info.
        GlobalVars.CurrentRaidBossHP.Set(info.boss_info?.current_hp ?? 0);
    }

    protected override void ShowGoal(FlowNode_BattleUI ui) => ui.OnQuestStart_Raid();
    public override void ShowResult(FlowNode_BattleUI ui) => ui.OnResult_Raid();
    public override bool AlwaysHasResult(BattleCore.Record record) => true;
    public override bool ShowsLostBattle(QuestParam quest) => true;
}
