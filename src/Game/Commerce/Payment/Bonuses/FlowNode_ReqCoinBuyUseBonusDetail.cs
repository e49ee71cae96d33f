/*
 * Requests the bonus details for the event category of the selected board and stores the answer in
 * CoinBuyUseBonusDetail; with no board selected it leaves by End without a request.
 */
namespace VIDA;

/// <summary>Fetches the bonus of the chosen sheet.</summary>
[NodeType("System/CoinBuyUse/ReqCoinBuyUseDetail", DefaultNodeColor)]
[Pin(100, "Start", PinTypes.Input, 100), Pin(1000, "End", PinTypes.Output, 1000), Pin(1001, "No data", PinTypes.Output, 1001)]
public class FlowNode_ReqCoinBuyUseBonusDetail : RequestNode<JSON_CoinBuyUseBonusDetails>
{
    protected override (int Input, int Output) Way => (100, 1000);

    protected override WebAPI? Ask() =>
        GlobalVars.SelectedEventBoardParam is { } board ? new ReqCoinBuyUseBonusDetail(board.EventCategoryId, ResponseCallback) : Skip(1000);

    protected override void Take(JSON_CoinBuyUseBonusDetails body) => CoinBuyUseBonusDetail.Deserialize(body);

    /// <summary>
    /// No retry is offered: whatever the code, the flow leaves by "No data".
    /// </summary>
    protected override Action On(Network.EErrCode code) => Leave(1001);
}
