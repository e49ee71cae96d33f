/*
 * Answer with challenge mission progress: the envelope adds a body, which lists the rows.
 */
namespace VIDA;

public partial class FlowNode_ReqBingoProgress
{
    [Wire]
    public partial class JSON_BingoResponse
    {
        public JSON_TrophyProgress[] bingoprogs;
    }

    [Wire]
    public partial class MP_BingoResponse : WebAPI.JSON_BaseResponse
    {
        public JSON_BingoResponse body;
    }
}
