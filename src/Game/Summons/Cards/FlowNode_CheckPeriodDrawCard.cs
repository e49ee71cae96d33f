using static Vrn.Network.Encoding.EncodingTypes;

namespace VIDA;

[NodeType("DrawCard/CheckPeriod", DefaultNodeColor), Pin(1, "Check", PinTypes.Input), Pin(10, "True", PinTypes.Output), Pin(11, "False", PinTypes.Output)]
public class FlowNode_CheckPeriodDrawCard : FlowNode
{
    public override void OnActivate(int pinID)
    {
        if (pinID == 1) ActivateOutputLinks(DrawCardParam.DrawCardActive ? 10 : 11);
    }
}
