namespace VIDA;

[NodeType("Common/Pagination", DefaultNodeColor)]
[Pin(1, "Next", PinTypes.Input)]
[Pin(2, "Prev", PinTypes.Input)]
[Pin(10, "Output", PinTypes.Output)]
public class FlowNode_Pagination : FlowNode
{
    public Component? target;

    public override void OnActivate(int pinID)
    {
        if (target.OrNull() is not IPagination pages) DebugUtility.LogWarning("FlowNode_Pagination Target is not have IPagination");
        else if (pinID == 1) pages.NextPage();
        else pages.PrevPage();
        ActivateOutputLinks(10);
    }
}
