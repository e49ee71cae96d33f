/*
 * Requests the bundle catalogue on pin 0, unless the new API is in use, and hands the parsed
 * answer to Payment.
 */
using static VIDA.PaymentManager;

namespace VIDA;

[NodeType("System/ReqBundleTabs", DefaultNodeColor)]
[Pin(0, "Request", PinTypes.Input, 0), Pin(1, "Success", PinTypes.Output, 1), Pin(2, "Failed", PinTypes.Output, 2)]
public class FlowNode_ReqBundleParam : CatalogueNode<JSON_BundleParamResponse>
{
    public bool IsLoginBefore = true;

    /// <summary>
    /// Before login this holds at once; otherwise it depends on bundles being available.
    /// </summary>
    protected override bool IsSetUp => IsLoginBefore || Payment.IsBundleAvailable;

    public override void OnActivate(int pinID)
    {
        if (pinID == 0 && !IsNewApi) Send(Ask, 1);
    }

    protected override WebAPI Ask() => new ReqBundleParam(ResponseCallback);

    protected override bool HandOver(JSON_BundleParamResponse? body)
    {
        var response = new BundleParamResponse();
        // If parsing fails, neither init runs. The flag chooses between InitBundle and
        // InitOnlyBundleMaster.
        return response.Deserialize(body) && (IsLoginBefore ? Payment.InitBundle(true, response) : Payment.InitOnlyBundleMaster(true, response));
    }
}
