namespace VIDA;

[NodeType("UI/UpdateBadge", DefaultNodeColor)]
[Pin(1, "Start", PinTypes.Input, 0)]
[Pin(10, "Output", PinTypes.Output, 10)]
public class FlowNode_UpdateBadge : FlowNode
{
    public GameManager.BadgeTypes type;

    public override void OnActivate(int pinID)
    {
        if (pinID == 1) GameManager.Instance.RequestUpdateBadges(type);
        ActivateOutputLinks(10);
    }
}
