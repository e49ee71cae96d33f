/*
 * Requests the product catalogue on pin 0, unless the new API is in use. HandOver parses the
 * answer, sets up the coin steps and, before login, initialises Payment with it.
 */
using static VIDA.PaymentManager;

namespace VIDA;

[NodeType("System/Master/ReqProductParam", DefaultNodeColor)]
[Pin(0, "Request", PinTypes.Input, 0), Pin(1, "Success", PinTypes.Output, 1), Pin(2, "Failed", PinTypes.Output, 2)]
public class FlowNode_ReqProductParam : CatalogueNode<JSON_ProductParamResponse>
{
    /// <summary>It starts the store and doesn't wait for it; else it only waits.</summary>
    public bool IsLoginBefore = true;

    protected override bool IsSetUp => IsLoginBefore || Payment.IsAvailable;

    public override void OnActivate(int pinID)
    {
        if (pinID == 0 && !IsNewApi) Send(Ask, 1);
    }

    protected override WebAPI Ask() => new ReqProductParam(ResponseCallback);

    protected override bool HandOver(JSON_ProductParamResponse? body)
    {
        var response = new ProductParamResponse();
        if (!response.Deserialize(body)) return false;
        // Runs in both modes, before the early return below; without a BuyCoinManager it is
        // skipped.
        BuyCoinManager.Instance.OrNull()?.SetUpBuyCoinSteps(body?.buycoinsteps);
        // After login the parsed products are not handed to Payment; IsSetUp then looks at its
        // availability.
        if (!IsLoginBefore) return true;
        FlowNode_SendLogMessage.PurchaseFlow(null, "PaymentManager.Instance.Init", "CheckPaymentInit");
        return Payment.Init(true, response);
    }
}
