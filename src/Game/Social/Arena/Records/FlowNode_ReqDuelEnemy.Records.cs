/*
 * Wraps the enemy answer; OnSuccess takes only its body out.
 */
namespace VIDA;

public partial class FlowNode_ReqDuelEnemy
{
    [Wire]
    public partial class MP_Response : WebAPI.JSON_BaseResponse
    {
        public ReqDuelEnemy.Response body;
    }
}
