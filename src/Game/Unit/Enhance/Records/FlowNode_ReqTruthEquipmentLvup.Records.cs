/*
 * Nests the ReqUnitTruthEquipLvup reply under body in the shared response.
 */
namespace VIDA;

public partial class FlowNode_ReqTruthEquipmentLvup
{
    [Wire]
    public partial class MP_Response : WebAPI.JSON_BaseResponse
    {
        public ReqUnitTruthEquipLvup.Response body;
    }
}
