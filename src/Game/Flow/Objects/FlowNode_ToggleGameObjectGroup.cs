namespace VIDA;

[NodeType("Toggle/GameObjectGroup", DefaultNodeColor)]
[Pin(10, "Enable", PinTypes.Input)]
[Pin(11, "Disable", PinTypes.Input)]
[Pin(1, "Output", PinTypes.Output)]
[Pin(2, "Enabled", PinTypes.Output)]
[Pin(3, "Disabled", PinTypes.Output)]
public class FlowNode_ToggleGameObjectGroup : FlowNode
{
    public GameObject?[] Target = [];

    public override void OnActivate(int pinID)
    {
        if (pinID is 10 or 11)
        {
            foreach (var o in Target) GameUtility.SetGameObjectActive(o, pinID == 10);
            ActivateOutputLinks(pinID == 10 ? 2 : 3);
        }
        ActivateOutputLinks(1);
    }
}
