namespace Server.Players;

internal sealed partial class PlayerState
{
    public Section<Json_ExpansionPurchase> Expansions { get; } = new("expansions", static owned => owned.iname) { Moments = [nameof(Json_ExpansionPurchase.expired_at)] };

    /// <summary>The receipts that have been credited.</summary>
    public Section<Order> Orders { get; } = new("_orders", static order => order.Id);

    /// <summary>Every offer that was ever made to the player.</summary>
    public Section<Json_HotDealInfo> Deals { get; } = new("_deals", static deal => deal.product_id) { Moments = [nameof(Json_HotDealInfo.start_time), nameof(Json_HotDealInfo.end_time)] };
    public Section<GemCount> GemCounts { get; } = new("_gemCounts", static count => count.Bonus);
    public Single<StoreNotes> Store { get; } = new("_store");

    public sealed class Order
    {
        public string Id = "", Product = "";
        public int Price;
        public long At;
    }

    public sealed class GemCount
    {
        public string Bonus = "";

        /// <summary>0 for a bonus that doesn't begin anew each day.</summary>
        public long Day;
        public int Total;

        /// <summary>When each tier was claimed, by what it asks for.</summary>
        public Dictionary<int, long> Claimed = [];
    }

    public sealed class Payment
    {
        public string Id = "", Product = "";
    }

    public sealed class StoreNotes
    {
        public bool IsThanked;

        /// <summary>The number of the day that the player named as a birthday; 0 for none yet.</summary>
        public int Born;

        /// <summary>What growing bundles have paid: the product and the level.</summary>
        public List<string> Grown = [];

        /// <summary>Those that a store without billing in the game has taken, until the game has consumed them.</summary>
        public List<Payment> Payments = [];

        /// <summary>The presents that this membership has brought.</summary>
        public int MemberDays;
    }
}
