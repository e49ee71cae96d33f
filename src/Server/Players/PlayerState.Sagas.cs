namespace Server.Players;

internal sealed partial class PlayerState
{
    public Single<SagaNotes> Sagas { get; } = new("_sagas");

    /// <summary>How far the player is in the events that keep accounts of their own.</summary>
    public sealed class SagaNotes
    {
        /// <summary>The rewards for stars and points that are collected.</summary>
        public string[] Claimed = [];
        public Boss[] Bosses = [];
        public Score[] Scores = [];
        public long[][] OrdealTeams = [];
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
    }
}
