/*
 * Adds the reply type whose body holds a ReqGvGBattle.Response.
 */
namespace VIDA;

public partial class FlowNode_ReqGvGBattle
{
    [Wire]
    public partial class MP_Response : WebAPI.JSON_BaseResponse
    {
        public ReqGvGBattle.Response body;
    }
}
