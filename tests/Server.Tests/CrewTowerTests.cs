using Server.Calls;
using static VIDA.Network;

namespace Server.Tests;

/// <summary>How far players come in the tower for several crews. Its battles are fought by the visits "CrewTower" and "CrewTowerTogether".</summary>
public class CrewTowerTests : ClientTest
{
    private const string Tower = "'tower_id':'QE_CT'";

    public CrewTowerTests() => SignIn();

    protected override bool IsSeasoned => true;

    [Theory]
    [InlineData("btl/multi/tower/make", "'iname':'QE_CT','comment':'Hello','pwd':'0','btl_speed':1,'floor':2", EErrCode.OutOfDateQuest)]
    [InlineData("btl/multi/tower/make", "'iname':'QE_CT','comment':'Hello','pwd':'0','btl_speed':1,'floor':99", EErrCode.RoomFailedMakeRoom)]
    [InlineData("btl/multi/tower/join", "'roomid':7,'pwd':'1','floor':0,'inv':0", EErrCode.RoomNoRoom)]
    [InlineData("btl/multi/tower/status", "'tower_id':'QE_TW'", EErrCode.OutOfDateQuest)]
    [InlineData("btl/multi/tower/skip", Tower + ",'floor':5", EErrCode.MT_CanNotSkipFloor)]
    [InlineData("btl/multi/tower/skip", Tower + ",'floor':9", EErrCode.MT_CanNotSkipFloor)]
    [InlineData("btl/multi/tower/req", "'iname':'QE_CT_1','token':'made up'", EErrCode.MT_NoRoom)]
    [InlineData("btl/com/req", "'iname':'QE_CT_1','partyid':0", EErrCode.UnSelectable)]
    public void Is_refused(string path, string parameters, EErrCode why) => Assert.Equal(why, OutcomeOf(path, parameters));

    [Fact]
    public void It_closes_with_the_quests_for_several_crews()
    {
        Server.Options.BlockedFeatures = [nameof(BlockedFeatures.MULTIPLAY)];
        foreach (var (path, parameters) in new[] { ("make", "'iname':'QE_CT','comment':'Hello','pwd':'0','btl_speed':1,'floor':1"), ("join", "'roomid':7,'pwd':'1','floor':0,'inv':0") })
            Assert.Equal(EErrCode.ServerNotifyAndGoToHome, OutcomeOf("btl/multi/tower/" + path, parameters));
    }

    [Fact]
    public void Skipped_floors_are_paid_for_and_last_for_the_month()
    {
        int gems = GameManager.Instance.Player.Coin;
        var answer = Read<ReqMultiTwSkip.Response>(Ask("btl/multi/tower/skip", $"{Tower},'floor':6"));
        Assert.Equal((6, 0), (answer.floors!.Length, answer.floors.Sum(static floor => floor.clear_count)));
        GameManager.Instance.Deserialize(answer.player!.player);
        Assert.Equal(gems - 6 * 5, GameManager.Instance.Player.Coin);
        Assert.Equal((6, 6), Status());
        Calendar.Ahead += TimeSpan.FromDays(21);
        Ask("login");
        Assert.Equal(EErrCode.OutOfDateQuest, OutcomeOf("btl/multi/tower/skip", $"{Tower},'floor':6")); // the price was named for fewer floors
        Assert.Equal((0, 6), Status());
    }

    [Fact]
    public void A_floor_pays_what_its_foes_had_on_them()
    {
        int before = Gold();
        long battle = Read<Json_Battle>(Ask("test/floor")).btlid;
        Assert.Equal(EErrCode.Success, OutcomeOf("btl/multi/tower/end", $"'btlid':{battle},'btlendparam':{{'time':0,'result':'win'}}"));

        var quest = Players.Tables.World.Find<JSON_QuestParam>("QE_CT_1")!;
        int carried = Players.Tables.World.Foes(quest.map[0].set).Sum(static foe => foe.gold);
        Assert.True(carried > 0);
        Assert.Equal(quest.gold + carried, Gold() - before);

        int Gold() => Read(Ask("login")).player.gold;
    }

    /// <summary>The player stands on the first floor, and the room is gone already.</summary>
    [Answers("test/floor")]
    internal static object Climb(Call call) => Fights(call, new() { qid = "QE_CT_1", units = [], key = "" });

    private (int Floors, int Best) Status()
    {
        var status = Read<ReqMultiTwStatus.Response>(Ask("btl/multi/tower/status", Tower));
        return (status.floors?.Length ?? 0, status.max_clear_floor);
    }
}
