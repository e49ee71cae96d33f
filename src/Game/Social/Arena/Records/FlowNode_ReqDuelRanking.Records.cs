/*
 * Wraps the ranking answer, whose body becomes the page shown.
 */
namespace VIDA;

public partial class FlowNode_ReqDuelRanking
{
    [Wire]
    public partial class MP_Response : WebAPI.JSON_BaseResponse
    {
        public ReqDuelRanking.Response body;
    }
}
