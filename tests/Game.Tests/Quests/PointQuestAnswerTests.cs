namespace VIDA.Tests.Quests;

public class PointQuestAnswerTests : GameTest
{
    [Fact]
    public void An_answer_may_have_gaps()
    {
        PointQuestManager.SetBestPoint([null!, new() { qid = "QE_MEADOW", best_point = 30 }]);
        PointQuestManager.SetRewardStatus([new() { iname = "FIRST", status = 1 }, null!]);

        Assert.Equal([new PointQuestBestPoint("QE_MEADOW", 30)], PointQuestManager.BestPointList);
        Assert.True(Assert.Single(PointQuestManager.RewardStatusList).IsAchievement);
    }

    [Theory]
    [InlineData("Event-Meadow", """{"hide":0}""", true)]
    [InlineData("", """{"hide":0}""", false)]
    [InlineData("Event-Meadow", "{", false)]
    public void Only_a_stall_that_can_be_entered_counts(string name, string message, bool isThere)
    {
        PointQuestManager.SetShop(new() { gname = name, info = new() { msg = message } });

        Assert.Equal(isThere, PointQuestManager.ShopInfo is not null);
    }
}
