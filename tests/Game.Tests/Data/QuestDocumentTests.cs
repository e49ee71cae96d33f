/*
 * Checks what GameManager builds from the quest document: areas, tower floors, campaigns, guild
 * raids and the lookups between them. Tests add their tables to the starting document, and Load
 * then reads the master data and hands the document to the hub. xUnit makes a new instance of the
 * class for each test, so a change to the document stays within its test. Player progress and
 * tower state are given to the hub after Load, because they refer to what the document defined.
 */
namespace VIDA.Tests.Data;

public class QuestDocumentTests : DataTest
{
    /// <summary>
    /// These must lie on either side of the test clock, since periods built from them are meant to
    /// be running.
    /// </summary>
    private const string Past = "2020/01/01 00:00:00", Future = "2040/01/01 00:00:00";

    /// <summary>
    /// "Orphan" names a parent that does not exist, and "T" is a quest of the Tower type, to which
    /// floors with that tower_id belong.
    /// </summary>
    private readonly Json_QuestList document = new()
    {
        worlds = [new() { iname = "W" }],
        areas = [new() { iname = "A", chap = "W" }, new() { iname = "Orphan", parent = "Nowhere" }],
        objectives = [],
        quests = [new() { iname = "Q", area = "A" }, new() { iname = "T", area = "A", type = (int)QuestTypes.Tower }],
    };

    private static GameManager Hub => GameManager.Instance;
    /// <summary>
    /// Written in whole seconds, so a period with this end is over in the very second the clock
    /// shows.
    /// </summary>
    private static string Now => TimeManager.ServerTime.ToString("yyyy/MM/dd HH:mm:ss");

    [Fact]
    public void Reading_twice_leaves_what_reading_once_does()
    {
        document.GuildRaidBoss = [new() { id = 1, period_id = 4 }];
        document.GvGLeague = [new() { id = "L" }];
        document.towerFloors = [new() { iname = "T1", tower_id = "T" }];
        Load();
        Load();

        // Lists that were added to instead of replaced would show double here. Area "A" has "Q"
        // and "T" once each, and the one floor stays one.
        Assert.Equal((2, 2, 1), (Hub.Quests.Length, Hub.FindArea("A")!.quests.Count, Hub.FindTowerFloors("T").Count));
        Assert.Equal((1, 1), (Hub.GetGuildRaidBossCountByPeriod(4), GvGLeagueParam.GetGvGLeagueParamAll()!.Count));
        // The area must point to the world that FindWorld returns after the second reading, not to
        // one left from the first. A parent that cannot be found becomes null.
        Assert.Same(Hub.FindWorld("W"), Hub.FindArea("A")!.sectionParam);
        Assert.Null(Hub.FindArea("Orphan")!.parent);
    }

    [Fact]
    public void A_floor_is_one_quest_for_everybody_and_pays_its_last_gold()
    {
        document.towerRewards = [new() { iname = "R", rewards = [new() { type = 1, num = 5 }, new() { type = 0, num = 9 }, new() { type = 1, num = 70 }] }];
        document.towerFloors = [new() { iname = "T2", tower_id = "T", cond_quest = "T1", reward_id = "R" }, new() { iname = "X1", tower_id = "Lost" }];
        Load();

        var quest = Hub.FindQuest("T2")!;
        Assert.Same(quest, Hub.FindQuest("T2"));
        // Of the rewards of type 1, which are 5 and 70, the last one becomes the gold, and the 9
        // of type 0 is passed over. The area comes from the tower quest "T", as the floor names
        // none itself.
        Assert.Equal((QuestTypes.Tower, 70, "A", "T1"), (quest.type, quest.gold, quest.ChapterID, quest.cond_quests![0]));
        // A floor whose tower has no quest gets no quest either.
        Assert.Null(Hub.FindQuest("X1"));
    }

    [Theory]
    [InlineData(5, 0, 100, TOWER_RANK.E_MINUS)]
    [InlineData(15, 0, 95, TOWER_RANK.A_PLUS)]
    [InlineData(35, 9, 80, TOWER_RANK.S)]
    public void A_climb_scores_by_the_first_row_that_allows_it(int turns, int fallen, int score, TOWER_RANK rank)
    {
        // A value within a row's limit takes that row's score: 5 turns give 100, 15 give 80. With
        // 35 turns and 9 fallen no row fits, and the last row's 60 serves. The expected totals
        // agree with a mean of four parts in which the other two stay at 100: (80 + 100 + 100 +
        // 100) / 4 = 95 and (60 + 60 + 100 + 100) / 4 = 80.
        Json.TowerScore = [new() { iname = "S", threshold_vals = [new() { score = 100, turn = 10 }, new() { score = 80, turn = 20, died = 1 }, new() { score = 60, turn = 30, died = 2 }] }];
        // The limits are tried from the first: 80 is within 80 and gets S, 95 is within 99 and
        // gets A_PLUS, and 100 is past both and gets E_MINUS.
        Json.TowerRank = [80, 99];
        document.towers = [new() { iname = "T", score_iname = "S" }];
        Load();
        (Hub.TowerResuponse.TowerID, Hub.TowerResuponse.turn_num, Hub.TowerResuponse.died_num) = ("T", turns, fallen);

        Assert.Equal((score, rank), (Hub.CalcTowerScore(), Hub.CalcTowerRank()));
    }

    [Fact]
    public void Of_overlapping_campaigns_the_later_counts_now_and_the_earlier_in_a_result()
    {
        document.CampaignParents = [new() { begin_at = Past, end_at = Future, children = ["Half", "Third", "Ada", "Bo"] }, new() { begin_at = Past, children = ["Endless"] }];
        document.CampaignChildren = [Cheaper("Half", 50), Cheaper("Third", 33), Cheaper("Endless", 10), Teaching("Ada"), Teaching("Bo")];
        Load();

        // The result runs from the last child to the first. "Third" comes after "Half" in the
        // document and so displaces its 50 with 33, while "Ada" and "Bo" both stay because they
        // are for different units. "Endless" is left out, as its parent has no end.
        Assert.Equal([("Bo", 200), ("Ada", 200), (null, 33)], Hub.FindQuestCampaigns(Hub.FindQuest("Q")!).Select(data => (data.unit, data.value)));
        // When the names are given, the order in the document decides and not the order of the
        // names: "Half" stands first there and wins.
        Assert.Equal(50, Assert.Single(Hub.FindQuestCampaigns(["Third", "Half"])).value);

        // The rates of 100 change nothing and so add no entries of their own; ap_rate alone yields
        // one.
        static JSON_QuestCampaignChildParam Cheaper(string iname, int rate) =>
            new() { iname = iname, scope = 1, quest_id = "Q", ap_rate = rate, drop_num = 100, drop_rate = 100, exp_player = 100, exp_unit = 100 };
        static JSON_QuestCampaignChildParam Teaching(string unit) => new() { iname = unit, scope = 3, unit = unit, exp_unit = 200 };
    }

    /// <summary>
    /// From 100 up the factor is a number, whole for 200 and with one decimal for 105. Below 100 it
    /// is written as a fraction, 75 as 3/4.
    /// </summary>
    [Theory]
    [InlineData(200, "2")]
    [InlineData(105, "1.0")]
    [InlineData(75, "3/4")]
    [InlineData(33, "1/1")]
    public void A_campaign_tells_its_factor(int percent, string text) => Assert.Equal(text, QuestCampaignIcon.ValueToString(percent));

    [Fact]
    public void At_its_very_end_a_raid_is_over_but_still_pays_and_lets_battles_end()
    {
        (Network.Mode, Calendar.Stands) = (Network.EConnectMode.Offline, true); // online, the time goes on
        document.GuildRaidPeriod = [new() { id = 1, begin_at = Past, main_begin_at = Past, end_at = Now, reward_end_at = Now }];
        document.DuelSeason = [new() { begin_at = Past, end_at = Now }];
        document.versusfirstwinbonus = [new() { begin_at = Past, end_at = Now }];
        document.versusschedule = [new() { begin_at = Now, end_at = Future }];
        Load();

        // The same last second is judged in two ways. The raid period and the duel season exclude
        // their end, while the reward period, the first win bonus and the raid's battles include
        // it.
        Assert.Null(Hub.GetNowScheduleGuildRaidPeriodParam());
        Assert.Null(Hub.GetCurrentDuelSeason());
        Assert.NotNull(Hub.GetActiveGuildRaidRewardPeriod());
        Assert.NotNull(Hub.GetVSFirstWinBonus());
        Assert.True(Hub.IsGuildRaidBattleSchedule(1));
        Assert.False(Hub.ExistsOpenVersusTower());
    }

    [Theory]
    [InlineData(null, false, GuildRaidManager.GuildRaidScheduleType.Open)]
    [InlineData(null, true, GuildRaidManager.GuildRaidScheduleType.CloseSchedule)]
    [InlineData("0:00", false, GuildRaidManager.GuildRaidScheduleType.OpenSchedule)]
    [InlineData("22:00", false, GuildRaidManager.GuildRaidScheduleType.CloseSchedule)]
    public void A_raid_opens_by_the_hour_and_rests_on_its_days_off(string? opens, bool dayOff, GuildRaidManager.GuildRaidScheduleType expected)
    {
        // With no hours given the raid is open for its whole period. Hours from "0:00" contain the
        // test clock, those from "22:00" do not.
        document.GuildRaidPeriod = [new() { id = 1, begin_at = Past, end_at = Future, schedule = opens == null ? [] : [new() { begin_time = opens, open_time = "4:00" }] }];
        // A day off closes the raid when it is today, even without hours. The one in the past has
        // no effect.
        document.GuildRaidCoolDays = [new() { period_id = 1, schedule = [dayOff ? Now : Past] }];
        Load();

        Assert.Equal(expected, Hub.GetGuildRaidPeriodScheduleType());
    }

    [Theory]
    [InlineData(3, 1, "First")]
    [InlineData(3, 9, "Second")]
    [InlineData(4, 1, null)]
    public void A_rank_leads_to_the_reward_of_its_round_or_of_the_last(int rank, int round, string? expected)
    {
        document.GuildRaidReward = [new() { id = "First" }, new() { id = "Second" }];
        document.GuildRaidRewardRound = [new() { id = "Rounds", rewards = [new() { round = 1, reward_id = "First" }, new() { round = 2, reward_id = "Second" }] }];
        document.GuildRaidRewardDmgRanking = [new() { id = "Ranks", ranking = [new() { rank_start = 1, rank_end = 3, reward_round_id = "Rounds" }] }];
        Load();

        // The lookup goes from the ranking row to its round table and from there to the reward.
        // Rank 3 is still inside 1 to 3 and rank 4 finds nothing. Round 9 is past the table, so
        // its last entry, round 2, is used.
        Assert.Equal(expected, Hub.GetGuildRaidRewardDmgRankingReward("Ranks", rank, round)?.Id);
    }

    [Fact]
    public void The_common_tower_offers_the_floors_between_this_climb_and_the_best()
    {
        document.multitowerFloor = [.. Enumerable.Range(1, 4).Select(static floor => new JSON_MultiTowerFloorParam { tower_id = "M_T", floor = (short)floor, is_skip = 1 })];
        Load();
        // The calls below name no tower and work on this selected one.
        GlobalVars.SelectedMultiTowerID = "M_T";
        Hub.Deserialize(new ReqMultiTwStatus.Response { floors = [new() { floor = 1, clear_count = 2 }], max_clear_floor = 3 });

        // Floor 1 is done in this climb and 3 is the best so far, so 2 and 3 can be skipped.
        Assert.Equal([2, 3], Hub.GetMTSkipFloorList());
        // The round is the clear count plus one: 2 + 1 = 3 for floor 1, and 1 for floor 2, which
        // has no record.
        Assert.Equal((3, 1, 2), (Hub.GetMTRound(1), Hub.GetMTRound(2), Hub.GetMTChallengeFloor()));
        Assert.Equal(4, Hub.GetMTFloorParam("M_T_4")!.floor);
        // The floor number follows the last underscore, since the tower's name has one too. What
        // is not a number finds nothing.
        Assert.Null(Hub.GetMTFloorParam("M_T_top"));
        Hub.Deserialize([new ReqMultiTwStatus.FloorParam { floor = 4 }]);
        // Floor 4 is the top, so the climb stays there and does not move on to a fifth.
        Assert.Equal(4, Hub.GetMTChallengeFloor());
    }

    [Fact]
    public void Opponents_that_cannot_be_read_are_left_out_but_use_up_their_number()
    {
        Load();
        Hub.Deserialize(new Json_VersusCpu { comenemies = [new() { name = "A" }, new() { name = "B", units = [new() { iname = "Nobody" }] }, new() { name = "C" }] });

        // Numbers are given from the last entry backwards: "C" gets 1, "B" uses up 2 though its
        // unit is unknown, and "A" gets 3.
        Assert.Equal([("C", 1), ("A", 3)], Hub.VersusCpuData.Select(static one => (one.Name, one.Deck)));
        Assert.NotEmpty(Errors);
    }

    [Fact]
    public void A_boss_without_conditions_comes_out_after_the_named_story_quest()
    {
        document.quests = [Event("S1", QuestTypes.AdvanceStory), Event("S2", QuestTypes.AdvanceStory), Event("B", QuestTypes.AdvanceBoss)];
        document.AdvanceEvent = [new() { iname = "E", area_id = "A", mode_info = [new() { liberation_qno = 1 }] }];
        Load();
        var advance = Hub.GetAdvanceEventParamFromAreaId("A")!;
        Hub.Deserialize([.. document.quests.Select(static quest => new JSON_QuestProgress { i = quest.iname, s = 1, e = Noon + 3600 })]);

        Assert.False(advance.IsBossLiberation(QuestDifficulties.Normal));
        // The number in liberation_qno counts from one, so 1 means "S1". "S2" is left as it was
        // and does not hold the boss back.
        Hub.FindQuest("S1")!.state = QuestStates.Cleared;
        Assert.True(advance.IsBossLiberation(QuestDifficulties.Normal));

        static JSON_QuestParam Event(string iname, QuestTypes type) => new() { iname = iname, area = "A", type = (int)type };
    }

    /// <summary>
    /// To be called after the changes to Json and to the document, as both are read here. The
    /// master data goes first.
    /// </summary>
    private void Load()
    {
        LoadMaster();
        Hub.Deserialize(document);
    }
}
