using VIDA.Tests.Data;
using static VIDA.Network;

namespace VIDA.Tests.Quests;

public class QuestRankingTests : DataTest
{
    [Theory]
    [InlineData(EErrCode.RankingQuestMaintenance, true)]
    [InlineData(EErrCode.RankingQuest_OutOfPeriod, false)]
    public void A_ranking_that_rests_is_still_shown(EErrCode told, bool isShown)
    {
        GlobalVars.SelectedRankingQuestParam = new();
        var window = new GameObject("window").Add<RankingQuestRankWindow>();
        window.m_NotSummaryData = new GameObject("nobody");
        window.m_NotSummaryData.SetActive(false);
        var node = Graphs.Node<FlowNode_ReqQuestRanking>(301);
        node.m_TargetWindow = window;
        SetServerMetaDataAsError(told, "");

        node.OnSuccess(new WWWResult("""{"body":{"ranking":[]}}"""));

        GlobalVars.SelectedRankingQuestParam = null;
        Assert.Equal((isShown, false), (window.m_NotSummaryData.Active, IsError));
    }
}
