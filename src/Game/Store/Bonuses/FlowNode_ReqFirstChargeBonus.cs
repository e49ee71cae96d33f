/*
 * Requests the present for a first purchase and hands the rewards of the answer to the result
 * window that sits on the node's own object.
 */
using Reward = VIDA.FlowNode_ReqFirstChargeBonus.Reward;

namespace VIDA;

[NodeType("Network/ReqFirstChargeBonus", DefaultNodeColor)]
[Pin(0, "Request", PinTypes.Input, 0), Pin(10, "Success", PinTypes.Output, 10)]
public class FlowNode_ReqFirstChargeBonus : RequestNode<FlowNode_ReqFirstChargeBonus.Json>
{
    protected override (int Input, int Output) Way => (0, 10);

    protected override WebAPI Ask() => new ReqFirstChargeBonus(ResponseCallback);

    /// <summary>
    /// Without that window the rewards aren't shown, and a null list is passed on as it is.
    /// </summary>
    protected override void Take(Json body) => GameObject.Get<ChargeInfoResultWindow>()?.SetUp(body.rewards);

    public class Json
    {
        public Reward[]? rewards;
    }

    public class Reward
    {
        public string iname = "", type = "";
        public int num;
    }
}
