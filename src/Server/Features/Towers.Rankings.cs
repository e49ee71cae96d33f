using Server.Calls;
using Server.Players;
using VIDA;
using static VIDA.JSON_ReqTowerResuponse;
using static VIDA.Network;
using Climb = Server.Players.PlayerState.Climb;
using FloorCounts = Server.Players.PlayerState.FloorCounts;

namespace Server.Features;

// Those who have reached the top are ranked twice: by their turns, and by the units they lost.
internal static partial class Towers
{
    private const int Listed = 50, SeasonedClimber = 30;

    [Answers("tower/ranking")]
    public static object Ranking(Call call)
    {
        var climb = ClimbOf(call, call.Text("qid"));
        (PlayerState Player, Json_RankStatus Counts)[] all = [.. Arrived(call.Others.Append(call.Player), climb.Tower)];
        return new ReqTowerRank.JSON_TowerRankResponse
        {
            speed = Lines(call, all.Select(static one => (one.Player, one.Counts.spd_score))), technical = Lines(call, all.Select(static one => (one.Player, one.Counts.tec_score))),
            rank = Standing(call, climb),
        };
    }

    /// <summary>Who has won a floor in the fewest turns and with the fewest fallen, and what it has cost the player.</summary>
    [Answers("tower/floor/ranking")]
    public static object FloorRanking(Call call)
    {
        var climb = ClimbOf(call, call.Text("tower_iname"));
        var floor = Call.Need(Array.Find(FloorsOf(climb), floor => floor.iname == call.Text("floor_iname")), EErrCode.NotExist_floor);
        var winners = call.Others.Append(call.Player).Where(player => player.Climbs.Find(climb.Tower) is { } other && HasCountsOfVictory(other, floor))
            .Select(player => (player, counts: CountsOf(player, floor))).ToArray();
        return new ReqTowerFloorRanking.Json_Response
        {
            speed = Lines(call, winners.Select(static one => (one.player, one.counts.turn_num))), technical = Lines(call, winners.Select(static one => (one.player, one.counts.died_num))),
            score = climb.OnFloors.GetValueOrDefault(floor.iname),
        };
    }

    /// <summary>Whoever climbs once more and has only tried the floor so far has no victory's counts to show.</summary>
    private static bool HasCountsOfVictory(Climb climb, JSON_TowerFloorParam floor) =>
        climb.Floors >= floor.floor || climb.Counts.spd_score > 0 && !(climb.OnFloors.TryGetValue(floor.iname, out var counts) && counts.Round == climb.Round);

    /// <summary>The stronger neighbours have been up there, each about as well as their level lets them.</summary>
    [When(Moment.Neighbour)]
    public static void RememberClimb(Call call)
    {
        int lead = call.Player.Data.Now.lv - SeasonedClimber;
        if (lead < 0) return;
        foreach (var tower in World.towers)
        {
            int floors = World.towerFloors.Count(floor => floor.tower_id == tower.iname);
            call.Player.Climbs.Add(new Climb
            {
                Tower = tower.iname,
                Counts = new() { spd_score = Math.Max(25 - lead * 3 / 5, 10) * floors + lead % 7, tec_score = Math.Max(12 - lead / 2, 0), ret_score = lead % 3, rcv_score = 1 + lead % 2 },
            });
        }
    }

    private static ReqTowerRank.JSON_TowerRankParam[] Lines(Call call, IEnumerable<(PlayerState Player, int Score)> all)
    {
        var sorted = all.OrderBy(static one => one.Score).ToList();
        return [.. sorted.Take(Listed).Select(one => new ReqTowerRank.JSON_TowerRankParam
        {
            fuid = one.Player.Data.Now.fuid, name = one.Player.Data.Now.name, lv = one.Player.Data.Now.lv, selected_award = one.Player.Data.Now.selected_award,
            score = one.Score, rank = 1 + sorted.FindIndex(other => other.Score == one.Score), unit = Rivals.PartyOf(one.Player, PlayerPartyTypes.Tower).FirstOrDefault(),
            guild = Guilds.ViewOf(call, one.Player),
        })];
    }

    /// <summary>The counts of a floor, which begin anew with each climb.</summary>
    private static FloorCounts CountsOn(Climb climb, JSON_TowerFloorParam floor) => climb.OnFloors.TryGetValue(floor.iname, out var counts) && counts.Round == climb.Round
        ? counts
        : climb.OnFloors[floor.iname] = new() { Round = climb.Round };

    /// <summary>Of those who climbed before anybody counted by floor, only the whole climb is known.</summary>
    private static ReqTowerFloorRanking.Json_Score CountsOf(PlayerState player, JSON_TowerFloorParam floor)
    {
        var climb = player.Climbs.Find(floor.tower_id)!;
        if (climb.OnFloors.TryGetValue(floor.iname, out var counts)) return counts;
        var (best, floors) = (climb.Counts, FloorsOf(climb).Length);
        return new() { turn_num = Math.Max(best.spd_score / floors + (int)(player.Id * 31 + floor.floor * 17) % 9 - 4, 3), died_num = (int)(player.Id + floor.floor) % floors < best.tec_score ? 1 : 0 };
    }

    private static IEnumerable<(PlayerState Player, Json_RankStatus Counts)> Arrived(IEnumerable<PlayerState> players, string tower) =>
        players.Select(player => (player, counts: player.Climbs.Find(tower)?.Counts!)).Where(static one => one.counts is { spd_score: > 0 });

    private static Json_RankStatus Standing(Call call, Climb climb)
    {
        var own = climb.Counts;
        if (own.spd_score == 0) return own;
        var others = Arrived(call.Others, climb.Tower).Select(static one => one.Counts).ToArray();
        (own.spd_rank, own.tec_rank) = (1 + others.Count(other => other.spd_score < own.spd_score), 1 + others.Count(other => other.tec_score < own.tec_score));
        return own;
    }

    private static void Arrive(Call call, Climb climb, Json_TowerBtlResult answer)
    {
        var own = climb.Counts;
        bool first = own.spd_score == 0;
        (answer.clear, answer.arrived_num) = first ? (2, 1 + Arrived(call.Others, climb.Tower).Count()) : (1, 0);
        (own.spd_score, own.tec_score) = (Better(own.spd_score, Math.Max(own.turn_num, 1)), Better(own.tec_score, own.died_num));
        (own.ret_score, own.rcv_score) = (Better(own.ret_score, own.retire_num), Better(own.rcv_score, own.recovery_num));
        (own.challenge_score, own.lose_score) = (Better(own.challenge_score, own.challenge_num), Better(own.lose_score, own.lose_num));
        own.reset_score = Better(own.reset_score, own.reset_num);

        int Better(int best, int now) => first ? now : Math.Min(best, now);
    }
}
