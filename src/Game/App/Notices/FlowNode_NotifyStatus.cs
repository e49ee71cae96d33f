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
