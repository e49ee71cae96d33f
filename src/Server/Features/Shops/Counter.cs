/*
 * Works out what one shop offers one player, and carries out purchases and restocks there. The
 * constructor finds or starts the player's visit for the present turn; Show, Buy and Restock then
 * work on that visit. OfferAt derives an offer from the visit's counts and a hash, so a purchase
 * can recompute what the client saw and compare ids instead of keeping a list. Buy and Restock
 * change the visit first and end in Show, whose answer therefore carries the new state.
 */
using System.Security.Cryptography;
using System.Text;
using Server.Calls;
using Server.Players;
using static VIDA.Network;

namespace Server.Features;

/// <summary>
/// One shop as one player finds it now. What lies on a shelf is not stored: it follows from the player, the shop and the time, so it is
/// the same whenever anybody looks.
/// </summary>
internal sealed class Counter
{
    private const int Lots = 3, IdsPerShelf = 1000, MostAtOnce = 999;
    private const string CommonCoin = "IT_COIN_EVENT";

    private readonly Call call;
    private readonly Shop shop;
    private readonly PlayerState.ShopVisit visit;

    /// <summary>The player hasn't seen this turn's goods yet.</summary>
    private readonly bool isFirst;

    public Counter(Call call, Shop shop)
    {
        (this.call, this.shop) = (call, shop);
        // The start of the turn identifies it. A visit with another start belongs to an earlier
        // turn, so a new one takes its place, without the old purchases and restocks.
        long since = shop.Period(call).Start;
        isFirst = call.Player.ShopVisits.Find(shop.Name)?.Since != since;
        visit = isFirst ? call.Player.ShopVisits.Add(new() { Shop = shop.Name, Since = since }) : call.Player.ShopVisits.Change(shop.Name)!;
        if (visit.Day == call.Today) return;
        visit.Day = call.Today;
        // Daily shelves forget their purchases on the first entry of a day, even within a longer
        // turn such as a month. The other shelves keep theirs until the turn changes or the player
        // restocks.
        foreach (var (place, _) in shop.Shelves.Index().Where(static shelf => shelf.Item.IsDaily)) visit.Bought.Remove(place);
    }

    private string Coin => shop.Coin ?? CommonCoin;

    /// <summary>
    /// The order of the lookups decides, and a name found in neither table counts as a plain item.
    /// </summary>
    public static string KindOf(string iname) => ShopData.ShopItemType2String(
        Tables.World.Find<JSON_ArtifactParam>(iname) != null ? EShopItemType.Artifact
        : Tables.World.Find<JSON_ConceptCardParam>(iname) != null ? EShopItemType.ConceptCard
        : EShopItemType.Item);

    /// <summary>The answer to looking, buying and restocking alike.</summary>
    public ShopAnswer Show()
    {
        var data = call.Player.Data.Now;
        if (shop.Kind == ShopKind.Event) call.GrantItem(Coin, 0); // its clients insist on hearing of items
        // ShelvesFor hides shelves but keeps their original index, which OfferAt needs for the
        // draw, the purchase count and the id.
        return new ShopAnswer
        {
            shopitems = [.. shop.ShelvesFor(call).Select(shelf => OfferAt(shelf.Index))],
            relcnt = visit.Restocks,
            concept_count = call.Player.Cards.Count,
            currencies = new()
            {
                gold = data.gold, coin = data.coin, arenacoin = data.arenacoin, multicoin = data.multicoin, enseicoin = data.enseicoin, kakeracoin = data.kakeracoin,
            },
            mail_info = new() { mail_unread = data.mail_unread, mail_f_unread = data.mail_f_unread },
        };
    }

    public ShopAnswer Buy()
    {
        long id = call.Number("id"), count = call.Number("buynum");
        Call.Check(count is >= 1 and <= MostAtOnce, EErrCode.IllegalParam);
        // Undoes the id made in OfferAt: 2005 is place 2 with the fifth of its goods. This works
        // only while a shelf has fewer than 1000 goods.
        Call.Check(id >= 0 && id / IdsPerShelf < shop.Shelves.Length, EErrCode.ShopBuyItemNotFound);
        int place = (int)(id / IdsPerShelf), times = (int)count;
        var (shelf, offer) = (shop.Shelves[place], OfferAt(place));
        // The draw is repeated here. If the day, the turn or a restock has changed the goods since
        // the client looked, the id differs and nothing is sold.
        Call.Check(offer.id == id, shelf.IsTodays ? EErrCode.ShopBuyOutofItemPeriod : EErrCode.ShopRefreshItemList);
        // On a limited shelf a purchase can't exceed what is left of the present lot, so one price
        // holds for the whole count. A limit of 0 means no limit.
        Call.Check(shelf.Limit == 0 || times <= shelf.Limit - offer.item!.boughtnum, EErrCode.ShopSoldOut);

        // The offer was computed before the count below rises, so the price is the one that the
        // client was shown.
        Pay(shelf.Currency, offer.cost!.value * times, EErrCode.ShopBuyCostShort);
        visit.Bought[place] = visit.Bought.GetValueOrDefault(place) + times;
        var things = offer.children ?? [offer.item!];
        // Built before anything is handed over, so Cards.Brings judges the player as they were
        // before the purchase.
        Json_ShopBuyConceptCard[] cards = [.. things.Where(static thing => thing.IsConceptCard)
            .Select(card => new Json_ShopBuyConceptCard { iname = card.iname, num = card.num * times, get_unit = Cards.Brings(call, card.iname) })];
        foreach (var thing in things) Hand(thing.iname, thing.num * times);
        var answer = Show();
        answer.cards = cards;
        answer.runes = [.. things.Where(static thing => Runes.KindOf(thing.iname) is not null).Select(rune => new Json_Item { iname = rune.iname, num = rune.num * times })];
        return answer;
    }

    public ShopAnswer Restock()
    {
        int[] prices = shop.Terms.upd_costs ?? [];
        // A shop without restocking prices can't be restocked at all.
        Call.Check(prices.Length > 0, EErrCode.ShopRefreshLvSort);
        Call.Check(!isFirst, EErrCode.ShopRefreshItemList); // new ones came for nothing
        // The count picks the price and then rises. With prices 10, 20 and 50 the first restock
        // costs 10, and the third and all later ones 50. The raised count also enters the hash in
        // OfferAt, which is what draws new goods.
        Pay((ESaleType)shop.Terms.upd_type, prices[Math.Min(visit.Restocks++, prices.Length - 1)], EErrCode.ShopRefreshCostShort);
        // The counts belong to places, not goods, so the old ones would otherwise limit the newly
        // drawn goods.
        visit.Bought.Clear();
        return Show();
    }

    private JSON_LimitedShopItemListSet OfferAt(int place)
    {
        var shelf = shop.Shelves[place];
        // The hash stands in for a stored random draw: the same text gives the same goods, in any
        // process. A change to this text redraws the shelves of all players at once. Shelves
        // marked IsTodays use the day and so change daily, the others use the start of the turn.
        byte[] luck = SHA256.HashData(Encoding.UTF8.GetBytes($"{call.Who.Player} {shop.Name} {place} {(shelf.IsTodays ? call.Today : visit.Since)} {visit.Restocks}"));
        // The remainder picks one of the goods, so a shelf must hold at least one.
        int drawn = (int)(BitConverter.ToUInt32(luck) % shelf.Goods.Length), bought = visit.Bought.GetValueOrDefault(place);
        // A shelf with a Rise sells up to three lots of Limit pieces, each dearer than the last,
        // and needs a Limit above 0 for this division. With Limit 5 and 7 bought, step is 1 and 2
        // count as bought in this lot. At 15 the step stays at 2 and boughtnum reaches 5, which
        // means sold out.
        int step = shelf.Rise > 0 ? Math.Min(bought / shelf.Limit, Lots - 1) : 0;
        var (goods, item) = (shelf.Goods[drawn], Describe(shelf.Goods[drawn].Iname, shelf.Num));
        // The discount rounds down and leaves at least 1: a price of 250 with 15 off gives 212.
        // The rise is added afterwards and isn't discounted.
        int price = Math.Max(goods.Price * (100 - shelf.Off) / 100, 1) + step * shelf.Rise;
        (item.maxnum, item.boughtnum, item.step) = (shelf.Limit, IsUseless(item.iname) ? shelf.Limit : bought - step * shelf.Limit, step);
        return new()
        {
            id = place * IdsPerShelf + drawn + 1,
            sold = shelf.Limit > 0 && item.boughtnum >= shelf.Limit ? 1 : 0,
            item = item,
            children = goods.Holds?.Select(thing => Describe(thing.iname, thing.num * shelf.Num)).ToArray(),
            cost = new() { type = ShopData.SaleType2String(shelf.Currency), value = price, next = shelf.Rise > 0 && step < Lots - 1 ? price + shelf.Rise : 0, iname = Coin },
            isreset = shelf.IsDaily ? 1 : 0,
            discount = shelf.Off,
            end = shelf.IsTodays ? Shop.Turn(Features.Restock.Day, call.Date).End : 0,
        };
    }

    /// <summary>One ticket brings clothes for good, and more of them can neither be used nor sold.</summary>
    private bool IsUseless(string iname) =>
        (EItemType?)Tables.World.Find<JSON_ItemParam>(iname)?.type == EItemType.UnitSkin && call.Player.Items.Find(iname) is { num: > 0 };

    private Json_ShopItemDesc Describe(string iname, int num) =>
        new() { iname = iname, num = num, itype = KindOf(iname), has_count = call.Player.Cards.All.Count(card => card.iname == iname) };

    /// <summary>
    /// Choice items go out as one letter each, so three of them make three letters; the rest is
    /// granted in one go.
    /// </summary>
    private void Hand(string iname, int num)
    {
        // A choice is made in the letterbox.
        if ((EItemType?)Tables.World.Find<JSON_ItemParam>(iname)?.type is not (EItemType.UnitSelectItem or EItemType.ConceptCardSelectItem)) call.Grant(new Json_Gift { iname = iname, num = num });
        else for (int i = 0; i < num; i++) call.Post("BOUGHT", dated: false, new Json_Gift { iname = iname, num = 1 });
    }

    /// <summary>
    /// The balances kept in Data are lowered first and then tested against 0, so spending the last
    /// piece is allowed. A currency not named here is paid in kakeracoin.
    /// </summary>
    private void Pay(ESaleType currency, int price, EErrCode tooLittle)
    {
        var data = call.Player.Data.Change();
        switch (currency)
        {
            case ESaleType.Gold: call.SpendGold(price, tooLittle); break;
            case ESaleType.Coin or ESaleType.Coin_P: call.SpendCoin(price, tooLittle, onlyPaid: currency == ESaleType.Coin_P); break;
            case ESaleType.EventCoin: call.SpendItem(Coin, price, tooLittle); break;
            case ESaleType.TourCoin: Call.Check((data.enseicoin -= price) >= 0, tooLittle); break;
            case ESaleType.ArenaCoin: Call.Check((data.arenacoin -= price) >= 0, tooLittle); break;
            case ESaleType.MultiCoin: Call.Check((data.multicoin -= price) >= 0, tooLittle); break;
            default: Call.Check((data.kakeracoin -= price) >= 0, tooLittle); break;
        }
    }
}

/// <summary>All that any kind of shop reads from an answer.</summary>
internal sealed class ShopAnswer : Json_LimitedShopBuyResponse
{
    public int relcnt;
}
