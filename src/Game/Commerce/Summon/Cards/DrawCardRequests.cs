/*
 * Flow nodes that ask the server about the card game and hand its answers to DrawCardParam. The
 * shared base sets the pins and maps error codes to outcomes; each derived node supplies the
 * request in Ask and stores the answer in Take. The exec node sends the index that DrawCardParam
 * holds, so that must be set before it runs. The check node sends nothing and only branches on the
 * stored state.
 */
using static VIDA.Showing;
using static VIDA.Network;
using static Vrn.Network.Encoding.EncodingTypes;

namespace VIDA;

public partial class ReqDrawCard(ResponseCallback response, ESerializeCompressMethod method) : WebAPI("drawcard", response, method);

public partial class ReqDrawCardExec(int select_card_index, ResponseCallback response, ESerializeCompressMethod method)
    : WebAPI("drawcard/exec", response, method, ("select_card_index", select_card_index));

[Pin(Request, "Request", PinTypes.Input), Pin(Success, "Success", PinTypes.Output), Pin(OutOfPeriod, "OutOfPeriod", PinTypes.Output)]
public abstract class FlowNode_DrawCardRequest<TBody> : RequestNode<TBody> where TBody : class, new()
{
    public const int Request = 1, Success = 101, OutOfPeriod = 201;

    protected const ESerializeCompressMethod Packed = ESerializeCompressMethod.TYPED_MESSAGE_PACK;

    protected override (int Input, int Output) Way => (Request, Success);

    /// <summary>
    /// A closed game leaves by its own pin so that the flow can react to it, a refused draw counts
    /// as failed, and every other code goes to the retry handling.
    /// </summary>
    protected override Action On(EErrCode code) => code switch
    {
        EErrCode.DrawCard_OutOfPeriod => Leave(OutOfPeriod),
        EErrCode.DrawCard_CanNotExec => OnFailed,
        _ => OnRetry,
    };
}

[NodeType("DrawCard/Req/GetStatus", DefaultNodeColor)]
[PackedAnswer<ReqDrawCard.Response>]
public partial class FlowNode_ReqDrawCard : FlowNode_DrawCardRequest<ReqDrawCard.Response>
{
    protected override WebAPI Ask() => new ReqDrawCard(ResponseCallback, Packed);

    protected override void Take(ReqDrawCard.Response body) => DrawCardParam.Enter(body.drawcard_current_status, body.rewards);
}

[NodeType("DrawCard/Req/Exec", DefaultNodeColor)]
[PackedAnswer<ReqDrawCardExec.Response>]
public partial class FlowNode_ReqDrawCardExec : FlowNode_DrawCardRequest<ReqDrawCardExec.Response>
{
    /// <summary>
    /// Without a picked card no request is built and the flow goes on to the failure pin.
    /// </summary>
    protected override WebAPI? Ask() =>
        DrawCardParam.SelectDrawCardIndex < 0 ? Skip(OnFailedPinIndex) : new ReqDrawCardExec(DrawCardParam.SelectDrawCardIndex, ResponseCallback, Packed);

    protected override void Take(ReqDrawCardExec.Response body)
    {
        DrawCardParam.EntryChoiceDrawCard(body.draw_info);
        DrawCardParam.Enter(body.drawcard_current_status, body.rewards);
        if (body.cards != null) PlayerNow.OnDirtyConceptCardData();
        // The gains are repacked into the form that the box request uses, so its Receive applies
        // them along with trophy and bingo progress.
        FlowNode_ReqBoxExec.Receive(new() { player = body.player, items = body.items, units = body.units, artifacts = body.artifacts }, body.trophyprogs, body.bingoprogs);
    }
}

[NodeType("DrawCard/CheckPeriod", DefaultNodeColor), Pin(1, "Check", PinTypes.Input), Pin(10, "True", PinTypes.Output), Pin(11, "False", PinTypes.Output)]
public class FlowNode_CheckPeriodDrawCard : FlowNode
{
    public override void OnActivate(int pinID)
    {
        // Tests the flag from the last answer, not the dates in the master data, so it is false
        // until a status has been entered.
        if (pinID == 1) ActivateOutputLinks(DrawCardParam.DrawCardActive ? 10 : 11);
    }
}
