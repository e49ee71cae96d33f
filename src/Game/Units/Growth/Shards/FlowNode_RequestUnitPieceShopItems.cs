/*
 * Sends the request for the shard shop's list on pin 0 and stores the answer in
 * Player.UnitPieceShopData, where the buying node finds the shop's name and the confirm window the
 * item that pays.
 */
using static VIDA.Network;

namespace VIDA;

public partial class ReqUnitPieceShopItemList() : WebAPI("shop/unitpiece");

/// <summary>Asks what the shard stall offers.</summary>
[NodeType("System/Shop/RequestUnitPieceShopItems", DefaultNodeColor)]
[Pin(PIN_IN_REQUEST, "Request", PinTypes.Input)]
[Pin(PIN_OUT_SUCCESS, "Success", PinTypes.Output)]
[Pin(PIN_OUT_OUT_OF_PERIOD, "Shop Out of Period", PinTypes.Output)]
[PackedAnswer<ReqUnitPieceShopItemList.Response>]
public partial class FlowNode_RequestUnitPieceShopItems : RequestNode<ReqUnitPieceShopItemList.Response>
{
    public const int PIN_IN_REQUEST = 0, PIN_OUT_SUCCESS = 10, PIN_OUT_OUT_OF_PERIOD = 122;

    protected override (int Input, int Output) Way => (PIN_IN_REQUEST, PIN_OUT_SUCCESS);

    protected override WebAPI Ask() => new ReqUnitPieceShopItemList();

    protected override void Take(ReqUnitPieceShopItemList.Response body) => Player.UnitPieceShopData.Deserialize(body);

    /// <summary>
    /// A shop whose period is over leaves by its own pin, 122; other codes go to Refuse.
    /// </summary>
    protected override Action On(EErrCode code) => code == EErrCode.ShopBuyOutofPeriod ? Tell(PIN_OUT_OUT_OF_PERIOD) : Refuse;
}
