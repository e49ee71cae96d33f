/*
 * Wraps the sell-all answer in a base response for the wire.
 */
namespace VIDA;

public partial class FlowNode_SellItemAuto
{
    [Wire]
    public partial class MP_Response : WebAPI.JSON_BaseResponse
    {
        public ReqItemSellConvert.Response body;
    }
}
