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
        Call.Check(call.Number("type") is >= 0 and <= (int)Table.Day && call.Number("page") is >= 1 and < 1000, EErrCode.IllegalParam);
        var table = (Table)call.Number("type");
        var ladder = LadderOf(call, table);
        return new ReqDuelRanking.Response
        {
            duel_ranking = [.. ladder.Part(((int)call.Number("page") - 1) * PageLength, PageLength).Select(row => Describe(call, row.Player, row.Rank, (int)row.Score))],
            my_ranking = Describe(call, table, ladder, call.Player),
            total_page = (ladder.Count + PageLength - 1) / PageLength,
        };
    }

    /// <summary>Tells of the last day's and the last season's pay, once.</summary>
    [Answers("btl/duel/reward")]
    public static object TellPay(Call call)
    {
        PayForThePast(call);
        var notes = call.Player.Duel.Change();
        var answer = new ReqDuelRankingReward.Response { daily = notes.DayResult!, season = notes.SeasonResult! };
        (notes.DayResult, notes.SeasonResult) = (null, null);
        return answer;
    }

    [When(Moment.NewDay)]
    public static void PayForThePast(Call call)
    {
        if (call.Player.Duel.Now.Season != 0 && SeasonAt(call.Date) is { } season) Close(call, season);
    }

    /// <summary>Pays for the day and the season that the notes are of, if they are over, and begins the present ones.</summary>
    private static void Close(Call call, JSON_DuelSeasonParam now)
    {
        var notes = call.Player.Duel.Change();
        if (notes.Day == call.Today) return;
        var then = Array.Find(Tables.World.Quests.DuelSeason, season => season.season == notes.Season);
        if (then is not null && notes.DayPoints > 0 && notes.Day < call.Today && Dues.PaysPlace(call, $"duels of {notes.Day}"))
        {
            int rank = DayLadder(call, notes.Day).RankOf(notes.DayPoints);
            (notes.PaidDay, notes.PaidDayPoints) = (notes.Day, notes.DayPoints);
            notes.DayResult = new() { date = notes.LastAt, my_rank = rank, my_rank_point = Text(notes.DayPoints), reward = GiveForRank(call, then.daily_reward, rank) };
        }
        if (then?.season < now.season && notes.Points > 0 && Dues.PaysPlace(call, $"duels {then.season}"))
        {
            int rank = SeasonLadder(call, then).RankOf(notes.Points);
            CountRank(call, rank, TrophyConditionTypes.season_becomeduelrank, TrophyConditionTypes.season_overduelrank);
            notes.SeasonResult = new() { season_id = then.season, my_rank = rank, my_rank_point = Text(notes.Points), reward = GiveForRank(call, then.season_reward, rank) };
        }
        if (then != now) (notes.PointsBefore, notes.Points, notes.Streak) = (notes.Season == now.season - 1 ? notes.Points : 0, 0, 0);
        notes.Season = now.season;
        notes.Day = call.Today;
        notes.DayPoints = 0;
        notes.Opponents = [];
        notes.Fought = [];
    }

    private static void CountRank(Call call, int rank, TrophyConditionTypes exactly, TrophyConditionTypes orBetter)
    {
        Missions.Count(call, exactly, 1, goal => rank == goal.ival);
        Missions.Count(call, orBetter, 1, goal => rank > 0 && rank <= goal.ival);
    }

    private static JSON_DuelRewardData[] GiveForRank(Call call, string table, int rank) =>
        Give(call, Tables.World.Find<JSON_DuelRankingRewardParam>(table)?.rewards.LastOrDefault(band => band.ranking <= rank)?.reward);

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
        if (!Neighbours.Has(player)) return notes.Season == season.season ? notes.Points : notes.Season == season.season + 1 ? notes.PointsBefore : 0;
        var (first, end) = (DayOf(season.begin_at), (int)Math.Min(DayOf(season.end_at), call.Today + 1));
        return Enumerable.Range(first, end - first).Sum(day => DayPointsOf(player, day)) / 2; // they take days off

        static int DayOf(string date) => (MasterDate.Parse(date) - DateTime.UnixEpoch).Days;
    }

    /// <summary>Below 0 for somebody without points.</summary>
    public static int RankInSeason(Call call) => RankOf(call, Table.Season, call.Player);

    private static Ladder LadderOf(Call call, Table table) => table switch
    {
        Table.Day => DayLadder(call, call.Today),
        Table.Season => SeasonLadder(call, Season(call)),
        _ => SeasonAt(MasterDate.Parse(Season(call).begin_at).AddDays(-1)) is { } before ? SeasonLadder(call, before) : call.Ladder(PlayerState.DuelNotes.SeasonBoard(0)),
    };

    private static Ladder DayLadder(Call call, long day) => call.Ladder(PlayerState.DuelNotes.DayBoard(day), local => DayPointsOf(local, day));

    private static Ladder SeasonLadder(Call call, JSON_DuelSeasonParam season) =>
        call.Ladder(PlayerState.DuelNotes.SeasonBoard(season.season), local => SeasonPointsOf(call, local, season) is > 0 and var points ? points : null);

    /// <summary>Below 0 for somebody without points.</summary>
    private static int RankOf(Call call, Table table, PlayerState player) =>
        PointsOf(call, table, player) is > 0 and var points ? LadderOf(call, table).RankOf(points) : -1;

    private static JSON_DuelPlayerData Describe(Call call, Table table, Ladder ladder, PlayerState player) =>
        PointsOf(call, table, player) is > 0 and var points ? Describe(call, player, ladder.RankOf(points), points) : Describe(call, player, -1, 0);

    private static string Text(int points) => points.ToString(CultureInfo.InvariantCulture);

    private static JSON_DuelPlayerData Describe(Call call, PlayerState player, int rank, int points) => new()
    {
        fuid = player.Data.Now.fuid, name = player.Data.Now.name, lv = player.Data.Now.lv, award = player.Data.Now.selected_award, btl_at = player.Duel.Now.LastAt,
        rank = rank, rank_point = Text(points), units = Rivals.OpponentsOf(player, PlayerPartyTypes.Arena),
        guild = Guilds.ViewOf(call, player)!, adventure_areas = Expeditions.LevelsOf(player.Data.Now), bonds = Bonds.Of(player.Data.Now),
    };
}
