namespace VIDA;

public partial class FlowNode_ReqTrophyStarMission
{
    public partial class MP_Response : WebAPI.JSON_BaseResponse
    {
        public ReqTrophyStarMission.Response body;
    }
}
