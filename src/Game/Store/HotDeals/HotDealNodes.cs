/*
 * Asks the server to start the new offers, to generate offers, or to confirm that one was seen.
 * The subclasses only build the request, while HotDealNode handles answers and errors for them. An
 * answer is merged into HotDealManageData: known offers change in place, new ones are added, and
 * those it leaves out stay.
 */
namespace VIDA;

/// <summary>The three requests about offers, which are all answered with the offers as they now stand.</summary>
[Pin(PIN_IN_REQUEST, "Request", PinTypes.Input, 10), Pin(PIN_OUT_SUCCESS, "Success", PinTypes.Output, 100), Pin(PIN_OUT_GO_HOME, "Go home", PinTypes.Output, 110)]
public abstract class HotDealNode : RequestNode<ReqHotDealStart.Response>
{
    public const int PIN_IN_REQUEST = 10, PIN_OUT_SUCCESS = 100, PIN_OUT_GO_HOME = 110;

    protected static HotDealManageData Deals => Hub.HotDealManageData;

    protected override (int Input, int Output) Way => (PIN_IN_REQUEST, PIN_OUT_SUCCESS);

    protected override void Take(ReqHotDealStart.Response body) => Deals.Deserialize(body.hot_deals);

    /// <summary>
    /// These two codes lead to the pin for going home; any other is left to Refuse.
    /// </summary>
    protected override Action On(Network.EErrCode code) => code is Network.EErrCode.Duel_OutOfPeriod or Network.EErrCode.Duel_NotFoundMap ? Tell(PIN_OUT_GO_HOME) : Refuse;
}

[NodeType("HotDeal/Req/HotDealStart", DefaultNodeColor)]
[PackedAnswer<ReqHotDealStart.Response>]
public partial class FlowNode_ReqHotDealStart : HotDealNode
{
    /// <summary>
    /// Sends the offers whose start time is still 0. They count as new until an answer brings them
    /// a start time.
    /// </summary>
    protected override WebAPI Ask() => new ReqHotDealStart(Deals.GenerateHotDealNewlyList(), ResponseCallback);
}

[NodeType("BuyCoin/HotDeal/Generate", DefaultNodeColor)]
[PackedAnswer<ReqHotDealGenerate.Response>]
public partial class FlowNode_ReqHotDealGenerate : HotDealNode
{
    protected override WebAPI Ask() => new ReqHotDealGenerate(ResponseCallback);
}

[NodeType("BuyCoin/HotDeal/confirm_badge", DefaultNodeColor)]
[PackedAnswer<ReqHotDealConfirm.Response>]
public partial class FlowNode_ReqHotDealConfirm : HotDealNode
{
    /// <summary>
    /// The dialog must have put its offer into SelectedProductID before. If that offer is unknown
    /// or already looked at, no request is made and the flow goes on as after a success.
    /// </summary>
    protected override WebAPI? Ask() =>
        Deals.GetHotDealInfoByProductId(GlobalVars.SelectedProductID) is { IsLooked: false } deal ? new ReqHotDealConfirm(deal, ResponseCallback) : Skip(PIN_OUT_SUCCESS);
}
