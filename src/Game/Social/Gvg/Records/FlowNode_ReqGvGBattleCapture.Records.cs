/*
 * Adds the reply type whose body holds a ReqGvGBattleCapture.Response.
 */
namespace VIDA;

public partial class FlowNode_ReqGvGBattleCapture
{
    [Wire]
    public partial class MP_Response : WebAPI.JSON_BaseResponse
    {
        public ReqGvGBattleCapture.Response body;
    }
}
