/*
 * Asks the server to make up the day that two global variables name, and hands the notify part of
 * the answer to the game. Refusals within one range of error codes are turned into pins by
 * arithmetic; other errors go to a retry, and an answer without a body to OnFailed.
 */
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
public partial class FlowNode_ReqRecoverMonthly : FlowNode_Network
{
    public const int PIN_IN_REQUEST = 0, PIN_OT_SUCCESS = 10;
    public const int PIN_OT_OUT_OF_PERIOD = 20, PIN_OT_REMAIN_RECOVER_SHORT = 21, PIN_OT_ALREADY_RECEIVED = 22, PIN_OT_CAN_NOT_RECOVER_FUTURE = 23;

    public override void OnActivate(int pinID)
    {
        // The screen must have set both globals before this node is activated.
        var (table, day) = (GlobalVars.MonthlyLoginBonus_SelectTableIname, GlobalVars.MonthlyLoginBonus_SelectRecoverDay);
        // A missing table or a negative day is only logged: nothing is sent and no pin fires. Day
        // 0 passes.
        if (string.IsNullOrEmpty(table))
        {
            DebugUtility.LogError("補填したいログインボーナスのinameが指定されていません.");
        }
        else if (day < 0)
        {
            DebugUtility.LogError("補填したいログインボーナスの日にちが指定されていません.");
        }
        else
        {
            SerializeCompressMethod = EncodingTypes.ESerializeCompressMethod.TYPED_MESSAGE_PACK;
            ExecRequest(new ReqMonthlyRecover(table, day, ResponseCallback, SerializeCompressMethod));
            Enabled = true;
        }
    }

    public override void OnSuccess(WWWResult www)
    {
        // Read ahead of the error check, but used only in the last branch, where there is no
        // error.
        var answer = ReadBody<ReqMonthlyRecover.Response>(www);
        // The error codes from first to last must run in the same order as the pins 20 to 23,
        // without gaps, for the sum below to hold.
        if (IsError && ErrCode is >= EErrCode.MonthlyLoginBonus_OutOfPeriod and <= EErrCode.MonthlyLoginBonus_CanNotRecoverFuture)
        {
            // The distance from the first code is added to the first pin: a code two above
            // OutOfPeriod gives 20 + 2 = 22, AlreadyReceived.
            int pin = PIN_OT_OUT_OF_PERIOD + (ErrCode - EErrCode.MonthlyLoginBonus_OutOfPeriod);
            // The request and its error are cleared before Finish, so that the next node in the
            // graph doesn't meet them.
            RemoveAPI();
            ResetError();
            Finish(pin);
        }
        else if (IsError) OnRetry();
        else if (answer is null) OnFailed();
        else
        {
            GameManager.Instance.Deserialize(answer.notify);
            RemoveAPI();
            Finish(PIN_OT_SUCCESS);
        }
    }
}
