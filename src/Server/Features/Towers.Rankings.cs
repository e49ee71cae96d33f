using Server.Calls;
using Server.Players;
using VIDA;
using static VIDA.JSON_ReqTowerResuponse;
using Climb = Server.Players.PlayerState.Climb;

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
        return new ReqTowerRank.JSON_TowerRankResponse { speed = By(static best => best.spd_score), technical = By(static best => best.tec_score), rank = Standing(call, climb) };

        ReqTowerRank.JSON_TowerRankParam[] By(Func<Json_RankStatus, int> score) => [.. all.OrderBy(one => score(one.Counts)).Take(Listed).Select(one => new ReqTowerRank.JSON_TowerRankParam
        {
            fuid = one.Player.Data.Now.fuid, name = one.Player.Data.Now.name, lv = one.Player.Data.Now.lv, selected_award = one.Player.Data.Now.selected_award,
            score = score(one.Counts), rank = 1 + all.Count(other => score(other.Counts) < score(one.Counts)), unit = Rivals.PartyOf(one.Player, PlayerPartyTypes.Tower).FirstOrDefault(),
        })];
    }

    /// <summary>The stronger neighbours have been up there, each about as well as their level lets them.</summary>
    [When(Moment.Neighbour)]
    public static void RememberClimb(Call call)
    {
        int lead = call.Player.Data.Now.lv - SeasonedClimber;
        if (lead < 0) return;
        var best = new Json_RankStatus { spd_score = Math.Max(380 - lead * 9, 150), tec_score = Math.Max(12 - lead / 2, 0), ret_score = lead % 3, rcv_score = 1 + lead % 2 };
        foreach (var tower in Tables.World.Quests.towers) call.Player.Climbs.Add(new Climb { Tower = tower.iname, Counts = best });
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
