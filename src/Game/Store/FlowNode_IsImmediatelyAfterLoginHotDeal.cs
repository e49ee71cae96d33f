namespace VIDA;

/// <summary>Just after a sign-in home asks for offers, even if it knows of none. Each is shown there once.</summary>
[NodeType("HotDeal/IsImmediatelyAfterLoginHotDeal", DefaultNodeColor)]
[Pin(0, "Input", PinTypes.Input, 0)]
[Pin(10, "DrawDialog", PinTypes.Output, 10)]
[Pin(11, "DoNothing", PinTypes.Output, 11)]
public class FlowNode_IsImmediatelyAfterLoginHotDeal : FlowNode
{
    private static bool m_IsImmediatelyAfterLogin;

    public static bool IsImmediatelyAfterLogin() => m_IsImmediatelyAfterLogin;

    public static void SetImmediatelyAfterLogin(bool value) => m_IsImmediatelyAfterLogin = value;

    public override void OnActivate(int pinID)
    {
        if (pinID == 0) ActivateOutputLinks(m_IsImmediatelyAfterLogin ? 10 : 11);
    }
}
