namespace VIDA;

[NodeType("Toggle/GameObjectGroup", DefaultNodeColor)]
[Pin(PIN_IN_ENABLE, "Enable", PinTypes.Input)]
[Pin(PIN_IN_DISABLE, "Disable", PinTypes.Input)]
[Pin(PIN_OUT_DONE, "Output", PinTypes.Output)]
[Pin(PIN_OUT_ENABLED, "Enabled", PinTypes.Output)]
[Pin(PIN_OUT_DISABLED, "Disabled", PinTypes.Output)]
public class FlowNode_ToggleGameObjectGroup : FlowNode
{
    public const int PIN_IN_ENABLE = 10, PIN_IN_DISABLE = 11, PIN_OUT_DONE = 1, PIN_OUT_ENABLED = 2, PIN_OUT_DISABLED = 3;

    public GameObject?[] Target = [];

    public override void OnActivate(int pinID)
    {
        if (pinID is PIN_IN_ENABLE or PIN_IN_DISABLE)
        {
            foreach (var o in Target) GameUtility.SetGameObjectActive(o, pinID == PIN_IN_ENABLE);
            ActivateOutputLinks(pinID == PIN_IN_ENABLE ? PIN_OUT_ENABLED : PIN_OUT_DISABLED);
        }
        ActivateOutputLinks(PIN_OUT_DONE);
    }
}
