/*
 * Shapes the reply on additions to guild training, typed by ReqGuildTrainingEnergyAdd.
 */
namespace VIDA;

public partial class FlowNode_ReqGuildTrainingAdd
{
    [Wire]
    public partial class MP_Response : WebAPI.JSON_BaseResponse
    {
        public ReqGuildTrainingEnergyAdd.Response body;
    }
}
