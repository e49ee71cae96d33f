using VIDA;

namespace Server.Players;

internal sealed partial class PlayerState
{
    public Single<RankNotes> Ranked { get; } = new("_ranked") { Marks = static notes => notes.Marks(), Moments = [nameof(RankBout.At)] };

    /// <summary>What a player did in the season of ranked matches that he last took part in.</summary>
    public sealed class RankNotes
    {
        public int Season, Score, Class = (int)RankMatchClass.Rookie, Streak, Best, Wins, Losses;

        /// <summary>The matches of one day, and whom they were against.</summary>
        public long Day;
        public int Begun;
        public List<long> Met = [];

        /// <summary>Progress by mission, and when its reward was taken.</summary>
        public Dictionary<string, int> Missions = [];
        public Dictionary<string, long> Rewarded = [];

        /// <summary>The latest first.</summary>
        public List<RankBout> History = [];

        /// <summary>Paid already, and still to be told.</summary>
        public ReqRankMatchReward.Response? Result;

        /// <summary>Stays on its board, or those who are paid later would come too far up.</summary>
        public int PaidSeason, PaidScore;

        public IEnumerable<Mark> Marks()
        {
            if (Wins + Losses > 0) yield return new(BoardOf(Season), Score);
            if (PaidSeason > 0 && PaidSeason != Season) yield return new(BoardOf(PaidSeason), PaidScore);
        }

        public static string BoardOf(int season) => $"ranked/{season}";
    }

    /// <param name="Other">A player, or below 0 the number of a wind-up crew.</param>
    public sealed record RankBout(long Other, string Result, int Gained, int OtherScore, int OtherClass, long At);
}
