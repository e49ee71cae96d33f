using static VIDA.Network;

namespace Server.Tests;

/// <summary>Battles that were left open, as the next sign-in finds them.</summary>
public class InterruptedBattleTests : ClientTest
{
    public InterruptedBattleTests()
    {
        // Early next Monday, when the week's raid has hardly begun.
        var now = TimeManager.FromUnixTime(TimeManager.Now());
        Calendar.Ahead = now.Date.AddDays(8 - (int)now.DayOfWeek).AddHours(2) - now;
        SignIn();
    }

    public static TheoryData<string, string, string> Starts => new()
    {
        { "btl/com/req", "'iname':'QE_ST_01_01','partyid':0", "costs no stamina" },
        { "btl/com/req", "'iname':'QE_OP_0002','partyid':0", "costs no stamina" },
        { "tower/btl/req", "'qid':'QE_TW_STAIRS','fid':'QE_TW_01','fuid':''", "counts a retreat" },
        { "worldraid/btl/req", "'boss_iname':'QE_WR_01'", "can’t fight the boss again today" },
    };

    protected override bool IsSeasoned => true;

    private Json_PlayerData Player => Read(Ask("login")).player;

    /// <summary>Whoever can do neither is asked the same at each sign-in, and never gets home. What the question says is all that it costs: no gold, gems or stamina.</summary>
    [Theory, MemberData(nameof(Starts))]
    public void They_can_go_on_or_be_given_up_and_cost_no_more_than_was_said(string path, string parameters, string cost)
    {
        var before = Purse();
        Assert.Equal(EErrCode.Success, OutcomeOf(path, parameters));
        var player = Player;
        var kind = BattleKind.Of(QuestParam.ToQuestType(player.btltype));
        Assert.Contains(cost, LocalizedText.Get(kind.ResumeQuestion.Text, LocalizedText.Get(kind.AbandonedNotice)), StringComparison.Ordinal);
        Assert.Equal(EErrCode.Success, OutcomeOf(kind.Resume(player.btlid, null!)));
        Assert.Equal(EErrCode.Success, OutcomeOf(kind.Abandon(player.btlid, null!)));
        Assert.Equal(0, Player.btlid);
        Assert.Equal(before, Purse());

        (int, int, int) Purse() => Player is var now ? (now.gold, now.coin.free + now.coin.paid, now.stamina.pt) : default;
    }

    /// <summary>Who comes back after the week's end would else fight a whole battle that counts for nothing.</summary>
    [Fact]
    public void One_against_a_boss_that_has_left_meanwhile_is_given_up_at_once()
    {
        Assert.Equal(EErrCode.Success, OutcomeOf("worldraid/btl/req", "'boss_iname':'QE_WR_01'"));
        var kind = BattleKind.Of(QuestTypes.WorldRaid);
        Assert.Equal(0, Read<Json_Battle>(Ask(kind.Resume(Player.btlid, null!))).is_rehash);
        Calendar.Ahead += TimeSpan.FromDays(7);
        Assert.Equal(1, Read<Json_Battle>(Ask(kind.Resume(Player.btlid, null!))).is_rehash);
        Assert.Equal(EErrCode.Success, OutcomeOf(kind.Abandon(Player.btlid, null!)));
        Assert.Equal(0, Player.btlid);
    }

    [Fact]
    public void A_story_without_a_battle_is_nothing_to_ask_about()
    {
        var story = Read<Json_Battle>(Ask(new ReqBtlComReq("QE_SC_01", null, null, null!, false, 0, false, 0, 0, -1, 0, null, false)));
        Assert.Equal(0, Player.btlid);
        Assert.Equal(EErrCode.Success, OutcomeOf(new ReqBtlComEnd(story.btlid, 0, BtlResultTypes.Win, null, null, null, null, null, null, null, null!, BtlEndTypes.com)));
    }

    [Fact]
    public void One_in_the_tower_that_was_ended_elsewhere_is_given_up_without_asking_for_ever()
    {
        (GlobalVars.QuestType, RequestResult) = (QuestTypes.Tower, RequestResults.Success);
        GlobalVars.BtlID.Set(7);
        new GameObject("Node").Add<FlowNode_ResumeTutorial>().ClearTowerResumeData();
        Until(static () => RequestResult != RequestResults.Success);
        Assert.Equal(RequestResults.Timeout, RequestResult);
    }
}
