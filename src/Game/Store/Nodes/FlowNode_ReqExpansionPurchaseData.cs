/*
 * Requests the player's expansion purchases on pin 10 and passes them to Player, with 101 as the
 * output pin.
 */
namespace VIDA;

[NodeType("ExpansionPurchase/ReqExpansionPurchaseData", DefaultNodeColor)]
[Pin(10, "Request", PinTypes.Input, 10), Pin(101, "Success", PinTypes.Output, 101)]
public partial class FlowNode_ReqExpansionPurchaseData : RequestNode<ReqExpansionPurchase.Response>
{
    protected override (int Input, int Output) Way => (10, 101);

    protected override WebAPI Ask() => new ReqExpansionPurchase(ResponseCallback);

    /// <summary>
    /// A missing list is passed as an empty one, never as null.
    /// </summary>
    protected override void Take(ReqExpansionPurchase.Response body) => Player.Deserialize(body.expansions ?? []);

    protected override Action On(Network.EErrCode code) => OnFailed;
}
