/*
 * Supplies what differs between shops when an offer is bought: where the offers are, which request
 * goes out, how the answer is stored and which output stands for a missing currency. ShopBuyNode
 * checks the chosen offer and sends Request, and Read hands the parsed answer to the data of that
 * shop. The last node sends nothing; it looks up the bought offer to choose an output, so it needs
 * the limited shop's offers and GlobalVars.ShopBuyIndex as the purchase left them.
 */
namespace VIDA;

[NodeType("System/Buy/BuyItem", DefaultNodeColor)]
[Pin(PIN_OUT_NOT_ENOUGH_EVENT_COIN, "イベントコイン不足", PinTypes.Output, 23)]
[Pin(PIN_OUT_NOT_ENOUGH_PAID_COIN, "有償石不足", PinTypes.Output, 24)]
public class FlowNode_BuyItem : ShopBuyNode
{
    /// <summary>
    /// Event coins are 113 and paid coins 114 here, the other way round from the limited and event
    /// shop nodes.
    /// </summary>
    public const int PIN_OUT_NOT_ENOUGH_EVENT_COIN = 113, PIN_OUT_NOT_ENOUGH_PAID_COIN = 114;

    protected override IEnumerable<ShopItem>? Offers => Player.GetShopData(mShopType)?.items;

    /// <summary>
    /// The base would answer 113 for paid coins, which is the event coin output here, so the
    /// currency's enum value is added to 107 without exceptions: a value of 6 gives 113.
    /// </summary>
    public override int ShortOf(ESaleType currency) => PIN_OUT_NOT_ENOUGH_GOLD + (int)currency;

    /// <summary>
    /// Offers for event coins are refused whatever the player owns, and the node then ends at
    /// ShortOf for that currency.
    /// </summary>
    protected override bool CheckCanBuy(ShopItem offer)
    {
        if (offer.saleType != ESaleType.EventCoin) return base.CheckCanBuy(offer);
        DebugUtility.LogError(ShopData.NoCommonPrice);
        return false;
    }

    /// <summary>
    /// The guerrilla request needs no shop name. The other shops are named by the text of the enum
    /// member, so renaming a member changes what is sent.
    /// </summary>
    protected override WebAPI Request(int id, int amount) => mShopType == EShopType.Guerrilla
        ? new ReqItemGuerrillaShopBuypaid(id, amount, ResponseCallback)
        : new ReqItemShopBuypaid(mShopType.ToString(), id, amount, ResponseCallback);

    /// <summary>
    /// mShopType was set on activation, so the answer goes to the shop that was asked, even if
    /// another one has been opened since.
    /// </summary>
    protected override void Read(WWWResult www) => TakePurchase<Json_ShopBuyResponse>(www, body => Keep(mShopType, shop => shop.Deserialize(body)));

    /// <summary>
    /// Unlike in the base, a price of 0 is reported too, but the currency must not come after
    /// MultiCoin in the enum and the goods must be a known item.
    /// </summary>
    protected override bool IsReported(ShopItem offer, int price) =>
        offer.saleType <= ESaleType.MultiCoin && price >= 0 && Master.GetItemParam(offer.iname, false) != null;
}

/// <summary>Buys in a limited shop, the guild's or the bazaar.</summary>
[NodeType("System/Shop/LimitedBuyItem", DefaultNodeColor)]
[Pin(PIN_OUT_NOT_ENOUGH_PAID_COIN, "有償石不足", PinTypes.Output, 23)]
[Pin(PIN_OUT_NOT_ENOUGH_EVENT_COIN, "イベントコイン不足", PinTypes.Output, 24)]
[Pin(PIN_OUT_PORTSHOP_GUILD_NOTJOINED, "ポートショップ：ギルド未所属", PinTypes.Output, 131)]
public class FlowNode_LimitedBuyItem : ShopBuyNode
{
    public const int PIN_OUT_NOT_ENOUGH_PAID_COIN = 113, PIN_OUT_NOT_ENOUGH_EVENT_COIN = 114;

    protected override IEnumerable<ShopItem> Offers => Player.GetLimitedShopData().items;

    protected override Action On(Network.EErrCode code) => code == Network.EErrCode.Guild_NotJoined ? Leave(PIN_OUT_PORTSHOP_GUILD_NOTJOINED) : base.On(code);

    /// <summary>
    /// Without a bazaar name or a chosen list entry, the name sent is empty.
    /// </summary>
    protected override WebAPI Request(int id, int amount) => new ReqItemLimitedShopBuypaid(
        (mShopType == EShopType.Bazaar ? GlobalVars.BazaarShopName : GlobalVars.LimitedShopItem.OrNull()?.shops.gname) ?? "", id, amount, ResponseCallback);

    protected override void Read(WWWResult www) => TakePurchase<Json_LimitedShopBuyResponse>(www, Player.GetLimitedShopData().Deserialize);
}

[NodeType("System/Shop/EventBuyItem", DefaultNodeColor)]
[Pin(PIN_OUT_NOT_ENOUGH_PAID_COIN, "有償石不足", PinTypes.Output, 23)]
[Pin(PIN_OUT_NOT_ENOUGH_EVENT_COIN, "イベントコイン不足", PinTypes.Output, 24)]
public class FlowNode_EventBuyItem : ShopBuyNode
{
    public const int PIN_OUT_NOT_ENOUGH_PAID_COIN = 113, PIN_OUT_NOT_ENOUGH_EVENT_COIN = 114;

    protected override IEnumerable<ShopItem> Offers => Player.GetEventShopData().items;

    /// <summary>
    /// Asked when the offer sets no price of its own. Artifacts sold for something other than event
    /// coins have a common price here; the rest counts as 0.
    /// </summary>
    protected override int UnitPriceOf(ShopItem offer) => offer.IsArtifact && offer.saleType != ESaleType.EventCoin ? base.UnitPriceOf(offer) : 0;

    /// <summary>
    /// GlobalVars.EventShopItem must be set before the node is activated, since its gname is read
    /// without a check.
    /// </summary>
    protected override WebAPI Request(int id, int amount) => mShopType == EShopType.Duel
        ? new ReqItemDuelShopBuypaid(GlobalVars.EventShopItem!.shops.gname, id, amount, ResponseCallback)
        : new ReqItemEventShopBuypaid(GlobalVars.EventShopItem!.shops.gname, id, amount, ResponseCallback);

    protected override void Read(WWWResult www) => TakePurchase<Json_EventShopBuyResponse>(www, Player.GetEventShopData().Deserialize);

    protected override bool IsReported(ShopItem offer, int price) => offer.isSetSaleValue;

    // No mission counts what is bought at events.
    protected override void Count(ShopItem offer)
    {
    }
}

[NodeType("VIDA/LimitedShopCheckBoughtItem")]
[Pin(PIN_IN_CHECK, "Check", PinTypes.Input, 1)]
[Pin(PIN_OUT_SET_ITEM, "SetItem", PinTypes.Output, 10)]
[Pin(PIN_OUT_ITEM, "Item", PinTypes.Output, 11)]
[Pin(PIN_OUT_ERROR, "Error", PinTypes.Output, 12)]
public class FlowNode_LimitedShopCheckBoughtItem : FlowNode
{
    public const int PIN_IN_CHECK = 1, PIN_OUT_SET_ITEM = 10, PIN_OUT_ITEM = 11, PIN_OUT_ERROR = 12;

    public override void OnActivate(int pinID)
    {
        if (pinID == PIN_IN_CHECK) SetResult();
    }

    /// <summary>
    /// Find gives null when no offer has the chosen id, and that leads to the Error output.
    /// </summary>
    private void SetResult()
    {
        var offer = GameManager.Instance.Player.GetLimitedShopData().items.Find(static offer => offer.id == GlobalVars.ShopBuyIndex);
        ActivateOutputLinks(offer == null ? PIN_OUT_ERROR : offer.IsSet ? PIN_OUT_SET_ITEM : PIN_OUT_ITEM);
    }
}
