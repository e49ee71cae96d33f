using static VIDA.Network;

namespace Server.Tests;

/// <summary>Missions between the client's counting and the server's book.</summary>
public class MissionRoadTests : ClientTest
{
    private const string Summons = "MS_SUMMON_10", Daily = "MS_DAILY_SUMMON";

    public MissionRoadTests()
    {
        SignIn();
        Mode = EConnectMode.Online;
    }

    private static GameManager Hub => GameManager.Instance;
    private static int Today => TimeManager.ServerTime.ToYMD();

    [Fact]
    public void What_is_counted_is_reported_and_comes_back()
    {
        Hub.Player.OnGacha(GachaTypes.Rare, 3);

        Hub.UpdateTrophyAPI();
        Until(() => !State(Summons).IsSending);

        Assert.Equal([3], Kept(Summons)!.pts);
        Assert.False(State(Summons).IsDirty);
        Assert.True(State("CH_SUMMON").IsSending); // waits for a request that takes it along
        Assert.NotNull(Hub.Player.TrophyStarMissionInfo?.Weekly);
    }

    [Fact]
    public void A_summon_counts_once_whether_or_not_the_game_lives_to_report_it()
    {
        const string more = "MS_SUMMON_50";
        string answer = Ask("gacha/exec", "\"gachaid\":\"EVERYDAY_10\"");
        Assert.Equal([10], Kept(more)!.pts); // all that is left of a game that is stopped here

        Hub.Deserialize(Read<Json_GachaResult>(answer));
        Hub.Player.OnGacha(GachaTypes.Rare, 10);
        Hub.UpdateTrophyAPI();
        Until(() => !State(more).IsSending);
        Assert.Equal([10], Kept(more)!.pts);
    }

    [Fact]
    public void Stamina_counts_as_spent_although_a_new_level_brings_some_back()
    {
        Hub.Player.SetEventBoardParam([new() { mEventCategoryId = "ELBOW_GREASE" }]);
        var after = Read(Ask("login")).player;
        after.exp = Hub.MasterParam.GetPlayerLevelExp(Hub.Player.Lv + 1);
        after.stamina.pt += Hub.MasterParam.FixParam.StaminaAdd2 - 50;

        Hub.Player.Deserialize(after);

        Assert.Equal([50], State("MS_GREASE_1").Count);
    }

    [Fact]
    public void Progress_rides_along_with_any_request()
    {
        Hub.update_trophy_lock.LockClear();
        Hub.Player.OnGacha(GachaTypes.Rare, 40);

        Hub.ServerSyncTrophyExecStart(out string trophies, out string challenges);
        Hub.ServerSyncTrophyExecStart(out string again, out _);
        string answer = Ask("setname", $"\"name\":\"Maren\",{trophies},{challenges}");
        Hub.ServerSyncTrophyExecEnd(new WWWResult(answer));

        Assert.Equal("", again);
        Assert.DoesNotContain(Summons, answer);
        Assert.True(Hub.update_trophy_lock.IsLock);
        Until(() => !Hub.update_trophy_lock.IsLock);
        Assert.Equal([10], Kept(Summons)!.pts);
        Assert.Equal([1], Assert.Single(Read<FlowNode_ReqBingoProgress.JSON_BingoResponse>(Ask("bingo")).bingoprogs).pts);
    }

    [Fact]
    public void Progress_that_rode_along_with_a_refused_request_is_reported_after_it()
    {
        Hub.update_trophy_lock.LockClear();
        Hub.Player.OnGacha(GachaTypes.Rare, 3);
        Hub.ServerSyncTrophyExecStart(out string trophies, out _);
        RequestAPI(new Plain("test/error", $"\"code\":4001,{trophies}") { callback = static _ => FlowNode_Network.Back() });
        Until(() => !IsConnecting);
        Assert.False(Hub.update_trophy_lock.IsLock);
        Assert.Null(Kept(Summons));

        Hub.UpdateTrophyAPI();
        Until(() => !State(Summons).IsSending);
        Assert.Equal([3], Kept(Summons)!.pts);
    }

    [Fact]
    public void A_refused_request_that_had_nothing_to_take_along_holds_no_report_back()
    {
        Hub.ServerSyncTrophyExecStart(out _, out _);
        Hub.ServerSyncTrophyExecEnd(new WWWResult("{}")); // whatever signing in has counted
        Hub.update_trophy_lock.LockClear();
        Hub.ServerSyncTrophyExecStart(out string trophies, out string challenges);
        Assert.Equal(("", ""), (trophies, challenges));
        RequestAPI(new Plain("test/error", "\"code\":4001") { callback = static _ => FlowNode_Network.Back() });
        Until(() => !IsConnecting);
        Assert.False(Hub.update_trophy_lock.IsLock);
    }

    [Fact]
    public void Progress_rides_along_again_after_a_request_was_given_up_for_the_title()
    {
        Hub.Player.OnGacha(GachaTypes.Rare, 3);
        Hub.ServerSyncTrophyExecStart(out _, out _);
        Hub.PostLogin();

        Hub.Player.OnGacha(GachaTypes.Rare, 1);
        Hub.ServerSyncTrophyExecStart(out string trophies, out _);
        Assert.Contains(Summons, trophies);
    }

    [Fact]
    public void A_title_is_paid_whatever_else_the_answer_brings()
    {
        (State("MS_TITLE_START").Count[0], State("MS_TITLE_START").IsDirty) = (1, true);

        Hub.ServerSyncTrophyExecStart(out string trophies, out _);
        Hub.ServerSyncTrophyExecEnd(new WWWResult("""{"stat":0,"body":{"concept_cards":[{"iid":7,"iname":"CC_1"}],"trophies":{"x":1}}}"""));

        Assert.Contains("MS_TITLE_START", trophies);
        Assert.Empty(Errors);
    }

    [Fact]
    public void A_claim_pays_once()
    {
        Hub.Player.OnGacha(GachaTypes.Rare, 10);
        var (gold, coins) = (Hub.Player.Gold, Hub.Player.Coin);
        var node = new GameObject().Add<FlowNode_ReqTrophyReward>();
        GlobalVars.SelectedTrophies = [Summons, Daily];

        node.OnActivate(FlowNode_ReqTrophyReward.PIN_IN_REQUEST);
        Until(() => State(Summons).IsEnded);

        Assert.Equal((gold + 3000, coins + 20), (Hub.Player.Gold, Hub.Player.Coin));
        Assert.Equal((20, 20), (Hub.Player.TrophyStarMissionInfo!.Daily!.StarNum, Hub.Player.TrophyStarMissionInfo.Weekly!.StarNum));
        Assert.Null(GlobalVars.SelectedTrophies);
        Assert.Equal(EErrCode.TrophyRewarded, Claim(Summons, 10));
    }

    [Fact]
    public void A_reward_collected_elsewhere_is_refused_and_then_known_here()
    {
        Hub.Player.OnGacha(GachaTypes.Rare, 10);
        Claim(Summons, 10);
        GlobalVars.SelectedTrophies = [Summons];

        var claim = new GameObject().Add<FlowNode_ReqTrophyReward>();
        claim.OnActivate(FlowNode_ReqTrophyReward.PIN_IN_REQUEST);
        Until(() => !claim.Enabled);
        Assert.False(State(Summons).IsEnded);

        new GameObject().Add<FlowNode_ReqTrophyProgress>().OnActivate(0);
        Until(() => State(Summons).IsEnded);
    }

    [Theory]
    [InlineData(Summons, 9, EErrCode.TrophyRollBack)]
    [InlineData("MS_SUMMON_50", 50, EErrCode.TrophyRollBack)] // the one before it is not paid
    [InlineData("MS_LEVEL_5", 1, EErrCode.TrophyRollBack)] // the server knows the level
    [InlineData("MS_STORY_1", 1, EErrCode.TrophyRollBack)] // and what was won
    [InlineData("MS_OUT_FED", 300, EErrCode.TrophyRollBack)] // and what was eaten
    [InlineData("MS_MEAL_EVENING", 1, EErrCode.TrophyRollBack)] // and what time it is
    [InlineData("MS_INVENTED", 1, EErrCode.TrophyOutOfDate)]
    [InlineData("CHALLENGE_01", 1, EErrCode.BingoRemainingChildren)]
    public void A_claim_that_is_not_due_is_refused(string mission, int count, EErrCode refusal)
    {
        Assert.Equal(refusal, Claim(mission, count));
        Assert.Equal(Hub.Player.Gold, Read(Ask("login")).player.gold);
    }

    [Fact]
    public void What_a_fault_has_cost_is_made_up_for_once()
    {
        Server.Options.MissionsMadeUp = [Summons, "CH_SUMMON", "MS_LEVEL_5", "MS_INVENTED"]; // the server knows the level
        var node = new GameObject().Add<FlowNode_ReqCompensateReceiveTropy>();

        node.OnActivate(1);
        Until(() => State(Summons).IsCompleted);
        Assert.True(State("CH_SUMMON").IsCompleted);
        Assert.False(State("MS_LEVEL_5").IsCompleted);
        Assert.Equal((EErrCode.Success, EErrCode.TrophyRewarded), (Claim(Summons, 0), Claim(Summons, 0)));
        Assert.DoesNotContain(Summons, Ask("compensate/receive/trophy"));
    }

    [Fact]
    public void A_mission_about_others_counts_those_that_are_paid()
    {
        foreach (var (mission, count) in new[] { ("MS_JOB_2", 1), ("MS_JOB_5", 1), ("MS_ABILITY_10", 10), ("MS_AWAKEN", 1) }) Assert.Equal(EErrCode.Success, Claim(mission, count));
        Assert.Equal([4], Kept("MS_CRAFT_ALL")!.pts);
        Assert.Equal(EErrCode.TrophyRollBack, Claim("MS_CRAFT_ALL", 5));
    }

    [Fact]
    public void What_is_collected_counts_at_once_for_the_missions_that_ask_for_it()
    {
        Hub.Player.TrophyData.SetTrophyCounter(State("MS_ABILITY_10").Param!.Objectives[0], 10);
        GlobalVars.SelectedTrophies = ["MS_ABILITY_10", Daily];
        Hub.Player.OnGacha(GachaTypes.Rare, 1);
        Run(new GameObject().Add<FlowNode_ReqTrophyReward>(), FlowNode_ReqTrophyReward.PIN_IN_REQUEST);
        Assert.Equal((1, 1), (State("MS_CRAFT_ALL").Count[0], Kept("MS_CRAFT_ALL")!.pts[0]));

        Hub.Deserialize(Read<Json_SeasonPassMilestone[]>(Ask("season_pass/milestones")));
        GlobalVars.SelectedMilestone.Set("SP_DAY_LOGIN");
        Run(new GameObject().Add<FlowNode_ReqUpdateSPMilestone>(), 0);
        Assert.Equal((1, 1), (State("MS_SEASON_5").Count[0], Kept("MS_SEASON_5")!.pts[0]));

        void Run(FlowNode node, int pin)
        {
            node.OnActivate(pin);
            Until(() => !node.Enabled);
        }
    }

    [Theory]
    [InlineData(1, EErrCode.Success)]
    [InlineData(2, EErrCode.TrophyOutOfDate)]
    public void A_daily_mission_begins_anew_and_its_reward_waits_for_a_day(int days, EErrCode outcome)
    {
        int day = Today;
        Ask("trophy/exec", $"\"trophyprogs\":[{{\"iname\":\"{Daily}\",\"pts\":[1],\"ymd\":{day}}}]");

        Calendar.Ahead += TimeSpan.FromDays(days);

        Assert.Equal(days == 1 ? day : null, Kept(Daily)?.ymd);
        Assert.Equal(outcome, Claim(Daily, 1, day));
        Assert.Null(Kept(Daily));
        Assert.Equal(EErrCode.Success, Claim(Daily, 1));
    }

    [Fact]
    public void A_treasure_needs_its_stars_and_opens_once()
    {
        Assert.Equal(EErrCode.TrophyStarMission_NotAchieved, Open(0));
        Claim(Daily, 1);
        Assert.Equal([EErrCode.Success, EErrCode.TrophyStarMission_AlreadyReceived, EErrCode.TrophyStarMission_NotAchieved], [Open(0), Open(0), Open(1)]);
        Assert.Equal(Hub.Player.Gold + 2000, Read(Ask("login")).player.gold);

        EErrCode Open(int treasure) => Status(Ask("trophy/star_mission/add_reward", $"\"iname\":\"STARS_DAILY\",\"idx\":{treasure},\"ymd\":{Today}"));
    }

    [Theory]
    [InlineData(17)]
    [InlineData(21)] // a Sunday, whose week is over then
    public void Stars_of_what_is_collected_a_day_late_count_for_a_week(int day)
    {
        Calendar.Now = new(2026, 6, day, 20, 0, 0);
        Ask("login");
        int then = Today;
        Ask("trophy/exec", $"\"trophyprogs\":[{{\"iname\":\"{Daily}\",\"pts\":[1],\"ymd\":{then}}}]");
        Calendar.Ahead += TimeSpan.FromDays(1);

        Assert.Equal(EErrCode.Success, Claim(Daily, 1, then));
        var stars = Read<ReqTrophyStarMission.Response>(Ask("trophy/star_mission")).star_mission;
        Assert.Equal((0, 20), (stars.daily.star_num, stars.weekly.star_num));
    }

    [Theory]
    [InlineData(3, 2, 3)]
    [InlineData(2, 3, 3)]
    public void The_copy_on_the_device_counts_where_it_is_further_than_the_server(int copied, int known, int count)
    {
        State(Summons).Count[0] = copied;
        Hub.SaveUpdateTrophyList([State(Summons)]);
        State(Summons).Count[0] = known;

        Hub.LoadUpdateTrophyList();

        Assert.Equal((count, copied > known), (State(Summons).Count[0], State(Summons).IsDirty));
    }

    [Fact]
    public void A_damaged_copy_restores_nothing()
    {
        PlayerPrefsUtility.SetString(PlayerPrefsUtility.SAVE_UPDATE_TROPHY_LIST_KEY, "not base64!");
        Hub.LoadUpdateTrophyList();
        Assert.False(Hub.Player.TrophyData.IsTrophyDirty());
        Assert.Empty(Errors);
    }

    [Fact]
    public void Every_mission_of_the_world_says_what_to_do()
    {
        Assert.All(Hub.Trophies, static mission => Assert.Matches(@"^[A-Z][^?_{]+$", mission.Objectives[0].GetDescription()));
        Assert.Empty(Errors);
    }

    [Theory]
    [InlineData(TrophyConditionTypes.winquest, "", 3, "Win 3 story quests")]
    [InlineData(TrophyConditionTypes.winquest, "QE_LOST", 2, "Win “?QE_LOST” 2 times")]
    [InlineData(TrophyConditionTypes.evolutionnum, "UN_V2_RENN UN_V2_PELL", 3, "Raise Renn or Pell to 4 diamonds")]
    [InlineData(TrophyConditionTypes.makeunitandjoblevel, "UN_V2_RENN,10,JB_SETTER,3", 1, "Raise Renn to level 10, and the job Setter to rank 3")]
    [InlineData(TrophyConditionTypes.up_conceptcard_trust, "", 250, "Raise the trust of cards by 2.5")]
    [InlineData(TrophyConditionTypes.wrath_unlock_unit, "UN_V2_RENN", 1, "Open the Pantry Door for Renn")] // that of gluttony, which it counts
    [InlineData(TrophyConditionTypes.stamina, "12-14", 1, "Come by between 12:00 and 14:00")]
    [InlineData(TrophyConditionTypes.gvg, "", 1, "")]
    public void An_objective_is_worded_by_its_kind(TrophyConditionTypes kind, string of, int goal, string words)
    {
        var objective = new TrophyObjective { Param = new(), type = kind, ival = goal, sval = [.. of.Split(' ', StringSplitOptions.RemoveEmptyEntries)] };
        Assert.Equal(words, objective.GetDescription());
    }

    [Fact]
    public void Help_has_a_topic_for_whatever_the_handbook_asks()
    {
        var kinds = Hub.Trophies.Where(static mission => mission.IsChallengeMission && !mission.IsChallengeMissionRoot).Select(static mission => mission.Objectives[0].type).Distinct();
        Assert.All(kinds, static kind =>
        {
            string topic = LocalizedText.Get($"sys.CHALLENGE_HELP_{kind.ToString().ToUpperInvariant()}");
            LocalizedText.Get("help.MAIN_TITLE_" + topic, out bool exists);
            Assert.True(exists, $"{kind} leads to the topic {topic}");
        });
    }

    [Fact]
    public void The_window_lists_what_can_be_claimed_first_and_keeps_later_missions_back()
    {
        var window = new GameObject().Add<TrophyWindow>();
        Hub.Player.OnGacha(GachaTypes.Rare, 50);

        window.RefreshTrophyDatas();

        Assert.Equal(Daily, window.TrophyDailyData[0].iname);
        string[] shown = [.. window.TrophyRecordData.Values.SelectMany(static tab => tab).SelectMany(static group => group.Trophies).Select(static state => state.iname)];
        Assert.Contains(Summons, shown);
        Assert.DoesNotContain("MS_SUMMON_50", shown);
        Assert.DoesNotContain("MS_TITLE_START", shown);
        Assert.Equal([Summons, "MS_SUMMON_50"], window.GetCollectiveReceiveData(TrophyCategorys.Training).Select(static state => state.iname));
    }

    [Theory]
    [InlineData(true, "MS_MEAL_NOON")]
    [InlineData(false, null)]
    public void Stamina_without_room_for_it_does_not_keep_the_rest_from_being_collected(bool withStamina, string? meal)
    {
        var window = new GameObject().Add<TrophyWindow>();
        foreach (string mission in (string[])["MS_MEAL_NOON", Daily]) Hub.Player.TrophyData.SetTrophyCounter(State(mission).Param!.Objectives[0], 1);
        window.RefreshTrophyDatas();

        window.GetAllTrophies(withStamina);

        Assert.Contains(Daily, GlobalVars.SelectedTrophies!);
        Assert.Equal(meal, GlobalVars.SelectedTrophies!.Find(static name => name == "MS_MEAL_NOON"));
    }

    [Fact]
    public void A_meal_that_is_over_leaves_the_list_when_somebody_comes_for_it()
    {
        var window = new GameObject().Add<TrophyWindow>();
        var row = new GameObject();
        row.Transform.SetParent(window.Transform, false);
        var list = row.Add<TrophyList>();
        list.TrophyType = MissionPlateList.TrophyTypes.Daily;
        var meal = State("MS_MEAL_NOON").Param!;
        Hub.Player.TrophyData.SetTrophyCounter(meal.Objectives[0], 1);
        window.RefreshTrophyDatas();
        Assert.Contains(meal.iname, window.TrophyDailyData.Select(static state => state.iname));

        SetServerTime(GetServerTime() + 3 * 3600);
        list.HandleTrophyParam(meal);

        Assert.DoesNotContain(meal.iname, window.TrophyDailyData.Select(static state => state.iname));
    }

    [Fact]
    public void The_day_is_done_with_what_its_list_shows_and_the_notice_board_keeps_its_own()
    {
        var window = new GameObject().Add<TrophyWindow>();
        window.RefreshTrophyDatas();

        var today = window.TrophyDailyData.Select(static state => state.Param!.Objectives[0]).Where(static goal => goal.type != TrophyConditionTypes.dailyall).ToList();
        Assert.NotEmpty(today);
        foreach (var goal in today) Hub.Player.TrophyData.SetTrophyCounter(goal, goal.RequiredCount);
        Assert.True(State("MS_DAILY_ALL").IsCompleted);

        Hub.Player.TrophyData.SetTrophyCounter(State("MS_WEEK_5_B").Param!.Objectives[0], 20); // its day hasn't come
        window.RefreshTrophyDatas();
        Assert.DoesNotContain("MS_WEEK_5_B", window.GetCollectiveReceiveData(TrophyCategorys.Other).Select(static state => state.iname));
    }

    [Fact]
    public void All_days_count_for_a_regular_and_only_those_without_a_gap_for_a_row()
    {
        foreach (int later in new[] { 1, 1, 3, 1 })
        {
            Calendar.Ahead += TimeSpan.FromDays(later);
            Ask("login");
        }

        Assert.Equal(5, Read(Ask("login")).player.logincont);
        Ask("trophy/exec", $"\"trophyprogs\":[{{\"iname\":\"MS_ME_STREAK\",\"pts\":[9],\"ymd\":{Today}}}]");
        Assert.Equal([2], Kept("MS_ME_STREAK")!.pts);
    }

    [Fact]
    public void Only_an_earned_title_can_be_worn()
    {
        Assert.Equal(EErrCode.IllegalParam, Wear("AWARD_START"));

        Ask("setname", $"\"name\":\"Maren\",\"trophyprogs\":[{{\"iname\":\"MS_TITLE_START\",\"pts\":[1],\"ymd\":{Today},\"rewarded_at\":{Today}}}]");

        Assert.Equal(EErrCode.Success, Wear("AWARD_START"));
        Assert.Equal(["AWARD_START"], Read<Json_ResAwardList>(Ask("award")).awards);

        EErrCode Wear(string title) => OutcomeOf(new ReqUpdateSelectAward(title, static _ => { }));
    }

    [Fact]
    public void A_season_pays_each_task_and_rank_once_and_begins_anew_with_the_month()
    {
        string season = Board().season_pass.season_id;
        int mails = Read(Ask("login")).player.mail_count;

        Assert.Equal([EErrCode.Success, EErrCode.TrophyRewarded, EErrCode.TrophyRollBack], [Task("SP_DAY_LOGIN"), Task("SP_DAY_LOGIN"), Task("SP_WIN_10")]);
        Assert.Equal([EErrCode.Success, EErrCode.TrophyRewarded, EErrCode.TrophyRollBack, EErrCode.TrophyRollBack], [Rank(1), Rank(1), Rank(2), Rank(1, pass: true)]);
        Assert.Equal((20, mails + 1), (Board().player_season_points, Read(Ask("login")).player.mail_count));

        Calendar.Ahead += TimeSpan.FromDays(32);
        Assert.Equal(EErrCode.TrophyOutOfDate, Rank(1));
        Assert.Equal((0, 0), (Board().player_season_points, Board().normal_rewards[0].claimed));

        Json_SeasonPassResponse Board() => Read<Json_SeasonPassResponse>(Ask("season_pass"));
        EErrCode Task(string task) => Status(Ask(new ReqSeasonPassMilestoneClaim(season, task, static _ => { })));
        EErrCode Rank(int rank, bool pass = false) => Status(Ask(new ReqSeasonPassClaim(season, pass, rank, static _ => { })));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_day_is_finished_for_the_season_on_that_day_whenever_it_is_told_and_collected(bool isToldAtOnce)
    {
        const string all = "MS_DAILY_ALL";
        int day = Today;
        if (isToldAtOnce) Ask("trophy/exec", $"\"trophyprogs\":[{{\"iname\":\"{all}\",\"pts\":[1],\"ymd\":{day}}}]");
        Assert.Equal(isToldAtOnce ? (1, 1) : (0, 0), Finished());

        Calendar.Ahead += TimeSpan.FromDays(1);
        Assert.Equal(EErrCode.Success, Claim(all, 1, day));
        Assert.Equal((0, 1), Finished());

        (int Today, int Days) Finished()
        {
            var tasks = Read<Json_SeasonPassMilestone[]>(Ask("season_pass/milestones")).ToDictionary(static task => task.iname, static task => task.pts);
            return (tasks["SP_DAY_ALL"], tasks["SP_ALL_5"]);
        }
    }

    [Fact]
    public void A_task_of_the_season_waits_for_the_one_before_it()
    {
        const string first = "SP_DAYS_5", second = "SP_DAYS_12";
        Assert.True(Task(second).IsLocked());
        ComeBy(days: 4);
        Assert.False(Task(second).IsLocked());
        Collect(first);
        Assert.False(Task(second).IsLocked());

        ComeBy(days: 7);
        int gems = Read(Ask("login")).player.coin.free;
        Collect(second);
        Assert.Equal(gems + Task(second).coin, Read(Ask("login")).player.coin.free);

        SeasonPassMilestone Task(string name)
        {
            Hub.Deserialize(Read<Json_SeasonPassMilestone[]>(Ask("season_pass/milestones")));
            return Hub.GetSPMilestone(name)!;
        }

        void Collect(string name) => Assert.Equal(EErrCode.Success, Status(Ask(new ReqSeasonPassMilestoneClaim(Task(name).seasonID, name, static _ => { }))));

        void ComeBy(int days)
        {
            for (; days > 0; days--)
            {
                Calendar.Ahead += TimeSpan.FromDays(1);
                Ask("login");
            }
        }
    }

    [Fact]
    public void A_battle_brings_points_for_the_season_only_if_it_is_won()
    {
        Assert.Equal(0, Fight("lose"));
        int points = Fight("win");
        Assert.True(points > 0);
        Assert.Equal(points, Read<Json_SeasonPassResponse>(Ask("season_pass")).player_season_points);

        int Fight(string result)
        {
            long battle = Read<Json_Battle>(Ask("btl/com/req", "\"iname\":\"QE_ST_01_01\",\"partyid\":0")).btlid;
            return Read<Json_BtlComEnd>(Ask("btl/com/end", $"\"btlid\":{battle},\"btlendparam\":{{\"result\":\"{result}\"}}")).added_season_points;
        }
    }

    private static TrophyState State(string mission) => Hub.MasterParam.GetTrophy(mission)!.GetTrophyCounter();

    private static EErrCode Status(string answer) => (EErrCode)Jx.JSONParser.parseJSONObject<WebAPI.JSON_BaseResponse>(answer).stat;

    private JSON_TrophyProgress? Kept(string mission) => Read<JSON_TrophyResponse>(Ask("trophy"))?.trophyprogs?.SingleOrDefault(kept => kept.iname == mission);

    private EErrCode Claim(string mission, int count, int? day = null) =>
        Status(Ask("trophy/reward", $"\"trophyprogs\":[{{\"iname\":\"{mission}\",\"pts\":[{count}],\"ymd\":{day ?? Today},\"rewarded_at\":{Today}}}]"));
}
