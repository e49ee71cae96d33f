namespace VIDA;

/// <summary>An exit of a template: it goes on in the graph that opened it, then in its own.</summary>
[NodeType("Event/Output", DefaultNodeColor)]
[Pin(1, "", PinTypes.Input, 0)]
[Pin(10, "", PinTypes.Output, 10)]
public class FlowNode_Output : FlowNode
{
    public string PinName = "";

    /// <summary>Who opened the template, and its output for this exit.</summary>
    public FlowNode_ExternalLink? TargetNode;
    public int TargetPinID = -1;

    public override string GetCaption() => base.GetCaption() + ":" + PinName;

    public override void OnActivate(int pinID)
    {
        if (TargetNode) TargetNode!.ActivateOutputLinks(TargetPinID);
        ActivateOutputLinks(10);
    }
}
