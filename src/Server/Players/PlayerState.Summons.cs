namespace Server.Players;

internal sealed partial class PlayerState
{
    /// <summary>How often the player took each summon.</summary>
    public Section<SummonCount> SummonCounts { get; } = new("_summon_counts", static count => count.Summon);

    /// <summary>What the player arranged for a group of summons.</summary>
    public Section<SummonTerms> SummonGroups { get; } = new("_summon_groups", static terms => terms.Group);

    public Single<KilnNotes> Kiln { get; } = new("_kiln");

    public sealed class SummonCount
    {
        public string Summon = "";
        public int Ever;

        /// <summary>The last day with a summon, and how many it had.</summary>
        public long Day;

        public int OnDay;
    }

    public sealed class SummonTerms
    {
        public string Group = "";
        public string[] Featured = [];

        /// <summary>The end of the round for which they were chosen; 0 where there are none.</summary>
        public long Round;

        /// <summary>The item that lowers the price of the next summon.</summary>
        public string Discount = "";
    }

    public sealed class KilnNotes
    {
        public Json_GachaOption Options = new();
        public Json_GachaHistoryLog? Last;

        /// <summary>A result that is paid for but not given yet, since the player may still draw again.</summary>
        public Undecided? Pending;
    }

    public sealed class Undecided
    {
        public string Summon = "";
        public JSON_SummonTables.Lot[] Lots = [];
        public int Redraws;
    }
}
