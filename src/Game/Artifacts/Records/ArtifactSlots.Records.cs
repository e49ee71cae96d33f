/*
 * Wraps the ReqArtifactSet_OverWrite answer in a wire envelope, nested in ArtifactSlots.
 */
namespace VIDA;

public partial class ArtifactSlots
{
    [Wire]
    public partial class MP_ArtifactSet_OverWriteResponse : WebAPI.JSON_BaseResponse
    {
        public ReqArtifactSet_OverWrite.Response body;
    }
}
