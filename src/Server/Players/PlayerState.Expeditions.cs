namespace Server.Players;

internal sealed partial class PlayerState
{
    /// <summary>The areas' levels and parties are in the player's own record.</summary>
    public Single<ExpeditionNotes> Expeditions { get; } = new("_expeditions");

    public sealed class ExpeditionNotes
    {
        public int Returns;
        public Dictionary<string, AreaNotes> Areas = [];
    }

    public sealed class AreaNotes
    {
        /// <summary>Of the party, as the game reckoned it.</summary>
        public int Power;

        /// <summary>The entries of the present book that are filled.</summary>
        public List<string> Found = [];

        /// <summary>The latest first.</summary>
        public List<JSON_AdventureHistory> Log = [];
    }
}
