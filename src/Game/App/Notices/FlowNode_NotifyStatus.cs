namespace VIDA;

/// <summary>Lets notices show, or has them wait.</summary>
[NodeType("System/Notify/Status", DefaultNodeColor)]
[Pin(PIN_ENABLE, "Enable", PinTypes.Input, 0)]
[Pin(PIN_DISABLE, "Disable", PinTypes.Input, 1)]
[Pin(PIN_OUTPUT, "output", PinTypes.Output, 10)]
public class FlowNode_NotifyStatus : FlowNode
{
    private const int PIN_ENABLE = 0;
    private const int PIN_DISABLE = 1;
    private const int PIN_OUTPUT = 10;

    public static void NotifyEnable() => NotifyList.mNotifyEnable = true;

    public static void NotifyDisable() => NotifyList.mNotifyEnable = false;

    public override void OnActivate(int pinID)
    {
        if (pinID == PIN_ENABLE) NotifyEnable();
        else if (pinID == PIN_DISABLE) NotifyDisable();
        ActivateOutputLinks(PIN_OUTPUT);
    }
}

/// <summary>Adds a notice of its own.</summary>
[NodeType("System/Notify/Push", DefaultNodeColor)]
[Pin(0, "Push", PinTypes.Input, 0)]
[Pin(10, "output", PinTypes.Output, 10)]
public class FlowNode_PushNotice : FlowNode
{
    /// <summary>The key of its words.</summary>
    public string Text = "";

    public override void OnActivate(int pinID)
    {
        if (pinID != 0) return;
        NotifyList.Tell(LocalizedText.Get(Text));
        ActivateOutputLinks(10);
    }
}
