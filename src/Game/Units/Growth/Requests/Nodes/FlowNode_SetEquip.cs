using static VIDA.Network;

namespace VIDA;

/// <summary>Tells the server that the selected job has put on the piece of the selected slot.</summary>
[NodeType("System/Unit/SetEquip", DefaultNodeColor)]
[Pin(0, "Request", PinTypes.Input)]
[Pin(1, "Success", PinTypes.Output)]
public class FlowNode_SetEquip : GrowthNode
{
    protected override WebAPI Ask() => new ReqJobEquip(Job!.UniqueID, GlobalVars.SelectedEquipmentSlot, ResponseCallback);

    protected override Action On(EErrCode code) => code == EErrCode.NoJobSetEquip ? OnFailed : Refuse;

    protected override void Done(int pin)
    {
        Unit?.SetJobIndex(GlobalVars.SelectedUnitJobIndex);
        base.Done(pin);
    }
}
