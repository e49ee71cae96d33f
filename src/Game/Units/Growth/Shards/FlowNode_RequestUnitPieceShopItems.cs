using static VIDA.Network;

namespace VIDA;

public partial class ReqUnitPieceShopItemList() : WebAPI("shop/unitpiece");

/// <summary>Asks what the shard stall offers.</summary>
[NodeType("System/Shop/RequestUnitPieceShopItems", DefaultNodeColor)]
[Pin(0, "Request", PinTypes.Input)]
[Pin(10, "Success", PinTypes.Output)]
[Pin(122, "Shop Out of Period", PinTypes.Output)]
[PackedAnswer<ReqUnitPieceShopItemList.Response>]
public partial class FlowNode_RequestUnitPieceShopItems : RequestNode<ReqUnitPieceShopItemList.Response>
{
    protected override (int Input, int Output) Way => (0, 10);

    protected override WebAPI Ask() => new ReqUnitPieceShopItemList();

    protected override void Take(ReqUnitPieceShopItemList.Response body) => Player.UnitPieceShopData.Deserialize(body);

    protected override Action On(EErrCode code) => code == EErrCode.ShopBuyOutofPeriod ? Tell(122) : Refuse;
}
