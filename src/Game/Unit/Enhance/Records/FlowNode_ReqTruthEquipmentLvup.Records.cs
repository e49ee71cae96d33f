namespace VIDA;

public partial class FlowNode_ReqTruthEquipmentLvup
{
    public partial class MP_Response : WebAPI.JSON_BaseResponse
    {
        public ReqUnitTruthEquipLvup.Response body;
    }
}
