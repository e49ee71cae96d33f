/*
 * Envelope around the reset's answer, whose body ReqStoryExChallengeCountReset.Response describes.
 */
namespace VIDA;

public partial class FlowNode_ReqStoryExTotalChallengeCountReset
{
    [Wire]
    public partial class MP_ReqStoryExChallengeCountResetResponse : WebAPI.JSON_BaseResponse
    {
        public ReqStoryExChallengeCountReset.Response body;
    }
}
