/*
 * Sends ReqCompensateReceiveTrophy, which takes no arguments, when input 1 arrives, with 101 as
 * the output for its end.
 */
namespace VIDA;

[NodeType("Trophy/CompensateReceiveTrophy", DefaultNodeColor)]
[Pin(1, "Begin", PinTypes.Input, 1), Pin(101, "End", PinTypes.Output, 101)]
public class FlowNode_ReqCompensateReceiveTropy : RequestNode<ReqCompensateReceiveTrophy.Response>
{
    protected override (int Input, int Output) Way => (1, 101);

    protected override WebAPI Ask() => new ReqCompensateReceiveTrophy(ResponseCallback);
}
