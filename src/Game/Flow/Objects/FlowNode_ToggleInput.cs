namespace VIDA;

/// <summary>Locks all input, once for each "Enable".</summary>
[NodeType("Toggle/Input", DefaultNodeColor)]
[Pin(PIN_IN_LOCK, "Enable", PinTypes.Input)]
[Pin(PIN_IN_UNLOCK, "Disable", PinTypes.Input)]
[Pin(PIN_IN_RESET, "Reset", PinTypes.Input)]
[Pin(PIN_OUT_DONE, "Output", PinTypes.Output)]
public class FlowNode_ToggleInput : FlowNode
{
    public const int PIN_IN_LOCK = 10, PIN_IN_UNLOCK = 11, PIN_IN_RESET = 12, PIN_OUT_DONE = 1;

    public override void OnActivate(int pinID)
    {
        switch (pinID)
        {
            case PIN_IN_LOCK: VIDA_TouchInputModule.LockInput(); break;
            case PIN_IN_UNLOCK: VIDA_TouchInputModule.UnlockInput(); break;
            case PIN_IN_RESET: VIDA_TouchInputModule.UnlockInput(forceReset: true); break;
        }
        ActivateOutputLinks(PIN_OUT_DONE);
    }
}
