namespace VIDA;

/// <summary>Just after a sign-in home asks for offers, even if it knows of none. Each is shown there once.</summary>
[NodeType("HotDeal/IsImmediatelyAfterLoginHotDeal", DefaultNodeColor)]
[Pin(PIN_IN_CHECK, "Input", PinTypes.Input, 0)]
[Pin(PIN_OUT_DRAW_DIALOG, "DrawDialog", PinTypes.Output, 10)]
[Pin(PIN_OUT_DO_NOTHING, "DoNothing", PinTypes.Output, 11)]
public class FlowNode_IsImmediatelyAfterLoginHotDeal : FlowNode
{
    public const int PIN_IN_CHECK = 0, PIN_OUT_DRAW_DIALOG = 10, PIN_OUT_DO_NOTHING = 11;

    private static bool m_IsImmediatelyAfterLogin;

    public static bool IsImmediatelyAfterLogin() => m_IsImmediatelyAfterLogin;

    public static void SetImmediatelyAfterLogin(bool value) => m_IsImmediatelyAfterLogin = value;

    public override void OnActivate(int pinID)
    {
        if (pinID == PIN_IN_CHECK) ActivateOutputLinks(m_IsImmediatelyAfterLogin ? PIN_OUT_DRAW_DIALOG : PIN_OUT_DO_NOTHING);
    }
}
