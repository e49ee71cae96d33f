/*
 * Answers the shop requests and decides who may enter which shop. Most requests pass through
 * Enter, which finds the shop, checks its kind, its period and whether it is open to the player,
 * and hands back a Counter for the real work. The list requests describe the shops of one kind
 * under names that carry the start of the turn, and Enter later uses that name to spot an outdated
 * list. The code also keeps two things that run on time: the lapse of summon coins at the month's
 * end, and the surprise shop that spent energy brings about.
 */
using System.Globalization;
using System.Text.Json;
using Server.Calls;
using Server.Players;
using static VIDA.Network;
using Listed = VIDA.JSON_ShopListArray.Shops;

namespace Server.Features;

/// <summary>The ways into the shops. All of them work alike behind their <see cref="Counter"/>.</summary>
internal static class Shops
{
    private const int CoinsForAGem = 2;

    private static JSON_GuerrillaShopScheduleParam? SurpriseTerms => Tables.World.Quests.GuerrillaShopSchedule?.FirstOrDefault();

    [Answers("shop")]
    public static object Look(Call call) => Enter(call, call.Text("iname"), ShopKind.Fixed).Show();

    [Answers("shop/buy")]
    public static object Buy(Call call)
    {
        call.CheckOpen(BlockedFeatures.SHOP);
        return Enter(call, call.Text("iname"), ShopKind.Fixed).Buy();
    }

    /// <summary>
    /// The bazaar is missing from these kinds, so its shops can be entered through the lists but
    /// not restocked.
    /// </summary>
    [Answers("shop/update")]
    public static object Restock(Call call) => Enter(call, call.Text("iname"), ShopKind.Fixed, ShopKind.Limited, ShopKind.Port, ShopKind.Event).Restock();

    [Answers("shop/guerrilla")]
    public static object LookAtSurprise(Call call) => EnterSurprise(call).Show();

    [Answers("shop/guerrilla/buy")]
    public static object BuySurprise(Call call) => EnterSurprise(call).Buy();

    [Answers("shop/guerrilla/update")]
    public static object RestockSurprise(Call call) => EnterSurprise(call).Restock();

    [Answers("shop/limited")]
    [Answers("shop/event")]
    [Answers("shop/duel")]
    public static object LookAtListed(Call call) => EnterListed(call).Show();

    [Answers("shop/limited/buy")]
    [Answers("shop/event/buy")]
    [Answers("shop/duel/buy")]
    public static object BuyListed(Call call) => EnterListed(call).Buy();

    /// <summary>
    /// Tells all the goods that a shelf may draw, not the one drawn now. The gtid is the shelf's
    /// place among all shelves, hidden ones included.
    /// </summary>
    [Answers("shop/itemlist")]
    public static object Range(Call call) => new Json_ShopLineup
    {
        shopitems = [.. Find(call.Text("shopName")).ShelvesFor(call).Select(static shelf => new Json_ShopLineupItem
        {
            gtid = $"{shelf.Index}", items = [.. shelf.Item.Goods.Select(static goods => new Json_ShopLineupItemDetail { iname = goods.Iname, itype = Counter.KindOf(goods.Iname) })],
        })],
    };

    [Answers("shop/limited/shoplist")]
    public static object Traders(Call call)
    {
        if (!call.Has("is_port_shop")) return List(call, ShopKind.Limited);
        var stalls = List(call, ShopKind.Port);
        // The first stall's goods come along with the list. This goes round Enter, so they are
        // shown even if the stall is locked, and making the Counter already counts as the player's
        // visit.
        var first = new Counter(call, Find(stalls.shops![0].gname)).Show();
        stalls.first_shop_info = new() { shopitems = first.shopitems, relcnt = first.relcnt, concept_count = first.concept_count };
        return stalls;
    }

    [Answers("shop/event/shoplist")]
    public static object Fair(Call call) => List(call, ShopKind.Event);

    [Answers("shop/list")]
    public static object Bazaar(Call call) => List(call, ShopKind.Bazaar);

    [Answers("shop/event/getcoinnum")]
    public static object Coins(Call call) => new JSON_CoinNum { item = EventCoins(call), newcoin = new() { period = MonthsEnd(call) } };

    [Answers("shop/event/coinconvert")]
    public static object TellLapsed(Call call)
    {
        // Run first, so that coins whose time has just ended are in this answer and not still in
        // the stock.
        LetCoinsLapse(call);
        // The note is taken and cleared in one step, so a lapse is told only once.
        var notes = call.Player.Market.Change();
        (var lapsed, notes.Lapsed) = (notes.Lapsed, null);
        int stock = call.Player.Items.Find(GachaWindow.SummonCoinItem)?.num ?? 0;
        return new FlowNode_ReqCoinConvert.JSON_ConvertedCoin
        {
            oldcoin = lapsed ?? new(), newcoin = new() { stock = stock, period = (int)notes.CoinsUntil }, item = EventCoins(call),
        };
    }

    /// <summary>The summons' coins are good until the month ends; then they become gems.</summary>
    [When(Moment.NewDay)]
    [When(Moment.ClockPutRight)]
    public static void LetCoinsLapse(Call call)
    {
        var notes = call.Player.Market.Change();
        if (notes.Lapsed?.convdate > call.Now) notes.Lapsed = null; // they have come back
        // A deadline of 0 means that none has been set yet, so nothing lapses on the first run.
        if (notes.CoinsUntil > 0 && notes.CoinsUntil <= call.Now && call.Player.Items.Change(GachaWindow.SummonCoinItem) is { num: > 0 } coins)
        {
            // Two coins make a gem and an odd one is rounded up: five coins give three gems.
            notes.Lapsed = new() { coin = coins.num, stone = (coins.num + CoinsForAGem - 1) / CoinsForAGem, convdate = (int)notes.CoinsUntil };
            call.Grant(new Json_Gift { coin = notes.Lapsed.stone });
            // Keep needs the number of coins as it was, so the stack is emptied only after this.
            WrongClock.Keep(call, notes.CoinsUntil - 1, thing: new() { iid = coins.iid, iname = coins.iname, num = coins.num }, gems: notes.Lapsed.stone);
            coins.num = 0;
        }
        // Set on each run, whether or not anything lapsed. As the new deadline lies ahead, a
        // second run in the same month changes nothing.
        notes.CoinsUntil = MonthsEnd(call);
    }

    /// <summary>The surprise shop turns up for whoever has spent enough energy, once it has rested.</summary>
    public static void NoteEnergy(Call call, int spent)
    {
        // The energy is added before the comparison, so it is counted even when the shop doesn't
        // come yet. Without a schedule nothing is counted.
        if (SurpriseTerms is not { } terms || (call.Player.Market.Change().Energy += spent) < terms.accum_ap) return;
        // While the shop is open or resting the method ends here with the sum kept, so the next
        // energy spent after the rest can bring the shop back at once.
        if (call.Now < (call.Player.Data.Now.g_shop?.time_end ?? 0) + Seconds(terms.cool_time)) return;
        // Energy beyond the threshold is dropped and doesn't count towards the next visit.
        call.Player.Market.Change().Energy = 0;
        call.Player.Data.Change().g_shop = new() { time_start = call.Now, time_end = call.Now + Seconds(terms.open_time) };

        // The spans are in TimeSpan's own format, where "1.12:00:00" is a day and a half and a
        // bare "2" means two days.
        static long Seconds(string span) => (long)TimeSpan.Parse(span, CultureInfo.InvariantCulture).TotalSeconds;
    }

    [When(Moment.Seasoned)]
    public static void Season(Call call)
    {
        call.Grant(new Json_Gift { arenacoin = 400, multicoin = 300, kakeracoin = 120 });
        // Reports exactly the threshold, so that the surprise shop opens at once unless it is
        // still resting.
        NoteEnergy(call, SurpriseTerms?.accum_ap ?? 0);
    }

    public static long MonthsEnd(Call call) => Shop.Turn(Features.Restock.Month, call.Date).End;

    private static Json_Item[] EventCoins(Call call) =>
        [.. call.Player.Items.All.Where(static item => Tables.World.Find<JSON_ItemParam>(item.iname)?.type == (int)EItemType.EventCoin)];

    /// <summary>
    /// Accepts the plain name as well as the listed one by cutting at the first dash, so a shop's
    /// own name must not contain a dash.
    /// </summary>
    private static Shop Find(string name) => Call.Need(Array.Find(Shop.All, shop => shop.Name == name.Split('-')[0]), EErrCode.ShopBuyNotFound);

    private static Counter EnterSurprise(Call call) => Enter(call, nameof(EShopType.Guerrilla), ShopKind.Guerrilla);

    private static Counter EnterListed(Call call) => Enter(call, call.Text("shopName"), ShopKind.Limited, ShopKind.Port, ShopKind.Bazaar, ShopKind.Event);

    private static Counter Enter(Call call, string name, params ShopKind[] kinds)
    {
        var shop = Find(name);
        // Each way in names the kinds it serves, so a shop can't be reached through a request
        // meant for another kind.
        Call.Check(kinds.Contains(shop.Kind), EErrCode.ShopBuyNotFound);
        // A surprise shop that has never come has a period ending at 0 and so counts as closed. A
        // listed name must carry the start of the present turn; one from an earlier turn is
        // refused here, while the plain name is good in any turn.
        Call.Check(call.Now < shop.Period(call).End && (name == shop.Name || name == shop.ListedName(call)), EErrCode.ShopBuyOutofPeriod);
        // A stall that the guild hasn't opened yet may be looked at, and that is all.
        bool looks = !call.Has("id") && !call.Has("costiname") && !call.Has("iname");
        // IsOpen runs first and needs a guild for a stall, so a player without one is refused with
        // Guild_NotJoined even when only looking.
        Call.Check(IsOpen(call, shop) || (looks && shop.Kind == ShopKind.Port), EErrCode.ShopBuyLvShort);
        return new Counter(call, shop);
    }

    private static bool IsOpen(Call call, Shop shop)
    {
        // Stalls ignore the player's level and open in the order of the table: a guild with two
        // gets the first two Port shops. Moving stalls in the table therefore changes which are
        // open.
        if (shop.Kind != ShopKind.Port) return shop.LevelLacking(call) == 0;
        return Shop.All.Where(static other => other.Kind == ShopKind.Port).Take(StallsOfGuild(call)).Contains(shop);
    }

    /// <summary>How many stalls the player's guild has opened.</summary>
    private static int StallsOfGuild(Call call) =>
        Guilds.EffectOf(Call.Need(Guilds.Of(call, call.Player), EErrCode.Guild_NotJoined), GuildFacilityParam.eFacilityType.GUILD_SHOP).shop_count;

    /// <summary>One shop as the lists tell of it.</summary>
    public static Listed? Tell(Call call, string? name) => Shop.All.Index().Where(entry => entry.Item.Name == name).Select(entry => Describe(call, entry.Item, entry.Index)).FirstOrDefault();

    /// <summary>
    /// The index is taken before the filter, so a shop has the same id here as in Tell.
    /// </summary>
    private static JSON_ShopListArray List(Call call, ShopKind kind) => new()
    {
        shops = [.. Shop.All.Index().Where(entry => entry.Item.Kind == kind).Select(entry => Describe(call, entry.Item, entry.Index))],
    };

    private static Listed Describe(Call call, Shop shop, int id)
    {
        var (start, end) = shop.Period(call);
        int open = IsOpen(call, shop) ? 1 : 0;
        // The client gets these settings as JSON within a string. A shop without a banner is
        // marked as hidden, and "update" is on only if there are restocking prices.
        string message = JsonSerializer.Serialize(new
        {
            banner = shop.Banner is { } picture ? "banner_" + picture : "", update = shop.Terms.upd_costs is { Length: > 0 } ? "on" : "off", costiname = shop.Coin ?? "", hide = shop.Banner == null ? 1 : 0,
        });
        string title = shop.Kind switch
        {
            ShopKind.Port => shop.Title!,
            ShopKind.Bazaar => JsonSerializer.Serialize(new { en = shop.Title, fr = shop.Title, de = shop.Title, es = shop.Title }),
            _ => "sys.SHOP_TITLE_" + shop.Name.ToUpperInvariant(),
        };
        return new Listed
        {
            id = id, gname = shop.Shelves is [] ? shop.Name : shop.ListedName(call), // one without goods only leads elsewhere, so it can't be out of date
            gtype = shop.Kind.ToString(), start = start, end = end,
            info = new() { title = title, msg = message, unlock = open }, unlock = new() { flg = open, message = Telling.Of("sys.COINLIST_ARENA_LOCK", shop.LevelLacking(call)) },
        };
    }
}
