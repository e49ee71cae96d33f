using Server.Calls;
using Server.Players;
using Vrn.Purchase.Platform;
using static VIDA.Network;

namespace Server.Features;

/// <summary>The gem shop. It takes buttons, of which every player has so many each month; no real money is involved anywhere.</summary>
internal static class Store
{
    public const int PocketMoney = 100, Day = 24 * 60 * 60;

    /// <summary>The platform of what any device may buy.</summary>
    public const string Everywhere = "all";

    private const string Currency = "XTS";

    private static readonly FlowNode_ReqFirstChargeBonus.Reward[] Thanks =
        [new() { iname = "IT_KILN_TICKET", type = "item", num = 5 }, new() { iname = "IT_DOORSTEP", type = "item", num = 1 }, new() { type = "gold", num = 50_000 }];

    public static Json_Gift GiftOf(string iname, int num, bool isGold, bool isCoin) =>
        isGold ? new() { gold = num } : isCoin ? new() { coin = num } : new() { iname = iname, num = num };

    public static Json_Gift GiftOf(RaidRewardType type, string iname, int num) => GiftOf(iname, num, type == RaidRewardType.Gold, type == RaidRewardType.Coin);

    public static bool IsNow(Call call, string? begin, string? end) =>
        MasterDate.Parse(begin, DateTime.MinValue) <= call.Date && call.Date <= MasterDate.Parse(end, DateTime.MaxValue);

    /// <summary>Those of this "day" or "month", or all.</summary>
    public static IEnumerable<PlayerState.Order> OrdersOf(Call call, string? span)
    {
        long since = span == null ? 0 : TimeManager.FromDateTime(call.Date.Date.AddDays(span == "day" ? 0 : 1 - call.Date.Day));
        return call.Player.Orders.All.Where(order => order.At >= since);
    }

    /// <summary>The tries a day that the player's running expansions add to a quest or chapter.</summary>
    public static int MoreTries(Call call, string iname) => Effective(call, ExpansionPurchaseParam.eExpansionType.ChallengeCount)
        .Where(comfort => Tables.World.Master.ExpansionPurchaseQuest.Any(link => link.expansion_name == comfort.iname && link.name == iname))
        .Sum(static comfort => comfort.value);

    /// <summary>The running expansions of a kind. Of one group only the one that ends last counts.</summary>
    public static IEnumerable<JSON_ExpansionPurchaseParam> Effective(Call call, ExpansionPurchaseParam.eExpansionType type) =>
        from owned in call.Player.Expansions.All
        where call.Now < owned.expired_at
        join comfort in Tables.World.Master.ExpansionPurchase on owned.iname equals comfort.iname
        where comfort.expansion_type == (int)type
        group (owned.expired_at, comfort) by comfort.@group into rivals
        select rivals.MaxBy(static rival => rival.expired_at).comfort;

    public static void TellAtHome(Call call, JSON_HomeApiResponse home)
    {
        home.player!.charge_bonus = (int)FirstPurchase(call);
        bool present = Array.Exists(Ware.All, ware => ware is { IsBundle: true, Price: 0, Limit: > 0 } && ware.Left(call) != 0);
        home.player.buttons_lapse = PlayMoneyPurse.DaysToSpend(Balance(call), call.Date) > 0 ? 1 : 0;
        home.player.gemshop_waits = present ? 1 : 0;
        (home.bonus_stats, home.bonus_rewards) = (GemBonuses.Totals(call), GemBonuses.Claims(call));
    }

    [Answers("product")]
    public static JSON_ProductParamResponse Products(Call call)
    {
        var deals = HotDeals.Offer(call);
        var listed = Array.FindAll(Ware.All, ware => !ware.IsBundle && ware.IsListed(call));
        return new()
        {
            hot_deals = deals,
            products = Array.ConvertAll(listed, ware => new JSON_ProductParam
            {
                product_id = ware.Id, platform = Everywhere, tab = StoreBoard.TabOf(ware.Tab), name = ware.Title, enabled = 1,
                additional_paid_coin = ware.Paid, additional_free_coin = ware.Free,
                sale = ware.Extra(call) is { SaleEnds: > 0 } sale ? new() { additional_free_coin = sale.Free, end_date = sale.SaleEnds } : null!,
            }),
            buycoins = [.. listed.Where(static ware => ware.Record != null)
                .Select(ware => new JSON_ProductBuyCoinParam { id = ware.Record!.iname, product_id = ware.Id, remain_num = ware.Left(call) })],
            buycoinsteps = [.. listed.Where(static ware => ware.Stairs != null)
                .Select(ware => new Json_BuyCoinSteps { id = ware.Stairs!.iname, product_id = ware.Id, step = ware.StepIndex, soldout = 1 - ware.Left(call) })],
        };
    }

    [Answers("bundle")]
    public static JSON_BundleParamResponse Bundles(Call call)
    {
        JSON_BundleParam[] all = [.. Ware.All.Where(static ware => ware.IsBundle).Select((ware, i) => new JSON_BundleParam
        {
            product_id = ware.Id, platform = Everywhere, tab = StoreBoard.TabOf(ware.Tab), name = ware.Title, description = ware.About, image = ware.Image,
            price = ware.Price, discount = ware.Off,
            additional_paid_coin = ware.Paid, additional_free_coin = ware.Free, contents = new() { items = ware.Holds }, display_order = i, enabled = 1,
            max_purchase_limit = ware.Limit, purchase_count = ware.Limit - ware.Left(call),
            status = call.Player.Data.Now.lv < ware.Level ? 1 : 0, condition_value = ware.Level, hide_days = ware.Renews == null ? 1 : 0,
            state = ware.Left(call) == 0 ? 1 : 0, details = Growth.Describe(call, ware),
            end_date = TimeManager.FromDateTime(ware.Renews == "day" ? call.Date.Date.AddDays(1) : call.Date.Date.AddDays(1 - call.Date.Day).AddMonths(1)),
        })];
        return new() { bundles_all = all, bundles = Array.FindAll(all, static bundle => bundle.purchase_count < bundle.max_purchase_limit || Growth.IsUnfinished(bundle)) };
    }

    [Answers("api/charge/googleplay/products")]
    [Answers("api/charge/dmmgamesstore/products")]
    public static object Prices(Call call) => new
    {
        balance = Balance(call),
        best = Ware.BestBuys(call).ToArray(),
        products = Ware.All.Where(static ware => ware.Price > 0).Select(static ware => new
        {
            product_id = ware.Id, name = ware.Title, description = ware.About ?? "", price = ware.Price, currency = Currency,
            localized_price = Telling.Of("sys.TOLD_PRICE", ware.Price),
            present = Array.Find(Ware.All, other => other.With == ware.Id)?.Id ?? "",
        }).ToArray(),
    };

    [Answers("charge/check")]
    public static JSON_ChargeCheckResponse Check(Call call)
    {
        int age = Ages.Of(call);
        var wares = Array.ConvertAll(call.Read<Checked>().targets ?? [], static target => Ware.Named(target?.product_id ?? ""));
        foreach (var ware in wares) ware.CheckSale(call);
        var ids = wares.ToLookup(ware => ware.Price <= Balance(call), static ware => ware.Id);
        return new() { age = age, accept_ids = [.. ids[true]], reject_ids = [.. ids[false]] };
    }

    [Answers("charge/prepare")]
    public static void Prepare(Call call) =>
        Ware.Named(call.Has("stepup_product_id") ? call.Text("stepup_product_id") : Tables.World.Master.BuyCoinProduct
            .FirstOrDefault(record => record.iname == call.Text("id"))?.product_id ?? "").CheckSale(call);

    /// <summary>Credits a receipt if it is whole. One that comes again brings nothing, and the answer is no.</summary>
    public static bool Redeem(Call call, string receipt, string signature)
    {
        if (receipt.Split('|') is not [{ Length: 32 } order, var product, _] || signature != PlayMoneyStore.Sign(receipt)) throw new GameError(EErrCode.ChargeError);
        return Credit(call, order, product);
    }

    /// <summary>Delivers what was ordered, unless it was before.</summary>
    public static bool Credit(Call call, string order, string product)
    {
        if (call.Player.Orders.Find(order) != null) return false;
        Sell(call, Ware.Named(product), order);
        return true;
    }

    [Answers("bundle/free")]
    public static object Give(Call call)
    {
        var ware = Ware.Named(call.Text("product_id"));
        Call.Check(ware is { Price: 0, With: null }, EErrCode.ProductCantPurchase);
        // Only the last is needed to count a gift that comes every day.
        if (ware is { Renews: "day", Limit: 1 } && ware.Left(call) > 0) call.Player.Orders.Remove(ware.Id);
        Sell(call, ware, ware is { Renews: "day", Limit: 1 } ? ware.Id : Guid.NewGuid().ToString("N"));
        return Purses(call);
    }

    [Answers("player/info")]
    public static Json_PlayerDataAll Player(Call call) => new() { player = call.Player.Data.Now, items = [.. call.Player.Items.All] };

    [Answers("expansion")]
    public static ReqExpansionPurchase.Response Expansions(Call call) => new() { expansions = [.. call.Player.Expansions.All] };

    [Answers("charge/bonus/state")]
    public static object FirstPurchaseState(Call call) => new { charge_bonus = (int)FirstPurchase(call) };

    [Answers("charge/bonus/exec")]
    public static FlowNode_ReqFirstChargeBonus.Json Thank(Call call)
    {
        Call.Check(FirstPurchase(call) != FirstChargeState.NotPurchase, EErrCode.FirstChargeNoLog);
        Call.Check(!call.Player.Store.Now.IsThanked, EErrCode.FirstChargeReceipt);
        call.Player.Store.Change().IsThanked = true;
        call.Post("FIRST_PURCHASE", dated: false, Array.ConvertAll(Thanks, static thing => GiftOf(thing.iname, thing.num, thing.type == "gold", false)));
        return new() { rewards = Thanks };
    }

    private static FirstChargeState FirstPurchase(Call call) => call.Player.Store.Now.IsThanked ? FirstChargeState.CampaignFinished
        : call.Player.Orders.All.Any(static order => order.Price > 0) ? FirstChargeState.Purchased : FirstChargeState.NotPurchase;

    /// <summary>The play money that the player has left this month.</summary>
    public static int Balance(Call call) => PocketMoney - OrdersOf(call, "month").Sum(static order => order.Price);

    /// <summary>Gems go into the purse. The answer has no place for other things, so they go by post.</summary>
    private static void Sell(Call call, Ware ware, string order)
    {
        ware.CheckSale(call);
        Call.Check(ware.Price <= Balance(call), EErrCode.ChargeError);
        if (ware.Goods is { Length: > 0 } goods) call.Post("PARCEL", dated: false, goods);
        call.Player.Orders.Add(new() { Id = order, Product = ware.Id, Price = ware.Price, At = call.Now });
        call.Grant(new Json_Gift { coin = ware.Extra(call).Free });
        (call.Player.Data.Change().coin ??= new()).paid += ware.Paid;
        GemBonuses.Count(call, eCoinBuyUseBonusTrigger.Buy, ware.Paid);
        if (ware.IsMembership) Members.Join(call);
        if (ware.IsCard) Members.ExtendCard(call);
        if (ware.IsSeasonPass) Seasons.GivePass(call);
        if (ware.Expansion is not { } comfort) return;
        var owned = call.Player.Expansions.Change(comfort.iname) ?? call.Player.Expansions.Add(new() { iname = comfort.iname });
        owned.expired_at = Math.Max(owned.expired_at, call.Now) + (long)comfort.period * Day;
    }

    private static Receipts.Purses Purses(Call call) => new(call);

    private sealed record Checked(Target?[]? targets);

    private sealed record Target(string? product_id);
}
