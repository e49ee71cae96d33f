/*
 * Sends the charge/prepare request for the selected product and logs how it ended. Ask builds the
 * request, or skips it when no product is selected; Take logs a success, and On logs the error
 * code and leads to the error pin.
 */
using static VIDA.Network;

namespace VIDA;

[NodeType("Payment/Prepare", DefaultNodeColor)]
[Pin(PIN_IN_START, "Start", PinTypes.Input, 0), Pin(PIN_OUT_SUCCESS, "Success", PinTypes.Output, 100), Pin(PIN_OUT_ERROR, "Error", PinTypes.Output, 200)]
public class FlowNode_PaymentPrepare : RequestNode<object>
{
    public const int PIN_IN_START = 0, PIN_OUT_SUCCESS = 100, PIN_OUT_ERROR = 200;

    /// <summary>It goes on when there is nothing to prepare.</summary>
    public bool mErrorSuccess = true;

    protected override (int Input, int Output) Way => (PIN_IN_START, PIN_OUT_SUCCESS);

    protected override WebAPI? Ask()
    {
        if (GlobalVars.SelectedProductIname is not { Length: > 0 } iname) return Skip(mErrorSuccess ? PIN_OUT_SUCCESS : PIN_OUT_ERROR);
        // Only a step-up product sends SelectedProductID as well; for other types null is passed
        // in its place.
        bool isStep = Master.GetBuyCoinProductType(iname) == eProductType.BuyCoinStepupProduct;
        return new ReqProductChargePrepare(iname, isStep ? GlobalVars.SelectedProductID : null, ResponseCallback);
    }

    protected override void Take(object body) => FlowNode_SendLogMessage.PurchaseFlow(null, "charge/prepare", "Success");

    protected override Action On(EErrCode code)
    {
        // Logged while the handler is being chosen, before the returned action runs.
        FlowNode_SendLogMessage.PurchaseFlow(null, "charge/prepare", "NetworkError:" + code);
        return Tell(PIN_OUT_ERROR);
    }
}
