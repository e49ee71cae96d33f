namespace VIDA;

/// <summary>Refreshes the widgets below an object, the hidden ones only if asked to.</summary>
[NodeType("UI/UpdateParameter", DefaultNodeColor)]
[Pin(PIN_IN_UPDATE, "Update", PinTypes.Input, 0)]
[Pin(PIN_IN_UPDATE_ALL, "UpdateAll", PinTypes.Input, 2)]
[Pin(PIN_OUT_UPDATED, "Updated", PinTypes.Output, 1)]
public class FlowNode_UpdateParameter : FlowNode
{
    public const int PIN_IN_UPDATE = 100, PIN_IN_UPDATE_ALL = 101, PIN_OUT_UPDATED = 1;

    public GameObject? Target;

    public override void OnActivate(int pinID)
    {
        if (pinID is not (PIN_IN_UPDATE or PIN_IN_UPDATE_ALL) || !Target) return;
        foreach (var widget in Target!.AllInChildren<IGameParameter>(inactive: pinID == PIN_IN_UPDATE_ALL)) widget.UpdateValue();
        ActivateOutputLinks(PIN_OUT_UPDATED);
    }
}
