namespace VIDA;

/// <summary>Ends the choice of an item to take along, and keeps what was chosen.</summary>
[NodeType("UI/DeactivateInventorySlot")]
[Pin(1, "Deactivate", PinTypes.Input, 1)]
[Pin(100, "Out", PinTypes.Output, 100)]
public class FlowNode_DeactivateInventorySlot : FlowNode
{
    public override void OnActivate(int pinID)
    {
        if (pinID != 1) return;
        InventorySlot.Active = null;
        GameManager.Instance.Player.SaveInventory();
        ActivateOutputLinks(100);
    }
}
