/*
 * Handles battles whose outcome is worked out before they are shown, so that no request opens them
 * and the server first hears of them through End. Arena and duel name the same quest type, and
 * BattleKind.Of tells them apart by the room the player set out from; if neither room matches,
 * ArenaBattle comes first by name. Each End reads the opponent from GlobalVars, which must still
 * be the one that was fought.
 */
using static VIDA.Network;

namespace VIDA;

/// <summary>A battle that the machine fights out for both sides before it shows. Whoever leaves it only sees the result sooner.</summary>
internal abstract class KnownBattle(QuestTypes type) : BattleKind(type)
{
    /// <summary>
    /// Null means that leaving costs nothing, so there is nothing to ask.
    /// </summary>
    public override string? LeaveQuestion => null;
    /// <summary>
    /// With no request there is no answer either, and reply is not called from here.
    /// </summary>
    public override WebAPI? Start(BattleChoice choice, ResponseCallback reply) => null;
    public override void ShowStart(FlowNode_BattleUI ui, QuestParam quest) => ui.OnQuestStart_Arena();
}

internal sealed class ArenaBattle() : KnownBattle(QuestTypes.Arena)
{
    public override PlayerPartyTypes Party => PlayerPartyTypes.Arena;
    public override RestorePoints Room => RestorePoints.Arena;

    /// <summary>
    /// Without a rival there is nobody to report on, and null sends nothing. The missions go as one
    /// number each: with three missions, flags of 5 become 1, 0, 1.
    /// </summary>
    public override WebAPI? End(BattleEnd end) => GlobalVars.SelectedArenaPlayer.Get() is not { } rival ? null : new ReqBtlComEnd(
        rival.FUID, rival.ArenaRank, GameManager.Instance.Player.ArenaRank, end.Result, end.Record.drops ?? [], end.Record.item_steals ?? [],
        end.Record.gold_steals ?? [], end.Missions(end.Record.bonusFlags), end.Missions(end.Record.allBonusFlags), null, end.Record.used_items,
        end.Scene.SubmitArenaResultCallback, BtlEndTypes.colo, end.Trophies, end.Bingo);

    public override void ShowVictory(FlowNode_BattleUI ui) => ui.OnArenaWin();
    public override void ShowDefeat(FlowNode_BattleUI ui, BattleCore battle, bool video) => Either(video, ui.OnArenaLoseVideoButton, ui.OnArenaLose);
    public override void ShowResult(FlowNode_BattleUI ui) => ui.OnResult_Arena();
}

internal sealed class DuelBattle() : KnownBattle(QuestTypes.Arena)
{
    public override PlayerPartyTypes Party => PlayerPartyTypes.Arena;
    /// <summary>
    /// The only thing that sets a duel apart from an arena battle when BattleKind.Of chooses.
    /// </summary>
    public override RestorePoints Room => RestorePoints.Duel;

    /// <summary>
    /// Sends the number of actions and DuelTop.SEED in place of the arena's loot and missions.
    /// ResultData must be there by now.
    /// </summary>
    public override WebAPI? End(BattleEnd end) => GlobalVars.SelectedDuelPlayer.Get() is not { } rival ? null : new ReqBtlDuelEnd(
        rival.Fuid, end.Result, end.Scene.ResultData!.ArenaActionCount, DuelTop.SEED, end.Trophies, end.Bingo, end.Scene.SubmitDuelResultCallback);

    public override void ShowVictory(FlowNode_BattleUI ui) => ui.OnDuelWin();
    /// <summary>
    /// Shows the same banner whether or not the quest has a film.
    /// </summary>
    public override void ShowDefeat(FlowNode_BattleUI ui, BattleCore battle, bool video) => ui.OnDuelLose();
    public override void ShowResult(FlowNode_BattleUI ui) => ui.OnResult_Duel();
}

/// <summary>An attack on a place that another guild holds.</summary>
internal sealed class GuildWarBattle() : KnownBattle(QuestTypes.GvG)
{
    public override PlayerPartyTypes Party => PlayerPartyTypes.GvG;
    public override RestorePoints Room => RestorePoints.GVG;
    /// <summary>
    /// End relies on this, as it reads the guild's id without a check.
    /// </summary>
    public override bool MayStart => GameManager.Instance.Player.PlayerGuild is { IsJoined: true };

    public override WebAPI? End(BattleEnd end)
    {
        // Both parties must be set before the battle ends. The player's guild is the attacker,
        // whichever side wins.
        var (own, guard) = (GlobalVars.GvGOffenseParty.Get()!, GlobalVars.GvGDefenseParty.Get()!);
        // Carries the health left to the units of both sides. npc_units gets one blank entry per
        // defending unit, so three defenders give three entries.
        var outcome = new JSON_GvGBattleEndParam
        {
            result = end.Result switch { BtlResultTypes.Win => "win", BtlResultTypes.Lose => "lose", _ => "" },
            units = Wounds(own, EUnitSide.Player),
            defense = new()
            {
                id = (int)guard.Id, win_num = guard.WinNum, units = Wounds(guard, EUnitSide.Enemy), npc_units = [.. guard.Units.Select(static _ => new JSON_GvGPartyNPC())],
            },
        };
        return new ReqGvGBattleExec(
            GlobalVars.GvGNodeId, GameManager.Instance.Player.PlayerGuild!.Gid, GlobalVars.GvGGroupId, outcome, end.Scene.SubmitGuildWarResultCallback);

        // Looks up each unit's final health by its side as well as the unit itself, and keeps the
        // order of the party.
        JSON_GvGPartyUnit[] Wounds(GvGParty party, EUnitSide side) =>
            [.. party.Units.Select(unit => new JSON_GvGPartyUnit { iid = unit.UniqueID, hp = end.Battle.GetGvGFinishHp(side, unit) })];
    }

    // Its own room tells how it went.
    public override void ShowVictory(FlowNode_BattleUI ui)
    {
    }

    /// <summary>
    /// Empty on purpose: without this override the inherited one would show the ordinary banner of
    /// defeat.
    /// </summary>
    public override void ShowDefeat(FlowNode_BattleUI ui, BattleCore battle, bool video)
    {
    }

    public override void ShowResult(FlowNode_BattleUI ui)
    {
        // Cleared before the result opens, so that what follows isn't taken for a replay.
        GlobalVars.GvGBattleReplay.Set(false);
        ui.OnResult_GvG();
    }
}
