/*
 * Carries the ReqBondLvUp answer as the body of a base response.
 */
namespace VIDA;

public partial class FlowNode_ReqBondLevelUp
{
    [Wire]
    public partial class MP_Response : WebAPI.JSON_BaseResponse
    {
        public ReqBondLvUp.Response body;
    }
}
