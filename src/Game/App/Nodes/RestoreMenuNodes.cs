namespace VIDA;

/// <summary>Remembers which menu the home screen opens when it comes back.</summary>
[NodeType("Scene/SetRestoreMenu", DefaultNodeColor)]
[Pin(1, "Set", PinTypes.Input, 1)]
[Pin(10, "Out", PinTypes.Output, 10)]
public class FlowNode_RestoreMenu : FlowNode
{
    public RestorePoints RestorePoint;

    public override void OnActivate(int pinID)
    {
        if (pinID != 1) return;
        HomeWindow.SetRestorePoint(RestorePoint);
        ActivateOutputLinks(10);
    }
}

[NodeType("Scene/RestoreMenuVariable", DefaultNodeColor)]
[Pin(PIN_ID_SET, "Set", PinTypes.Input, 1)]
[Pin(PIN_ID_COMPARE, "Compare", PinTypes.Input, 2)]
[Pin(PIN_ID_ASSIGNED, "Assigned", PinTypes.Output, 9)]
[Pin(PIN_ID_EQUAL, "== Variable", PinTypes.Output, 10)]
[Pin(PIN_ID_UNEQUAL, "!= Variable", PinTypes.Output, 11)]
public class FlowNode_RestoreMenuVariable : FlowNode
{
    public const int PIN_ID_SET = 0;
    public const int PIN_ID_COMPARE = 1;
    public const int PIN_ID_ASSIGNED = 10;
    public const int PIN_ID_EQUAL = 11;
    public const int PIN_ID_UNEQUAL = 12;

    public RestorePoints RestorePoint;
    public RestorePoints ResetRestorePoint;

    /// <summary>Sets the other point after each comparison.</summary>
    public bool AutoReset;

    public override void OnActivate(int pinID)
    {
        if (pinID == PIN_ID_SET)
        {
            HomeWindow.SetRestorePoint(RestorePoint);
            ActivateOutputLinks(PIN_ID_ASSIGNED);
        }
        else if (pinID == PIN_ID_COMPARE)
        {
            ActivateOutputLinks(HomeWindow.GetRestorePoint() == RestorePoint ? PIN_ID_EQUAL : PIN_ID_UNEQUAL);
            if (AutoReset) HomeWindow.SetRestorePoint(ResetRestorePoint);
        }
    }
}
