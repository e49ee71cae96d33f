namespace VIDA;

public partial class FlowNode_MP_API_SupportAI
{
    [Wire]
    public partial class MP_Response_GetList : WebAPI.JSON_BaseResponse
    {
        public ReqMultiSupportList.Response body;
    }
}
