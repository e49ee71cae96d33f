/*
 * Wraps the jukebox answer as body of the common response.
 */
namespace VIDA;

public partial class FlowNode_ReqJukeBox
{
    [Wire]
    public partial class MP_Response : WebAPI.JSON_BaseResponse
    {
        public ReqJukeBox.Response body;
    }
}
