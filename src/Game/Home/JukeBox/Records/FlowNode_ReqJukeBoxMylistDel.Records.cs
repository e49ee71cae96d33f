/*
 * Wraps the body of a play list delete reply in the common response.
 */
namespace VIDA;

public partial class FlowNode_ReqJukeBoxMylistDel
{
    [Wire]
    public partial class MP_Del_Response : WebAPI.JSON_BaseResponse
    {
        public ReqJukeBoxPlaylistDel.Response body;
    }
}
