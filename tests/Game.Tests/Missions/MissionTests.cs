/*
 * Checks how the player's deeds move mission counters, and how missions depend on weekdays, hours,
 * the change of day and bundle levels. Most counter tests go through Load, which puts a single
 * mission MS into Json, builds the master data from it and returns the mission. They then report
 * deeds to Player and read the state back from Player.TrophyData. Time moves only when a test sets
 * the server's clock.
 */
using System.Globalization;

namespace VIDA.Tests.Data;

public class MissionTests : DataTest
{
    /// <summary>
    /// Load picks one of these by name. Only DAILY has day_reset set, which the test on the change
    /// of day needs.
    /// </summary>
    public MissionTests() => Json.TrophyCategory = [new JSON_TrophyCategoryParam { iname = "ALL" }, new JSON_TrophyCategoryParam { iname = "DAILY", day_reset = 1 }];

    /// <summary>
    /// The same four deeds are done in each case, and only the mission's text decides what counts.
    /// For buyatshop an empty side of the comma fits anything: "Shop," and ",SOUP" both take the
    /// three soups, while "Inn,SOUP" fails on the shop.
    /// </summary>
    [Theory]
    [InlineData(TrophyConditionTypes.buyatshop, "Shop,", 3, 3)]
    [InlineData(TrophyConditionTypes.buyatshop, ",SOUP", 3, 3)]
    [InlineData(TrophyConditionTypes.buyatshop, "Inn,SOUP", 3, 0)]
    [InlineData(TrophyConditionTypes.gacha, "vip", 9, 0)]
    [InlineData(TrophyConditionTypes.gacha, "any", 9, 9)]
    [InlineData(TrophyConditionTypes.makeunitandjoblevel, "RENN,10,JB_SETTER,3", 1, 0)] // he has no job
    [InlineData(TrophyConditionTypes.upunitlevel, "RENN", 9, 2)]
    [InlineData(TrophyConditionTypes.unitlevel, "ORIN", 9, 0)]
    public void Deeds_count_when_they_fit_what_a_mission_names(TrophyConditionTypes deed, string of, int goal, int count)
    {
        var mission = Load(deed, of, goal);

        Player.OnBuyAtShop("Shop", "SOUP", 3);
        Player.OnGacha(GachaTypes.Rare, 10);
        Player.OnUnitLevelChange("RENN", 2, 12);
        Player.OnUnitLevelAndJobLevelChange("RENN", 12, []);

        // Capped, so that it does not matter whether the counter itself stops at the goal: ten
        // pulls against a goal of 9 read as 9.
        Assert.Equal(count, Math.Min(Player.TrophyData.GetTrophyCounter(mission).Count[0], goal));
    }

    /// <summary>
    /// Bit 1 switches the first entry and bit 7 the last, so 0b10000010 gives 1000001. Zero sets no
    /// limit and yields all seven days.
    /// </summary>
    [Theory]
    [InlineData(0, "1111111")]
    [InlineData(0b10, "1000000")]
    [InlineData(0b10000010, "1000001")]
    public void A_mission_may_run_on_some_weekdays(int days, string runs)
    {
        var mission = new TrophyParam();
        mission.ConvertDayRepeat(days);
        Assert.Equal(runs, string.Concat(mission.DaysRepeat.Select(static runs => runs ? 1 : 0)));
    }

    /// <summary>
    /// Days are read as yyMMdd. 2028 has a 29 February and 2027 has none, and 99991231 has too many
    /// digits; the last two end as the default DateTime, without an exception.
    /// </summary>
    [Theory]
    [InlineData(280229, "2028-02-29")]
    [InlineData(270229, "0001-01-01")]
    [InlineData(99991231, "0001-01-01")]
    public void The_day_of_a_reward_may_be_none(int day, string date)
    {
        var state = new TrophyState();
        state.Setup(new TrophyParam(), new JSON_TrophyProgress { rewarded_at = day });
        Assert.Equal(DateTime.Parse(date, CultureInfo.InvariantCulture), state.RewardedAt);
    }

    [Fact]
    public void Daily_missions_begin_anew_but_wait_a_day_with_their_reward()
    {
        var mission = Load(TrophyConditionTypes.buygold, "", 1, "DAILY");
        Player.OnBuyGold();
        var done = Player.TrophyData.GetTrophyCounter(mission);

        // 86400 seconds are one day. The finished state outlasts the first change of day, while
        // the mission already has an unfinished one, and is gone after the second.
        Network.SetServerTime(Noon + 86400);
        Player.TrophyData.UpdateTrophyStates();
        Assert.False(Player.TrophyData.GetTrophyCounter(mission).IsCompleted);
        Assert.Contains(done, Player.TrophyData.TrophyStatesList);

        Network.SetServerTime(Noon + (2 * 86400));
        Player.TrophyData.UpdateTrophyStates();
        Assert.DoesNotContain(done, Player.TrophyData.TrophyStatesList);
    }

    [Fact]
    public void Energy_is_given_away_within_its_hours_only()
    {
        int hour = TimeManager.ServerTime.Hour;
        // The window opens an hour from now: at hour 12 the text is "13-14", so the first update
        // comes too early.
        var mission = Load(TrophyConditionTypes.stamina, $"{hour + 1:00}-{hour + 2:00}", 1, "DAILY");
        Player.UpdateStaminaDailyMission();
        Assert.False(Player.TrophyData.GetTrophyCounter(mission).IsCompleted);

        Network.SetServerTime(Noon + 3600);
        // The deed need not count at the first call after the clock moves; 70 steps of 0.1, each
        // followed by an update, leave it time.
        for (int frame = 0; frame < 70; frame++)
        {
            GameLoop.Step(0.1);
            Player.UpdateStaminaDailyMission();
        }
        Assert.True(Player.TrophyData.GetTrophyCounter(mission).IsCompleted);
    }

    [Fact]
    public void Each_bundle_that_pays_by_level_has_missions_of_its_own()
    {
        LoadMaster();
        var file = new JSON_BundleTrophy
        {
            categories = [new() { iname = TrophyWindow.BundleLevels, name = "" }],
            trophies = [.. Enumerable.Range(1, 3).Select(static level => new JSON_TrophyParam
            {
                iname = "STEP_" + level, name = "", category = TrophyWindow.BundleLevels, type = (int)TrophyConditionTypes.playerlv, ival = 1,
            })],
        };
        OrderedDictionary<int, TrophyCategoryData> groups = [];
        foreach (string name in (string[])["first", "second"])
        {
            var bundle = new BundleParam();
            // One rank for each MilestoneState, in the enum's order, with levels 10, 11 and so on.
            // That shows which state makes a mission completed.
            bundle.Deserialize(new()
            {
                product_id = name,
                details = new() { ranks = [.. Enum.GetValues<MilestoneState>().Select(static (state, i) => new JSON_BundleRank { rank = 10 + i, status = (int)state })] },
            });
            TrophyWindow.AddMilestones(groups, bundle, file);
        }

        // The goals are the ranks' levels, not the ival of 1 in the file, and the second bundle
        // must not overwrite the first, though both use the same file and groups.
        Assert.Equal(["first 10 False", "first 11 True", "second 10 False", "second 11 True"], groups.Values.SelectMany(static group => group.Trophies)
            .Select(static state => $"{((BundleLevelParam)state.Param!).Bundle} {state.Param!.Objectives[0].ival} {state.IsCompleted}"));
    }

    private TrophyParam Load(TrophyConditionTypes deed, string of, int goal, string group = "ALL")
    {
        // The text stays one entry of sval, commas included, and an empty text gives an empty
        // array. Json has to be filled before LoadMaster reads it.
        Json.Trophy = [new JSON_TrophyParam { iname = "MS", category = group, type = (int)deed, sval = of == "" ? [] : [of], ival = goal }];
        LoadMaster();
        return Master.GetTrophy("MS")!;
    }
}
