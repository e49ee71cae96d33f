using static VIDA.Network;

namespace Server.Tests;

/// <summary>Quests beside the story: when they are open, and winning them without a battle.</summary>
public class OutingTests : ClientTest
{
    private const string First = "QE_ST_01_01", Ticket = "IT_SKIP_TICKET";

    public OutingTests()
    {
        // Noon of a Monday.
        Calendar.Now = new(2026, 6, 15, 12, 0, 0);
        SignIn();
    }

    [Fact]
    public void A_quest_of_the_week_opens_on_its_days_only()
    {
        Assert.Equal(EErrCode.OutOfDateQuest, OutcomeOf("btl/com/req", "'iname':'QE_EV_SCRAP_1','partyid':1"));
        Assert.Equal(4 * 86_400, Progress("QE_EV_SHEEP_1") is var sheep ? sheep.e - sheep.s : 0);
        Calendar.Ahead += TimeSpan.FromDays(1);
        Assert.Equal(EErrCode.Success, OutcomeOf("btl/com/req", "'iname':'QE_EV_SCRAP_1','partyid':1"));
        Calendar.Ahead += TimeSpan.FromDays(3);
        Assert.Equal(0, Progress("QE_EV_SHEEP_1").e);
    }

    [Fact]
    public void The_tries_of_a_chapter_count_for_battles_and_skips_alike()
    {
        Win("QE_EV_POST_1");
        Assert.Equal(EErrCode.Success, OutcomeOf(new ReqBtlComRaid("QE_EV_POST_1", 2, null!, 0)));
        Assert.Equal(EErrCode.ChallengeLimit, OutcomeOf("btl/com/req", "'iname':'QE_EV_POST_2','partyid':1"));
    }

    [Fact]
    public void A_battle_that_ends_after_midnight_takes_none_of_the_new_days_tries()
    {
        long battle = Read<Json_Battle>(Ask("btl/com/req", "\"iname\":\"QE_EV_POST_1\",\"partyid\":0")).btlid;
        Calendar.Ahead += TimeSpan.FromHours(13);
        Assert.Equal(EErrCode.Success, OutcomeOf("btl/com/end", $"'btlid':{battle},'btlendparam':{{'result':'win','missions':[1,1,1],'time_per_lap':60}}"));
        Assert.Equal(0, Assert.Single(Read<FlowNode_ReqBtlCom.JSON_ReqBtlComResponse>(Ask("btl/com")).areas).num);
        Assert.Equal(EErrCode.Success, OutcomeOf(new ReqBtlComRaid("QE_EV_POST_1", 2, null!, 0)));
        Assert.Equal(EErrCode.Success, OutcomeOf("btl/com/req", "'iname':'QE_EV_POST_2','partyid':1"));
    }

    [Fact]
    public void A_skip_brings_the_season_as_much_as_a_battle()
    {
        Win("QE_EV_CLAY_1");
        int won = Points();
        Assert.Equal(EErrCode.Success, OutcomeOf(new ReqBtlComRaid("QE_EV_CLAY_1", 2, null!, 0)));
        Assert.Equal((true, 3 * won), (won > 0, Points()));

        int Points() => Read<Json_SeasonPassResponse>(Ask("season_pass")).player_season_points;
    }

    [Fact]
    public void Only_the_first_archive_of_a_day_is_free_and_it_closes_again()
    {
        Assert.Equal(EErrCode.QuestArchive_ArchiveNotOpened, OutcomeOf("btl/com/req", "'iname':'QE_OLD_FERRY_1','partyid':1"));
        Assert.Equal(EErrCode.Success, OutcomeOf(new ReqQuestArchiveOpen("AC_OLD_FERRY", null!)));
        Assert.Equal(EErrCode.QuestArchive_ArchiveAlreadyOpened, OutcomeOf(new ReqQuestArchiveOpen("AC_OLD_FERRY", null!)));
        Assert.Equal(EErrCode.QuestArchive_ArchiveNotOpened, OutcomeOf(new ReqQuestArchiveOpen("AC_OLD_LAMPS", null!)));
        Assert.Equal(EErrCode.Success, OutcomeOf("btl/com/req", "'iname':'QE_OLD_FERRY_1','partyid':1"));
        Calendar.Ahead += TimeSpan.FromHours(25);
        Assert.Equal(EErrCode.QuestArchive_ArchiveNotOpened, OutcomeOf("btl/com/req", "'iname':'QE_OLD_FERRY_1','partyid':1"));
    }

    [Theory]
    [InlineData("1,0,1", 1, EErrCode.UnSelectable)] // a star is missing
    [InlineData("1,1,1", 6, EErrCode.RaidTicketShort)] // the first victory gave five tickets
    public void A_skip_is_refused_and_costs_nothing(string stars, int times, EErrCode refusal)
    {
        Win("QE_EV_CLAY_1", stars);
        var before = Read(Ask("login"));
        Assert.Equal(refusal, OutcomeOf(new ReqBtlComRaid("QE_EV_CLAY_1", times, null!, 0)));
        var after = Read(Ask("login"));
        Assert.Equal((before.player.gold, Tickets(before)), (after.player.gold, Tickets(after)));
    }

    [Theory]
    [InlineData(0, 3)]
    [InlineData(5, 1)] // on Saturdays the story asks for half
    public void A_run_that_is_called_back_pays_the_laps_that_are_done_and_returns_the_rest(int days, int energy)
    {
        Calendar.Ahead += TimeSpan.FromDays(days);
        Win(First);
        Ask("test/grow");
        var before = Read(Ask("login")).player;
        var start = new ReqAutoRepeatQuestStart.RequestParam { quest_iname = First, lap_num = 3 };
        Assert.Equal(EErrCode.Success, OutcomeOf(new ReqAutoRepeatQuestStart(start, null!)));
        Assert.Equal(EErrCode.AutoRepeatQuest_AlreadyLap, OutcomeOf(new ReqAutoRepeatQuestStart(start, null!)));

        Calendar.Ahead += TimeSpan.FromSeconds(70);
        var end = Read<ReqAutoRepeatQuestEnd.Response>(Ask(new ReqAutoRepeatQuestEnd(null!)));
        Assert.Equal((1, before.gold + 300, before.stamina.pt - energy), (end.auto_repeat.current_lap_num, end.player.gold, end.player.stamina.pt));
        Assert.Equal(EErrCode.AutoRepeatQuest_NotReqLap, OutcomeOf(new ReqAutoRepeatQuestEnd(null!)));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_run_until_the_box_is_full_goes_on_when_the_box_is_enlarged_meanwhile(bool isOnFood)
    {
        Win(First);
        Ask("test/grow");
        var start = new ReqAutoRepeatQuestStart.RequestParam { quest_iname = First, is_full_box = 1, is_use_drip = isOnFood ? 1 : 0 };
        var run = Read<ReqAutoRepeatQuestStart.Response>(Ask(new ReqAutoRepeatQuestStart(start, null!))).auto_repeat;
        Assert.Equal(AutoRepeatQuestData.EndType.BOX_FULL, (AutoRepeatQuestData.EndType)run.stop_reason);

        if (isOnFood) Ask("test/tire");
        int energy = Read(Ask("login")).player.stamina.pt;
        var larger = Read<ReqAutoRepeatQuestBoxAdd.Response>(Ask("btl/auto_repeat/box/add"));
        Assert.True(larger.lap_num > run.lap_num);
        if (isOnFood) Assert.NotEmpty(larger.items);
        else Assert.Equal((larger.lap_num - run.lap_num) * 3, energy - larger.player.stamina.pt);

        Calendar.Ahead += TimeSpan.FromSeconds(60 * larger.lap_num);
        Assert.Equal(EErrCode.Success, OutcomeOf("btl/auto_repeat/box/add"));
        Assert.Equal(larger.lap_num, Read<ReqAutoRepeatQuestEnd.Response>(Ask(new ReqAutoRepeatQuestEnd(null!))).auto_repeat.current_lap_num); // it was over
    }

    [Fact]
    public void A_quest_that_repeats_itself_does_not_feed_itself()
    {
        string[] story = [First, "QE_ST_01_02", "QE_ST_01_03"];
        foreach (string quest in story) Win(quest);
        Ask("test/grow");
        Ask("test/tire");
        var start = new ReqAutoRepeatQuestStart.RequestParam { quest_iname = story[^1], lap_num = 10, is_use_drip = 1 };
        Assert.Contains(EErrCode.AutoRepeatQuest_NotStart, Enumerable.Range(0, 20).Select(_ =>
        {
            var outcome = OutcomeOf(new ReqAutoRepeatQuestStart(start, null!));
            Calendar.Ahead += TimeSpan.FromMinutes(10);
            Ask(new ReqAutoRepeatQuestEnd(null!));
            return outcome;
        }));
    }

    private static int Tickets(Json_PlayerDataAll all) => all.items.FirstOrDefault(static item => item.iname == Ticket)?.num ?? 0;

    private JSON_QuestProgress Progress(string quest) => Read<FlowNode_ReqBtlCom.JSON_ReqBtlComResponse>(Ask("btl/com")).quests.Single(progress => progress.i == quest);

    private void Win(string quest, string stars = "1,1,1")
    {
        long battle = Read<Json_Battle>(Ask("btl/com/req", $"\"iname\":\"{quest}\",\"partyid\":0")).btlid;
        Assert.Equal(EErrCode.Success, OutcomeOf("btl/com/end", $"'btlid':{battle},'btlendparam':{{'result':'win','missions':[{stars}],'time_per_lap':60}}"));
    }
}
