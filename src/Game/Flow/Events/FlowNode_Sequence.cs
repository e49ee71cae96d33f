namespace VIDA;

/// <summary>Fires its outputs one after the other, in the order of the links.</summary>
[NodeType("Common/Sequence", DefaultNodeColor)]
[Pin(0, "Input", PinTypes.Input, 0)]
public class FlowNode_Sequence : FlowNode
{
    public int m_Num = 1;
    public Pin[] m_Pins = [];

    public override Pin[] GetDynamicPins() => m_Pins;

    public override void OnActivate(int pinID)
    {
        for (int i = 0; i < OutputLinks.Length; i++) ActivateOutputLinks(OutputLinks[i].SrcPinID);
    }
}
