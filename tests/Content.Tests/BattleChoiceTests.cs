using VIDA;

namespace Content.Tests;

public sealed class BattleChoiceTests : WorldTest
{
    /// <summary>Some ways to a quest never pass its row in the list, and a row may have been touched long before.</summary>
    [Fact]
    public void A_battle_counts_for_its_own_ranking_whichever_way_led_to_it()
    {
        LoadTables();
        var hub = GameManager.Instance;
        GlobalVars.SelectedRankingQuestParam = null;
        var ranked = RankingQuestScheduleParam.FindRankingQuestParamBySchedule(RankingQuestScheduleParam.RakingQuestScheduleGetFlags.Open)[0];
        Assert.Same(ranked, BattleChoice.Made(hub.FindQuest(ranked.iname)!).Ranking);

        GlobalVars.SelectedRankingQuestParam = ranked;
        Assert.Null(BattleChoice.Made(hub.FindQuest("QE_ST_01_01")!).Ranking);
    }
}
