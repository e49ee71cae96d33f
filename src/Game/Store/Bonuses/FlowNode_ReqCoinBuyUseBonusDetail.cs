/*
 * Asks the server for the detail of the bonus that the chosen sheet names by its category id and
 * passes the answer to CoinBuyUseBonusDetail; with no sheet chosen it sends nothing and goes on by
 * End.
 */
namespace VIDA;

/// <summary>Fetches the bonus of the chosen sheet.</summary>
[NodeType("System/CoinBuyUse/ReqCoinBuyUseDetail", DefaultNodeColor)]
[Pin(PIN_INPUT_START, "Start", PinTypes.Input, 100), Pin(PIN_OUTPUT_END, "End", PinTypes.Output, 1000)]
[Pin(PIN_OUTPUT_NO_DATA, "No data", PinTypes.Output, 1001)]
public class FlowNode_ReqCoinBuyUseBonusDetail : RequestNode<JSON_CoinBuyUseBonusDetails>
{
    public const int PIN_INPUT_START = 100, PIN_OUTPUT_END = 1000, PIN_OUTPUT_NO_DATA = 1001;

    protected override (int Input, int Output) Way => (PIN_INPUT_START, PIN_OUTPUT_END);

    protected override WebAPI? Ask() =>
        GlobalVars.SelectedEventBoardParam is { } board ? new ReqCoinBuyUseBonusDetail(board.EventCategoryId, ResponseCallback) : Skip(PIN_OUTPUT_END);

    protected override void Take(JSON_CoinBuyUseBonusDetails body) => CoinBuyUseBonusDetail.Deserialize(body);

    /// <summary>The bonus may have ended since the sheet was written.</summary>
    public void HandleDataNotFound() => Leave(PIN_OUTPUT_NO_DATA)();

    /// <summary>
    /// The code isn't looked at: each error that comes here leads out by pin 1001.
    /// </summary>
    protected override Action On(Network.EErrCode code) => HandleDataNotFound;
}
