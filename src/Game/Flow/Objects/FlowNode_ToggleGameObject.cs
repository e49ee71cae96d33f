namespace VIDA;

[NodeType("Toggle/GameObject", DefaultNodeColor)]
[Pin(10, "Enable", PinTypes.Input)]
[Pin(11, "Disable", PinTypes.Input)]
[Pin(1, "Output", PinTypes.Output)]
public class FlowNode_ToggleGameObject : FlowNode
{
    public GameObject? Target;

    public override void OnActivate(int pinID)
    {
        if (pinID is 10 or 11) GameUtility.SetGameObjectActive(Target, pinID == 10);
        ActivateOutputLinks(1);
    }
}
