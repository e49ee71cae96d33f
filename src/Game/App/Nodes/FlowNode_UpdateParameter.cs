namespace VIDA;

/// <summary>Refreshes the widgets below an object, the hidden ones only if asked to.</summary>
[NodeType("UI/UpdateParameter", DefaultNodeColor)]
[Pin(100, "Update", PinTypes.Input, 0)]
[Pin(101, "UpdateAll", PinTypes.Input, 2)]
[Pin(1, "Updated", PinTypes.Output, 1)]
public class FlowNode_UpdateParameter : FlowNode
{
    public GameObject? Target;

    public override void OnActivate(int pinID)
    {
        if (pinID is not (100 or 101) || !Target) return;
        foreach (var widget in Target!.AllInChildren<IGameParameter>(inactive: pinID == 101)) widget.UpdateValue();
        ActivateOutputLinks(1);
    }
}
