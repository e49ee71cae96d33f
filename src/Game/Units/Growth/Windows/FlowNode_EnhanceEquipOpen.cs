namespace VIDA;

/// <summary>Opens the window in which the selected unit's equipment is polished, from any screen.</summary>
[NodeType("Unit/EnhanceEquipOpen", DefaultNodeColor)]
[Pin(PIN_IN_OPEN, "Open", PinTypes.Input), Pin(PIN_OUT_CLOSED, "Closed", PinTypes.Output)]
public class FlowNode_EnhanceEquipOpen : FlowNode
{
    public const int PIN_IN_OPEN = 1, PIN_OUT_CLOSED = 100;

    public override void OnActivate(int pinID)
    {
        if (Popup.Open<EnhanceEquipDetailWindow>(EnhanceEquipDetailWindow.PATH, this) is not { } window) return;
        window.OnClosed = () => ActivateOutputLinks(PIN_OUT_CLOSED);
        window.Init(GlobalVars.SelectedUnitUniqueID, GlobalVars.SelectedUnitJobIndex);
    }
}
