/*
 * Adds the draw answer's typed body to the base response.
 */
namespace VIDA;

public partial class FlowNode_ReqDrawCardExec
{
    [Wire]
    public partial class MP_Response : WebAPI.JSON_BaseResponse
    {
        public ReqDrawCardExec.Response body;
    }
}
