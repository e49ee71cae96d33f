using Vrn.Auth;

namespace VIDA;

/// <summary>Whether this device already has an account.</summary>
[NodeType("System/Auth/CheckDeviceId", DefaultNodeColor)]
[Pin(PIN_IN_CHECK, "Start", PinTypes.Input, 101)]
[Pin(PIN_OUT_KNOWN, "Enable", PinTypes.Output, 1001)]
[Pin(PIN_OUT_UNKNOWN, "Disable", PinTypes.Output, 1002)]
public class FlowNode_CheckDeviceId : FlowNode
{
    public const int PIN_IN_CHECK = 101, PIN_OUT_KNOWN = 1001, PIN_OUT_UNKNOWN = 1002;

    public override void OnActivate(int pinID)
    {
        if (pinID != PIN_IN_CHECK) return;
        GameManager.Instance.InitAuth();
        // Whom a store's launcher has named is known without being registered here.
        ActivateOutputLinks(GameManager.Instance.IsDeviceId || Session.DefaultSession?.DeviceID is not null ? PIN_OUT_KNOWN : PIN_OUT_UNKNOWN);
    }
}
