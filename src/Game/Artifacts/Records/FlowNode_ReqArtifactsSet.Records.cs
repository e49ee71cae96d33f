/*
 * Wraps the ReqArtifactSet_OverWrite answer in a wire envelope, nested in
 * FlowNode_ReqArtifactsSet.
 */
namespace VIDA;

public partial class FlowNode_ReqArtifactsSet
{
    [Wire]
    public partial class MP_ArtifactSet_OverWriteResponse : WebAPI.JSON_BaseResponse
    {
        public ReqArtifactSet_OverWrite.Response body;
    }
}
