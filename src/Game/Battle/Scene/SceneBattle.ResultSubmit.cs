using Outcome = VIDA.BattleCore.QuestResult;

namespace VIDA;

// What the server is told of the battle.
public partial class SceneBattle
{
    /// <summary>Tells the server how the battle ended, once.</summary>
    public void SubmitResult()
    {
        if (mQuestResultSending) return;
        mQuestResultSending = true;
        if (Network.Mode == Network.EConnectMode.Offline) EndOffline();
        else if (mCurrentQuest!.IsScenario) SubmitScenarioResult(Core.BtlID);
        else SubmitBattleResult(Core.BtlID, mCurrentQuest);
    }

    /// <summary>A quest without a battle is won when its story was told.</summary>
    public void SubmitScenarioResult(long btlid)
    {
        Network.RequestAPI(new ReqBtlComEnd(btlid, 0, BtlResultTypes.Win, null, null, null, null, null, null, null, SubmitResultCallback, BtlEndTypes.com));
        GameManager.Instance.Player.MarkQuestCleared(mCurrentQuest!.iname);
    }

    public void SubmitBattleResult(long btlid, QuestParam quest)
    {
        var (hub, record) = (GameManager.Instance, Core.GetQuestRecord()!);
        var result = ToServerResult(record.result);
        UpdateTrophy();
        hub.ServerSyncTrophyExecStart(out string trophies, out string bingo);
        if (Kind.End(new BattleEnd(this, result, trophies, bingo)) is { } end) Network.RequestAPI(end);
        else (mQuestResultSent, mArenaSubmitMode) = (true, eArenaSubmitMode.FAILED);
        hub.Player.TrophyData.ResetMissionClearAt();
    }

    /// <summary>Counts for missions how the battle ended.</summary>
    public void UpdateTrophy()
    {
        var (player, quest, record) = (GameManager.Instance.Player, mCurrentQuest!, Core.GetQuestRecord()!);
        if (quest.type == QuestTypes.Arena)
        {
            if (record.result == Outcome.Win) player.OnQuestWin(quest.iname);
            else player.OnQuestLose(quest.iname);
            return;
        }
        if (quest.IsMultiTower) CountHelp(player);
        switch (Core.GetQuestResult())
        {
            case Outcome.Lose:
                player.OnQuestLose(quest.iname);
                break;
            case Outcome.Win:
                player.OnQuestWin(quest.iname, record);
                foreach (var drop in record.items)
                    if (drop.itemParam is { } item) player.OnItemQuantityChange(item.iname, 1);
                break;
        }
    }

    /// <summary>Whoever has a floor behind them helps those there who haven't, and hired crews, too: somebody who plays alone has no others.</summary>
    private static void CountHelp(PlayerData player)
    {
        int floor = GlobalVars.SelectedMultiTowerFloor;
        if (!PhotonManager.IsInRoom || Hub.GetMTClearedMaxFloor() < floor || Room.GetSelfPlayerParameter() is not { } self) return;
        foreach (var other in Room.StartedPlayers)
            if (other.data.seat != self.data.seat && other.data.towerClearedFloor < floor) player.OnMultiTowerHelp();
    }

    private BtlResultTypes ToServerResult(Outcome result)
    {
        var (player, iname) = (GameManager.Instance.Player, mCurrentQuest!.iname);
        switch (result)
        {
            case Outcome.Win:
                player.MarkQuestCleared(iname);
                player.IncrementQuestChallangeNumDaily(iname);
                return BtlResultTypes.Win;
            case Outcome.Lose or Outcome.Retreat: return BtlResultTypes.Lose;
            case Outcome.Draw: return BtlResultTypes.Draw;
        }
        if (!mRevertQuestNewIfRetire) return BtlResultTypes.Retire;
        player.SetQuestState(iname, QuestStates.New);
        return BtlResultTypes.Cancel;
    }

    private void EndOffline()
    {
        var quest = mCurrentQuest!;
        if (Core.GetQuestResult() == Outcome.Win)
        {
            GameManager.Instance.Player.MarkQuestCleared(quest.iname);
            if (quest.type == QuestTypes.Ordeal && mIsFirstPlay) FirstClearItemId = UnitItem(quest.FirstClearItems?.FirstOrDefault()?.Split(',')[0]);
        }
        BattleCore.RemoveSuspendData();
        mQuestResultSent = true;
    }

    /// <summary>The id, if it is that of a unit.</summary>
    private static string? UnitItem(string? iname) =>
        GameManager.Instance.MasterParam.GetItemParam(iname, false) is { type: EItemType.Unit } ? iname : null;
}
