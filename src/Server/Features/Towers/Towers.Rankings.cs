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
        return new ReqTowerRank.JSON_TowerRankResponse
        {
            speed = Lines(call, call.Ladder(SpeedBoard(climb.Tower))), technical = Lines(call, call.Ladder(SkillBoard(climb.Tower))), rank = Standing(call, climb),
        };
    }

    /// <summary>Who has won a floor in the fewest turns and with the fewest fallen, and what it has cost the player.</summary>
    [Answers("tower/floor/ranking")]
    public static object FloorRanking(Call call)
    {
        var climb = ClimbOf(call, call.Text("tower_iname"));
        var floor = Call.Need(Array.Find(FloorsOf(climb), floor => floor.iname == call.Text("floor_iname")), EErrCode.NotExist_floor);
        return new ReqTowerFloorRanking.Json_Response
        {
            speed = Lines(call, FloorLadder(SpeedBoard(floor.iname), static counts => counts.turn_num)),
            technical = Lines(call, FloorLadder(SkillBoard(floor.iname), static counts => counts.died_num)),
            score = climb.OnFloors.GetValueOrDefault(floor.iname),
        };

        Ladder FloorLadder(string board, Func<ReqTowerFloorRanking.Json_Score, int> by) =>
            call.Ladder(board, local => local.Climbs.Find(climb.Tower) is { } other && HasCountsOfVictory(other, floor) ? -by(CountsOf(local, floor)) : null);
    }

    /// <summary>Few turns and few fallen are best, on the whole climb and on each floor that was won.</summary>
    public static IEnumerable<Mark> MarksOf(Climb climb)
    {
        if (climb.Counts.spd_score > 0)
        {
            yield return new(SpeedBoard(climb.Tower), -climb.Counts.spd_score);
            yield return new(SkillBoard(climb.Tower), -climb.Counts.tec_score);
        }
        foreach (var (name, counts) in climb.OnFloors)
        {
            if (Tables.World.Find<JSON_TowerFloorParam>(name) is not { } floor || !HasCountsOfVictory(climb, floor)) continue;
            yield return new(SpeedBoard(name), -counts.turn_num);
            yield return new(SkillBoard(name), -counts.died_num);
        }
    }

    private static string SpeedBoard(string place) => $"tower/{place}/speed";

    private static string SkillBoard(string place) => $"tower/{place}/skill";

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
            var all = Array.FindAll(World.towerFloors, floor => floor.tower_id == tower.iname);
            int floors = all.Length;
            call.Player.Climbs.Add(new Climb
            {
                Tower = tower.iname,
                Counts = new() { spd_score = Math.Max(25 - lead * 3 / 5, 10) * floors + lead % 7, tec_score = Math.Max(12 - lead / 2, 0), ret_score = lead % 3, rcv_score = 1 + lead % 2 },
            });
            foreach (int floor in new[] { 0, lead % floors }.Distinct()) // one that everybody asks about, and one of their own
                call.Player.Records.Add(new() { Quest = all[floor].iname, At = call.Now - (long)TimeSpan.FromDays(lead + 1).TotalSeconds, Achieved = [], Crew = [.. call.Player.Units.All] });
        }
    }

    private static ReqTowerRank.JSON_TowerRankParam[] Lines(Call call, Ladder ladder) =>
    [
        .. ladder.Part(0, Listed).Select(one => new ReqTowerRank.JSON_TowerRankParam
        {
            fuid = one.Player.Data.Now.fuid, name = one.Player.Data.Now.name, lv = one.Player.Data.Now.lv, selected_award = one.Player.Data.Now.selected_award,
            score = (int)-one.Score, rank = one.Rank, unit = Rivals.PartyOf(one.Player, PlayerPartyTypes.Tower).FirstOrDefault(), guild = Guilds.ViewOf(call, one.Player),
        }),
    ];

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

    private static Json_RankStatus Standing(Call call, Climb climb)
    {
        var own = climb.Counts;
        if (own.spd_score == 0) return own;
        (own.spd_rank, own.tec_rank) = (call.Ladder(SpeedBoard(climb.Tower)).RankOf(-own.spd_score), call.Ladder(SkillBoard(climb.Tower)).RankOf(-own.tec_score));
        return own;
    }

    private static void Arrive(Call call, Climb climb, Json_TowerBtlResult answer)
    {
        var own = climb.Counts;
        bool first = own.spd_score == 0;
        (answer.clear, answer.arrived_num) = ((int)TOWER_CLEAR_FLAG.CLEAR_AND_SCORE, first ? 1 + call.Ladder(SpeedBoard(climb.Tower)).Count : 0);
        (own.spd_score, own.tec_score) = (Better(own.spd_score, Math.Max(own.turn_num, 1)), Better(own.tec_score, own.died_num));
        (own.ret_score, own.rcv_score) = (Better(own.ret_score, own.retire_num), Better(own.rcv_score, own.recovery_num));
        (own.challenge_score, own.lose_score) = (Better(own.challenge_score, own.challenge_num), Better(own.lose_score, own.lose_num));
        own.reset_score = Better(own.reset_score, own.reset_num);

        int Better(int best, int now) => first ? now : Math.Min(best, now);
    }
}
