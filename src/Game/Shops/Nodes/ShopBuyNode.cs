/*
 * Carries a purchase from the chosen offer to the follow-up, with the shop's own parts filled in
 * by subclasses. OnActivate finds the offer by GlobalVars.ShopBuyIndex, checks stock, room and
 * money, notes the price and the artifact count and sends the subclass's Request. The subclass's
 * Read passes the answer to TakePurchase, and Done uses the noted values to warn and report. Ask
 * and Done read GlobalVars again, so the chosen index must not change before the purchase is
 * finished.
 */
using static VIDA.Network;

namespace VIDA;

/// <summary>Buys the chosen offer. Only the price of one is checked here; the server judges the sum.</summary>
[Pin(PIN_IN_REQUEST, "Request", PinTypes.Input, 0)]
[Pin(PIN_OUT_SUCCESS, "Success", PinTypes.Output, 10)]
[Pin(PIN_OUT_NO_SHOP, "ショップ情報がない", PinTypes.Output, 14)]
[Pin(PIN_OUT_SOLD_OUT, "購入済み", PinTypes.Output, 15)]
[Pin(PIN_OUT_BAG_FULL, "アイテム所持上限", PinTypes.Output, 16)]
[Pin(PIN_OUT_NOT_ENOUGH_GOLD, "ゴールド不足", PinTypes.Output, 17)]
[Pin(PIN_OUT_NOT_ENOUGH_COIN, "課金コイン不足", PinTypes.Output, 18)]
[Pin(PIN_OUT_NOT_ENOUGH_TOUR_COIN, "遠征コイン不足", PinTypes.Output, 19)]
[Pin(PIN_OUT_NOT_ENOUGH_ARENA_COIN, "アリーナコイン不足", PinTypes.Output, 20)]
[Pin(PIN_OUT_NOT_ENOUGH_PIECE_POINT, "カケラポイント不足", PinTypes.Output, 21)]
[Pin(PIN_OUT_NOT_ENOUGH_MULTI_COIN, "マルチコイン不足", PinTypes.Output, 22)]
[Pin(PIN_OT_SHOP_BUY_OUTOF_ITEM_PERIOD, "購入期間外", PinTypes.Output, 25)]
[Pin(PIN_OT_SHOP_REFRESH_ITEM_LIST, "ショップラインナップが更新された", PinTypes.Output, 26)]
[Pin(PIN_OT_SHOP_BUY_OUTOF_PERIOD, "ショップ期間外", PinTypes.Output, 27)]
public abstract class ShopBuyNode : ShopNode<object>
{
    public const int PIN_IN_REQUEST = 1;
    /// <summary>
    /// ShortOf adds the currency's enum value to the gold output, so the numbers from gold to multi
    /// coin must follow the enum without gaps: tour coins, 109, have the value 2.
    /// </summary>
    public const int PIN_OUT_SUCCESS = 100, PIN_OUT_NO_SHOP = 104, PIN_OUT_SOLD_OUT = 105, PIN_OUT_BAG_FULL = 106, PIN_OUT_NOT_ENOUGH_GOLD = 107;
    public const int PIN_OUT_NOT_ENOUGH_COIN = 108, PIN_OUT_NOT_ENOUGH_TOUR_COIN = 109, PIN_OUT_NOT_ENOUGH_ARENA_COIN = 110, PIN_OUT_NOT_ENOUGH_PIECE_POINT = 111;
    public const int PIN_OUT_NOT_ENOUGH_MULTI_COIN = 112;
    public const int PIN_OT_SHOP_BUY_OUTOF_ITEM_PERIOD = 120, PIN_OT_SHOP_REFRESH_ITEM_LIST = 121, PIN_OT_SHOP_BUY_OUTOF_PERIOD = 122;

    // What was paid is that of the offer as it was chosen; the answer may bring the next step's price.
    private int paid;

    /// <summary>How many artifacts the player had before.</summary>
    private int artifacts;

    protected EShopType mShopType { get; private set; }

    /// <summary>
    /// Null if the shop has no data; the node then ends at PIN_OUT_NO_SHOP.
    /// </summary>
    protected abstract IEnumerable<ShopItem>? Offers { get; }

    /// <summary>
    /// Searched anew on each use, so Done sees the offer as the answer left it, which may differ
    /// from the one that was checked.
    /// </summary>
    private ShopItem? Chosen => Offers?.FirstOrDefault(static offer => offer.id == GlobalVars.ShopBuyIndex);

    /// <summary>The output for too little of a currency.</summary>
    public virtual int ShortOf(ESaleType currency) => currency switch
    {
        ESaleType.Coin_P => FlowNode_EventBuyItem.PIN_OUT_NOT_ENOUGH_PAID_COIN,
        ESaleType.EventCoin => FlowNode_EventBuyItem.PIN_OUT_NOT_ENOUGH_EVENT_COIN,
        _ => PIN_OUT_NOT_ENOUGH_GOLD + (int)currency,
    };

    public override void OnActivate(int pinID)
    {
        // When the goods have changed, IsStillAsked has already ended the node by the refresh
        // output.
        if (pinID != PIN_IN_REQUEST || Enabled || !IsStillAsked(PIN_OT_SHOP_REFRESH_ITEM_LIST)) return;
        mShopType = GlobalVars.ShopType;
        // The first check that fails picks the output: an offer that is sold out and too dear ends
        // at sold out.
        if (Chosen is not { } offer) Finish(PIN_OUT_NO_SHOP);
        else if (offer.is_soldout) Finish(PIN_OUT_SOLD_OUT);
        else if (!HasRoom(offer)) Finish(PIN_OUT_BAG_FULL);
        else if (!CheckCanBuy(offer)) Finish(ShortOf(offer.saleType));
        else
        {
            (paid, artifacts) = (PriceOf(offer), Player.ArtifactNum);
            // Offline, the purchase is made directly on the player, by the offer's position in the
            // list and not by its id. Offers cannot be null here, as the offer was found in it.
            if (IsOffline) Player.DEBUG_BUY_ITEM(mShopType, Offers!.ToList().IndexOf(offer));
            Send(Ask, PIN_OUT_SUCCESS);
        }
    }

    protected override WebAPI Ask() => Request(GlobalVars.ShopBuyIndex, GlobalVars.ShopBuyAmount);

    protected override Action On(EErrCode code) => code switch
    {
        EErrCode.ShopRefreshItemList => Tell(PIN_OT_SHOP_REFRESH_ITEM_LIST),
        EErrCode.ShopBuyOutofItemPeriod => Tell(PIN_OT_SHOP_BUY_OUTOF_ITEM_PERIOD),
        EErrCode.ShopBuyOutofPeriod => Tell(PIN_OT_SHOP_BUY_OUTOF_PERIOD),
        _ => Refuse,
    };

    protected override void Done(int pin)
    {
        // If the answer took the offer off the list, nothing is counted or reported.
        if (Chosen is { } offer)
        {
            Count(offer);
            // An unchanged count after buying something with an artifact in it, say 200 before and
            // after, means that the artifact did not join the others, so the player is told about
            // the limit.
            if (Player.ArtifactNum == artifacts && HoldsArtifact(offer)) NotifyList.Push(LocalizedText.Get("sys.REWARD_OVER_LIMIT"));
            if (IsReported(offer, paid)) AnalyticsManager.TrackOriginalCurrencyUse(offer.saleType, paid, $"ShopBuy.{mShopType}");
        }
        base.Done(pin);
    }

    protected abstract WebAPI Request(int id, int amount);

    protected virtual bool CheckCanBuy(ShopItem offer) => ShopData.GetRemainingCurrency(offer) >= PriceOf(offer);

    /// <summary>The common price of one thing.</summary>
    protected virtual int UnitPriceOf(ShopItem offer) =>
        offer.IsArtifact ? Master.GetArtifactParam(offer.iname)?.GetBuyNum(offer.saleType) ?? 0
        : offer.IsConceptCard || offer.saleType == ESaleType.EventCoin ? 0
        : Master.GetItemParam(offer.iname)?.GetBuyNum(offer.saleType) ?? 0;

    /// <summary>
    /// Free offers are left out, as no currency was used.
    /// </summary>
    protected virtual bool IsReported(ShopItem offer, int price) => price >= 1;

    /// <summary>
    /// A purchase in a shop without a ShopParam is not counted.
    /// </summary>
    protected virtual void Count(ShopItem offer)
    {
        if (Master.GetShopParam(mShopType) is { } shop) Player.OnBuyAtShop(shop.iname, offer.iname, offer.num);
    }

    /// <summary>
    /// The answer is stored first; if apply returns false, Require fails and the cards and runes
    /// are not looked at.
    /// </summary>
    protected static void TakePurchase<T>(WWWResult www, Func<T, bool> apply) where T : Json_ShopPurchase, new()
    {
        var purchase = Body<T>(www);
        Require(apply(purchase));
        if (purchase.cards is { Length: > 0 } cards)
        {
            // One mark covers all the new cards. Of these, just the ones that bring a unit are
            // queued to be shown.
            Player.OnDirtyConceptCardData();
            foreach (var card in cards.Where(static card => card.IsGetConceptCardUnit))
                FlowNode_ConceptCardGetUnit.AddConceptCardData(ConceptCardData.CreateConceptCardDataForDisplay(card.iname));
        }
        // The storage figure is taken over only if runes came with the purchase.
        if (purchase.runes is { Length: > 0 }) Player.NoteRunes(purchase.rune_storage_used);
    }

    private static bool HasRoom(ShopItem offer)
    {
        // An offer of 10 pieces bought 3 times needs room for 30.
        int count = offer.num * GlobalVars.ShopBuyAmount;
        // A full card box stops equipment cards alone; other types pass, and so does a card
        // without a param.
        if (offer.IsConceptCard) return Player.CheckConceptCardCapacity(count) || Master.GetConceptCardParam(offer.iname)?.type != eCardType.Equipment;
        // Artifacts, sets and goods without an item param are let through without a check for
        // room.
        return offer.IsArtifact || offer.IsSet || Master.GetItemParam(offer.iname) is not { } item || Player.CheckItemCapacity(item, count);
    }

    /// <summary>
    /// A set counts as soon as one of its children is an artifact.
    /// </summary>
    private static bool HoldsArtifact(ShopItem offer) => offer.IsArtifact || offer.children?.Any(static thing => ShopGoods.KindOf(thing) == EShopItemType.Artifact) == true;

    /// <summary>
    /// A price set on the offer covers the whole offer, while the common one is for a single piece:
    /// 50 each with a num of 10 makes 500. ShopBuyAmount is in neither.
    /// </summary>
    private int PriceOf(ShopItem offer) => offer.isSetSaleValue ? offer.saleValue : UnitPriceOf(offer) * offer.num;
}
