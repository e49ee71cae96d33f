namespace VIDA;

/// <summary>Finds out which quests are ranked now, or still shown.</summary>
[NodeType("System/Quest/RankingQuestSchedule", DefaultNodeColor)]
[Pin(PIN_IN_CHECK, "開催期間中のランキングクエストはあるか？", PinTypes.Input, 100)]
[Pin(PIN_OUT_SOME, "開催期間中のランキングクエスト（有）", PinTypes.Output, 101)]
[Pin(PIN_OUT_NONE, "開催期間中のランキングクエスト（無）", PinTypes.Output, 102)]
public class FlowNode_RankingQuestSchedule : FlowNode
{
    public const int PIN_IN_CHECK = 100, PIN_OUT_SOME = 101, PIN_OUT_NONE = 102;

    public override void OnActivate(int pinID)
    {
        if (pinID != PIN_IN_CHECK) return;
        var ranked = RankingQuestScheduleParam.FilterDuplicateRankingQuestIDs(RankingQuestScheduleParam.FindRankingQuestParamBySchedule(
            RankingQuestScheduleParam.RakingQuestScheduleGetFlags.Open | RankingQuestScheduleParam.RakingQuestScheduleGetFlags.Visible));
        GameManager.Instance.SetAvailableRankingQuestParams(ranked);
        ActivateOutputLinks(ranked.Count > 0 ? PIN_OUT_SOME : PIN_OUT_NONE);
    }
}
