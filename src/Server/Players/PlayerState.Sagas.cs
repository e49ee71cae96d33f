namespace Server.Players;

internal sealed partial class PlayerState
{
    public Single<SagaNotes> Sagas { get; } = new("_sagas") { Marks = static notes => notes.Marks() };

    /// <summary>How far the player is in the events that keep accounts of their own.</summary>
    public sealed class SagaNotes
    {
        /// <summary>The rewards for stars and points that are collected.</summary>
        public string[] Claimed = [];
        public Boss[] Bosses = [];
        public Score[] Scores = [];
        public long[][] OrdealTeams = [];

        /// <summary>The points of each event and round.</summary>
        public IEnumerable<Mark> Marks() => Scores.GroupBy(static score => BoardOf(Tables.World.Find<JSON_QuestParam>(score.Quest)?.area, score.Round))
            .Select(static scores => new Mark(scores.Key, scores.Sum(static score => score.Total))).Where(static mark => mark.Score > 0);

        public static string BoardOf(string? area, int round) => $"points/{area}/{round}";
    }

    public sealed class Boss
    {
        public string Quest = "";
        public int Round = 1;

        /// <summary>As the last battle left them. Empty while the boss is fresh.</summary>
        public Json_BaseEnemy[] Enemies = [];
    }

    public sealed class Score
    {
        public string Quest = "";
        public int Best, Total;

        /// <summary>Of an event that runs again and again; 0 of others.</summary>
        public int Round;

        /// <summary>The place in that round's ranking has been paid.</summary>
        public bool IsPaid;

        /// <summary>The next round has begun, and what these points had earned was sent. Whoever joins a guild later takes no part in it.</summary>
        public bool IsSettled;
    }
}
