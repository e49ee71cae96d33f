/*
 * Carries the ReqUnitPieceShopBuypaid answer as the body of a base response.
 */
namespace VIDA;

public partial class FlowNode_UnitPieceBuyItem
{
    [Wire]
    public partial class MP_Response : WebAPI.JSON_BaseResponse
    {
        public ReqUnitPieceShopBuypaid.Response body;
    }
}
