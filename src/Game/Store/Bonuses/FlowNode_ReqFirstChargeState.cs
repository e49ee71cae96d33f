namespace VIDA;

[NodeType("Network/ReqFirstChargeState", DefaultNodeColor)]
[Pin(0, "Request", PinTypes.Input, 0), Pin(10, "Success", PinTypes.Output, 10), Pin(11, "Failed", PinTypes.Output, 11)]
public class FlowNode_ReqFirstChargeState : RequestNode<FlowNode_ReqFirstChargeState.JSON_FirstChargeState>
{
    protected override (int Input, int Output) Way => (0, 10);

    protected override bool NeedsBody => false;

    protected override WebAPI Ask() => new ReqFirstChargeState(ResponseCallback);

    protected override void Take(JSON_FirstChargeState body) => Player.FirstChargeStatus = body.charge_bonus;

    protected override Action On(Network.EErrCode code) => Leave(11);

    public class JSON_FirstChargeState
    {
        public int charge_bonus;
    }
}
