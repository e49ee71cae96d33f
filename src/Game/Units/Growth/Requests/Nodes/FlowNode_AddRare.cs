/*
 * Sends only the selected unit's unique ID, and runs OnFailed when rarity materials are short,
 * while other error codes go to Refuse.
 */
using static VIDA.Network;

namespace VIDA;

/// <summary>Has the selected unit evolve to its next rarity.</summary>
[NodeType("System/Unit/AddRare", DefaultNodeColor)]
[Pin(0, "Request", PinTypes.Input)]
[Pin(1, "Success", PinTypes.Output)]
public class FlowNode_AddRare : GrowthNode
{
    protected override WebAPI Ask() => new ReqUnitRare(GlobalVars.SelectedUnitUniqueID, ResponseCallback);

    protected override Action On(EErrCode code) => code == EErrCode.RareMaterialShort ? OnFailed : Refuse;
}
