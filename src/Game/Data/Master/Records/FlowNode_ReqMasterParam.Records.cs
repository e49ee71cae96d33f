/*
 * Wraps the master data as the body of a server response.
 */
namespace VIDA;

public partial class FlowNode_ReqMasterParam
{
    [Wire]
    public partial class MP_MasterParam : WebAPI.JSON_BaseResponse
    {
        public JSON_MasterParam body;
    }
}
