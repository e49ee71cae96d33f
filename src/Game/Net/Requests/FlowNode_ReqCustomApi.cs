using static VIDA.Network;
using static Vrn.Network.Encoding.EncodingTypes;

namespace VIDA;

/// <summary>Calls an API with given parameters and keeps the answer in variables of the graph.</summary>
[NodeType("Emergency/ReqCustomApi", DefaultNodeColor)]
[Pin(1, "Request", PinTypes.Input, 1)]
[Pin(2, "RequestEx", PinTypes.Input, 2)]
[Pin(10, "Success", PinTypes.Output, 10)]
[Pin(11, "Failed", PinTypes.Output, 11)]
[Pin(12, "Failed_wait", PinTypes.Output, 12)]
[PackedAnswer<ReqCustomApi.Response>]
public partial class FlowNode_ReqCustomApi : FlowNode_Network
{
    public string api_url = "";
    public string req_body = "";
    public string[] req_params;
    public string[] res_keys;

    public override void OnActivate(int pinID)
    {
        if (string.IsNullOrEmpty(api_url))
        {
            DebugUtility.LogError("api_urlが入力されていません.");
            return;
        }
        if (pinID is not (1 or 2) || Enabled) return;
        SerializeCompressMethod = ESerializeCompressMethod.TYPED_MESSAGE_PACK;
        Enabled = true;
        ExecRequest(pinID == 1
            ? new ReqCustomApi(api_url, req_body, ResponseCallback, SerializeCompressMethod)
            : new ReqCustomApi(api_url, req_params ?? [], ResponseCallback, SerializeCompressMethod));
    }

    public override void OnSuccess(WWWResult www)
    {
        if (IsError)
        {
            TakeError();
            return;
        }
        var answer = ReadBody<ReqCustomApi.Response>(www);
        if (answer is null && IsJsonSerializeCompressSelected(SerializeCompressMethod))
        {
            Failed();
            return;
        }
        RemoveAPI();
        try
        {
            Keep(answer?.res_values ?? []);
        }
        catch (Exception e)
        {
            DebugUtility.LogException(e);
            OnFailed();
            return;
        }
        Finish(10);
    }

    private void TakeError()
    {
        string? message = ErrMsg;
        switch (ErrCode)
        {
            case EErrCode.ChargePremiumInvalid:
                ResetError();
                RemoveAPI();
                ActivateOutputLinks(12);
                break;
            case EErrCode.ChargePremiumRemains:
                ResetError();
                RemoveAPI();
                UIUtility.SystemMessage(message ?? "", _ => ActivateOutputLinks(11));
                break;
            default:
                OnRetry();
                break;
        }
    }

    private void Keep(string[] values)
    {
        if (res_keys is null) return;
        for (int i = 0; i < values.Length; i++)
        {
            if (i >= res_keys.Length)
            {
                DebugUtility.LogError("responseに対してres_keysが不足しています.");
                return;
            }
            FlowNode_Variable.Set(res_keys[i], values[i]);
        }
    }
}
