namespace VIDA;

[NodeType("System/Buy/BuyItem", DefaultNodeColor)]
[Pin(113, "イベントコイン不足", PinTypes.Output, 23)]
[Pin(114, "有償石不足", PinTypes.Output, 24)]
public class FlowNode_BuyItem : ShopBuyNode
{
    protected override IEnumerable<ShopItem>? Offers => Player.GetShopData(mShopType)?.items;

    public override int ShortOf(ESaleType currency) => 107 + (int)currency;

    protected override bool CheckCanBuy(ShopItem offer)
    {
        if (offer.saleType != ESaleType.EventCoin) return base.CheckCanBuy(offer);
        DebugUtility.LogError(ShopData.NoCommonPrice);
        return false;
    }

    protected override WebAPI Request(int id, int amount) => mShopType == EShopType.Guerrilla
        ? new ReqItemGuerrillaShopBuypaid(id, amount, ResponseCallback)
        : new ReqItemShopBuypaid(mShopType.ToString(), id, amount, ResponseCallback);

    protected override void Read(WWWResult www) => TakePurchase<Json_ShopBuyResponse>(www, body => Keep(mShopType, shop => shop.Deserialize(body)));

    protected override bool IsReported(ShopItem offer, int price) =>
        offer.saleType <= ESaleType.MultiCoin && price >= 0 && Master.GetItemParam(offer.iname, false) != null;
}

/// <summary>Buys in a limited shop, the guild's or the bazaar.</summary>
[NodeType("System/Shop/LimitedBuyItem", DefaultNodeColor)]
[Pin(113, "有償石不足", PinTypes.Output, 23)]
[Pin(114, "イベントコイン不足", PinTypes.Output, 24)]
[Pin(PIN_OUT_PORTSHOP_GUILD_NOTJOINED, "ポートショップ：ギルド未所属", PinTypes.Output, 131)]
public class FlowNode_LimitedBuyItem : ShopBuyNode
{
    protected override IEnumerable<ShopItem> Offers => Player.GetLimitedShopData().items;

    protected override Action On(Network.EErrCode code) => code == Network.EErrCode.Guild_NotJoined ? Leave(PIN_OUT_PORTSHOP_GUILD_NOTJOINED) : base.On(code);

    protected override WebAPI Request(int id, int amount) => new ReqItemLimitedShopBuypaid(
        (mShopType == EShopType.Bazaar ? GlobalVars.BazaarShopName : GlobalVars.LimitedShopItem.OrNull()?.shops.gname) ?? "", id, amount, ResponseCallback);

    protected override void Read(WWWResult www) => TakePurchase<Json_LimitedShopBuyResponse>(www, Player.GetLimitedShopData().Deserialize);
}

[NodeType("System/Shop/EventBuyItem", DefaultNodeColor)]
[Pin(113, "有償石不足", PinTypes.Output, 23)]
[Pin(114, "イベントコイン不足", PinTypes.Output, 24)]
public class FlowNode_EventBuyItem : ShopBuyNode
{
    protected override IEnumerable<ShopItem> Offers => Player.GetEventShopData().items;

    protected override int UnitPriceOf(ShopItem offer) => offer.IsArtifact && offer.saleType != ESaleType.EventCoin ? base.UnitPriceOf(offer) : 0;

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
[Pin(1, "Check", PinTypes.Input, 1)]
[Pin(10, "SetItem", PinTypes.Output, 10)]
[Pin(11, "Item", PinTypes.Output, 11)]
[Pin(12, "Error", PinTypes.Output, 12)]
public class FlowNode_LimitedShopCheckBoughtItem : FlowNode
{
    public override void OnActivate(int pinID)
    {
        if (pinID == 1) SetResult();
    }

    private void SetResult()
    {
        var offer = GameManager.Instance.Player.GetLimitedShopData().items.Find(static offer => offer.id == GlobalVars.ShopBuyIndex);
        ActivateOutputLinks(offer == null ? 12 : offer.IsSet ? 10 : 11);
    }
}
