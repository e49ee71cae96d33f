using VIDA;

namespace Server.Players;

internal sealed partial class PlayerState
{
    public Single<WorldRaidNotes> WorldRaid { get; } = new("_worldraid");

    public sealed class WorldRaidNotes
    {
        /// <summary>The raid that the player has fought in and is not yet paid for.</summary>
        public string Unpaid = "";

        /// <summary>A raid was paid for, and the player hasn't been told.</summary>
        public bool IsNews;

        public long Day;

        /// <summary>The units that have fought on that day, by boss.</summary>
        public Dictionary<string, string[]> Fought = [];
    }
}

internal sealed partial class Commons
{
    public Section<Tally> WorldRaids { get; } = new("_worldraids", static tally => tally.Raid);

    public sealed class Tally
    {
        public string Raid = "";

        /// <summary>By boss and player.</summary>
        public Dictionary<string, Dictionary<long, long>> Damage = [];

        /// <summary>The last few, the newest first.</summary>
        public List<JSON_WorldRaidLogData> Blows = [];

        /// <summary>For so many hours of the raid the neighbours have done their part.</summary>
        public int Hours;
    }
}
