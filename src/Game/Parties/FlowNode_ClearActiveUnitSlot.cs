namespace VIDA;

/// <summary>Empties the place of a party that the player chose last.</summary>
[NodeType("VIDA/ClearActiveUnitSlot")]
[Pin(1, "Clear Slot", PinTypes.Input, 1)]
[Pin(100, "Out", PinTypes.Output, 100)]
public class FlowNode_ClearActiveUnitSlot : FlowNode
{
    public override void OnActivate(int pinID)
    {
        if (pinID != 1) return;
        if (PartyUnitSlot.Active.OrNull() is { } slot) DataSource.FindDataOfClass<PartyData>(slot.GameObject, null)?.SetUnitUniqueID(slot.Index, 0);
        ActivateOutputLinks(100);
    }
}
