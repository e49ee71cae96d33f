/*
 * Ranks players by their duel points for a day, a season or the season before, and gives rewards
 * by rank once a period is over. Real players' points are read from their notes, while those of
 * neighbours are computed from level, id and day. PayForThePast leads to Close, which ranks the
 * player on the old notes, stores the results there and only then turns the notes to the present
 * day and season. TellPay runs the same path first, then hands out the stored results and clears
 * them. Ranking computes its table afresh on every call.
 */
using System.Globalization;
using Server.Calls;
using Server.Players;
using VIDA;
using static VIDA.Network;

namespace Server.Features;

// Who stands where, and the pay for it.
internal static partial class Duels
{
    private const int PageLength = 20;

    /// <summary>In the order of the client's tabs.</summary>
    private enum Table { Season, SeasonBefore, Day }

    [Answers("btl/duel/ranking")]
    public static object Ranking(Call call)
    {
        Today(call);
        // The type is checked before the cast, so Day has to stay the last table. Pages count from
        // 1, and the upper limit keeps the product in Skip small.
        Call.Check(call.Number("type") is >= 0 and <= (int)Table.Day && call.Number("page") is >= 1 and < 1000, EErrCode.IllegalParam);
        var table = (Table)call.Number("type");
        // Players without points are left out. The sort is stable, so players with equal points
        // keep the order of Everybody.
        PlayerState[] ranked = [.. call.Everybody.Where(player => PointsOf(call, table, player) > 0).OrderByDescending(player => PointsOf(call, table, player))];
        // The page count rounds up: 41 ranked players make 3 pages, none make 0. The player's own
        // row is there even without points, with rank -1.
        return new ReqDuelRanking.Response
        {
            duel_ranking = [.. ranked.Skip(((int)call.Number("page") - 1) * PageLength).Take(PageLength).Select(player => Describe(call, table, player))],
            my_ranking = Describe(call, table, call.Player),
            total_page = (ranked.Length + PageLength - 1) / PageLength,
        };
    }

    /// <summary>Tells of the last day's and the last season's pay, once.</summary>
    [Answers("btl/duel/reward")]
    public static object TellPay(Call call)
    {
        // Closes what is over first, so that its results are already in the notes read below.
        PayForThePast(call);
        var notes = call.Player.Duel.Change();
        // Copied before the notes are cleared, so a second call answers null for both unless
        // something new was closed.
        var answer = new ReqDuelRankingReward.Response { daily = notes.DayResult!, season = notes.SeasonResult! };
        (notes.DayResult, notes.SeasonResult) = (null, null);
        return answer;
    }

    [When(Moment.NewDay)]
    public static void PayForThePast(Call call)
    {
        // Season 0 means that the notes belong to no season yet. Between seasons nothing is
        // closed, and the notes wait until one is under way.
        if (call.Player.Duel.Now.Season != 0 && SeasonAt(call.Date) is { } season) Close(call, season);
    }

    /// <summary>Pays for the day and the season that the notes are of, if they are over, and begins the present ones.</summary>
    private static void Close(Call call, JSON_DuelSeasonParam now)
    {
        var notes = call.Player.Duel.Change();
        // Makes repeated calls on one day harmless: the notes take today's date at the end, so
        // nothing is paid twice.
        if (notes.Day == call.Today) return;
        var then = Array.Find(Tables.World.Quests.DuelSeason, season => season.season == notes.Season);
        if (then is not null && notes.DayPoints > 0)
        {
            // Ranked by the day of the notes, not by yesterday, as the player may have been away
            // for longer.
            int rank = RankAmong(call, notes.DayPoints, other => DayPointsOf(other, notes.Day));
            notes.DayResult = new() { date = notes.LastAt, my_rank = rank, my_rank_point = Text(notes.DayPoints), reward = GiveForRank(call, then.daily_reward, rank) };
        }
        if (then is not null && then != now && notes.Points > 0)
        {
            int rank = RankAmong(call, notes.Points, other => SeasonPointsOf(call, other, then));
            CountRank(call, rank, TrophyConditionTypes.season_becomeduelrank, TrophyConditionTypes.season_overduelrank);
            notes.SeasonResult = new() { season_id = then.season, my_rank = rank, my_rank_point = Text(notes.Points), reward = GiveForRank(call, then.season_reward, rank) };
        }
        // Points outlive their season by just one: notes of season 3 closed in season 4 move to
        // PointsBefore, but closed in season 5 they become 0. This has to come before notes.Season
        // is overwritten below.
        if (then != now) (notes.PointsBefore, notes.Points, notes.Streak) = (notes.Season == now.season - 1 ? notes.Points : 0, 0, 0);
        (notes.Season, notes.Day, notes.DayPoints, notes.Opponents, notes.Fought) = (now.season, call.Today, 0, [], []);
    }

    private static void CountRank(Call call, int rank, TrophyConditionTypes exactly, TrophyConditionTypes orBetter)
    {
        // With rank 2, a goal of 3 counts for orBetter but not for exactly.
        Missions.Count(call, exactly, 1, goal => rank == goal.ival);
        Missions.Count(call, orBetter, 1, goal => rank > 0 && rank <= goal.ival);
    }

    /// <summary>
    /// Takes the last band that starts at or above the rank, so bands must be in ascending order:
    /// with bands from 1, 2 and 11, rank 5 gets the second. Without a table or a fitting band, Give
    /// receives null.
    /// </summary>
    private static JSON_DuelRewardData[] GiveForRank(Call call, string table, int rank) =>
        Give(call, Tables.World.Find<JSON_DuelRankingRewardParam>(table)?.rewards.LastOrDefault(band => band.ranking <= rank)?.reward);

    /// <summary>
    /// The season before is the one that held the day before the present season began; if there was
    /// none, the points are 0.
    /// </summary>
    private static int PointsOf(Call call, Table table, PlayerState player) => table switch
    {
        Table.Day => DayPointsOf(player, call.Today),
        Table.Season => SeasonPointsOf(call, player, Season(call)),
        _ => SeasonAt(MasterDate.Parse(Season(call).begin_at).AddDays(-1)) is { } before ? SeasonPointsOf(call, player, before) : 0,
    };

    // Neighbours duel every day, the better the higher their level, and have better and worse days.
    private static int DayPointsOf(PlayerState player, long day) => Neighbours.Has(player)
        ? player.Data.Now.lv * (int)(6 + (player.Id * 7 + day * 3) % 9)
        : player.Duel.Now.Day == day ? player.Duel.Now.DayPoints : 0;

    private static int SeasonPointsOf(Call call, PlayerState player, JSON_DuelSeasonParam season)
    {
        var notes = player.Duel.Now;
        // Notes that have already moved on to the next season still answer for this one through
        // PointsBefore, so late closers are ranked against the right points.
        if (!Neighbours.Has(player)) return notes.Season == season.season ? notes.Points : notes.Season == season.season + 1 ? notes.PointsBefore : 0;
        // The end is exclusive, and a running season counts up to and including today: from day
        // 100 to 130, on day 110, this gives days 100 to 110.
        var (first, end) = (DayOf(season.begin_at), (int)Math.Min(DayOf(season.end_at), call.Today + 1));
        return Enumerable.Range(first, end - first).Sum(day => DayPointsOf(player, day)) / 2; // they take days off

        static int DayOf(string date) => (MasterDate.Parse(date) - DateTime.UnixEpoch).Days;
    }

    /// <summary>Below 0 for somebody without points.</summary>
    public static int RankInSeason(Call call) => RankOf(call, Table.Season, call.Player);

    /// <summary>
    /// Only strictly higher points push a rank down, so equals share it: 50, 40, 40, 30 rank as 1,
    /// 2, 2, 4.
    /// </summary>
    private static int RankAmong(Call call, int points, Func<PlayerState, int> pointsOf) => 1 + call.Everybody.Count(other => pointsOf(other) > points);

    /// <summary>Below 0 for somebody without points.</summary>
    private static int RankOf(Call call, Table table, PlayerState player) =>
        PointsOf(call, table, player) is > 0 and var points ? RankAmong(call, points, other => PointsOf(call, table, other)) : -1;

    private static string Text(int points) => points.ToString(CultureInfo.InvariantCulture);

    /// <summary>
    /// The rank is counted over everybody again for each row, not taken from the row's position, so
    /// that equal points show equal ranks.
    /// </summary>
    private static JSON_DuelPlayerData Describe(Call call, Table table, PlayerState player) => new()
    {
        fuid = player.Data.Now.fuid, name = player.Data.Now.name, lv = player.Data.Now.lv, award = player.Data.Now.selected_award, btl_at = player.Duel.Now.LastAt,
        rank = RankOf(call, table, player), rank_point = Text(PointsOf(call, table, player)), units = Rivals.OpponentsOf(player, PlayerPartyTypes.Arena),
        guild = Guilds.ViewOf(call, player)!,
    };
}
