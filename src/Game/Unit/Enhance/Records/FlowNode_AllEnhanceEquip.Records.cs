/*
 * Adds the ReqAllEquipExpAdd reply to the shared response base, as body.
 */
namespace VIDA;

public partial class FlowNode_AllEnhanceEquip
{
    [Wire]
    public partial class MP_Response : WebAPI.JSON_BaseResponse
    {
        public ReqAllEquipExpAdd.Response body;
    }
}
