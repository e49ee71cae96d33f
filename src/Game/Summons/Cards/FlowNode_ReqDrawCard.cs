using static VIDA.Network;
using static Vrn.Network.Encoding.EncodingTypes;

namespace VIDA;

[NodeType("DrawCard/Req/GetStatus", DefaultNodeColor)]
[PackedAnswer<ReqDrawCard.Response>]
public partial class FlowNode_ReqDrawCard : FlowNode_DrawCardRequest<ReqDrawCard.Response>
{
    protected override WebAPI Ask() => new ReqDrawCard(ResponseCallback, Packed) { IsQuiet = true };

    protected override void Take(ReqDrawCard.Response body) => Enter(body.drawcard_current_status, body.rewards);
}
