using static VIDA.Network;

namespace Server.Tests;

/// <summary>A climb of the tower, as the server keeps it.</summary>
public class TowerTests : ClientTest
{
    private const string Tower = "QE_TW_STAIRS";

    public TowerTests() => SignIn();

    protected override bool IsSeasoned => true;

    private static long Leader => GameManager.Instance.Player.FindPartyOfType(PlayerPartyTypes.Tower).GetUnitUniqueID(0);

    [Fact]
    public void Floors_are_fought_in_their_order_and_once()
    {
        Assert.Equal(EErrCode.NotExist_floor, Start(2));
        Fight(1, "win");
        Assert.Equal(EErrCode.NotExist_floor, Start(1));
        Assert.Equal(EErrCode.Success, Start(2));
    }

    [Fact]
    public void The_fallen_stay_behind_until_they_are_healed_which_gets_cheaper()
    {
        Fight(1, "win", $",'pdeck':[{{'iid':{Leader},'damage':400,'is_died':1}}]");
        Assert.Equal(EErrCode.ConditionsErr, Start(2));
        Assert.Equal(EErrCode.IncorrectCoin, Heal(0));
        Calendar.Ahead += TimeSpan.FromHours(4);
        Assert.Equal(EErrCode.Success, Heal(0));
        Assert.Equal(EErrCode.NotRecovery_permit, Heal(0));
        Assert.Equal(EErrCode.Success, Start(2));
    }

    [Fact]
    public void Enemies_who_have_won_stay_hurt()
    {
        Fight(1, "lose", ",'edeck':[{'eid':'0','hp':0,'jewel':0},{'eid':'1','hp':12,'jewel':3}]");
        Assert.Equal([0, 12], Climb().edeck!.Select(static foe => foe.hp));
        Ask(new ReqTowerFloorReset(Tower, Floor(1), null!));
        Assert.Null(Climb().edeck);
    }

    [Fact]
    public void The_top_is_ranked_and_a_second_climb_gives_no_coins()
    {
        Assert.Equal(EErrCode.ConditionsErr, OutcomeOf(new ReqTowerReset(Tower, null!)));
        var top = Enumerable.Range(1, 15).Select(floor => Fight(floor, "win")).ToList()[^1];
        Assert.Equal((2, 1, 150), (top.clear, top.ranking!.spd_rank, top.ranking.spd_score));
        int coins = Read<FlowNode_ReqTowerReset.Json_ReqTowerReset>(Ask(new ReqTowerReset(Tower, null!))).coin!.free;
        Assert.Equal(coins, Fight(1, "win").player.coin.free);
        Assert.Equal((1, 10), (Climb().round, Climb().rank!.turn_num));
        top = Enumerable.Range(2, 14).Select(floor => Fight(floor, "win")).ToList()[^1];
        Assert.Equal((2, 0), (top.clear, top.arrived_num)); // scored again, but nobody arrives twice
    }

    [Fact]
    public void A_floor_stays_until_its_tasks_are_done_and_counts_from_try_to_try()
    {
        Fight(1, "win");
        Fight(2, "win");
        Fight(3, "lose", ",'missions':[0],'missions_val':[12]");
        Assert.Equal(12, Tasks(3).missions_val!.Single());
        Fight(3, "win", ",'missions':[0],'missions_val':[70]");
        Assert.Equal((0, 70), (Tasks(3).missions!.Single(), Tasks(3).missions_val!.Single()));
        Assert.Equal(EErrCode.NotExist_floor, OutcomeOf(new ReqBtlTowerComReq(Tower, Floor(4), null!)));
        Ask(new ReqTowerFloorReset(Tower, Floor(3), null!));
        Assert.Equal(0, Tasks(3).missions_val!.Single());
        Fight(3, "win");
        Assert.Equal(EErrCode.Success, Start(4));
    }

    [Fact]
    public void The_cellar_opens_with_the_first_floor_and_has_a_climb_of_its_own()
    {
        const string cellar = "QE_TW_CELLAR";
        Assert.Equal(EErrCode.TowerLocked, OutcomeOf(new ReqTower(cellar, null!)));
        Fight(1, "win", $",'pdeck':[{{'iid':{Leader},'damage':0,'is_died':1}}]");
        var below = Read<JSON_ReqTowerResuponse>(Ask(new ReqTower(cellar, null!)));
        Assert.Equal((null, 0), (below.stats, below.pdeck?.Length ?? 0));
        Assert.Equal(EErrCode.Success, OutcomeOf(new ReqBtlTowerComReq(cellar, "QE_TW_C1", null!)));
        Assert.Equal("QE_TW_01", Climb().stats!.fname);
    }

    [Fact]
    public void Who_was_drawn_for_a_floor_stays_until_its_foes_are_made_fresh()
    {
        const string cellar = "QE_TW_CELLAR", floor = "QE_TW_C1";
        int gems = Fight(1, "win").player.coin.free;
        var battle = Read<FlowNode_TowerStartQuest.Json_TowerStartQuest>(Ask(new ReqBtlTowerComReq(cellar, floor, null!)));
        var drawn = Pairs(battle.btlinfo!.lot_enemies);
        Assert.Equal([2, 3], drawn.Select(static one => one.Place));
        Ask("tower/btl/end", $"'btlid':{battle.btlid},'btlendparam':{{'status':'lose','turn':3}}");
        Assert.Equal(drawn, Pairs(Read<JSON_ReqTowerResuponse>(Ask(new ReqTower(cellar, null!))).lot_enemies));
        battle = Read<FlowNode_TowerStartQuest.Json_TowerStartQuest>(Ask(new ReqBtlTowerComReq(cellar, floor, null!)));
        Assert.Equal(drawn, Pairs(battle.btlinfo!.lot_enemies));
        Ask("tower/btl/end", $"'btlid':{battle.btlid},'btlendparam':{{'status':'lose','turn':3,'edeck':[{{'hp':5,'jewel':0}}]}}");
        Assert.Equal(gems - 10, Read<ReqTowerFloorReset.Json_Response>(Ask(new ReqTowerFloorReset(cellar, floor, null!))).coin!.free);
        Assert.Null(Read<JSON_ReqTowerResuponse>(Ask(new ReqTower(cellar, null!))).lot_enemies);

        static (int Place, int Who)[] Pairs(RandDeckResult[]? lots) => [.. (lots ?? []).Select(static lot => (lot.set_id, lot.id))];
    }

    [Fact]
    public void A_floor_remembers_what_it_cost_on_this_climb_and_who_won_it_best()
    {
        Fight(1, "lose");
        Assert.DoesNotContain(FloorRanking(1).speed!, line => line.name == GameManager.Instance.Player.Name);
        Fight(1, "win");
        var floor = FloorRanking(1);
        Assert.Equal((20, 2, 1), (floor.score!.turn_num, floor.score.challenge_num, floor.score.lose_num));
        Assert.Contains(floor.speed!, line => line.name == GameManager.Instance.Player.Name && line.score == 20);
        Assert.Null(FloorRanking(2).score);
    }

    [Fact]
    public void Coins_of_all_kinds_are_among_the_prizes()
    {
        var before = Fight(1, "win").player;
        var after = Enumerable.Range(2, 10).Select(floor => Fight(floor, "win")).ToList()[^1].player;
        Assert.Equal((100, 100), (after.arenacoin - before.arenacoin, after.multicoin - before.multicoin));
    }

    [Fact]
    public void The_cistern_keeps_out_fire()
    {
        Fight(1, "win");
        var battle = Read<FlowNode_TowerStartQuest.Json_TowerStartQuest>(Ask(new ReqBtlTowerComReq("QE_TW_CELLAR", "QE_TW_C1", null!)));
        Ask("tower/btl/end", $"'btlid':{battle.btlid},'btlendparam':{{'status':'win','turn':3}}");
        Assert.Contains(GameManager.Instance.Player.FindPartyOfType(PlayerPartyTypes.Tower).ToUnits().OfType<UnitData>(), static unit => unit.Element == EElement.Fire);
        Assert.Equal(EErrCode.ConditionsErr, OutcomeOf(new ReqBtlTowerComReq("QE_TW_CELLAR", "QE_TW_C2", null!)));
    }

    [Fact]
    public void A_friends_unit_comes_along_where_the_floor_lets_it_in()
    {
        var lent = Read<FlowNode_ReqSupportList.Json>(Ask("btl/com/supportlist", "\"elem\":0")).supports![0];
        var friend = new SupportData();
        friend.Deserialize(lent);
        Assert.Null(Help(1));
        foreach (int floor in Enumerable.Range(1, 4)) Fight(floor, "win");
        Assert.Equal(lent.fuid, Help(5)?.fuid);

        Json_Support? Help(int floor) => Read<FlowNode_TowerStartQuest.Json_TowerStartQuest>(Ask(new ReqBtlTowerComReq(Tower, Floor(floor), null!, friend))).btlinfo!.help;
    }

    private ReqTowerFloorRanking.Json_Response FloorRanking(int floor) => Read<ReqTowerFloorRanking.Json_Response>(Ask(new ReqTowerFloorRanking(Tower, Floor(floor), null!)));

    private ReqTowerFloorMission.Json_Response Tasks(int floor) => Read<ReqTowerFloorMission.Json_Response>(Ask(new ReqTowerFloorMission(Tower, Floor(floor), null!)));

    private static string Floor(int number) => $"QE_TW_{number:00}";

    private JSON_ReqTowerResuponse Climb() => Read<JSON_ReqTowerResuponse>(Ask(new ReqTower(Tower, null!)));

    private EErrCode Start(int floor) => OutcomeOf(new ReqBtlTowerComReq(Tower, Floor(floor), null!));

    private EErrCode Heal(int coins) => OutcomeOf(new ReqTowerRecover(Tower, coins, 0, 0, null!));

    private Json_TowerBtlResult Fight(int floor, string status, string more = "")
    {
        if (status == "win" && !more.Contains("missions", StringComparison.Ordinal)) more += ",'missions':[1,1]";
        long id = Read<FlowNode_TowerStartQuest.Json_TowerStartQuest>(Ask(new ReqBtlTowerComReq(Tower, Floor(floor), null!))).btlid;
        return Read<Json_TowerBtlResult>(Ask("tower/btl/end", $"'btlid':{id},'btlendparam':{{'status':'{status}','turn':10{more}}}"));
    }
}
