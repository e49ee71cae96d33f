/*
 * Asks how far the player is with the first purchase and keeps the answer as a bare number in the
 * player's data.
 */
namespace VIDA;

[NodeType("Network/ReqFirstChargeState", DefaultNodeColor)]
[Pin(PIN_IN_REQUEST, "Request", PinTypes.Input, 0), Pin(PIN_OUT_SUCCESS, "Success", PinTypes.Output, 10), Pin(PIN_OUT_FAILED, "Failed", PinTypes.Output, 11)]
public class FlowNode_ReqFirstChargeState : RequestNode<FlowNode_ReqFirstChargeState.JSON_FirstChargeState>
{
    public const int PIN_IN_REQUEST = 0, PIN_OUT_SUCCESS = 10, PIN_OUT_FAILED = 11;

    protected override (int Input, int Output) Way => (PIN_IN_REQUEST, PIN_OUT_SUCCESS);

    protected override bool NeedsBody => false;

    protected override WebAPI Ask() => new ReqFirstChargeState(ResponseCallback);

    /// <summary>
    /// FirstChargeButton compares this number with FirstChargeState, so the two must agree: 1 is
    /// NotPurchase and invites, 2 is Purchased and lights the badge.
    /// </summary>
    protected override void Take(JSON_FirstChargeState body) => Player.FirstChargeStatus = body.charge_bonus;

    protected override Action On(Network.EErrCode code) => Leave(PIN_OUT_FAILED);

    public class JSON_FirstChargeState
    {
        public int charge_bonus;
    }
}
