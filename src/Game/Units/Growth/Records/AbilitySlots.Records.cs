/*
 * Wraps the answer of ReqJobAbility_OverWrite as the body of a base response.
 */
namespace VIDA;

public partial class AbilitySlots
{
    [Wire]
    public partial class MP_JobAbilityt_OverWriteResponse : WebAPI.JSON_BaseResponse
    {
        public ReqJobAbility_OverWrite.Response body;
    }
}
