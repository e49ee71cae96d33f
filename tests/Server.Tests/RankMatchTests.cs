using Server.Calls;
using Server.Features;
using static VIDA.Network;

namespace Server.Tests;

/// <summary>The season of ranked matches, as the server keeps it. Two people meet in the visit "Ranked".</summary>
public class RankMatchTests : ClientTest
{
    public RankMatchTests()
    {
        Calendar.Now = new(2026, 6, 10, 12, 0, 0);
        SignIn();
    }

    protected override bool IsSeasoned => true;

    [Fact]
    public void A_win_brings_points_and_a_mission_whose_reward_is_paid_once()
    {
        Assert.Equal(EErrCode.TrophyOutOfDate, Claim());
        Fight("win");
        var standing = Standing();
        Assert.True(standing is { score: > 0, rank: > 0, wincnt: 1, streakwin.num: 1 });
        Assert.Equal([EErrCode.Success, EErrCode.TrophyRewarded], [Claim(), Claim()]);

        EErrCode Claim() => OutcomeOf("vs/rankmatch/mission/exec", "'iname':'RM_WIN'");
    }

    [Fact]
    public void Home_tells_of_what_its_missions_pay()
    {
        Assert.Equal(0, Waits());
        Fight("lose");
        Assert.Equal(1, Waits());
        Assert.Equal(EErrCode.Success, OutcomeOf("vs/rankmatch/mission/exec", "'iname':'RM_BEGIN'"));
        Assert.Equal(0, Waits());

        int Waits() => Read<JSON_HomeApiResponse>(Ask("home")).player!.ranked_waits;
    }

    [Theory]
    [InlineData(99)]
    [InlineData(-1000)] // would be a player
    public void Only_a_crew_that_there_is_steps_in(int crew) => Assert.Equal(EErrCode.IllegalParam, OutcomeOf("vs/rankmatch/req", Match.Replace(":1", $":{crew}")));

    [Fact]
    public void Whoever_leaves_has_lost()
    {
        Fight("win");
        int before = Standing().score;
        Fight("cancel");
        Assert.True(Standing() is { losecnt: 1, streakwin.num: 0 } after && after.score <= before);
    }

    /// <summary>A match that a killed game left open: nobody is there to go back to, and the next sign-in gives it up in the way of its kind.</summary>
    [Fact]
    public void A_match_that_was_left_open_is_lost()
    {
        Begin();
        var player = Read(Ask("login")).player;
        Assert.Equal(EErrCode.RoomNoRoom, OutcomeOf("vs/resume", $"'btlid':{player.btlid}"));
        Assert.Equal(EErrCode.Success, OutcomeOf(BattleKind.Of(QuestParam.ToQuestType(player.btltype)).Abandon(player.btlid, null!)));
        Assert.Equal(0, Read(Ask("login")).player.btlid);
        Assert.Equal(1, Standing().losecnt);
    }

    /// <summary>The room of a match goes with the server, so that neither player can come back.</summary>
    [Theory]
    [InlineData(false, EErrCode.RoomNoRoom, 1)]
    [InlineData(true, EErrCode.QuestEnd, 0)]
    public void A_match_that_the_server_has_cut_short_counts_for_nobody(bool isCutShort, EErrCode wayBack, int taken)
    {
        int left = Standing().bp;
        long battle = Read<Json_Battle>(Ask("test/meeting")).btlid;
        if (isCutShort) Restart();
        Assert.Equal(wayBack, OutcomeOf("vs/resume", $"'btlid':{battle}"));
        Assert.Equal(EErrCode.Success, OutcomeOf("vs/rankmatch/end", $"'btlid':{battle},'btlendparam':{{'result':'cancel'}}"));
        Assert.Equal((taken, taken), (Standing().losecnt, left - Standing().bp));
    }

    /// <summary>The player has met a neighbour in a room.</summary>
    [Answers("test/meeting")]
    internal static object Meet(Call call)
    {
        long other = call.Company.First().Id;
        RankMatches.Begin(call, other);
        return Fights(call, new() { qid = "QE_RM_01", key = $"{other}", roomid = 7 });
    }

    [Fact]
    public void A_result_that_no_match_has_is_refused() =>
        Assert.Equal(EErrCode.IllegalParam, OutcomeOf("vs/rankmatch/end", $"'btlid':{Read<Json_Battle>(Ask("vs/rankmatch/req", Match)).btlid},'btlendparam':{{'result':'glory'}}"));

    [Fact]
    public void The_days_matches_run_out()
    {
        for (int left = Standing().bp; left > 0; left--) Fight("lose");
        Assert.Equal(EErrCode.VS_RankShort, Begin());
        Calendar.Ahead += TimeSpan.FromDays(1);
        Assert.Equal(EErrCode.Success, Begin());
    }

    [Fact]
    public void A_season_is_paid_and_told_once_and_the_next_begins_anew()
    {
        Fight("win");
        Calendar.Ahead += TimeSpan.FromDays(30);
        SignIn();
        Assert.True(Reward() is { rank: > 0, score: > 0, reward.type.Length: > 0 });
        Assert.Equal((0, 0), (Reward().rank, Standing().score));

        ReqRankMatchReward.Response Reward() => Read<ReqRankMatchReward.Response>(Ask("vs/rankmatch/reward"));
    }

    [Fact]
    public void Whoever_is_paid_later_comes_after_those_who_were_better()
    {
        Fight("win");
        Ask("test/almost");
        Calendar.Ahead += TimeSpan.FromDays(30);
        SignIn();
        int first = Read<ReqRankMatchReward.Response>(Ask("vs/rankmatch/reward")).rank;
        Assert.Equal(first + 1, Read<ReqRankMatchReward.Response>(Ask("test/late")).rank);
    }

    /// <summary>Gives a neighbour a point less than the player.</summary>
    [Answers("test/almost")]
    internal static void ComeNext(Call call)
    {
        var (own, next) = (call.Player.Ranked.Now, call.Company.First().Ranked.Change());
        (next.Season, next.Score, next.Wins) = (own.Season, own.Score - 1, 1);
    }

    [Answers("test/late")]
    internal static object PayNext(Call call)
    {
        var next = call.As(call.Company.First().Id);
        Dues.Pay(next);
        return next.Player.Ranked.Now.Result!;
    }

    private ReqRankMatchStart.Response Standing() => Read<ReqRankMatchStart.Response>(Ask("vs/rankmatch/start"));

    private string Match => $"'iname':'{Standing().enabletime!.iname}','npc_id':1";

    private EErrCode Begin() => OutcomeOf("vs/rankmatch/req", Match);

    private void Fight(string result)
    {
        long battle = Read<Json_Battle>(Ask("vs/rankmatch/req", Match)).btlid;
        Assert.Equal(EErrCode.Success, OutcomeOf("vs/rankmatch/end", $"'btlid':{battle},'btlendparam':{{'result':'{result}'}}"));
    }
}
