namespace VIDA;

/// <summary>Locks all input, once for each "Enable".</summary>
[NodeType("Toggle/Input", DefaultNodeColor)]
[Pin(10, "Enable", PinTypes.Input)]
[Pin(11, "Disable", PinTypes.Input)]
[Pin(12, "Reset", PinTypes.Input)]
[Pin(1, "Output", PinTypes.Output)]
public class FlowNode_ToggleInput : FlowNode
{
    public override void OnActivate(int pinID)
    {
        switch (pinID)
        {
            case 10: VIDA_TouchInputModule.LockInput(); break;
            case 11: VIDA_TouchInputModule.UnlockInput(); break;
            case 12: VIDA_TouchInputModule.UnlockInput(forceReset: true); break;
        }
        ActivateOutputLinks(1);
    }
}
