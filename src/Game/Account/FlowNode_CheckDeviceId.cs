using Vrn.Auth;

namespace VIDA;

/// <summary>Whether this device already has an account.</summary>
[NodeType("System/Auth/CheckDeviceId", DefaultNodeColor)]
[Pin(101, "Start", PinTypes.Input, 101)]
[Pin(1001, "Enable", PinTypes.Output, 1001)]
[Pin(1002, "Disable", PinTypes.Output, 1002)]
public class FlowNode_CheckDeviceId : FlowNode
{
    public override void OnActivate(int pinID)
    {
        if (pinID != 101) return;
        GameManager.Instance.InitAuth();
        // Whom a store's launcher has named is known without being registered here.
        ActivateOutputLinks(GameManager.Instance.IsDeviceId || Session.DefaultSession?.DeviceID is not null ? 1001 : 1002);
    }
}
