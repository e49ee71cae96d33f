/*
 * Sends the invitation flag and comment to the server through an operation that OperationOf hands
 * to the base node. The operation copies both values when it is built, compares them with the
 * player data in Known, writes them into the request, sorts refusals, and takes the returned
 * player into the player data.
 */
using System.Diagnostics;
using Jx;

namespace VIDA;

/// <summary>Sends the options that the server keeps, if the player changed them.</summary>
[NodeType("System/Option/ReqOption", DefaultNodeColor)]
[Pin(PIN_IN_SET, "Set", PinTypes.Input, 200)]
[Pin(PIN_OUT_DONE, "オプション設定完了", PinTypes.Output, 210)]
[Pin(PIN_OUT_FAILED, "オプション設定失敗", PinTypes.Output, 220)]
public class FlowNode_ReqOption : FlowNode_Operations
{
    public const int PIN_IN_SET = 200, PIN_OUT_DONE = 210, PIN_OUT_FAILED = 220;

    protected override ApiBase? OperationOf(int pinID) => pinID == PIN_IN_SET ? new Api_OptionSet() : null;

    private sealed class Api_OptionSet() : ApiBase(PIN_OUT_DONE, PIN_OUT_FAILED)
    {
        /// <summary>
        /// Copied once, so Known and Request work with the same values even if the globals change
        /// in between.
        /// </summary>
        private readonly bool m_Flag = GlobalVars.MultiInvitaionFlag;
        private readonly string? m_Comment = GlobalVars.MultiInvitaionComment;

        public override bool? Known() => m_Flag == Player.MultiInvitaionFlag && m_Comment == Player.MultiInvitaionComment ? true : base.Known();

        public override WebAPI Request(Network.ResponseCallback response) =>
            new RequestAPI("setoption", response, $"\"is_multi_push\":{(m_Flag ? 1 : 0)},{JsonText.Text("multi_comment", m_Comment)}");

        public override Refusal Refused(Network.EErrCode code) => code == Network.EErrCode.IllegalComment ? Refusal.Told : Refusal.Back;

        public override bool Take(WWWResult www)
        {
            // A null body or player leaves the player data as it is, and the answer still counts
            // as taken.
            if (ReadBody<Json>(www)?.player is { } player) Player.Deserialize(player);
            return true;
        }
    }

    public class Json
    {
        public Json_PlayerData player;
    }
}
