namespace VIDA;

/// <summary>Enters the graph when the player lets go, wherever that is.</summary>
[NodeType("Event/OnPointerRelease", ListenerNodeColor)]
[Pin(0, "Released", PinTypes.Output, 0)]
public class FlowNode_OnPointerRelease : FlowNodePersistent
{
    private bool mPressed;

    public override void OnActivate(int pinID)
    {
    }

    protected override void OnDisable() => mPressed = false;

    protected override void Update()
    {
        (bool before, mPressed) = (mPressed, DeviceInput.Held(0));
        if (before && !mPressed) ActivateOutputLinks(0);
    }
}
