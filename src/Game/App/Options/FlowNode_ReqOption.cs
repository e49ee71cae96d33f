using System.Diagnostics;
using Jx;

namespace VIDA;

/// <summary>Sends the options that the server keeps, if the player changed them.</summary>
[NodeType("System/Option/ReqOption", DefaultNodeColor)]
[Pin(200, "Set", PinTypes.Input, 200)]
[Pin(210, "オプション設定完了", PinTypes.Output, 210)]
[Pin(220, "オプション設定失敗", PinTypes.Output, 220)]
public class FlowNode_ReqOption : FlowNode_Network
{
    private ApiBase? m_Api;

    public override void OnActivate(int pinID)
    {
        if (m_Api is not null)
        {
            DebugUtility.LogError("同時に複数の通信が入ると駄目！");
            return;
        }
        if (pinID != 200) return;
        m_Api = new Api_OptionSet(this);
        if (m_Api.Start()) Enabled = true;
        else m_Api = null;
    }

    public override void OnSuccess(WWWResult www) => m_Api?.Complete(www);

    public abstract class ApiBase(FlowNode_ReqOption node)
    {
        protected readonly FlowNode_ReqOption m_Node = node;

        protected abstract string url { get; }
        protected abstract string req { get; }

        public abstract void Complete(WWWResult www);

        /// <summary>Whether a request is under way now.</summary>
        public virtual bool Start()
        {
            if (Network.Mode == Network.EConnectMode.Offline)
            {
                Failed();
                return false;
            }
            m_Node.ExecRequest(new Request(url, req, m_Node.ResponseCallback));
            return true;
        }

        protected void Success() => End(210);

        protected void Failed() => End(220);

        private void End(int pin)
        {
            m_Node.m_Api = null; // not before, since a refused request may be sent again
            m_Node.Enabled = false;
            m_Node.ActivateOutputLinks(pin);
        }
    }

    private sealed class Request : WebAPI
    {
        public Request(string path, string parameters, Network.ResponseCallback response) =>
            (name, body, callback) = (path, GetRequestString(parameters), response);
    }

    private sealed class Api_OptionSet(FlowNode_ReqOption node) : ApiBase(node)
    {
        private readonly bool m_Flag = GlobalVars.MultiInvitaionFlag;
        private readonly string? m_Comment = GlobalVars.MultiInvitaionComment;

        protected override string url => "setoption";

        protected override string req => $"\"is_multi_push\":{(m_Flag ? 1 : 0)},\"multi_comment\":\"{WebAPI.EscapeString(m_Comment ?? "")}\"";

        public override bool Start()
        {
            var player = GameManager.Instance.Player;
            if (m_Flag != player.MultiInvitaionFlag || m_Comment != player.MultiInvitaionComment) return base.Start();
            Success();
            return false;
        }

        public override void Complete(WWWResult www)
        {
            if (Network.IsError)
            {
                if (Network.ErrCode != Network.EErrCode.IllegalComment)
                {
                    m_Node.OnRetry();
                    return;
                }
                string message = Network.ErrMsg ?? "";
                Network.RemoveAPI();
                Network.ResetError();
                m_Node.Enabled = false;
                UIUtility.SystemMessage(message, _ => Failed());
                return;
            }
            var answer = JSONParser.parseJSONObject<WebAPI.JSON_BodyResponse<Json>>(www.text!);
            Debug.Assert(answer is not null, "res == null");
            if (answer.body?.player is { } player) GameManager.Instance.Player.Deserialize(player);
            Network.RemoveAPI();
            Success();
        }
    }

    public class Json
    {
        public Json_PlayerData player;
    }
}
