using static VIDA.Network;

namespace Server.Tests;

/// <summary>Quests that ask for more than the one before them, and what others see of a victory.</summary>
public class SideRoadTests : SeasonedTest
{
    [Fact]
    public void Extra_quests_share_their_tries_of_a_day_and_more_can_be_bought()
    {
        Assert.Equal(EErrCode.CanNotResetQuest, OutcomeOf("btl/com/story_ex_reset", "'cost_type':1"));
        foreach (string quest in new[] { "QE_EX_01_01", "QE_EX_01_02", "QE_EX_01_01", "QE_EX_01_02", "QE_EX_01_01" }) Win(quest);
        Assert.Equal(EErrCode.ChallengeLimit, OutcomeOf("btl/com/req", "'iname':'QE_EX_01_02','partyid':0"));

        int gems = Now.player.coin.free;
        Assert.Equal(EErrCode.Success, OutcomeOf("btl/com/story_ex_reset", "'cost_type':1"));
        Assert.Equal(gems - 20, Now.player.coin.free);
        Assert.Equal(EErrCode.Success, OutcomeOf("btl/com/req", "'iname':'QE_EX_01_02','partyid':0"));
    }

    [Fact]
    public void Marked_quests_are_skipped_together_as_often_as_their_common_tries_allow()
    {
        string[] extra = ["QE_EX_01_01", "QE_EX_01_02"];
        foreach (string quest in extra) Win(quest, stars: 1);
        var hub = GameManager.Instance;
        hub.Deserialize(Read<FlowNode_ReqLoginPack.JSON_ReqLoginPackResponse>(Ask("login/param")).quests);
        hub.Player.Deserialize(Now.story_ex_challenge);
        new GameObject().Add<QuestDropParam>().Load();

        var marks = new GameObject().Add<QuestBookmarkWindow>();
        marks.BulkSkipNum = 2;
        marks.SetServerDataFavorite(30, extra);
        marks.Activated(QuestBookmarkWindow.PIN_INPUT_INIT);

        Assert.Equal([2, 1], marks.Plan.Targets.Select(static target => target.Count));
        Assert.Equal(EErrCode.Success, OutcomeOf(new ReqBookmarkBulkSkip(marks.Plan, [], null!)));
    }

    [Fact]
    public void A_comfort_from_the_gem_shop_adds_tries_to_those_of_a_day()
    {
        foreach (string quest in new[] { "QE_EX_01_01", "QE_EX_01_02", "QE_EX_01_01", "QE_EX_01_02", "QE_EX_01_01" }) Win(quest);
        Assert.Equal(EErrCode.ChallengeLimit, OutcomeOf("btl/com/req", "'iname':'QE_EX_01_02','partyid':0"));

        string receipt = $"{Guid.NewGuid():N}|tessaril.comfort.extra|1";
        Assert.Equal(EErrCode.Success, OutcomeOf("charge/v2/android/verify", $"'signed_data':'{receipt}','signature':'{Vrn.Purchase.Platform.PlayMoneyStore.Sign(receipt)}'"));
        Assert.Equal(EErrCode.Success, OutcomeOf("btl/com/req", "'iname':'QE_EX_01_02','partyid':0"));
    }

    [Fact]
    public void A_quest_for_strong_crews_opens_once_the_crew_was_strong_enough()
    {
        Assert.Equal(EErrCode.UnSelectable, OutcomeOf("btl/com/req", "'iname':'QE_CP_SCALE_2','partyid':0"));
        Assert.Equal(EErrCode.IllegalParam, OutcomeOf("btl/com/combat_power/open", "'areas':[],'quests':[{'iname':'QE_CP_SCALE_2','combat_power':8999}]"));
        Assert.Equal(EErrCode.Success, OutcomeOf("btl/com/combat_power/open", "'areas':[],'quests':[{'iname':'QE_CP_SCALE_2','combat_power':9000}]"));
        Assert.Equal(EErrCode.Success, OutcomeOf("btl/com/req", "'iname':'QE_CP_SCALE_2','partyid':0"));
    }

    [Fact]
    public void The_practice_fight_counts_for_no_task_since_it_can_be_skipped_as_won()
    {
        var now = TimeManager.FromUnixTime(TimeManager.Now());
        Calendar.Ahead += now.Date.AddDays(1).AddHours(1) - now; // early on a new day, which asks for two victories
        _ = Now;
        int due = Due();
        Win("QE_OP_0002");
        Win("QE_OP_0002");
        Assert.Equal(due, Due());
        Win("QE_ST_01_01");
        Win("QE_ST_01_01");
        Assert.Equal(due + 1, Due());

        int Due() => Read<Json_SeasonPassResponse>(Ask("season_pass")).unclaimed_milestones;
    }

    [Fact]
    public void A_play_does_not_begin_without_its_leading_parts()
    {
        Assert.Equal(EErrCode.UnSelectable, Play("UN_V2_RENN", "UN_V2_LINYA"));
        Assert.Equal(EErrCode.Success, Play("UN_V2_RENN", "UN_V2_PELL", "UN_V2_LINYA"));

        EErrCode Play(params string[] crew)
        {
            var units = crew.Select(name => Now.units.Single(own => own.iname == name).iid);
            Assert.Equal(EErrCode.Success, OutcomeOf("party2", $"'parties':[{{'ptype':'norm','units':[{string.Join(',', units)}]}}]"));
            return OutcomeOf("btl/com/req", "'iname':'QE_EV_PLAY_1','partyid':0");
        }
    }

    [Fact]
    public void What_a_quest_has_taught_waits_until_the_unit_has_grown_enough()
    {
        var renn = Now.units.Single(static unit => unit.iname == "UN_V2_RENN"); // his first tale is won
        Assert.Null(renn.quest_clear_unlocks);
        Ask(new ReqUnitExpAdd(renn.iid, [new("IT_MEMOIR", 60)], Nothing));
        renn = Now.units.Single(unit => unit.iid == renn.iid);
        Assert.True(renn.lv is >= 40 and < 60);
        Assert.Equal(["QU_RENN_BIG_SWING"], renn.quest_clear_unlocks);
    }

    [Fact]
    public void Tales_bring_out_what_a_unit_can_do_of_its_own_and_later_put_something_else_in_its_place()
    {
        Win("QE_CH_PELL_1");
        Assert.Equal("AB_KNACK_OWN_PELL", TalentOf("UN_V2_PELL").iname);

        Assert.Null(TalentOf("UN_V2_ELSPETH"));
        Win("QE_CH_ELSPETH_1");
        var first = TalentOf("UN_V2_ELSPETH");
        Ask(new ReqUnitExpAdd(Now.units.Single(static own => own.iname == "UN_V2_ELSPETH").iid, [new("IT_MEMOIR", 30)], Nothing)); // the next tale waits for her level
        Win("QE_CH_ELSPETH_2");
        Assert.Equal(("AB_KNACK_OWN_ELSPETH", "AB_KNACK_OWN_ELSPETH_2"), (first.iname, TalentOf("UN_V2_ELSPETH").iname));
        Assert.Equal(first.iid, TalentOf("UN_V2_ELSPETH").iid);

        Json_MasterAbility TalentOf(string unit) => Now.units.Single(own => own.iname == unit).abil;
    }

    [Fact]
    public void A_lesson_changes_what_a_job_has_taught()
    {
        Ask("test/train");
        Assert.Contains("AB_HEWER_GRUDGE", Known());
        foreach (string quest in new[] { "01_01", "01_02", "01_03", "02_01", "02_02", "02_03", "03_01", "03_02", "03_03", "04_01", "04_02" }) Win("QE_ST_" + quest);
        Assert.Contains("AB_HEWER_SECOND_HELPING", Known());
        Assert.DoesNotContain("AB_HEWER_GRUDGE", Known());

        IEnumerable<string> Known() => Now.units.Single(static own => own.iname == "UN_V2_BRAMM").jobs.SelectMany(static job => job.abils ?? []).Select(static ability => ability.iname);
    }

    [Fact]
    public void Only_the_party_of_the_last_victory_can_be_shown_to_others()
    {
        long first = Win("QE_ST_01_01"), last = Win("QE_ST_01_02");
        Assert.Equal(EErrCode.NoBtlInfo, OutcomeOf("btl/com/record/upload", Record(first)));
        Assert.Equal(EErrCode.Success, OutcomeOf("btl/com/record/upload", Record(last)));

        static string Record(long battle) => $"'btlid':{battle},'achieved':[1,0,1],'btlendparam':{{'result':'win'}}";
    }

    [Fact]
    public void An_extra_quest_counts_for_the_element_that_wins_it_alone()
    {
        Win("QE_EX_01_01");
        Assert.Empty(Known("MS_OUT_FIRE"));

        long[] fire = [.. Now.units.Where(static unit => GameManager.Instance.GetUnitParam(unit.iname)!.element == EElement.Fire).Select(static unit => unit.iid).Take(4)];
        Assert.Equal(EErrCode.Success, OutcomeOf("party2", $"'parties':[{{'ptype':'norm','units':[{string.Join(',', fire)}]}}]"));
        Win("QE_EX_01_01");

        Assert.Equal(["QE_EX_01_01"], Known("MS_OUT_FIRE"));
        var kept = Read<JSON_TrophyResponse>(Ask("trophy")).trophyprogs.ToDictionary(static kept => kept.iname, static kept => kept.pts[0]);
        Assert.Equal(1, kept["MS_OUT_FIRE"]);
        Assert.False(kept.ContainsKey("MS_OUT_WIND"));
        Assert.True(kept["MS_OUT_FED"] > 0);

        string[] Known(string mission) => Read<TrophyQuests>(Ask("trophy/history", $"\"iname\":\"{mission}\"")).histories ?? [];
    }

    [Fact]
    public void What_a_quest_brings_changes_at_midnight_and_changes_back()
    {
        string[][] found = [.. new[] { "2026-06-10 23:59:59", "2026-06-11 00:00:00", "2026-06-11 23:59:59", "2026-06-12 00:00:00" }
            .Select(static time => Players.Tables.World.DropsOf("DR_QE_EV_POST_1", DateTime.Parse(time, System.Globalization.CultureInfo.InvariantCulture)))];
        Assert.Contains("IT_BREAD", found[1]);
        Assert.DoesNotContain("IT_BREAD", found[0]);
        Assert.Equal(found[1], found[2]);
        Assert.Equal(found[0], found[3]);
    }

    [Fact]
    public void A_ranked_quest_keeps_the_best_score_of_its_month_and_thanks_once()
    {
        const string Quest = "QE_ST_02_03", June = "\"schedule_id\":6,\"type\":1", May = "\"schedule_id\":5,\"type\":1";

        Assert.Equal((1, 1), (Fight(June, 12).is_new_score, Fight(June, 7).is_new_score));
        var worse = Fight(June, 9);

        Assert.Equal((0, 0, 1), (worse.is_new_score, worse.is_join_reward, worse.rank));
        Assert.Null(Fight(May, 1));
        var ranking = Read<FlowNode_ReqQuestRanking.Json>(Ask("quest/ranking", $"{June},\"iname\":\"{Quest}\",\"rank\":0,\"is_near\":0"));
        Assert.Equal((1, 7, 500), (ranking.my_info!.rank, ranking.my_info.main_score, ranking.my_info.sub_score));
        Assert.Equal(ranking.ranking.Select(static row => row.main_score).Order(), ranking.ranking.Select(static row => row.main_score));

        Json_BtlQuestRanking Fight(string month, int actions)
        {
            Calendar.Ahead += TimeSpan.FromHours(1.5);
            long battle = Read<Json_Battle>(Ask("btl/com/req", $"\"iname\":\"{Quest}\",\"partyid\":0,\"btlparam\":{{\"quest_ranking\":{{{month}}}}}")).btlid;
            return Read<Json_BtlComEnd>(Ask("btl/com/end", $"\"btlid\":{battle},\"btlendparam\":{{\"result\":\"win\",\"score\":{{\"main_score\":{actions},\"sub_score\":500}}}}")).quest_ranking;
        }
    }

    [Fact]
    public void On_his_day_one_unit_learns_double_in_battles_and_by_tickets()
    {
        Calendar.Now = new(2026, 6, 11, 12, 0, 0); // a Thursday
        AssertLesson(() => Win("QE_ST_01_01"));
        AssertLesson(() => Assert.Contains("CP_SCALES", Read<PartyWindow2.JSON_ReqBtlComRaidResponse>(Ask("btl/com/raid2", "\"iname\":\"QE_ST_01_01\",\"partyid\":0,\"ticket\":2")).btlinfos[^1].campaigns!));
        var crew = Now.units.OrderBy(static unit => unit.iname != "UN_V2_RENN").Take(2).Select(static unit => unit.iid);
        Assert.Equal(EErrCode.Success, OutcomeOf("party2", $"'parties':[{{'ptype':'bulkskip','units':[{string.Join(',', crew)}]}}]"));
        AssertLesson(() => Assert.Equal(EErrCode.Success, OutcomeOf("btl/bulk_skip/exec", "'targets':[{'iname':'QE_ST_01_01','count':1}],'drip_items':[]")));

        void AssertLesson(Action lesson)
        {
            var before = Now.units.ToDictionary(static unit => unit.iid, static unit => unit.exp);
            lesson();
            var learned = Now.units.Where(unit => unit.exp > before[unit.iid]).ToDictionary(static unit => unit.iname, unit => unit.exp - before[unit.iid]);
            Assert.True(learned.Remove("UN_V2_RENN", out int renn));
            Assert.NotEmpty(learned);
            Assert.All(learned.Values, others => Assert.Equal(2 * others, renn));
        }
    }

    [Fact]
    public void Those_who_have_learnt_least_go_round_for_shards_until_the_player_chooses_others()
    {
        Ask("party2", "'parties':[]");
        var own = Now.units.Where(static unit => unit.rental == 0).ToDictionary(static unit => unit.iid, static unit => unit.lv);
        Assert.Equal(own.Values.Order().Take(6), Now.parties.Single(static party => party.ptype == "bulkskip").units.Select(id => own[id]));
        Assert.True(own.Values.Distinct().Count() > 1);
    }

    [Fact]
    public void Whoever_can_learn_no_more_goes_round_for_shards_only_after_all_others()
    {
        for (int i = 0; i < 20; i++) Ask("test/teach");
        Ask("party2", "'parties':[]");
        var before = Now;
        Ask("test/teach");
        var exp = Now.units.ToDictionary(static unit => unit.iid, static unit => unit.exp);
        var learners = before.units.Where(unit => unit.rental == 0 && exp[unit.iid] > unit.exp).Select(static unit => unit.iid).ToArray();
        long[] round = before.parties.Single(static party => party.ptype == "bulkskip").units;
        Assert.Subset(learners.ToHashSet(), round.ToHashSet());
        Assert.DoesNotContain(before.units.MinBy(static unit => unit.lv)!.iid, learners);
    }

    [Theory]
    [InlineData("UN_V2_PELL", 0b101, true)]
    [InlineData("UN_V2_PELL", 0b010, false)]
    [InlineData("UN_V2_ELSPETH", 0b000, false)]
    public void A_star_asks_for_somebody_until_it_is_won(string unit, int won, bool asks)
    {
        var quest = GameManager.Instance.FindQuest("QE_EV_LAMPS_1")!;
        quest.clear_missions = won;
        Assert.Equal(asks, quest.HasStarFor(unit));
    }

    /// <summary>A campaign may be for a quest, for one unit, or for every unit wherever it fights.</summary>
    [Theory]
    [InlineData("quest 150, Renn 200", 350, 150)]
    [InlineData("quest 150, every 200", 200, 200)]
    [InlineData("every 200, quest 150", 150, 150)]
    [InlineData("quest 150, quest 300", 150, 150)]
    public void Campaigns_on_the_same_day_teach_what_the_result_shows(string campaigns, int renn, int others)
    {
        var running = campaigns.Split(", ").Select(static campaign => campaign.Split(' ')).Select(static campaign => new JSON_QuestCampaignChildParam
        {
            scope = (int)(campaign[0] == "quest" ? QuestCampaignScopes.Quest : QuestCampaignScopes.Unit), unit = campaign[0] switch { "quest" => null!, "every" => "", var one => one },
            exp_unit = int.Parse(campaign[1]), exp_player = 100, ap_rate = 100, drop_num = 100, drop_rate = 100,
        }).ToArray();
        Assert.Equal((renn, others), (Features.Campaigns.Lesson(running, "Renn", 100), Features.Campaigns.Lesson(running, "Linya", 100)));
    }

    [Theory]
    [InlineData("CP_KEEPERS", "CC_NOON", 60, 100)]
    [InlineData("CP_ALBUMS", "CC_NOON", 90, 50)]
    [InlineData("CP_PORTRAIT", "CC_TILERS_ROW", 100, 50)]
    [InlineData("CP_PORTRAIT", "CC_NOON", 60, 50)]
    public void Some_days_bring_cards_closer_and_one_of_them_a_single_card(string campaign, string card, int chance, int gain) =>
        Assert.Equal((chance, gain), Features.Campaigns.Trust(Features.Campaigns.Of([campaign]), card, 60, 50));

    [Fact]
    public void A_day_for_one_idea_favours_no_other()
    {
        var ideas = Features.Campaigns.Of(["CP_IDEAS"]);
        Assert.Equal((300, 100), (Features.Campaigns.Inspiration(ideas, "IS_COTTON"), Features.Campaigns.Inspiration(ideas, "IS_GRUDGE")));
    }

    private long Win(string quest, int stars = 0)
    {
        Calendar.Ahead += TimeSpan.FromHours(1.5); // to catch one's breath
        long battle = Read<Json_Battle>(Ask("btl/com/req", $"\"iname\":\"{quest}\",\"partyid\":0")).btlid;
        Assert.Equal(EErrCode.Success, OutcomeOf("btl/com/end", $"'btlid':{battle},'btlendparam':{{'result':'win','missions':[{stars},{stars},{stars}]}}"));
        return battle;
    }
}
