using Vrn.Network.Encoding;
using static VIDA.Network;

namespace VIDA;

/// <summary>Makes up the missed day that the player chose.</summary>
[NodeType("LoginBonus/Req/Recover", DefaultNodeColor)]
[Pin(PIN_IN_REQUEST, "Request", PinTypes.Input, 0)]
[Pin(PIN_OT_SUCCESS, "Success", PinTypes.Output, 10)]
[Pin(PIN_OT_OUT_OF_PERIOD, "OutOfPeriod", PinTypes.Output, 20)]
[Pin(PIN_OT_REMAIN_RECOVER_SHORT, "RemainRecoverShort", PinTypes.Output, 21)]
[Pin(PIN_OT_ALREADY_RECEIVED, "AlreadyReceived", PinTypes.Output, 22)]
[Pin(PIN_OT_CAN_NOT_RECOVER_FUTURE, "CanNotRecoverFuture", PinTypes.Output, 23)]
[PackedAnswer<ReqMonthlyRecover.Response>]
public partial class FlowNode_ReqRecoverMonthly : RequestNode<ReqMonthlyRecover.Response>
{
    public const int PIN_IN_REQUEST = 0, PIN_OT_SUCCESS = 10;
    public const int PIN_OT_OUT_OF_PERIOD = 20, PIN_OT_REMAIN_RECOVER_SHORT = 21, PIN_OT_ALREADY_RECEIVED = 22, PIN_OT_CAN_NOT_RECOVER_FUTURE = 23;

    protected override (int Input, int Output) Way => (PIN_IN_REQUEST, PIN_OT_SUCCESS);

    protected override WebAPI? Ask()
    {
        var (table, day) = (GlobalVars.MonthlyLoginBonus_SelectTableIname, GlobalVars.MonthlyLoginBonus_SelectRecoverDay);
        if (!string.IsNullOrEmpty(table) && day >= 0) return new ReqMonthlyRecover(table, day, ResponseCallback, EncodingTypes.ESerializeCompressMethod.TYPED_MESSAGE_PACK);
        DebugUtility.LogError($"補填したいログインボーナスの{(string.IsNullOrEmpty(table) ? "iname" : "日にち")}が指定されていません.");
        return null;
    }

    protected override void Take(ReqMonthlyRecover.Response body) => Hub.Deserialize(body.notify);

    protected override Action On(EErrCode code) => code is >= EErrCode.MonthlyLoginBonus_OutOfPeriod and <= EErrCode.MonthlyLoginBonus_CanNotRecoverFuture
        ? Leave(PIN_OT_OUT_OF_PERIOD + (code - EErrCode.MonthlyLoginBonus_OutOfPeriod))
        : Refuse;
}
