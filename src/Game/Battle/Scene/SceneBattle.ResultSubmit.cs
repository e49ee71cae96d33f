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
        if (quest.IsVersus)
        {
            Network.RequestAPI(new ReqVersusEnd(btlid, result, Core, SubmitResultCallback, trophies, bingo));
            return;
        }
        if (quest.IsTower || quest.IsWorldRaid)
        {
            Network.RequestAPI(quest.IsTower
                ? new ReqTowerBtlComEnd(btlid, Core, hub.FindTowerFloor(quest.iname), result, SubmitTowerResultCallback, trophies, bingo)
                : new ReqWorldRaidBtlEnd(btlid, result, Core, SubmitWorldRaidResultCallback, trophies, bingo));
            hub.Player.TrophyData.ResetMissionClearAt();
            return;
        }
        if (quest.IsGenAdvBoss)
        {
            Network.RequestAPI(ReqMapEvent.BossEnd(quest.IsGenesis, btlid, result, Core, SubmitResultCallback, trophies, bingo));
            hub.Player.TrophyData.ResetMissionClearAt();
            return;
        }
        if (quest.IsArena)
        {
            if (ContestEnd(result, record, trophies, bingo) is { } end) Network.RequestAPI(end);
            hub.Player.TrophyData.ResetMissionClearAt();
            return;
        }
        if (quest.IsGuildRaid || quest.IsGvG)
        {
            Network.RequestAPI(quest.IsGvG ? GuildWarEnd(result) : GuildRaidEnd(result, record, trophies, bingo));
            return;
        }
        if (quest.IsPreCalcResult || quest.type is QuestTypes.RankMatch or QuestTypes.MultiTower or QuestTypes.Raid)
            throw new NotImplementedException($"The end of {quest.type} battles has a request of its own.");

        bool scored = Core.IsRankingQuest && record.result == Outcome.Win;
        string? score = scored ? ReqBtlComEnd.CreateRankingQuestEndParam(
            Core.GetRankingQuestParam()!.type == RankingQuestType.ActionCount ? Core.ActionCountTotal : 0, Core.CalcPlayerUnitsTotalParameter()) : null;
        int lap = scored ? 0 : TimeOfLap(quest, result);
        Network.RequestAPI(new ReqBtlComEnd(
            btlid, 0, result, record.drops ?? [], record.item_steals ?? [], record.gold_steals ?? [],
            Bits(record.bonusFlags, record.bonusCount), Bits(record.allBonusFlags, record.bonusCount), Partners(result), record.used_items, SubmitResultCallback,
            quest.type == QuestTypes.Ordeal && !scored ? BtlEndTypes.ordeal : Core.IsMultiPlay ? BtlEndTypes.multi : BtlEndTypes.com,
            trophies, bingo, (int)SupportElement(), score, false,
            quest.type == QuestTypes.Tutorial && !scored ? GlobalVars.IsSkipQuestDemo : null, record, lap, scored ? Core.ActionCountTotal : 0,
            scored ? null : PointResult(result)));
        if (quest.IsExtra && record.result == Outcome.Win) GlobalVars.IsNeedRequestBtlCom.Set(true);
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

    /// <summary>The seconds that a battle took which was won at the first try.</summary>
    private int TimeOfLap(QuestParam quest, BtlResultTypes result)
    {
        var hub = GameManager.Instance;
        int seconds = result == BtlResultTypes.Win && Core.ContinueCount == 0 ? (int)hub.GetQuestPlayTime() : 0;
        hub.ResetQuestPlayTime();
        if (seconds <= 0) return 0;
        quest.best_clear_time = quest.best_clear_time > 0 ? Math.Min(quest.best_clear_time, seconds) : seconds;
        return seconds;
    }

    private string? PointResult(BtlResultTypes result)
    {
        if (result != BtlResultTypes.Win || Core.ContinueCount > 0 || !Core.IsPointQuest) return null;
        return RecordJson.Write(BattlePointData.CreateBtlPointResult(Core, mCurrentQuest!.iname));
    }

    private string[]? Partners(BtlResultTypes result) => IsSend && result == BtlResultTypes.Win
        ? [.. Room.StartedPlayers.Where(player => player.data.seat != Core.MyPlayerIndex).Select(static player => player.data.FUID)]
        : null;

    private static EElement SupportElement() =>
        GameManager.Instance.Player.Supports.Find(static support => support.FUID == GlobalVars.SelectedFriendID)?.UnitElement ?? EElement.None;

    private static int[] Bits(int flags, int count) => [.. Enumerable.Range(0, count).Select(i => flags >> i & 1)];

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
