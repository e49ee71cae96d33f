namespace Server.Players;

internal sealed partial class PlayerState
{
    /// <summary>What the player has bought in each shop since its goods came.</summary>
    public Section<ShopVisit> ShopVisits { get; } = new("_shops", static visit => visit.Shop);
    public Single<MarketNotes> Market { get; } = new("_market");

    public sealed class ShopVisit
    {
        public string Shop = "";

        /// <summary>When the goods came, and how often the player has paid for others since.</summary>
        public long Since;
        public int Restocks;

        /// <summary>By shelf. Those of daily shelves are of that day.</summary>
        public Dictionary<int, int> Bought = [];
        public long Day;
    }

    public sealed class MarketNotes
    {
        /// <summary>Energy spent since the surprise shop last came.</summary>
        public int Energy;

        /// <summary>When the summons' coins that the player holds lapse, and what became of the last ones, until that is told.</summary>
        public long CoinsUntil;
        public FlowNode_ReqCoinConvert.JSON_OldCoin? Lapsed;
    }
}
