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

    [Fact]
    public void Whoever_was_hired_for_the_last_battle_is_not_hired_again_to_read_a_story()
    {
        LoadTables();
        GlobalVars.SelectedFriendID = "7";
        GlobalVars.SelectedSupport.Set(new SupportData());
        var choice = BattleChoice.Made(GameManager.Instance.FindQuest("QE_SC_02")!);
        Assert.Equal((null, null), (choice.Friend, choice.Support));
    }

    /// <summary>Whatever else the server's record says.</summary>
    [Fact]
    public void A_start_that_names_a_boss_or_a_floor_means_its_quest()
    {
        LoadTables();
        var hub = GameManager.Instance;
        var (hunted, common) = (hub.MasterParam.GetRaidBossAll(1)[0], hub.GetGuildRaidBossByPeriod(1)[0]);
        Assert.Equal(hunted.QuestIName, Meant("QE_ST_01_01", boss: hunted.Id));
        Assert.Equal(common.QuestIName, Meant("QE_ST_01_01", boss: common.Id, type: (int)GuildRaidBattleType.Main));

        var floor = hub.GetMTAllFloorParam(hub.GetQuestTypeList(QuestTypes.MultiTower)[0].iname)[1];
        string quest = floor.GetQuestParam()!.iname;
        Assert.Equal(quest, Meant(floor.tower_id, floor.floor, hunted.Id));
        Assert.Equal(quest, Meant(quest, floor.floor));

        static string? Meant(string name, int floor = 0, int boss = 0, int type = 0) =>
            new Json_BtlInfo { qid = name, multi_floor = floor, boss_id = boss, battle_type = type }.GetQuestParam()?.iname;
    }
}
