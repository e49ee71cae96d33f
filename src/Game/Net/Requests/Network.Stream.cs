/*
 * Handles requests whose answer arrives in pieces, apart from the usual sending. Update starts
 * Connecting for a REQ_STREAM request at the head of the queue; OpenStream builds the call and
 * feeds each piece to the request's dlHandler. mBusy holds the rest of the queue back until the
 * stream has ended.
 */
using System.Collections;
using System.Text;
using Vrn;

namespace VIDA;

public partial class Network
{
    private HttpCall? mWebReq;

    /// <summary>The streamed request under way.</summary>
    public static HttpCall? uniWebRequest { get => Instance.mWebReq; set => Instance.mWebReq = value; }

    public static bool IsStreamConnecting => uniWebRequest is not null;

    /// <summary>
    /// Sets the flag only if a stream is open, so a later one doesn't start out as aborted.
    /// </summary>
    public static void Abort()
    {
        if (uniWebRequest is not { } request) return;
        request.Abort();
        Aborted = true;
    }

    /// <summary>Posts a request whose answer comes in pieces, as long as something goes on.</summary>
    private IEnumerator Connecting(WebAPI api)
    {
        DebugUtility.Log("API Call :" + api.name + ", API body:" + api.body);
        mTicket++;
        mBusy = true;
        mError = false;
        mErrCode = EErrCode.Success;
        mIndicator = false;
        var handler = api.dlHandler;
        using var request = mWebReq = OpenStream(api);
        request.Send();
        yield return request;

        handler?.CompleteContent();
        DebugUtility.Log($"error:{request.Error}/isDone:{request.IsDone}/isError:{request.IsNetworkError}");
        // After an abort neither the transport error nor the status is looked at: the code stays
        // Success, and the callback gets the text received so far.
        if (!mAbort)
        {
            if (request.Error is not null)
            {
                mErrCode = EErrCode.Failed;
                mErrMsg = Unreached;
            }
            else if (handler is not null) mErrCode = (EErrCode)FindStat(handler.Text);
        }
        if (mErrCode != EErrCode.Success) mError = true;
        // RemoveAPI takes out mCurrentRequest, so this must be set before the callback or the call
        // below.
        mCurrentRequest = api;
        if (api.callback is null) RemoveAPI();
        else if (handler is not null)
        {
            SetServerTime(FindTime(handler.Text)); // the last piece may not tell it
            api.callback(new WWWResult(handler.Text));
        }
        // Cleared after the callback, so a request that it queues waits until this one is
        // finished.
        mAbort = mBusy = false;
        mIndicator = true;
        mWebReq = null;
    }

    private static HttpCall OpenStream(WebAPI api)
    {
        string host = Host ?? "";
        // Puts a single slash between host and name, whether or not the host ends with one.
        var request = new HttpCall("POST", host.EndsWith('/') ? host + api.name : $"{host}/{api.name}")
        {
            Body = Encoding.UTF8.GetBytes(api.body ?? ""),
        };
        if (api.dlHandler is { } handler) request.ChunkHandler = bytes => handler.ReceiveData(bytes, bytes.Length);
        VrncBridge.SetBaseCustomHeaders(request, (name, value) => request.Headers[name] = value, api.OrvaneTransactionId);
        // Has to follow SetBaseCustomHeaders, which could add the header again.
        request.Headers.Remove("User-Agent");
        return request;
    }
}
