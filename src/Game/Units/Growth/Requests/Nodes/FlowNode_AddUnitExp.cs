using static VIDA.Network;

namespace VIDA;

/// <summary>Tells the server which experience items the selected unit has used. They have worked already.</summary>
[NodeType("System/Unit/AddUnitExp", DefaultNodeColor)]
[Pin(0, "Request", PinTypes.Input)]
[Pin(1, "Success", PinTypes.Output)]
public class FlowNode_AddUnitExp : GrowthNode
{
    protected override WebAPI? Ask()
    {
        var used = GlobalVars.UsedUnitExpItems;
        if (used.Values.Sum() <= 0) return Skip(1);
        GlobalVars.UsedUnitExpItems = [];
        return new ReqUnitExpAdd(GlobalVars.SelectedUnitUniqueID, used, ResponseCallback);
    }

    protected override Action On(EErrCode code) => code == EErrCode.ExpMaterialShort ? OnFailed : Refuse;
}
