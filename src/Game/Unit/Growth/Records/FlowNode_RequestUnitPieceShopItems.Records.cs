/*
 * Carries the ReqUnitPieceShopItemList answer as the body of a base response.
 */
namespace VIDA;

public partial class FlowNode_RequestUnitPieceShopItems
{
    [Wire]
    public partial class MP_Response : WebAPI.JSON_BaseResponse
    {
        public ReqUnitPieceShopItemList.Response body;
    }
}
