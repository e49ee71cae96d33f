/*
 * Buys the offer in GlobalVars.BuyUnitPieceShopItem, in the amount that the confirm window left in
 * GlobalVars.ShopBuyAmount. OnActivate turns away what can be ruled out without the server, each
 * case by its own pin, and hands the rest to the base class. Ask then builds the request, Take
 * stores the answer and On maps error codes to pins. Ask reads offer and amount anew, so both must
 * stay set until it has run.
 */
using static VIDA.Network;

namespace VIDA;

public partial class ReqUnitPieceShopBuypaid(string shop_iname, string iname, int buynum)
    : WebAPI("shop/unitpiece/buy", ("shop_iname", shop_iname), ("iname", iname), ("buynum", buynum));

/// <summary>Buys the chosen shards.</summary>
[NodeType("System/Shop/UnitPieceBuyItem", DefaultNodeColor)]
[Pin(1, "Request", PinTypes.Input)]
[Pin(100, "Success", PinTypes.Output)]
[Pin(PIN_OT_NOT_EXISTS_SHOP, "Not Exists Shop", PinTypes.Output)]
[Pin(PIN_OT_PURCHASED, "Purchased", PinTypes.Output)]
[Pin(PIN_OT_ITEM_LIMIT, "Item Limit", PinTypes.Output)]
[Pin(PIN_OT_OUTOF_PERIOD, "Out of Period", PinTypes.Output)]
[Pin(PIN_OT_REFRESH_LIST, "Refresh List", PinTypes.Output)]
[Pin(PIN_OT_SHOP_OUTOF_PERIOD, "Shop Out of Period", PinTypes.Output)]
[Pin(PIN_OT_LIMIT_OVER, "Limit Over", PinTypes.Output)]
[Pin(PIN_OT_NO_UNIT_PARTY, "No Unit Party", PinTypes.Output)]
[PackedAnswer<ReqUnitPieceShopBuypaid.Response>]
public partial class FlowNode_UnitPieceBuyItem : RequestNode<ReqUnitPieceShopBuypaid.Response>
{
    public const int PIN_OT_NOT_EXISTS_SHOP = 104, PIN_OT_PURCHASED = 105, PIN_OT_ITEM_LIMIT = 106, PIN_OT_OUTOF_PERIOD = 120;
    public const int PIN_OT_REFRESH_LIST = 121, PIN_OT_SHOP_OUTOF_PERIOD = 122, PIN_OT_LIMIT_OVER = 123, PIN_OT_NO_UNIT_PARTY = 124;

    protected override (int Input, int Output) Way => (1, 100);

    private static UnitPieceShopItem? Chosen => GlobalVars.BuyUnitPieceShopItem;

    public override void OnActivate(int pinID)
    {
        // The pin is ignored while the node is enabled, so a second press then starts no second
        // purchase.
        if (pinID != 1 || Enabled) return;
        // Has to be the first test, since the later ones use the offer and the item found here.
        if (Chosen is not { } offer || Master.GetItemParam(offer.IName, false) is not { } item) Finish(PIN_OT_NOT_EXISTS_SHOP);
        else if (offer.IsSoldOut) Finish(PIN_OT_PURCHASED);
        else if (!Player.CheckItemCapacity(item, GlobalVars.ShopBuyAmount)) Finish(PIN_OT_ITEM_LIMIT);
        else base.OnActivate(pinID);
    }

    /// <summary>
    /// Relies on OnActivate having found an offer; the shop's name comes from the list asked for
    /// earlier.
    /// </summary>
    protected override WebAPI Ask() => new ReqUnitPieceShopBuypaid(Player.UnitPieceShopData.ShopIName, Chosen!.IName, GlobalVars.ShopBuyAmount);

    protected override void Take(ReqUnitPieceShopBuypaid.Response body)
    {
        base.Take(body);
        Player.UnitPieceShopData.Deserialize(body);
        // Comes after both updates, so the badges are refreshed with the new data in place.
        GrowthAnswer.RefreshBadges();
    }

    /// <summary>
    /// The server can still refuse what passed OnActivate, for instance when a period ends while
    /// the player decides.
    /// </summary>
    protected override Action On(EErrCode code) => code switch
    {
        EErrCode.ShopBuyOutofItemPeriod => Tell(PIN_OT_OUTOF_PERIOD),
        EErrCode.ShopRefreshItemList => Tell(PIN_OT_REFRESH_LIST),
        EErrCode.ShopBuyOutofPeriod => Tell(PIN_OT_SHOP_OUTOF_PERIOD),
        EErrCode.ShopLimitOver => Tell(PIN_OT_LIMIT_OVER),
        EErrCode.NoUnitParty => Tell(PIN_OT_NO_UNIT_PARTY),
        _ => Refuse,
    };
}
