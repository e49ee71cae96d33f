/*
 * Plays the special events by requests to the server: bosses, rounds for points, rewards for
 * stars, seasons and teams for an ordeal. Where a boss is to be fought, Win first clears the
 * stages before it, and Fight then begins and ends one battle with it. Health, Writs and Letters
 * ask the server at each call, so a value to compare with has to be taken before the step that
 * changes it. Time is moved by adding to Calendar.Ahead. A few tests also load the answers into
 * the game's own classes and run its windows and nodes.
 */
using static VIDA.Network;

namespace Server.Tests;

/// <summary>The events that keep accounts of their own.</summary>
public class SagaTests : ClientTest
{
    /// <summary>
    /// A piece of a request's body without the outer braces, so that tests can append further
    /// fields after a comma.
    /// </summary>
    private const string Place = "'area_id':'AR_AD_SMOKY','difficulty':0", Boss = "QE_AD_SMOKY_BOSS";

    public SagaTests() => SignIn();

    protected override bool IsSeasoned => true;

    [Fact]
    public void A_boss_keeps_its_wounds_until_it_is_beaten_and_each_try_costs_a_writ()
    {
        Assert.Equal(EErrCode.UnSelectable, OutcomeOf("advance/raidboss/btl/req", $"{Place},'qid':'{Boss}'"));
        for (int stage = 1; stage <= 3; stage++) Win($"QE_AD_SMOKY_{stage}");
        // Even with its stages won, the boss cannot be begun by the common request; it has one of
        // its own.
        Assert.Equal(EErrCode.UnSelectable, OutcomeOf("btl/com/req", $"'iname':'{Boss}','partyid':1"));
        var (whole, writs) = (Health(), Writs());

        Fight("lose", left: 40);
        Assert.Equal(40, Health());
        // The boss is reported at 0, but the battle was lost, so it must not count as beaten; 1 is
        // kept.
        Fight("lose", left: 0); // with somebody beside it
        // Fight returns the foes as they stood when the battle began, so this 1 is what the defeat
        // before has left.
        Assert.Equal(1, Fight("win", left: 0)[0].hp);
        Assert.Equal(whole, Health());
        // A boss in full health comes without a list of foes, which Fight turns into an empty one.
        // Giving up costs a writ as well, which makes four with the three tries above.
        Assert.Empty(Fight("retire", whole));
        Assert.Equal(writs - 4, Writs());
    }

    [Fact]
    public void A_beaten_boss_pays_what_it_had_on_it_and_whoever_stands_beside_it_keeps_theirs()
    {
        for (int stage = 1; stage <= 3; stage++) Win($"QE_AD_SMOKY_{stage}");
        // Single makes the test fail if the table ever has no gold among these rewards, or more
        // than one entry of it.
        int present = Players.Tables.World.Find<JSON_AdvanceRewardParam>("AR_AD_SMOKY_NormalBoss_1")!.rewards.Single(static one => one.item_type == (int)RaidRewardType.Gold).item_num;
        var quest = Players.Tables.World.Find<JSON_QuestParam>(Boss)!;
        var foes = Players.Tables.World.Foes(quest.map[0].set);

        int before = Gold();
        // The foe beside the boss is left with 7, so of the foes only the first, the boss, pays
        // its gold. In the second fight both are at 0, and the gold of all foes is due.
        Fight("win", left: 0, beside: 7);
        Assert.Equal(quest.gold + foes[0].gold + present, Gold() - before);
        before = Gold();
        Fight("win", left: 0, beside: 0);
        Assert.Equal(quest.gold + foes.Sum(static foe => foe.gold) + present, Gold() - before);

        int Gold() => Read(Ask("login")).player.gold;
    }

    [Fact]
    public void A_boss_is_not_beaten_in_the_common_way_but_can_be_given_up_there()
    {
        for (int stage = 1; stage <= 3; stage++) Win($"QE_AD_SMOKY_{stage}");
        long battle = Read<Json_Battle>(Ask("advance/raidboss/btl/req", $"{Place},'qid':'{Boss}'")).btlid;

        // The refused victory must leave the battle open: giving it up still succeeds below, and a
        // second time finds it ended.
        Assert.Equal(EErrCode.QuestEnd, OutcomeOf("btl/com/end", $"'btlid':{battle},'btlendparam':{{'result':'win','beats':[1]}}"));
        Assert.Equal(EErrCode.Success, OutcomeOf("btl/com/end", $"'btlid':{battle},'btlendparam':{{'result':'cancel'}}"));
        Assert.Equal(EErrCode.QuestEnd, OutcomeOf("btl/com/end", $"'btlid':{battle},'btlendparam':{{'result':'cancel'}}"));
    }

    [Fact]
    public void A_boss_that_names_no_quests_comes_out_after_the_last_stage()
    {
        const string Start = "genesis/raidboss/btl/req", Dregs = "'area_id':'AR_GN_TEA','difficulty':0,'qid':'QE_GN_TEA_BOSS'";
        Win("QE_GN_TEA_1");
        // One stage of two is won. As the boss names no quests to be won first, the server has to
        // go by the stages of the area.
        Assert.Equal(EErrCode.UnSelectable, OutcomeOf(Start, Dregs));
        Win("QE_GN_TEA_2");
        Assert.Equal(EErrCode.Success, OutcomeOf(Start, Dregs));
    }

    [Fact]
    public void Home_tells_of_rewards_for_points_until_they_are_claimed()
    {
        const string Fair = "'event_iname':'AR_PT_FAIR'";
        Assert.Equal(0, Waiting());
        // Win sends null for the points unless told otherwise, so a round that is to score must
        // bring its own numbers.
        Win("QE_PT_FAIR_1", points: "'point_quest_param':{'action_num':1,'dead_num':0,'missions':[]}");
        Assert.Equal(1, Waiting());
        // Status 1 marks the steps that can be claimed. Their names are quoted here, to be joined
        // into a single request.
        string[] due = [.. Read<ReqPointQuest.Response>(Ask("point_quest", Fair)).reward_statuses.Where(static step => step.status == 1).Select(static step => $"'{step.iname}'")];
        Ask("point_quest/reward", $"{Fair},'reward_inames':[{string.Join(',', due)}]");
        Assert.Equal(0, Waiting());

        int Waiting() => Read<JSON_HomeApiResponse>(Ask("home")).player!.pointquest_reward;
    }

    [Fact]
    public void The_judges_tell_of_skipped_rounds_and_leave_when_thanked()
    {
        var judges = UIUtility.Instantiate<PointQuestResultWindow>(AssetManager.Load<GameObject>(PointQuestResultWindow.Path)!)!;
        // Notices are switched off here, so that the last assertion shows that the departing
        // window switches them on again.
        FlowNode_NotifyStatus.NotifyDisable();
        judges.CountUpTime = 0;
        // Three rounds brought 1000 points together, on top of 500. The window shows 1000 / 3 as
        // 333, then × 3, the sum 1,000 and the new total 1,500.
        judges.SkipSetUp(null, new() { this_time = 1000, total_before = 500, total = 1500 }, 3);
        var visitor = new Visitor { Patience = 6000 };
        visitor.Until("All is counted", () => judges.WindowCloseButton!.Active);
        Assert.All(["333", "× 3", "1,000", "1,500"], static words => Assert.True(Visitor.Sees(words), words));

        judges.WindowCloseButton!.Get<Button>()!.Clicked.Invoke();
        // The window itself serves as the condition: it counts as false once it is destroyed.
        visitor.Until("They have gone", () => !judges);
        Assert.True(NotifyList.mNotifyEnable);
    }

    [Fact]
    public void Battles_of_other_rooms_are_not_begun_in_the_common_way()
    {
        int[] kinds = [(int)QuestTypes.Raid, (int)QuestTypes.GuildRaid, (int)QuestTypes.WorldRaid, (int)QuestTypes.RankMatch];
        // One quest of each kind is enough. The count is checked afterwards, as a kind without
        // quests would otherwise go untested unnoticed.
        string[] quests = [.. Players.Tables.World.Quests.quests.Where(quest => kinds.Contains(quest.type)).DistinctBy(static quest => quest.type).Select(static quest => quest.iname)];

        Assert.Equal(kinds.Length, quests.Length);
        Assert.All(quests, quest => Assert.Equal(EErrCode.UnSelectable, OutcomeOf("btl/com/req", $"'iname':'{quest}','partyid':0")));
    }

    [Fact]
    public void A_mastered_boss_is_skipped_for_tickets_and_writs_and_grows_with_each_run()
    {
        const string Skip = "genesis/raidboss/skip", Tile = "'area_id':'AR_GN_LUNCH','difficulty':0,'qid':'QE_GN_LUNCH_BOSS'";
        int writs = Writs();
        // This boss has not been mastered in the test, whereas the seasoned account may skip the
        // one in Tile from the start.
        Assert.Equal(EErrCode.UnSelectable, OutcomeOf("advance/raidboss/skip", $"{Place},'qid':'{Boss}','ticket':1"));
        Assert.Equal(EErrCode.IllegalParam, OutcomeOf(Skip, $"{Tile},'ticket':0"));
        // One ticket more than there are writs is too many, and the failed request costs nothing,
        // as the final count shows.
        Assert.Equal(EErrCode.RaidTicketShort, OutcomeOf(Skip, $"{Tile},'ticket':{writs + 1}"));

        var answer = Read<PartyWindow2.JSON_ReqBtlComRaidResponse>(Ask(Skip, $"{Tile},'ticket':2"));

        // Two tickets give two separate lists of rewards, one for each run, and each must hold the
        // shards.
        Assert.All(answer.boss_rewards, static run => Assert.Contains(run.rewards, static reward => reward is { iname: "IT_SHARD_DARK", num: 3 }));
        Assert.Equal((2, writs - 2), (answer.boss_rewards.Length, Writs()));
    }

    /// <summary>
    /// The stairs are tried before their week, on two days within it and on the day after. The
    /// market is refused with another code than the stairs on the same day, and so is an event
    /// whose season is over.
    /// </summary>
    [Theory]
    [InlineData("2026-06-10", "AR_AD_STAIRS", EErrCode.Advance_NotOpen)]
    [InlineData("2026-06-17", "AR_AD_STAIRS", EErrCode.Success)]
    [InlineData("2026-06-21", "AR_AD_STAIRS", EErrCode.Success)]
    [InlineData("2026-06-22", "AR_AD_STAIRS", EErrCode.Advance_NotOpen)]
    [InlineData("2026-06-10", "AR_AD_MARKET", EErrCode.Advance_KeyClose)]
    [InlineData("2026-12-31", "AR_GN_LUNCH", EErrCode.Success)]
    [InlineData("2027-01-02", "AR_GN_LUNCH", EErrCode.Genesis_OutOfPeriod)]
    public void Events_are_open_in_their_weeks_or_seasons(string day, string area, EErrCode outcome)
    {
        // Adds the distance from the day on which the tests begin, so a row with that very day
        // moves nothing. The invariant culture keeps the reading of the day independent of the
        // machine.
        Calendar.Ahead += DateTime.Parse(day, System.Globalization.CultureInfo.InvariantCulture) - new DateTime(2026, 6, 10);
        // The first stage is named after its area: AR_AD_STAIRS becomes QE_AD_STAIRS_1.
        Assert.Equal(outcome, OutcomeOf("btl/com/req", $"'iname':'{area.Replace("AR_", "QE_")}_1','partyid':0"));
    }

    /// <summary>
    /// The first and last rows show that the event is open on either side of the break.
    /// </summary>
    [Theory]
    [InlineData("2026-12-28", EErrCode.Success)]
    [InlineData("2026-12-30", EErrCode.NOT_OPEN_DRAGONGOD)]
    [InlineData("2027-01-02", EErrCode.Success)]
    public void The_judges_are_on_holiday_at_the_end_of_a_year(string day, EErrCode outcome)
    {
        Calendar.Ahead += DateTime.Parse(day, System.Globalization.CultureInfo.InvariantCulture) - new DateTime(2026, 6, 10);
        Assert.Equal(outcome, OutcomeOf("btl/com/req", "'iname':'QE_PT_FAIR_1','partyid':0"));
    }

    [Fact]
    public void A_round_of_points_ends_with_its_week_and_places_are_paid_once()
    {
        const string Regatta = "'event_iname':'AR_PT_REGATTA'";
        Win("QE_PT_REGATTA_1", points: "'point_quest_param':{'action_num':1,'dead_num':0,'missions':[]}");
        int points = Standing().my_info.total_point;
        // With zero points the comparisons below would prove nothing.
        Assert.True(points > 0);

        Calendar.Ahead += TimeSpan.FromDays(7);
        Ask("login");
        Assert.Equal(1, Letters());
        Assert.Equal(EErrCode.NOT_OPEN_DRAGONGOD, OutcomeOf("btl/com/req", "'iname':'QE_PT_REGATTA_1','partyid':0"));
        // In the week after the round no battle can be begun, but the standing is still shown.
        Assert.Equal(points, Standing().my_info.total_point);

        Calendar.Ahead += TimeSpan.FromDays(7);
        Ask("login");
        // Another week later there is still one letter, so the place was not paid again, and the
        // new round starts from zero.
        Assert.Equal((1, 0), (Letters(), Standing().my_info.total_point));

        ReqPointQuest.Response Standing() => Read<ReqPointQuest.Response>(Ask("point_quest", Regatta));
    }

    [Fact]
    public void A_favourite_card_in_the_party_raises_the_points()
    {
        Assert.Equal(0, Bonus());
        var card = Read<FlowNode_ReqConceptCard.Json_ConceptCardList>(Ask("unit/concept", "'last_iid':0")).cards!.First(static card => card.iname == "CC_TILERS_ROW");
        // This battle is begun just to learn who leads party 0; it is not ended, and Bonus begins
        // its own.
        long leader = Read<Json_Battle>(Ask("btl/com/req", "'iname':'QE_PT_FAIR_1','partyid':0")).btlinfo!.units![0].iid;
        Ask("unit/concept/set", $"'concept_iids':[{card.iid},0],'unit_iid':{leader}");
        Assert.Equal(10, Bonus());

        // Plays a whole round and reads the bonus from the answer to its end, so each call is a
        // win of its own.
        int Bonus()
        {
            long battle = Read<Json_Battle>(Ask("btl/com/req", "'iname':'QE_PT_FAIR_1','partyid':0")).btlid;
            return Read<Json_BtlComEnd>(Ask("btl/com/end", $"'btlid':{battle},'point_quest_param':{{'action_num':1,'dead_num':0,'missions':[]}},'btlendparam':{{'result':'win','missions':[1,1,1]}}")).point_quest!.concept_bonus;
        }
    }

    [Fact]
    public void A_reward_for_stars_is_paid_once_and_only_when_earned()
    {
        Win("QE_AD_SMOKY_1");
        // One stage won with all its missions earns the reward at index 0 but not the one at index
        // 1. A second claim is refused with the same code as an unearned one.
        Assert.Equal(EErrCode.IllegalParam, OutcomeOf("advance/reward/star_mission", $"{Place},'star_index':1"));
        Assert.Equal(EErrCode.Success, OutcomeOf("advance/reward/star_mission", $"{Place},'star_index':0"));
        Assert.Equal(EErrCode.IllegalParam, OutcomeOf("advance/reward/star_mission", $"{Place},'star_index':0"));
    }

    [Fact]
    public void All_rewards_for_stars_that_are_due_can_be_claimed_at_once()
    {
        for (int stage = 1; stage <= 2; stage++) Win($"QE_AD_SMOKY_{stage}");
        VIDA.Network.Mode = EConnectMode.Online;
        var hub = GameManager.Instance;
        // The game counts its stars from its own list of quests, so that list must be loaded from
        // the server before DueStarRewards is asked.
        hub.Deserialize(Read<FlowNode_ReqBtlCom.JSON_ReqBtlComResponse>(Ask("btl/com")).quests);
        var place = AdvanceEventManager.Instance;
        (place.CurrentEventParam, place.StageDifficulty) = (hub.GetAdvanceEventParamFromAreaId("AR_AD_SMOKY"), QuestDifficulties.Normal);
        Assert.Equal([0, 1], place.DueStarRewards);

        var claim = new GameObject("claim").Add<FlowNode_ReqAdvanceRewardStarMission>();
        Frame();
        claim.OnActivate(MapEventRewardNode.PIN_ALL);
        // The node switches itself off when it is done, which is the sign to go on.
        Until(() => !claim.Enabled);

        Assert.Empty(place.DueStarRewards);
        var reward = GlobalVars.LastReward.Get()!;
        // Both rewards were claimed at once and are told as one, with their sums.
        Assert.Equal((3, 50), (reward.GiftRecieveItemDataDic["IT_BREAD"].num, reward.Coin));
    }

    [Fact]
    public void Nobody_is_in_two_teams_of_an_ordeal()
    {
        long[] units = [.. Read(Ask("login")).units.Select(static unit => unit.iid)];
        // Each inner list is one team. The first request puts the same unit into both, the second
        // takes two different ones.
        Assert.Equal(EErrCode.IllegalParty, OutcomeOf("party2/ordeal/update", $"'parties':[{{'units':[[{units[0]}],[{units[0]}]]}}]"));
        Assert.Equal(EErrCode.Success, OutcomeOf("party2/ordeal/update", $"'parties':[{{'units':[[{units[0]}],[{units[1]}]]}}]"));
    }

    private int Writs() => Read(Ask("login")).items.Single(static item => item.iname == "IT_WRIT").num;

    private int Health() => Read<MapEventBossState.Response>(Ask("advance/raidboss", Place)).hp;

    /// <summary>
    /// Runs one battle with the boss to its end and returns the foes it began with, or none. The
    /// boss is foe 0 and ends with left; its companion is foe 1 and ends with beside, by default
    /// alive.
    /// </summary>
    private Json_BaseEnemy[] Fight(string status, int left, int beside = 1)
    {
        var battle = Read<Json_Battle>(Ask("advance/raidboss/btl/req", $"{Place},'qid':'{Boss}'"));
        string end = $"'btlid':{battle.btlid},'status':'{status}','btlendparam':{{'enemies':[{{'eid':0,'boss_flg':1,'hp':{left}}},{{'eid':1,'boss_flg':0,'hp':{beside}}}]}}";
        var told = Read<MapEventBossBtlEnd.Response>(Ask("advance/raidboss/btl/end", end));
        Assert.Contains(told.items, static item => item.iname == "IT_WRIT"); // else the player would read the number from before
        return battle.btlinfo!.enemies ?? [];
    }

    /// <summary>
    /// Counts just the letters about places, so that other mail does not disturb the tests.
    /// </summary>
    private int Letters() => Read<Json_MailPage>(Ask("mail", "'page':99,'isPeriod':0,'isRead':0")).mails.list.Count(static mail => mail.msg == "POINTS_PLACE");

    /// <summary>
    /// Wins a common quest with all three missions fulfilled, and fails the test if the server does
    /// not accept the end.
    /// </summary>
    private void Win(string quest, string points = "'point_quest_param':null")
    {
        long battle = Read<Json_Battle>(Ask("btl/com/req", $"'iname':'{quest}','partyid':0")).btlid;
        Assert.Equal(EErrCode.Success, OutcomeOf("btl/com/end", $"'btlid':{battle},{points},'btlendparam':{{'result':'win','missions':[1,1,1]}}"));
    }
}
