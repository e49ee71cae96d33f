namespace VIDA;

[NodeType("IAPBoard/ReqIAPBoardParam", DefaultNodeColor)]
[Pin(0, "Request", PinTypes.Input, 0), Pin(11, "Success Legacy", PinTypes.Output, 11)]
[Pin(12, "Success Merge", PinTypes.Output, 12), Pin(21, "Failure", PinTypes.Output, 21)]
public class FlowNode_ReqIAPBoardParam : RequestNode<JSON_IAPBoardParamResponse>
{
    protected override (int Input, int Output) Way => (0, 11);

    protected override WebAPI Ask() => new ReqIAPBoardTabs(ResponseCallback);

    protected override void Take(JSON_IAPBoardParamResponse body) => Outcome = !new IAPBoardParamResponse().Deserialize(body) ? 21 : body.new_api != 0 ? 12 : 11;
}
