/*
 * Loads the unit piece shop and buys from it through two request nodes. Each names its pins in
 * Way, builds its call in Ask, stores the answer in Take and picks the reaction to an error code
 * in On. The shop data must be loaded before a purchase, because the purchase reads the shop's
 * iname from it; the item and the amount come from GlobalVars.
 */
using static VIDA.Network;

namespace VIDA;

public partial class ReqUnitPieceShopItemList() : WebAPI("shop/unitpiece");

public partial class ReqUnitPieceShopBuypaid(string shop_iname, string iname, int buynum)
    : WebAPI("shop/unitpiece/buy", ("shop_iname", shop_iname), ("iname", iname), ("buynum", buynum));

/// <summary>Asks what the shard stall offers.</summary>
[NodeType("System/Shop/RequestUnitPieceShopItems", DefaultNodeColor)]
[Pin(1, "Request", PinTypes.Input)]
[Pin(100, "Success", PinTypes.Output)]
[Pin(122, "Shop Out of Period", PinTypes.Output)]
[PackedAnswer<ReqUnitPieceShopItemList.Response>]
public partial class FlowNode_RequestUnitPieceShopItems : RequestNode<ReqUnitPieceShopItemList.Response>
{
    protected override (int Input, int Output) Way => (1, 100);

    protected override WebAPI Ask() => new ReqUnitPieceShopItemList();

    protected override void Take(ReqUnitPieceShopItemList.Response body) => Player.UnitPieceShopData.Deserialize(body);

    /// <summary>
    /// Only the end of the shop's period has its own output; other codes go to OnRetry.
    /// </summary>
    protected override Action On(EErrCode code) => code == EErrCode.ShopBuyOutofPeriod ? Tell(122) : OnRetry;
}

/// <summary>Buys the chosen shards.</summary>
[NodeType("System/Shop/UnitPieceBuyItem", DefaultNodeColor)]
[Pin(1, "Request", PinTypes.Input)]
[Pin(100, "Success", PinTypes.Output)]
[Pin(106, "Item Limit", PinTypes.Output)]
[Pin(121, "Refresh List", PinTypes.Output)]
[Pin(122, "Shop Out of Period", PinTypes.Output)]
[PackedAnswer<ReqUnitPieceShopBuypaid.Response>]
public partial class FlowNode_UnitPieceBuyItem : RequestNode<ReqUnitPieceShopBuypaid.Response>
{
    protected override (int Input, int Output) Way => (1, 100);

    private static UnitPieceShopItem? Chosen => GlobalVars.BuyUnitPieceShopItem;

    public override void OnActivate(int pinID)
    {
        // The checks run before a request is sent: no choice, a sold-out one or an unknown item
        // leaves by 121, and an amount that does not fit leaves by 106. The item must be found
        // first, since the capacity check needs it.
        if (Chosen is not { IsSoldOut: false } || Master(Chosen.IName) is not { } item) Finish(121);
        else if (!Player.CheckItemCapacity(item, GlobalVars.ShopBuyAmount)) Finish(106);
        else base.OnActivate(pinID);

        // Within this method Master means this local function, not the class of that name.
        static ItemParam? Master(string iname) => Hub.MasterParam.GetItemParam(iname, false);
    }

    /// <summary>
    /// Chosen cannot be null here as long as the request starts through OnActivate, which turns
    /// null away.
    /// </summary>
    protected override WebAPI Ask() => new ReqUnitPieceShopBuypaid(Player.UnitPieceShopData.ShopIName, Chosen!.IName, GlobalVars.ShopBuyAmount);

    protected override void Take(ReqUnitPieceShopBuypaid.Response body)
    {
        base.Take(body);
        Player.UnitPieceShopData.Deserialize(body);
        // Comes after the shop data is stored, so the badges are refreshed against the new state.
        GrowthAnswer.RefreshBadges();
    }

    /// <summary>
    /// A changed list leaves by the same output as a sold-out choice, so the flow treats both
    /// alike.
    /// </summary>
    protected override Action On(EErrCode code) => code switch
    {
        EErrCode.ShopBuyCostShort or EErrCode.ShopBuyItemNotFound => OnBack,
        EErrCode.ShopRefreshItemList => Tell(121),
        EErrCode.ShopBuyOutofPeriod => Tell(122),
        _ => OnRetry,
    };
}
