/*
 * Carries the ReqTobiraFullMaster answer as the body of a base response.
 */
namespace VIDA;

public partial class FlowNode_ReqTobiraFullMaster
{
    [Wire]
    public partial class MP_Response : WebAPI.JSON_BaseResponse
    {
        public ReqTobiraFullMaster.Response body;
    }
}
