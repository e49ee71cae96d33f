namespace VIDA;

/// <summary>Finds out which quests are ranked now, or still shown.</summary>
[NodeType("System/Quest/RankingQuestSchedule", DefaultNodeColor)]
[Pin(100, "開催期間中のランキングクエストはあるか？", PinTypes.Input, 100)]
[Pin(101, "開催期間中のランキングクエスト（有）", PinTypes.Output, 101)]
[Pin(102, "開催期間中のランキングクエスト（無）", PinTypes.Output, 102)]
public class FlowNode_RankingQuestSchedule : FlowNode
{
    public override void OnActivate(int pinID)
    {
        if (pinID != 100) return;
        var ranked = RankingQuestScheduleParam.FilterDuplicateRankingQuestIDs(RankingQuestScheduleParam.FindRankingQuestParamBySchedule(
            RankingQuestScheduleParam.RakingQuestScheduleGetFlags.Open | RankingQuestScheduleParam.RakingQuestScheduleGetFlags.Visible));
        GameManager.Instance.SetAvailableRankingQuestParams(ranked);
        ActivateOutputLinks(ranked.Count > 0 ? 101 : 102);
    }
}
