using static VIDA.Network;

namespace VIDA;

[NodeType("Payment/Prepare", DefaultNodeColor)]
[Pin(0, "Start", PinTypes.Input, 0), Pin(100, "Success", PinTypes.Output, 100), Pin(200, "Error", PinTypes.Output, 200)]
public class FlowNode_PaymentPrepare : RequestNode<object>
{
    /// <summary>It goes on when there is nothing to prepare.</summary>
    public bool mErrorSuccess = true;

    protected override (int Input, int Output) Way => (0, 100);

    protected override WebAPI? Ask()
    {
        if (GlobalVars.SelectedProductIname is not { Length: > 0 } iname) return Skip(mErrorSuccess ? 100 : 200);
        bool isStep = Master.GetBuyCoinProductType(iname) == eProductType.BuyCoinStepupProduct;
        return new ReqProductChargePrepare(iname, isStep ? GlobalVars.SelectedProductID : null, ResponseCallback);
    }

    protected override void Take(object body) => FlowNode_SendLogMessage.PurchaseFlow(null, "charge/prepare", "Success");

    protected override Action On(EErrCode code)
    {
        FlowNode_SendLogMessage.PurchaseFlow(null, "charge/prepare", "NetworkError:" + code);
        return Tell(200);
    }
}
