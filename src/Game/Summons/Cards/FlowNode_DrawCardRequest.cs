using static VIDA.Network;
using static Vrn.Network.Encoding.EncodingTypes;

namespace VIDA;

[Pin(Request, "Request", PinTypes.Input), Pin(Success, "Success", PinTypes.Output), Pin(OutOfPeriod, "OutOfPeriod", PinTypes.Output)]
public abstract class FlowNode_DrawCardRequest<TBody> : RequestNode<TBody> where TBody : class, new()
{
    public const int Request = 1, Success = 101, OutOfPeriod = 201;

    protected const ESerializeCompressMethod Packed = ESerializeCompressMethod.TYPED_MESSAGE_PACK;

    protected override (int Input, int Output) Way => (Request, Success);

    /// <summary>Takes over how the game stands now.</summary>
    protected static void Enter(ReqDrawCard.Response.Status? status, ReqDrawCard.CardInfo.Card[]? rewards)
    {
        Require(status is not null, "ReqDrawCard: illegal DrawCard drawcard_current_status data!");
        (DrawCardParam.DrawCardStepCount, DrawCardParam.DrawCardActive) = (status.step, status.is_finish == 0);
        Require(DrawCardParam.EntrySelectDrawCards(status.draw_infos), "ReqDrawCard: illegal select DrawCard information!");
        Require(rewards is not null, "ReqDrawCard: illegal DrawCard drawcard_rewards data!");
        Require(DrawCardParam.EntryRewardDrawCards(rewards), "ReqDrawCard: illegal reward DrawCard information!");
    }

    protected override Action On(EErrCode code) => code switch
    {
        EErrCode.DrawCard_OutOfPeriod => Leave(OutOfPeriod),
        EErrCode.DrawCard_CanNotExec => OnFailed,
        _ => Refuse,
    };
}
