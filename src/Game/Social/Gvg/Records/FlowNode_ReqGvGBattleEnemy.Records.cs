/*
 * Adds the reply type whose body holds a ReqGvGBattleEnemy.Response.
 */
namespace VIDA;

public partial class FlowNode_ReqGvGBattleEnemy
{
    [Wire]
    public partial class MP_Response : WebAPI.JSON_BaseResponse
    {
        public ReqGvGBattleEnemy.Response body;
    }
}
