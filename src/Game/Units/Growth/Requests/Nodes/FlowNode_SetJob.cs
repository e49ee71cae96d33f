/*
 * Sends the unique IDs of the selected unit and its current job, or skips the request and goes to
 * Success when either is missing or the job isn't activated.
 */
using static VIDA.Network;

namespace VIDA;

/// <summary>Has the selected unit fight with the job that it shows.</summary>
[NodeType("System/Unit/SetJob", DefaultNodeColor)]
[Pin(0, "Request", PinTypes.Input)]
[Pin(1, "Success", PinTypes.Output)]
public class FlowNode_SetJob : GrowthNode
{
    protected override WebAPI? Ask() => Unit is { CurrentJob: { IsActivated: true } job } unit ? new ReqUnitJob(unit.UniqueID, job.UniqueID, ResponseCallback) : Skip(1);

    protected override Action On(EErrCode code) =>
        code is EErrCode.NoJobSetJob or EErrCode.CantSelectJob or EErrCode.NoUnitSetJob ? OnFailed : Refuse;
}
