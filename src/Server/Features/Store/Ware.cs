using Server.Calls;
using Server.Players;
using static VIDA.BuyCoinManager;
using static VIDA.Network;

namespace Server.Features;

/// <summary>Something that play money buys. A bundle is described here alone; a product has a record in the master data too.</summary>
/// <param name="More">Gems that come along in the market week.</param>
/// <param name="Grows">Gems that its buyer may claim at some levels.</param>
/// <param name="With">The store sends it to whoever has bought that other one. It is never on offer.</param>
/// <param name="Renews">"day", "month" or nothing: when a bundle's limit begins anew.</param>
internal sealed record Ware(string Id, string Tab, int Price, int Paid, int Free, string Title, string? About, string? Image, int Limit, string? Renews,
    int Level, int Off, JSON_BundleItemInfo[] Holds, int More = 0, Ware.Step[]? Grows = null, string? With = null)
{
    private const string SeasonPassId = "tessaril.season.pass";

    /// <summary>The market week of each month.</summary>
    private const int SaleFrom = 8, SaleUntil = 14;

    /// <summary>So many gems does a button buy at the least.</summary>
    private const int PlainGems = 15;

    public static Ware[] All => Tables.World.Own<Ware>("Wares");
    public static Ware SeasonPass => Named(SeasonPassId);

    public bool IsBundle => Id.Contains("bundle");
    public bool IsMembership => Id == Master.Fix[0].premium_product;

    /// <summary>The card with which each day's missions pay gems.</summary>
    public bool IsCard => Id == Master.Fix[0].vip_product;
    public bool IsSeasonPass => Id == SeasonPassId;
    public JSON_BuyCoinProductParam? Record => Array.Find(Master.BuyCoinProduct, record => record.product_id == Id);
    public JSON_BuyCoinStepUpParam? Stairs => Array.Find(Master.BuyCoinStepUp, stairs => stairs.products.Any(step => step.product_id == Id));
    public JSON_BuyCoinHotDealParam? Deal => Array.Find(Master.BuyCoinHotDeal, deal => deal.iname == Record?.hotdeal_iname);
    public JSON_ExpansionPurchaseParam? Expansion => Array.Find(Master.ExpansionPurchase, comfort => comfort.buy_coin_product == Record?.iname);

    /// <summary>Sold only to those who keep an address with their crew.</summary>
    public bool IsForRegulars => Array.Exists(Master.BuyCoinShop, shop => shop.shop_id == Record?.shop_id && shop.shop_type == (int)BuyCoinShopType.DRAVO);
    public int StepIndex => Array.FindIndex(Stairs?.products ?? [], step => step.product_id == Id);

    public Json_Gift[] Goods =>
    [
        .. Holds.Select(static line => new Json_Gift { iname = line.iname, num = line.num }),
        .. (Array.Find(Master.BuyCoinReward, set => set.id == (Record?.reward ?? Stairs?.products[StepIndex].reward))?.rewards ?? [])
            .Select(static line => Store.GiftOf(line.iname, line.num, line.type == (int)PremiumRewadType.Gold, line.type == (int)PremiumRewadType.Coin)),
    ];

    private static JSON_MasterParam Master => Tables.World.Master;

    public static Ware Named(string id) => Call.Need(Array.Find(All, ware => ware.Id == id), EErrCode.ProductCantPurchase);

    /// <summary>The gems that come along now, and until when they are more than usual.</summary>
    public (int Free, long SaleEnds) Extra(Call call) => More > 0 && call.Date.Day is >= SaleFrom and <= SaleUntil
        ? (Free + More, TimeManager.FromDateTime(call.Date.Date.AddDays(SaleUntil + 1 - call.Date.Day)))
        : (Free, 0);

    /// <summary>The purchases that the player has left, or -1 if they aren't counted.</summary>
    public int Left(Call call)
    {
        if (IsSeasonPass) return Seasons.HasPass(call) ? 0 : 1;
        var (limit, renews) = Stairs != null ? (1, null)
            : Record is { } record ? (record.val, record.type == (int)PremiumRestrictionType.DayBuy ? "day" : null) : (Limit, Renews);
        return limit == 0 ? -1 : Math.Max(0, limit - Store.OrdersOf(call, renews).Count(order => order.Product == Id));
    }

    /// <summary>Of stairs only the next step is, or the last when all were taken; an offer only while it runs.</summary>
    public bool IsListed(Call call) =>
        Stairs is { } stairs ? (stairs.products.FirstOrDefault(step => Named(step.product_id).Left(call) != 0) ?? stairs.products[^1]).product_id == Id
        : Deal != null ? HotDeals.Running(call).Any(deal => deal.product_id == Id)
        : Record is not { } record || Array.Exists(Master.BuyCoinShop, shop => shop.shop_id == record.shop_id && Store.IsNow(call, shop.begin_at, shop.end_at));

    /// <summary>Ends the call unless the player may buy it, if the pocket money is enough.</summary>
    public void CheckSale(Call call)
    {
        if (Refusal(call) is { } code) throw new GameError(code);
    }

    private EErrCode? Refusal(Call call)
    {
        return !(With == null ? IsListed(call) : Bought(With) > Bought(Id)) ? EErrCode.ProductIllegalDate
            : IsForRegulars && !Devices.IsRegular(call) ? EErrCode.ProductCantPurchase
            : call.Player.Data.Now.lv < (Record?.unlock_lv ?? Stairs?.unlock_lv ?? Level) ? EErrCode.CanNotBuyUnlockLv
            : Left(call) == 0 ? EErrCode.ProductPurchaseMax
            : IsMembership && Members.Is(call) ? EErrCode.ChargePremiumRemains
            : IsCard && !Members.MayRenewCard(call) ? EErrCode.ChargeVipRemains
            : Expansion is { } comfort && call.Player.Expansions.Find(comfort.iname)?.expired_at >= call.Now + Store.Day ? EErrCode.ExpansionTermRemains
            : null;

        int Bought(string id) => Store.OrdersOf(call, null).Count(order => order.Product == id);
    }

    /// <summary>What the player's pocket money is best spent on until it is gone. Whatever brings neither gems nor things is a matter of taste, and not among it.</summary>
    public static HashSet<string> BestBuys(Call call)
    {
        HashSet<string> best = [];
        int money = Store.Balance(call);
        bool isLast = PlayMoneyPurse.DaysToSpend(money, call.Date) > 0;
        var offers = All.Where(static ware => ware.Price > 0).Select(ware => (Ware: ware, Gems: ware.GemsPerButton(call)));
        foreach (var (ware, _) in offers.Where(offer => offer.Gems >= PlainGems && offer.Ware.Refusal(call) == null).OrderByDescending(static offer => offer.Gems))
        {
            int left = ware.GemsToCome > 0 ? 1 : ware.Left(call);
            if (ware.Price > money) continue;
            if (left >= 0 || isLast && best.Count == 0) best.Add(ware.Id);
            if (left < 0) break; // whoever buys that as often as he can has nothing left for what is better, today or on some other day
            money -= Math.Min(money / ware.Price, left) * ware.Price;
        }
        return best;
    }

    /// <summary>
    /// Things count for half of what they cost in gems elsewhere, since not everybody would buy them there,
    /// and gems that come day by day for half, since not everybody comes each day.
    /// </summary>
    private int Worth(Call call)
    {
        int level = call.Player.Data.Now.lv;
        return Paid + Extra(call).Free + GemsToCome / 2 + WorthOf(Goods) + (Grows ?? []).Where(step => step.Level <= level).Sum(static step => step.Gems);
    }

    public static int WorthOf(IEnumerable<Json_Gift> things) => things.Sum(static gift => gift.num * (Tables.World.Find<JSON_ItemParam>(gift.iname ?? "")?.coin ?? 0)) / 2;

    /// <summary>A step of stairs is as good as it is together with those that it leads to, as far as the money reaches. A pass that pays is better than all else.</summary>
    private int GemsPerButton(Call call)
    {
        if (IsSeasonPass) return Seasons.PassPays(call) ? int.MaxValue : 0;
        Ware[] steps = Stairs is { } stairs ? [.. stairs.products.Skip(StepIndex).Select(static step => Named(step.product_id))] : [this];
        return Enumerable.Range(1, steps.Length).Select(count => steps[..count]).Where(part => part.Length == 1 || part.Sum(static step => step.Price) <= Store.Balance(call))
            .Max(part => part.Sum(step => step.Worth(call)) / part.Sum(static step => step.Price));
    }

    /// <summary>Those that a member or the holder of a card gets for coming on each day, and what a member's presents are worth.</summary>
    private int GemsToCome => IsMembership ? Members.GemsToCome : IsCard ? Members.GemsOfCard : 0;

    internal sealed record Step(int Level, int Gems);
}
