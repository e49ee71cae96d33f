/*
 * Checks how quests won, lost and fulfilled count towards missions. Load builds a tiny world and
 * one mission from the deed and text of the case; the tests then report to Player and read the
 * mission MS through Counted. ROAD and BRIDGE lie in VALLEY, FAIR is an event quest in TOWN, and
 * all three share the same three goals.
 */
using Deed = VIDA.TrophyConditionTypes;

namespace VIDA.Tests.Data;

public class QuestDeedTests : DataTest
{
    private static GameManager Hub => GameManager.Instance;

    /// <summary>
    /// The deeds differ in what they add up. Five wins on ROAD are 5 for winquest, but 1 for
    /// complete_story_mission_count, which takes a quest once, and 3 for clear_questmission_count,
    /// which takes each goal once.
    /// </summary>
    [Theory]
    [InlineData(Deed.winquest, "", "ROAD", 5)]
    [InlineData(Deed.winquest, "", "FAIR", 0)] // events are no plain quests
    [InlineData(Deed.winquest, "FAIR", "FAIR", 5)]
    [InlineData(Deed.winevent, "", "FAIR", 5)]
    [InlineData(Deed.losequest, "", "ROAD", 1)]
    [InlineData(Deed.loseevent, "", "ROAD", 0)]
    [InlineData(Deed.complete_all_quest_mission, "ROAD", "ROAD", 5)]
    [InlineData(Deed.complete_story_mission_count, "", "ROAD", 1)]
    [InlineData(Deed.clear_questmission_count, "", "ROAD", 3)]
    public void Five_wins_and_a_defeat_count_by_the_kind_of_quest(Deed deed, string of, string quest, int count)
    {
        Load(deed, of);
        Player.MarkQuestCleared(quest);

        // One call reports five wins, and the flags 0b111 say that all three goals were reached.
        Player.OnQuestWin(quest, new BattleCore.Record { allBonusFlags = 0b111 }, null, 5);
        Player.OnQuestLose(quest);

        Assert.Equal(count, Counted);
    }

    /// <summary>
    /// ROAD has three goals reached and BRIDGE two, which makes 5; only ROAD has them all, which
    /// makes 1. Unknown names such as NOWHERE are passed over, and neither quest is an event or of
    /// the mode HARD.
    /// </summary>
    [Theory]
    [InlineData(Deed.clear_questmission_count, "", 5)]
    [InlineData(Deed.clear_questmission_count_by_quest, "ROAD,BRIDGE,NOWHERE", 5)]
    [InlineData(Deed.clear_questmission_count_by_area, "NOWHERE,VALLEY", 5)]
    [InlineData(Deed.clear_questmission_count_by_mode, "HARD", 0)]
    [InlineData(Deed.complete_all_mission_count, "", 1)]
    [InlineData(Deed.complete_story_mission_count, "VALLEY", 1)]
    [InlineData(Deed.complete_event_mission_count, "", 0)]
    public void Goals_reached_in_quests_are_summed_anew(Deed deed, string of, int count)
    {
        Load(deed, of);
        foreach (var (quest, done) in new[] { ("ROAD", 0b111), ("BRIDGE", 0b011) })
        {
            Player.MarkQuestCleared(quest);
            Player.SetQuestMissionFlags(quest, done);
        }

        // No win was reported, so the counts must come from the stored flags. All three updates
        // run in each case and must not count the same goal twice.
        Player.UpdateQuestMissionCount();
        Player.UpdateCompleteAllQuestCountTrophy();
        Player.UpdateCompleteAllQuestCountTrophy2();

        Assert.Equal(count, Counted);
    }

    [Theory]
    [InlineData(true, 1)]
    [InlineData(false, 0)]
    public void A_mission_that_waited_for_another_counts_the_quest_won_meanwhile(bool isPaid, int count)
    {
        Json.ChallengeCategory = [new() { iname = "BOOK" }];
        // MS names FIRST in flg_quests and so has to wait until that one has ended.
        Json.Challenge = [new() { iname = "FIRST", category = "BOOK", type = (int)Deed.playerlv, ival = 1 }, new() { iname = "MS", category = "BOOK", type = (int)Deed.winquest, sval = ["ROAD"], ival = 1, flg_quests = ["FIRST"] }];
        // Must follow the two lines above: once Json.Challenge is set, Load calls its own mission
        // OTHER and leaves the name MS to the challenge.
        Load(Deed.gacha, "");
        Player.OnQuestWin("ROAD");
        Player.MarkQuestCleared("ROAD");
        Player.TrophyData.GetTrophyCounter(Master.GetTrophy("FIRST")!).IsEnded = isPaid;

        // The win came while MS was still waiting. Progress is now made up from the quest's
        // cleared mark, but only if FIRST has ended.
        Player.TrophyUpdateProgress();

        Assert.Equal(count, Counted);
    }

    [Fact]
    public void A_goal_without_a_value_still_has_its_sentence()
    {
        Load(Deed.winquest, "");
        LocalizedText.Tables.Add(new TextTable("sys") { Items = { ["BONUS_KILLALL"] = "Defeat all" } });
        // The first goal in Load is a bare new() with neither type nor parameter, and it has to
        // lead to BONUS_KILLALL.
        Assert.Equal("Defeat all", GameUtility.ComposeQuestBonusObjectiveText(Hub.FindQuest("ROAD")!.bonusObjective![0]));
    }

    private static int Counted => Player.TrophyData.GetTrophyCounter(Master.GetTrophy("MS")!).Count[0];

    private void Load(Deed deed, string of)
    {
        Json.TrophyCategory = [new() { iname = "ALL" }];
        // The text is split at its commas into separate entries. The goal of 99 lies above every
        // count expected here, so no cap can hide a counter that runs too high.
        Json.Trophy = [new() { iname = Json.Challenge is null ? "MS" : "OTHER", category = "ALL", type = (int)deed, sval = of == "" ? [] : of.Split(','), ival = 99 }];
        LoadMaster();
        Hub.Deserialize(new Json_QuestList
        {
            worlds = [new() { iname = "LAND" }],
            areas = [new() { iname = "VALLEY", chap = "LAND" }, new() { iname = "TOWN", chap = "LAND" }],
            objectives = [new() { iname = "GOALS", objective = [new(), new() { type = (int)EMissionType.NoDeath }, new() { type = (int)EMissionType.NoMercenary }] }],
            quests =
            [
                new() { iname = "ROAD", area = "VALLEY", mission = "GOALS" }, new() { iname = "BRIDGE", area = "VALLEY", mission = "GOALS" },
                new() { iname = "FAIR", area = "TOWN", mission = "GOALS", type = (int)QuestTypes.Event },
            ],
        });
    }
}
