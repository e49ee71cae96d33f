using static VIDA.Showing;
using static VIDA.Network;
using static Vrn.Network.Encoding.EncodingTypes;

namespace VIDA;

[NodeType("DrawCard/Req/Exec", DefaultNodeColor)]
[PackedAnswer<ReqDrawCardExec.Response>]
public partial class FlowNode_ReqDrawCardExec : FlowNode_DrawCardRequest<ReqDrawCardExec.Response>
{
    protected override WebAPI? Ask() =>
        DrawCardParam.SelectDrawCardIndex < 0 ? Skip(OnFailedPinIndex) : new ReqDrawCardExec(DrawCardParam.SelectDrawCardIndex, ResponseCallback, Packed);

    protected override void Take(ReqDrawCardExec.Response body)
    {
        Require(DrawCardParam.EntryChoiceDrawCard(body.draw_info), "ReqDrawCardExec: illegal choice DrawCard information!");
        Enter(body.drawcard_current_status, body.rewards);
        if (body.cards != null) PlayerNow.OnDirtyConceptCardData();
        FlowNode_ReqBoxExec.Receive(new() { player = body.player, items = body.items, units = body.units, artifacts = body.artifacts }, body.trophyprogs, body.bingoprogs);
    }
}
