/*
 * Fills the value table with rules for showing shop offers, goods picked for sale and event coins
 * on widgets. An entry joins a parameter type to a lambda that finds the data bound to the widget
 * and, in many cases, a second one that draws it. The local helpers Offer, MainCost, Pick and
 * Picks fix the lookup, so that their entries differ only in what they draw. What is not bound to
 * a widget comes from the player, the master data and the shop type held in GlobalVars.
 */
using static VIDA.ParameterTypes;

namespace VIDA;

// Offers, sales and the coins of events.
public partial class GameParameter
{
    /// <summary>
    /// The first offer of the current shop priced in something other than gold or coin. Null if the
    /// shop has no data or holds no such offer.
    /// </summary>
    private static ShopItem? MainOffer =>
        Player.GetShopData(GlobalVars.ShopType)?.items.Find(static offer => offer.saleType is not (ESaleType.Gold or ESaleType.Coin));

    /// <summary>
    /// An empty table counts as none, so callers may read hours[0] without a check of their own.
    /// </summary>
    private static int[]? RestockHours => GameManager.Instance.MasterParam.FixParam.ShopUpdateTime is { Length: > 0 } hours ? hours : null;

    private static void AddOffersOfShops(ValueTable t)
    {
        t.Add(SHOP_ITEM_BUYAMOUNT, static p =>
        {
            // int.MinValue marks "no number bound", so an amount of 0 is still shown. A bound
            // offer comes before a bare int on the widget, and the default text returns only when
            // both are missing.
            if ((p.GetShopItem()?.num ?? DataSource.FindDataOfClass(p.GameObject, int.MinValue)) is > int.MinValue and int amount) p.SetTextValue(amount);
            else p.ResetToDefault();
        });
        // An event coin offer without a set sale value gets an empty text instead of a number.
        Offer(SHOP_ITEM_BUYPRICE, static (p, offer) => p.SetTextValue(
            ShopData.GetBuyPrice(offer) is var price && offer is { saleType: ESaleType.EventCoin, isSetSaleValue: false } ? "" : Written.Number(price)));
        Offer(SHOP_ITEM_BUYTYPEICON, static (p, offer) => p.ShowCurrencyOf(offer));
        t.Add(SHOP_ITEM_STATE_SOLDOUT, static p => p.GetShopItem(), static (p, offer) => p.Show(offer.is_soldout), Leave);
        t.Add(SHOP_LIMITED_ITEM_BUYAMOUNT, static p => p.Bound<LimitedShopItem>(), static (p, offer) => p.SetTextValue(offer.remaining_num), Leave);
        // Yields 0 when no event offer is bound.
        t.Number(SHOP_EVENT_ITEM_BUYAMOUNT, static p => p.Bound<EventShopItem>()?.remaining_num ?? 0);
        t.When(SHOP_ITEM_STATE_ENABLEEQUIPUNIT, static p => p.GetItemParam() is { } item && Player.Units?.Exists(unit => ShopGoods.CanWear(unit, item.iname)) == true);

        // Takes the first hour later than the server's, or hours[0] once the day's last has
        // passed. With 0, 12 and 18, it shows 18:00 at 12:30 and 00:00 at 19:00. The hours must
        // ascend, as the first match is taken and not the nearest.
        t.Text(SHOP_ITEM_UPDATETIME, static _ => RestockHours is { } hours ? $"{hours.FirstOrDefault(IsStillToCome, hours[0]):00}:00" : null);
        // Uses the same test as the hour above, so that "tomorrow" goes with the wrap to hours[0].
        t.Text(SHOP_ITEM_UPDATEDAY, static _ => RestockHours is { } hours ? LocalizedText.Get(hours.Any(IsStillToCome) ? "sys.TODAY" : "sys.TOMORROW") : null);
        t.When(SHOP_STATE_MAINCOSTFRAME, static _ => MainOffer != null);
        MainCost(SHOP_MAINCOST_ICON, static (p, offer) => p.ShowCurrencyOf(offer));
        MainCost(SHOP_MAINCOST_AMOUNT, static (p, offer) => p.SetTextValue(ShopData.GetRemainingCurrency(offer)));
        t.Number(SHOP_ARENA_COIN, static _ => Player.ArenaCoin);
        t.Number(SHOP_MULTI_COIN, static _ => Player.MultiCoin);

        void Offer(ParameterTypes type, Action<GameParameter, ShopItem> show) => t.Add(type, static p => p.GetShopItem(), show);

        // A limited offer bound to the widget comes before the shop's main offer. MainOffer has
        // already ruled out gold and coin, but a bound offer may use them, and then nothing is
        // drawn.
        void MainCost(ParameterTypes type, Action<GameParameter, ShopItem> show) => t.Add(type, static p => p.Bound<LimitedShopItem>() ?? MainOffer, (p, offer) =>
        {
            if (offer.saleType is not (ESaleType.Gold or ESaleType.Coin)) show(p, offer);
        });

        // Strictly later: during hour 12 a restock at 12 counts as done.
        static bool IsStillToCome(int hour) => hour > TimeManager.ServerTime.Hour;
    }

    private static void AddSales(ValueTable t)
    {
        Pick(SHOP_ITEM_SELLPRICE, static pick => pick.Price);
        Pick(SHOP_ITEM_SELLNUM, static pick => pick.num);
        // Indexes start at 0 and the display at 1. An unpicked item, with index -1, would read 0.
        Pick(SHOP_ITEM_SELLINDEX, static pick => pick.index + 1);
        Pick(SHOP_ITEM_ICONSELLNUM, static pick => -pick.num);
        Pick(SHOP_ITEM_KAKERA_SELLPRICE, static pick => pick.Points);
        // Adding 1 for each pick gives the number of picks.
        Picks(SHOP_ITEM_SELLSELECTCOUNT, static _ => 1);
        Picks(SHOP_SELLPRICETOTAL, static pick => pick.Price);
        Picks(SHOP_KAKERA_SELLPRICETOTAL, static pick => pick.Points);
        t.When(SHOP_ITEM_STATE_INVENTORY, static p => Player.FindInventoryByItemID(p.Bound<SellItem>()?.item.ItemID) != null);
        t.When(SHOP_ITEM_STATE_SELLSELECT, static p => p.Bound<SellItem>() is { index: not -1 });
        t.When(SHOP_ITEM_ICONSELLNUMSHOWED, static p => p.Bound<SellItem>() is { num: not 0 });

        void Pick(ParameterTypes type, Func<SellItem, long> value) => t.Add(type, static p => p.Bound<SellItem>(), (p, pick) => p.SetTextValue(value(pick)));

        // Sums over the whole bound list; an empty list shows 0.
        void Picks(ParameterTypes type, Func<SellItem, long> value) => t.Add(type, static p => p.Bound<List<SellItem>>(), (p, all) => p.SetTextValue(all.Sum(value)));
    }

    private static void AddEventCoins(ValueTable t)
    {
        t.Add(EVENTCOIN_SHOPTYPEICON, static p => p.Bound<EventCoinData>()?.param, static (p, coin) => p.SetBuyPriceEventCoinTypeIcon(coin.iname), Leave);
        t.Add(UNIT_PIECE_SHOP_CURRENCY_ICON, static _ => UnitPieceShopParam.GetCurrentParam()?.CostIname, static (p, coin) => p.SetBuyPriceEventCoinTypeIcon(coin), Leave);
        t.Text(EVENTCOIN_ITEMNAME, static p => p.Bound<EventCoinData>()?.param?.name ?? "0");
        t.Text(EVENTCOIN_MESSAGE, static p => p.Bound<EventCoinData>()?.param?.Flavor ?? "0");
        t.Number(EVENTCOIN_POSSESSION, static p => p.Bound<EventCoinData>()?.have?.Num ?? 0);
        // The currency an event offer costs comes first; without one, the bound item is itself
        // taken as the coin.
        t.Add(EVENTCOIN_PRICEICON, static p => p.Bound<EventShopItem>()?.cost_iname ?? p.Bound<ItemParam>()?.iname, static (p, coin) => p.SetBuyPriceEventCoinTypeIcon(coin));
    }

    /// <summary>
    /// Changes nothing on the widget. Entries that pass it as their last argument name this in
    /// place of any other handling.
    /// </summary>
    private static void Leave(GameParameter widget)
    {
    }

    /// <summary>
    /// The order decides when several kinds are bound: plain, then limited, then event offer.
    /// </summary>
    private ShopItem? GetShopItem() => Bound<ShopItem>() ?? Bound<LimitedShopItem>() ?? (ShopItem?)Bound<EventShopItem>();

    /// <summary>
    /// Event coins come in several kinds, so their icon is found by the offer's cost_iname. Other
    /// currencies need only the sale type.
    /// </summary>
    private void ShowCurrencyOf(ShopItem offer)
    {
        if (offer is ListedShopItem { saleType: ESaleType.EventCoin } listed) SetBuyPriceEventCoinTypeIcon(listed.cost_iname);
        else SetBuyPriceTypeIcon(offer.saleType);
    }
}
