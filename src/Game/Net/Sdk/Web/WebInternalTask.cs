/*
 * Drives one HTTP request as an enumerator that is stepped until it is done. The first step sends
 * the call, later ones poll it, and a finished call is either judged by ProcessResponse or dropped
 * for another try after a pause. The generic subclass supplies the judging: it hands the answer to
 * WebTask.TryGetResponse and keeps the typed response or error. Reset makes a finished task ready
 * to run again, but a broken one stays broken.
 */
using System.Collections;
using Engine;

namespace Vrn.Network;

/// <summary>
/// Sends one request over HTTP, up to three times if no answer comes or the server stumbles, and has the last answer judged.
/// </summary>
public abstract class WebInternalTask(
    string method, string uri, byte[]? payload, byte[]? unencryptedPayload, CustomHeaders customHeaders) : Tasks.ITask, IEnumerator
{
    /// <summary>
    /// Counts repeats, not sends: the first send and two more make three.
    /// </summary>
    private const int MostRetries = 2;

    private int retryCount;
    private bool completed;
    private HttpCall? webRequest;
    private WaitTask? waitTask;
    private object? subroutine;

    /// <summary>How long a server may stay silent.</summary>
    public static int TimeoutSeconds { get; set; } = 30;

    public WebTaskResult Result { get; private set; }
    public byte[]? UnencryptedPayload { get; } = unencryptedPayload;
    public virtual bool isBreak { get; private set; }
    public virtual bool isDone => completed || isBreak;
    public virtual object? Current => subroutine;

    public virtual void Break() => isBreak = true;

    public virtual void OnStart() => Reset();

    public virtual IEnumerator Run() => this;

    public virtual void OnFinish()
    {
    }

    /// <summary>
    /// Gives a full set of tries again. OnStart calls it, so each start of the task begins with a
    /// count of zero.
    /// </summary>
    public virtual void Reset()
    {
        if (isBreak) return;
        retryCount = 0;
        completed = false;
    }

    /// <summary>One step; true while the task goes on.</summary>
    public virtual bool MoveNext()
    {
        // Holds the call only in the step that sent it, so Current is null while the task polls or
        // pauses.
        subroutine = null;
        // Tested before isDone, so a break during the pause takes effect when the pause is over.
        if (waitTask is { Wait: true }) return true;
        waitTask = null;
        if (!isDone) Update();
        if (!isDone) return true;
        // After a break a call may still be in flight; it is disposed here, and Result keeps its
        // former value.
        Forget();
        return false;
    }

    public static HttpCall CreateRequest(string method, string uri, byte[]? payload, CustomHeaders customHeaders)
    {
        var request = new HttpCall(method, uri);
        // A GET carries no body, even if the request has made one.
        if (method != "GET" && payload is not null) request.Body = payload;
        customHeaders.Dispatch(request);
        return request;
    }

    protected abstract WebTaskResult ProcessResponse(WebInternalResponse response);

    private void Update()
    {
        if (webRequest is null)
        {
            webRequest = CreateRequest(method, uri, payload, customHeaders);
            webRequest.TimeoutSeconds = TimeoutSeconds;
            webRequest.Send();
            subroutine = webRequest;
            return;
        }
        if (!webRequest.IsDone) return;
        try
        {
            // A timeout has no status of its own and is given 504, which the test below does not
            // send again.
            var response = webRequest is { IsNetworkError: true, Error: "Request timeout" }
                ? new WebInternalResponse(504)
                : new WebInternalResponse(webRequest);
            // Sends again for 0, 500 to 502 and 505 to 599, but not for 503 or 504. The counter
            // moves only for those: failures one and two give 1 and 2 and are repeated, the third
            // gives 3 and is judged as it is.
            if (response.StatusCode is 0 or >= 500 and <= 502 or >= 505 and <= 599 && ++retryCount <= MostRetries)
            {
                waitTask = new WaitTask();
                return;
            }
            Result = ProcessResponse(response);
            completed = true;
        }
        finally
        {
            // Runs on the retry path too. A null webRequest is what makes the next Update send a
            // new call.
            Forget();
        }
    }

    private void Forget()
    {
        webRequest?.Dispose();
        webRequest = null;
    }

    /// <summary>The pause before a request is sent again. Of the real clock, since a blocking request lets no frame pass.</summary>
    private sealed class WaitTask
    {
        private readonly float time = Clock.Real;

        /// <summary>
        /// A pause begun at 10.0 holds at 10.9 and is over at 11.0.
        /// </summary>
        public bool Wait => Clock.Real - time < 1;
    }
}

/// <summary>Turns the answer into the response type of its request.</summary>
public sealed class WebInternalTask<TRequest, TResponse> : WebInternalTask
    where TRequest : Request<TRequest, TResponse>
    where TResponse : class
{
    private readonly TRequest request;

    private WebInternalTask(TRequest request, string method, string url, byte[]? payload)
        : base(method, url, payload, request.UnencryptedPayload, request.CustomHeaders) => this.request = request;

    public byte[]? error { get; private set; }
    public TResponse? Response { get; private set; }
    public IErrorResponse? ErrorResponse { get; private set; }

    /// <summary>
    /// GetPayload has to run before the constructor reads UnencryptedPayload, since Seal fills that
    /// in; arguments are evaluated first, which ensures it.
    /// </summary>
    public static WebInternalTask<TRequest, TResponse> Create(TRequest request) =>
        new(request, request.GetMethod(), request.GetUrl(), request.GetPayload());

    protected override WebTaskResult ProcessResponse(WebInternalResponse response)
    {
        var result = WebTask<TRequest, TResponse>.TryGetResponse(request, response, out var made, out var failure);
        (Response, ErrorResponse) = (made, failure);
        // The raw body is kept for critical errors only.
        if ((result & WebTaskResult.kCreticalError) != 0) error = response.Payload;
        return result;
    }
}
