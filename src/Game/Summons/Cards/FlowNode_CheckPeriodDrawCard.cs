using static Vrn.Network.Encoding.EncodingTypes;

namespace VIDA;

[NodeType("DrawCard/CheckPeriod", DefaultNodeColor), Pin(PIN_IN_CHECK, "Check", PinTypes.Input), Pin(PIN_OUT_YES, "True", PinTypes.Output), Pin(PIN_OUT_NO, "False", PinTypes.Output)]
public class FlowNode_CheckPeriodDrawCard : FlowNode
{
    public const int PIN_IN_CHECK = 1, PIN_OUT_YES = 10, PIN_OUT_NO = 11;

    public override void OnActivate(int pinID)
    {
        if (pinID == PIN_IN_CHECK) ActivateOutputLinks(DrawCardParam.DrawCardActive ? PIN_OUT_YES : PIN_OUT_NO);
    }
}
