using static VIDA.Showing;
using static VIDA.Network;
using static Vrn.Network.Encoding.EncodingTypes;

namespace VIDA;

public partial class ReqDrawCard : GrowthRequest
{
    public ReqDrawCard(ResponseCallback response, ESerializeCompressMethod method) : base("drawcard", response) => serializeCompressMethod = method;
}

public partial class ReqDrawCardExec : GrowthRequest
{
    public ReqDrawCardExec(int select_card_index, ResponseCallback response, ESerializeCompressMethod method)
        : base("drawcard/exec", response, Pair("select_card_index", select_card_index)) => serializeCompressMethod = method;
}

[Pin(Request, "Request", PinTypes.Input), Pin(Success, "Success", PinTypes.Output), Pin(OutOfPeriod, "OutOfPeriod", PinTypes.Output)]
public abstract class FlowNode_DrawCardRequest<TBody> : FlowNode_JsonRequest<TBody> where TBody : class
{
    public const int Request = 1, Success = 101, OutOfPeriod = 201;

    public override void OnActivate(int pinID)
    {
        if (pinID != Request) return;
        SerializeCompressMethod = ESerializeCompressMethod.TYPED_MESSAGE_PACK;
        if (Make() is { } request) Send(request, Success);
        else OnFailed();
    }

    protected abstract WebAPI? Make();

    protected override void OnRefused()
    {
        if (GrowthAnswer.Swallow(EErrCode.DrawCard_OutOfPeriod)) Finish(OutOfPeriod);
        else if (!IsError || ErrCode == EErrCode.DrawCard_CanNotExec) OnFailed();
        else OnRetry();
    }
}

[NodeType("DrawCard/Req/GetStatus", DefaultNodeColor)]
[PackedAnswer<ReqDrawCard.Response>]
public partial class FlowNode_ReqDrawCard : FlowNode_DrawCardRequest<ReqDrawCard.Response>
{
    protected override WebAPI Make() => new ReqDrawCard(ResponseCallback, SerializeCompressMethod);

    protected override ReqDrawCard.Response? Read(WWWResult www) => ReadBody<ReqDrawCard.Response>(www);

    protected override void Apply(ReqDrawCard.Response body, WWWResult www) => DrawCardParam.Enter(body.drawcard_current_status, body.rewards);
}

[NodeType("DrawCard/Req/Exec", DefaultNodeColor)]
[PackedAnswer<ReqDrawCardExec.Response>]
public partial class FlowNode_ReqDrawCardExec : FlowNode_DrawCardRequest<ReqDrawCardExec.Response>
{
    protected override WebAPI? Make() =>
        DrawCardParam.SelectDrawCardIndex < 0 ? null : new ReqDrawCardExec(DrawCardParam.SelectDrawCardIndex, ResponseCallback, SerializeCompressMethod);

    protected override ReqDrawCardExec.Response? Read(WWWResult www) => ReadBody<ReqDrawCardExec.Response>(www);

    protected override void Apply(ReqDrawCardExec.Response body, WWWResult www)
    {
        DrawCardParam.EntryChoiceDrawCard(body.draw_info);
        DrawCardParam.Enter(body.drawcard_current_status, body.rewards);
        if (body.cards != null) PlayerNow.OnDirtyConceptCardData();
        FlowNode_ReqBoxExec.Receive(new() { player = body.player, items = body.items, units = body.units, artifacts = body.artifacts }, body.trophyprogs, body.bingoprogs);
    }
}

[NodeType("DrawCard/CheckPeriod", DefaultNodeColor), Pin(1, "Check", PinTypes.Input), Pin(10, "True", PinTypes.Output), Pin(11, "False", PinTypes.Output)]
public class FlowNode_CheckPeriodDrawCard : FlowNode
{
    public override void OnActivate(int pinID)
    {
        if (pinID == 1) ActivateOutputLinks(DrawCardParam.DrawCardActive ? 10 : 11);
    }
}
