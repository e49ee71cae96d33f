/*
 * Types the answer's body as ReqUnitJob_OverWrite.Response, beside the base fields.
 */
namespace VIDA;

public partial class UnitJobDropdown
{
    [Wire]
    public partial class MP_UnitJob_OverWriteResponse : WebAPI.JSON_BaseResponse
    {
        public ReqUnitJob_OverWrite.Response body;
    }
}
