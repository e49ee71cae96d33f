/*
 * Adds the reply type whose body holds a ReqGvGLeague.Response.
 */
namespace VIDA;

public partial class FlowNode_ReqGvGLeague
{
    [Wire]
    public partial class MP_Response : WebAPI.JSON_BaseResponse
    {
        public ReqGvGLeague.Response body;
    }
}
