namespace VIDA;

/// <summary>Puts the list of notices on screen, once for the whole run.</summary>
[NodeType("System/Notify/Notify", DefaultNodeColor)]
[Pin(1, "Start", PinTypes.Input, 0)]
[Pin(10, "output", PinTypes.Output, 10)]
public class FlowNode_Notify : FlowNode
{
    public GameObject? NotifyListTemplate;

    public override void OnActivate(int pinID)
    {
        if (pinID == 1) GameManager.Instance.InitNotifyList(NotifyListTemplate);
        ActivateOutputLinks(10);
    }
}
