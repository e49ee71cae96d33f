/*
 * Asks the server to start, generate or confirm offers and merges the reply into the player's
 * HotDealManageData. The base node runs the flow: input 10 calls NewRequest, Apply stores the
 * answer, and output 100 follows. The subclasses differ only in the request they build.
 */
namespace VIDA;

/// <summary>The three requests about offers, which are all answered with the offers as they now stand.</summary>
[Pin(10, "Request", PinTypes.Input, 10), Pin(100, "Success", PinTypes.Output, 100), Pin(110, "Go home", PinTypes.Output, 110)]
public abstract class HotDealNode : PaymentQuery<ReqHotDealStart.Response>
{
    protected static HotDealManageData Deals => GameManager.Instance.HotDealManageData;

    public override void OnActivate(int pinID)
    {
        if (pinID != 10 || Enabled) return;
        if (NewRequest() is { } request) Send(request);
        else Finish(100);
    }

    /// <summary>Nothing if there is nothing to tell.</summary>
    protected abstract WebAPI? NewRequest();

    protected override int Apply(ReqHotDealStart.Response body)
    {
        // Called without is_refresh, so offers that are missing from the reply are kept.
        Deals.Deserialize(body.hot_deals);
        return 100;
    }

    protected override void OnRefused()
    {
        // These two codes lead home; other refusals are left to OnRetry.
        if (Network.ErrCode is Network.EErrCode.Duel_OutOfPeriod or Network.EErrCode.Duel_NotFoundMap) Tell(110);
        else OnRetry();
    }
}

[NodeType("HotDeal/Req/HotDealStart", DefaultNodeColor)]
[PackedAnswer<ReqHotDealStart.Response>]
public partial class FlowNode_ReqHotDealStart : HotDealNode
{
    protected override WebAPI NewRequest() => new ReqHotDealStart(Deals.GenerateHotDealNewlyList(), ResponseCallback);
}

[NodeType("BuyCoin/HotDeal/Generate", DefaultNodeColor)]
[PackedAnswer<ReqHotDealGenerate.Response>]
public partial class FlowNode_ReqHotDealGenerate : HotDealNode
{
    protected override WebAPI NewRequest() => new ReqHotDealGenerate(ResponseCallback);
}

[NodeType("BuyCoin/HotDeal/confirm_badge", DefaultNodeColor)]
[PackedAnswer<ReqHotDealConfirm.Response>]
public partial class FlowNode_ReqHotDealConfirm : HotDealNode
{
    /// <summary>
    /// The selected product ID is set by HotDeal_Dialog.SetUp. An unknown or already seen offer
    /// gives null, and the node then finishes without a request.
    /// </summary>
    protected override WebAPI? NewRequest() =>
        Deals.GetHotDealInfoByProductId(GlobalVars.SelectedProductID) is { IsLooked: false } deal ? new ReqHotDealConfirm(deal, ResponseCallback) : null;
}
