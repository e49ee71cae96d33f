/*
 * Requests the IAP board, whole or for the selected type, and initialises Payment from the answer.
 * It acts only when the new API is in use.
 */
using static VIDA.PaymentManager;

namespace VIDA;

[NodeType("IAPBoard/ReqIAPParam", DefaultNodeColor)]
[Pin(PIN_IN_ALL, "Request All", PinTypes.Input, 0), Pin(PIN_IN_SPECIFIC, "Request Specific", PinTypes.Input, 1)]
[Pin(PIN_OUT_SUCCESS, "Success", PinTypes.Output, 11), Pin(PIN_OUT_FAILURE, "Failure", PinTypes.Output, 12)]
public class FlowNode_ReqIAPBoard : CatalogueNode<JSON_IAPParamResponse>
{
    public const int PIN_IN_ALL = 0, PIN_IN_SPECIFIC = 1, PIN_OUT_SUCCESS = 11, PIN_OUT_FAILURE = 12;

    public bool InitMastersOnly;

    private int kind;

    protected override (int Success, int Failure) Ends => (11, 12);
    protected override bool IsSetUp => Payment.IsAvailable;

    public override void OnActivate(int pinID)
    {
        if (pinID is not (PIN_IN_ALL or PIN_IN_SPECIFIC) || !IsNewApi || Enabled) return;
        // Kept in a field because Ask takes no arguments. 0 requests everything; otherwise it is
        // the number of the selected type.
        kind = pinID == PIN_IN_ALL ? 0 : (int)GlobalVars.SelectedIAPType;
        Send(Ask, PIN_OUT_SUCCESS);
    }

    protected override WebAPI Ask() => new ReqIAPBoard(kind, ResponseCallback);

    protected override bool HandOver(JSON_IAPParamResponse? body)
    {
        var response = new IAPParamResponse();
        // A null body counts as success and initialises nothing; any other body must both parse
        // and initialise.
        return body == null || response.Deserialize(body) && Payment.InitIAPs(response, true, InitMastersOnly);
    }
}
