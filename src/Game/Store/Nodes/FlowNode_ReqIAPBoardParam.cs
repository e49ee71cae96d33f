/*
 * Requests the IAP tabs and picks the output from the answer, so the flow can branch between the
 * legacy and the merged shop.
 */
namespace VIDA;

[NodeType("IAPBoard/ReqIAPBoardParam", DefaultNodeColor)]
[Pin(PIN_IN_REQUEST, "Request", PinTypes.Input, 0), Pin(PIN_OUT_LEGACY, "Success Legacy", PinTypes.Output, 11)]
[Pin(PIN_OUT_MERGE, "Success Merge", PinTypes.Output, 12), Pin(PIN_OUT_FAILURE, "Failure", PinTypes.Output, 21)]
public class FlowNode_ReqIAPBoardParam : RequestNode<JSON_IAPBoardParamResponse>
{
    public const int PIN_IN_REQUEST = 0, PIN_OUT_LEGACY = 11, PIN_OUT_MERGE = 12, PIN_OUT_FAILURE = 21;

    protected override (int Input, int Output) Way => (PIN_IN_REQUEST, PIN_OUT_LEGACY);

    protected override WebAPI Ask() => new ReqIAPBoardTabs(ResponseCallback);

    /// <summary>
    /// Parsing is checked first. Then new_api 0 gives pin 11 and any other value gives pin 12.
    /// </summary>
    protected override void Take(JSON_IAPBoardParamResponse body) => Outcome = !new IAPBoardParamResponse().Deserialize(body) ? PIN_OUT_FAILURE : body.new_api != 0 ? PIN_OUT_MERGE : PIN_OUT_LEGACY;
}
