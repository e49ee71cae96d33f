using System.Diagnostics;
using Jx;

namespace VIDA;

/// <summary>Sends the options that the server keeps, if the player changed them.</summary>
[NodeType("System/Option/ReqOption", DefaultNodeColor)]
[Pin(200, "Set", PinTypes.Input, 200)]
[Pin(210, "オプション設定完了", PinTypes.Output, 210)]
[Pin(220, "オプション設定失敗", PinTypes.Output, 220)]
public class FlowNode_ReqOption : FlowNode_Operations
{
    protected override ApiBase? OperationOf(int pinID) => pinID == 200 ? new Api_OptionSet() : null;

    private sealed class Api_OptionSet() : ApiBase(210, 220)
    {
        private readonly bool m_Flag = GlobalVars.MultiInvitaionFlag;
        private readonly string? m_Comment = GlobalVars.MultiInvitaionComment;

        public override bool? Known() => m_Flag == Player.MultiInvitaionFlag && m_Comment == Player.MultiInvitaionComment ? true : base.Known();

        public override WebAPI Request(Network.ResponseCallback response) =>
            new RequestAPI("setoption", response, $"\"is_multi_push\":{(m_Flag ? 1 : 0)},{JsonText.Text("multi_comment", m_Comment)}");

        public override Refusal Refused(Network.EErrCode code) => code == Network.EErrCode.IllegalComment ? Refusal.Told : Refusal.Back;

        public override bool Take(WWWResult www)
        {
            if (ReadBody<Json>(www)?.player is { } player) Player.Deserialize(player);
            return true;
        }
    }

    public class Json
    {
        public Json_PlayerData player;
    }
}
