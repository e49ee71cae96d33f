using Content.Quests;

namespace Content.Battle;

internal static partial class Hud
{
    /// <summary>What comes after the last blow.</summary>
    private static void Ending(GameObject top, FlowNode_BattleUI ui)
    {
        (ui.Result, ui.PlayAgain) = ("Result", "PlayAgain");
        ui.Result_MP = ui.Result;
        OwnResult(top, ui.Result, Result.Path);
        (ui.Result_AdvanceBoss, ui.Result_GenesisBoss, ui.QuestStart_GenesisBoss) = (ui.Result, ui.Result, "QuestStart");
        (ui.QuestWin_AdvanceBoss, ui.QuestWin_GenesisBoss) = ("QuestWin", "QuestWin");
        Events.SagaRooms.AfterBattle(top, Local(top, ui.Result));
        OwnResult(top, ui.Result_PointQuest = "Result_PointQuest", Result.Path);
        Events.SagaRooms.AfterBattle(top, Local(top, ui.Result_PointQuest));
        (ui.Result_Arena, ui.Result_Duel) = ("Result_Arena", "Result_Duel");
        OwnResult(top, ui.Result_Arena, Arena.ArenaWindows.ResultPath);
        OwnResult(top, ui.Result_Duel, Arena.DuelResult.Path);
        OwnResult(top, ui.Result_Tower = "Result_Tower", Towers.TowerWindows.ResultPath);
        OwnResult(top, ui.Result_MultiTower = "Result_MultiTower", Towers.CrewTowerRoom.ResultPath);
        OwnResult(top, ui.Result_Raid = "Result_Raid", Raids.HuntRoom.ResultPath);
        OwnResult(top, ui.Result_GuildRaid = "Result_GuildRaid", Guilds.RaidRoom.ResultPath);
        OwnResult(top, ui.Result_GvG = "Result_GvG", Guilds.WarRoom.ResultPath);
        OwnResult(top, ui.Result_WorldRaid = "Result_WorldRaid", Raids.WorldRaidRoom.ResultPath);
        Again(top, ui);
    }

    /// <summary>The next try has the same party, but perhaps another unit lent to it.</summary>
    private static void Again(GameObject top, FlowNode_BattleUI ui)
    {
        var (support, state) = (top.Node<FlowNode_ChooseSupport>(), top.Node<FlowNode_BattleEndState>());
        Local(top, ui.PlayAgain).Link(support, "Choose");
        foreach (var (news, pin) in new[] { (Units.UnitList.SupportChosen, "Chosen"), (Units.UnitList.SupportEmptied, "Released"), (Units.UnitList.Closed, "Closed") })
            top.Hearing(news).Link(support, pin);
        support.Link("Done", state, "Accept");
        support.Link("Back", state, "Cancel");
    }
}
