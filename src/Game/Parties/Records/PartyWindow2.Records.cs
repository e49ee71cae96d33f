/*
 * Types the answer's body as ReqSetConceptCardList.Response, beside the base fields.
 */
namespace VIDA;

public partial class PartyWindow2
{
    [Wire]
    public partial class MP_Response_SetConceptCardList : WebAPI.JSON_BaseResponse
    {
        public ReqSetConceptCardList.Response body;
    }
}
