using Server.Calls;
using Server.Players;
using VIDA;
using static VIDA.Network;

namespace Server.Features;

// What a match moves. Neighbours play by the same rules, against each other.
internal static partial class RankMatches
{
    private const int RoundsADay = 3;

    /// <summary>A match begins, and takes one of the day's.</summary>
    public static void Begin(Call call, long other)
    {
        var notes = Notes(call);
        Call.Check(notes.Begun < Season(call).limit, EErrCode.VS_RankShort);
        notes.Begun++;
        if (other > 0) notes.Met.Add(other);
    }

    /// <summary>A match came to no end, and may be tried again on the same day.</summary>
    public static void Forget(Call call, long other)
    {
        var notes = Notes(call);
        if (notes.Met.Remove(other)) notes.Begun--;
    }

    /// <param name="other">The opponent, or below 0 a wind-up crew.</param>
    /// <param name="result">Whoever leaves has lost.</param>
    public static void End(Call call, long other, string result)
    {
        var (season, notes) = (Season(call), Notes(call));
        var before = new Standing(notes.Score, notes.Class);
        var rival = other < 0 ? CrewOf(-other) : StandingOf(call, season, other);
        bool won = result == "win";
        var after = result == "draw" ? before : before.After(season.id, won, rival.Score);
        (notes.Score, notes.Class) = (after.Score, after.Class);
        if (won) (notes.Wins, notes.Streak, notes.Best) = (notes.Wins + 1, notes.Streak + 1, Math.Max(notes.Best, notes.Streak + 1));
        else if (result != "draw") (notes.Losses, notes.Streak) = (notes.Losses + 1, 0);

        Count(RankMatchMissionType.Battle, static before => before + 1);
        if (won) Count(RankMatchMissionType.Win, static before => before + 1);
        Count(RankMatchMissionType.StreakWin, before => Math.Max(before, notes.Streak));
        Count(RankMatchMissionType.GetPoint, before => Math.Max(before, notes.Score));
        notes.History.Insert(0, new(other, result, Math.Abs(after.Score - before.Score), rival.Score, rival.Class, call.Now));
        if (notes.History.Count > KeptBouts) notes.History.RemoveAt(KeptBouts);

        void Count(RankMatchMissionType type, Func<int, int> count)
        {
            foreach (var mission in World.VersusRankMission.Where(mission => mission.type == (int)type))
                notes.Missions[mission.iname] = count(notes.Missions.GetValueOrDefault(mission.iname));
        }
    }

    /// <summary>The neighbours' points in the season; none between two.</summary>
    public static Dictionary<long, int> PointsOfLocals(Call call) =>
        SeasonAt(call.Date) is { } season ? TableOf(call, season).ToDictionary(static entry => entry.Key, static entry => entry.Value.Score) : [];

    private static Standing CrewOf(long id)
    {
        var crew = Call.Need(Array.Find(World.VersusRankNPCParty, party => party.id == id), EErrCode.IllegalParam);
        return new(crew.view_point, crew.rankmatch_class);
    }

    private static JSON_VersusRankClassParam ClassOf(int season, int type) => Array.Find(World.VersusRankClass, rank => rank.schedule_id == season && rank.type == type)!;

    /// <summary>0 for somebody who hasn't played yet.</summary>
    private static int RankOf(Call call, JSON_VersusRankParam season, PlayerState player) =>
        HasPlayed(season, player) ? LadderOf(call, season).RankOf(player.Ranked.Now.Score) : 0;

    private static bool HasPlayed(JSON_VersusRankParam season, PlayerState player) => player.Ranked.Now is var notes && notes.Season == season.id && notes.Wins + notes.Losses > 0;

    private static Standing StandingOf(Call call, JSON_VersusRankParam season, long id) => TableOf(call, season).TryGetValue(id, out var local) ? local
        : call.FindPlayer(id) is { } player && HasPlayed(season, player) ? new(player.Ranked.Now.Score, player.Ranked.Now.Class) : new();

    private static Ladder LadderOf(Call call, JSON_VersusRankParam season) => LadderOf(call, season, TableOf(call, season));

    private static Ladder LadderOf(Call call, JSON_VersusRankParam season, Dictionary<long, Standing> table) =>
        call.Ladder(PlayerState.RankNotes.BoardOf(season.id), local => table[local.Id].Score);

    /// <summary>The neighbours' season, as of now or of its end.</summary>
    private static Dictionary<long, Standing> TableOf(Call call, JSON_VersusRankParam season)
    {
        PlayerState[] all = [.. call.Locals];
        var table = all.ToDictionary(static neighbour => neighbour.Id, static _ => new Standing());
        var levels = all.ToDictionary(static player => player.Id, static player => player.Data.Now.lv);
        var (begin, end) = (MasterDate.Parse(season.begin_at), MasterDate.Parse(season.end_at));
        int rounds = (int)(((call.Date < end ? call.Date : end) - begin).TotalDays * RoundsADay);
        for (int round = 0; round < rounds; round++)
        {
            // Whoever is near in points meets, more or less.
            long[] order = [.. table.Keys.OrderBy(id => table[id].Score + Roll(round, id) % 120)];
            for (int i = 0; i + 1 < order.Length; i += 2)
            {
                var (one, other) = (order[i], order[i + 1]);
                int strength = levels[one] * levels[one], resistance = levels[other] * levels[other];
                bool wins = Roll(round + season.id * 1000, one) % (strength + resistance) < strength;
                (table[one], table[other]) = (table[one].After(season.id, wins, table[other].Score), table[other].After(season.id, !wins, table[one].Score));
            }
        }
        return table;
    }

    /// <summary>The same number whenever it is asked for.</summary>
    private static int Roll(long round, long id)
    {
        ulong mixed = (ulong)(round * 1_000_003 + id) * 0x9E3779B97F4A7C15;
        mixed = (mixed ^ mixed >> 32) * 0xD6E8FEB86659FD93;
        return (int)(mixed >> 33);
    }

    private readonly record struct Standing(int Score, int Class)
    {
        private const int Step = 10;

        public Standing() : this(0, (int)RankMatchClass.Rookie)
        {
        }

        /// <summary>Beating somebody ahead brings more, and losing to him costs less. The points decide about the class.</summary>
        public Standing After(int season, bool won, int other)
        {
            var (rank, lead) = (ClassOf(season, Class), (other - Score) / Step);
            int score = Math.Max(0, Score + (won ? Math.Clamp(rank.win_pt_base + lead, rank.win_pt_min, rank.win_pt_max) : -Math.Clamp(rank.lose_pt_base - lead, rank.lose_pt_min, rank.lose_pt_max)));
            return new(score, rank.up_pt > 0 && score >= rank.up_pt ? Class + 1 : score < rank.down_pt ? Class - 1 : Class);
        }
    }
}
