/*
 * Wraps the deck answer for a leader skill switch in the base envelope.
 */
namespace VIDA;

public partial class FlowNode_ReqConceptLeaderSkillSet
{
    [Wire]
    public partial class MP_SetConceptLeaderSkill_OverWriteResponse : WebAPI.JSON_BaseResponse
    {
        public ReqSetConceptLeaderSkill_OverWrite.Response body;
    }
}
