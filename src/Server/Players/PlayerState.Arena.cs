using VIDA;

namespace Server.Players;

internal sealed partial class PlayerState
{
    public Single<ArenaNotes> Arena { get; } = new("_arena") { Moments = [nameof(ArenaNotes.LastAt), nameof(ArenaNotes.RoundsSince), nameof(Bout.At)] };
    public Single<DuelNotes> Duel { get; } = new("_duel") { Marks = static notes => notes.Marks(), Moments = [nameof(DuelNotes.LastAt)] };

    public sealed class ArenaNotes
    {
        /// <summary>0 before the first visit.</summary>
        public int Best;
        public long LastAt;

        /// <summary>When the board first told of the week of rounds; 0 while the arena is shut.</summary>
        public long RoundsSince;

        /// <summary>Challenges of others that were fought off since the last pay.</summary>
        public int Defences;

        /// <summary>The last battles, the newest first.</summary>
        public List<Bout> History = [];

        /// <summary>Paid already, and still to be told.</summary>
        public Json_ArenaAward? Award;
    }

    public sealed record Bout(long Other, bool Attacked, bool Won, int Rank, int Gained, long At);

    public sealed class DuelNotes
    {
        public int Season, Points, PointsBefore, Streak, Losses, Seed;
        public long Day, LastAt;
        public int DayPoints;

        /// <summary>The last day that was paid stays on its board, or those who are paid later would come too far up.</summary>
        public long PaidDay;
        public int PaidDayPoints;
        public List<long> Opponents = [], Fought = [];

        public IEnumerable<Mark> Marks()
        {
            if (Points > 0) yield return new(SeasonBoard(Season), Points);
            if (PointsBefore > 0) yield return new(SeasonBoard(Season - 1), PointsBefore);
            if (DayPoints > 0) yield return new(DayBoard(Day), DayPoints);
            if (PaidDayPoints > 0 && PaidDay != Day) yield return new(DayBoard(PaidDay), PaidDayPoints);
        }

        public static string SeasonBoard(int season) => $"duels/{season}";

        public static string DayBoard(long day) => $"duels/day/{day}";

        // Paid already, and still to be told.
        public JSON_DuelDailyRankingRewardData? DayResult;
        public JSON_DuelSeasonRankingRewardData? SeasonResult;
    }
}

internal sealed partial class Commons
{
    public Single<Ladder> ArenaLadder { get; } = new("_ladder");

    public sealed class Ladder
    {
        /// <summary>Ids, from the first rank down.</summary>
        public List<long> Players = [];
    }
}
