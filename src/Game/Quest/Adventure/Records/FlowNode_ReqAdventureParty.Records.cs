/*
 * Wraps the answer to a party change, which brings refreshed areas.
 */
namespace VIDA;

public partial class FlowNode_ReqAdventureParty
{
    [Wire]
    public partial class MP_Response : WebAPI.JSON_BaseResponse
    {
        public ReqAdventureParty.Response body;
    }
}
