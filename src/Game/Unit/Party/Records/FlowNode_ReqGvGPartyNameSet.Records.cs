namespace VIDA;

public partial class FlowNode_ReqGvGPartyNameSet
{
    public partial class MP_Response : WebAPI.JSON_BaseResponse
    {
        public ReqGvGPartyNameSet.Response body;
    }
}
