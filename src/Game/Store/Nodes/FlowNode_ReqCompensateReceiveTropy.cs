/*
 * Sends the trophy compensation request when pin 1 fires, with 101 as the output pin. Way names
 * the pins and Ask builds the request; the rest is inherited from RequestNode.
 */
namespace VIDA;

[NodeType("Trophy/CompensateReceiveTrophy", DefaultNodeColor)]
[Pin(PIN_INPUT_BEGIN_API, "Begin", PinTypes.Input, 1), Pin(PIN_OUTPUT_END_API, "End", PinTypes.Output, 101)]
public class FlowNode_ReqCompensateReceiveTropy : RequestNode<ReqCompensateReceiveTrophy.Response>
{
    public const int PIN_INPUT_BEGIN_API = 1, PIN_OUTPUT_END_API = 101;

    protected override (int Input, int Output) Way => (PIN_INPUT_BEGIN_API, PIN_OUTPUT_END_API);

    protected override WebAPI Ask() => new ReqCompensateReceiveTrophy(ResponseCallback);
}
