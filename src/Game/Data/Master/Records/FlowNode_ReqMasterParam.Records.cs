namespace VIDA;

public partial class FlowNode_ReqMasterParam
{
    public partial class MP_MasterParam : WebAPI.JSON_BaseResponse
    {
        public JSON_MasterParam body;
    }
}
