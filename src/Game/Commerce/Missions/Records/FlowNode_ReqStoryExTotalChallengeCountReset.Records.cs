/*
 * Gives the reset answer a typed body, which OnSuccess unwraps before applying.
 */
namespace VIDA;

public partial class FlowNode_ReqStoryExTotalChallengeCountReset
{
    public partial class MP_ReqStoryExChallengeCountResetResponse : WebAPI.JSON_BaseResponse
    {
        public ReqStoryExChallengeCountReset.Response body;
    }
}
