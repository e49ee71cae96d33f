/*
 * Gives this node its own envelope around the ReqJobAbility_OverWrite answer.
 */
namespace VIDA;

public partial class FlowNode_SetAbility
{
    [Wire]
    public partial class MP_JobAbilityt_OverWriteResponse : WebAPI.JSON_BaseResponse
    {
        public ReqJobAbility_OverWrite.Response body;
    }
}
