/*
 * Wraps the body of a play list add reply in the common response.
 */
namespace VIDA;

public partial class FlowNode_ReqJukeBoxMylistAdd
{
    [Wire]
    public partial class MP_Add_Response : WebAPI.JSON_BaseResponse
    {
        public ReqJukeBoxPlaylistAdd.Response body;
    }
}
