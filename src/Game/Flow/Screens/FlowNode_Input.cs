namespace VIDA;

/// <summary>An entry of a template: the graph that opened it comes in here.</summary>
[NodeType("Event/Input", ListenerNodeColor)]
[Pin(1, "Output", PinTypes.Output, 0)]
public class FlowNode_Input : FlowNode
{
    public string PinName = "";

    public override string GetCaption() => base.GetCaption() + ":" + PinName;

    public override void OnActivate(int pinID) => ActivateOutputLinks(1);
}
