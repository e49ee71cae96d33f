/*
 * Wraps the deck answer of ReqArtifactSet_OverWrite in the common response base.
 */
namespace VIDA;

public partial class ArtifactSlots
{
    public partial class MP_ArtifactSet_OverWriteResponse : WebAPI.JSON_BaseResponse
    {
        public ReqArtifactSet_OverWrite.Response body;
    }
}
