namespace Server.Players;

internal sealed partial class PlayerState
{
    /// <summary>The levels of the bonds are in the player's own record.</summary>
    public Single<BondNotes> Bonds { get; } = new("_bonds");

    public sealed class BondNotes
    {
        /// <summary>The missions that were paid.</summary>
        public List<string> Paid = [];

        /// <summary>What each bond has taken so far, for the day on which it begins anew.</summary>
        public Dictionary<string, Dictionary<string, int>> Spent = [];
    }
}
