/*
 * Wraps the answers of the two equip endpoints, so that the node can unwrap body from either.
 */
namespace VIDA;

public partial class FlowNode_ReqRuneEquip
{
    [Wire]
    public partial class MP_Response : WebAPI.JSON_BaseResponse
    {
        public ReqRuneEquip.Response body;
    }

    [Wire]
    public partial class MP_Response_OverWrite : WebAPI.JSON_BaseResponse
    {
        public ReqRuneEquip_OverWrite.Response body;
    }
}
