using static VIDA.PaymentManager;

namespace VIDA;

[NodeType("IAPBoard/ReqIAPParam", DefaultNodeColor)]
[Pin(0, "Request All", PinTypes.Input, 0), Pin(1, "Request Specific", PinTypes.Input, 1)]
[Pin(11, "Success", PinTypes.Output, 11), Pin(12, "Failure", PinTypes.Output, 12)]
public class FlowNode_ReqIAPBoard : CatalogueNode<JSON_IAPParamResponse>
{
    public bool InitMastersOnly;

    private int kind;

    protected override (int Success, int Failure) Ends => (11, 12);
    protected override bool IsSetUp => Payment.IsAvailable;

    public override void OnActivate(int pinID)
    {
        if (pinID is not (0 or 1) || !IsNewApi || Enabled) return;
        kind = pinID == 0 ? 0 : (int)GlobalVars.SelectedIAPType;
        Send(Ask, 11);
    }

    protected override WebAPI Ask() => new ReqIAPBoard(kind, ResponseCallback);

    protected override bool HandOver(JSON_IAPParamResponse? body)
    {
        var response = new IAPParamResponse();
        return body == null || response.Deserialize(body) && Payment.InitIAPs(response, true, InitMastersOnly);
    }
}
