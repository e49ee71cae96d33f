/*
 * Sends a request described by a graph and writes the strings of its answer into graph variables.
 * OnActivate starts the call from a ready body or from a list of parameters, depending on the pin,
 * and Enabled makes it ignore a second activation while one is under way. The answer comes later
 * to OnSuccess, which hands errors to TakeError and values to Keep before it fires the output pin.
 */
using static VIDA.Network;
using static Vrn.Network.Encoding.EncodingTypes;

namespace VIDA;

/// <summary>Calls an API with given parameters and keeps the answer in variables of the graph.</summary>
[NodeType("Emergency/ReqCustomApi", DefaultNodeColor)]
[Pin(PIN_IN_REQUEST, "Request", PinTypes.Input, 1)]
[Pin(PIN_IN_REQUEST_EX, "RequestEx", PinTypes.Input, 2)]
[Pin(PIN_OUT_SUCCESS, "Success", PinTypes.Output, 10)]
[Pin(PIN_OUT_FAILED, "Failed", PinTypes.Output, 11)]
[Pin(PIN_OUT_FAILED_WAIT, "Failed_wait", PinTypes.Output, 12)]
[PackedAnswer<ReqCustomApi.Response>]
public partial class FlowNode_ReqCustomApi : FlowNode_Network
{
    public const int PIN_IN_REQUEST = 1, PIN_IN_REQUEST_EX = 2, PIN_OUT_SUCCESS = 10, PIN_OUT_FAILED = 11, PIN_OUT_FAILED_WAIT = 12;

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
        if (pinID is not (PIN_IN_REQUEST or PIN_IN_REQUEST_EX) || Enabled) return;
        SerializeCompressMethod = ESerializeCompressMethod.TYPED_MESSAGE_PACK;
        Enabled = true;
        // An unset req_params goes out as an empty list, not as null.
        ExecRequest(pinID == PIN_IN_REQUEST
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
        // Only a JSON answer must have a body here. In other formats a null answer goes on as an
        // empty list and still ends at Success.
        if (answer is null && IsJsonSerializeCompressSelected(SerializeCompressMethod))
        {
            Failed();
            return;
        }
        // The request leaves the queue before the values are stored, so an exception in Keep can't
        // leave it at the head.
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
        Finish(PIN_OUT_SUCCESS);
    }

    private void TakeError()
    {
        string? message = ErrMsg;
        switch (ErrCode)
        {
            case EErrCode.ChargePremiumInvalid:
                // Network.Update sends nothing while IsError holds, so the flag must go as well as
                // the request before the queue can move on.
                ResetError();
                RemoveAPI();
                ActivateOutputLinks(PIN_OUT_FAILED_WAIT);
                break;
            case EErrCode.ChargePremiumRemains:
                ResetError();
                RemoveAPI();
                UIUtility.SystemMessage(message ?? "", _ => ActivateOutputLinks(PIN_OUT_FAILED));
                break;
            default:
                OnRetry();
                break;
        }
    }

    /// <summary>
    /// Pairs values with res_keys by position. With two keys and three values, the first two are
    /// stored, the third is logged and dropped, and the node still succeeds. Keys beyond the last
    /// value keep their old contents.
    /// </summary>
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
