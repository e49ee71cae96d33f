using System.Collections;
using Engine;
using Vrn.App;
using Vrn.Auth;
using Vrn.Core;

namespace Vrn.Network;

/// <summary>The life of one request in the queue, from sending it to its callback, and again if it is retried.</summary>
public sealed class WebTask<TRequest, TResponse> : IWebTask
    where TRequest : Request<TRequest, TResponse>
    where TResponse : class
{
    private WebInternalTask<TRequest, TResponse>? internalTask;
    private WebTaskAttribute attributes;
    private WebCallbackBuilder<TRequest, TResponse>.WebCallback? callback;
    private WebTaskResult acceptResults;

    private WebTask(TRequest request, WebTaskAttribute attributes) => (Request, this.attributes) = (request, attributes);

    public TRequest Request { get; }
    public TResponse? Response { get; private set; }
    public IErrorResponse? ErrorResponse { get; private set; }

    /// <summary>The body of an answer that nobody could read.</summary>
    public byte[]? error { get; private set; }
    public bool isBreak { get; private set; }
    public bool isDone { get; private set; }
    public WebTaskResult Result { get; private set; }
    public bool handled { get; private set; }
    object? IEnumerator.Current => null;

    public static WebTask<TRequest, TResponse> Send(TRequest request, WebTaskAttribute attributes)
    {
        var task = new WebTask<TRequest, TResponse>(request, attributes);
        WebQueue.defaultQueue!.Add(task);
        return task;
    }

    public WebTask<TRequest, TResponse> OnResponse(VoidCallback<TResponse> take) => With(WebCallbackBuilder<TRequest, TResponse>.Build(take));
    public WebTask<TRequest, TResponse> OnResponse(VoidCallbackWithError<TResponse> take) => With(WebCallbackBuilder<TRequest, TResponse>.Build(take));
    public WebTask<TRequest, TResponse> OnResponse(YieldCallback<TResponse> take) => With(WebCallbackBuilder<TRequest, TResponse>.Build(take));
    public WebTask<TRequest, TResponse> OnResponse(YieldCallbackWithError<TResponse> take) => With(WebCallbackBuilder<TRequest, TResponse>.Build(take));

    /// <summary>Names failures that the sender deals with itself.</summary>
    public WebTask<TRequest, TResponse> SetAcceptResults(WebTaskResult results)
    {
        acceptResults = results;
        return this;
    }

    public bool IsAcceptResult(WebTaskResult result) => (result & acceptResults) != 0;
    public bool HasAttributes(WebTaskAttribute wanted) => (attributes & wanted) == wanted;
    public Type GetRequestType() => typeof(TRequest);
    public WebInternalTask? GetInternalTask() => internalTask;

    public void OnStart()
    {
        internalTask = WebInternalTask<TRequest, TResponse>.Create(Request);
        internalTask.OnStart();
    }

    public IEnumerator Run() => internalTask!.Run();

    public void OnFinish()
    {
        var done = internalTask!;
        done.OnFinish();
        (Response, ErrorResponse, error) = (done.Response, done.ErrorResponse, done.error);
        (isBreak, isDone, Result) = (done.isBreak, done.isDone, done.Result);
        internalTask = null;
        if (callback is not null) handled = Answered(callback);
    }

    /// <summary>Sends the request again, before all that wait. Does nothing while it is under way.</summary>
    public void Retry()
    {
        if (internalTask is not null) return;
        Reset();
        attributes |= WebTaskAttribute.Interrupt;
        WebQueue.defaultQueue!.Add(this);
        WebQueue.defaultQueue.Pause(false);
    }

    public void Break() => internalTask?.Break();

    public void Reset()
    {
        (Response, ErrorResponse, error) = (null, null, null);
        isBreak = false;
        isDone = false;
        handled = false;
        Result = WebTaskResult.None;
    }

    bool IEnumerator.MoveNext() => !isDone;

    public static WebTaskResult GetTaskResult(WebInternalResponse response) => response.StatusCode switch
    {
        0 => WebTaskResult.ServerError,
        >= 200 and <= 299 => WebTaskResult.Success,
        401 when Session.DefaultSession?.CanRefreshToken(typeof(TRequest)) != true => WebTaskResult.InvalidDeviceError,
        401 => string.Equals(Text(response.Payload), "EXPIRED TOKEN", StringComparison.OrdinalIgnoreCase)
            ? WebTaskResult.InternalExpiredTokenError
            : WebTaskResult.ExpiredSessionError,
        471 => WebTaskResult.UpdateApplication,
        472 => WebTaskResult.UpdateResource,
        479 => WebTaskResult.Maintenance,
        498 => WebTaskResult.Interrupt,
        499 => WebTaskResult.MustErrorHandle,
        >= 500 and <= 599 => WebTaskResult.ServerError,
        _ => WebTaskResult.UnknownError,
    };

    public static WebTaskResult TryGetResponse(TRequest request, WebInternalResponse answer, out TResponse? response, out IErrorResponse? error)
    {
        (response, error) = (null, null);
        try
        {
            var result = request.InquireResult(GetTaskResult(answer), answer);
            if (ReferenceEquals(answer.Payload, WebInternalResponse.RETRY_FOR_CHECK_MENTE_FLAG)) return WebTaskResult.InternalCheckMaintenance;
            if (result == WebTaskResult.Maintenance) WebQueueListener.ErrorPayload = answer.Payload;
            if (result == WebTaskResult.MustErrorHandle) error = AssemblySupport.CreateInstance<IErrorResponse>(request.GetErrorResponseType(), answer);
            if (result == WebTaskResult.Success)
            {
                response = typeof(TResponse).GetConstructor([typeof(WebInternalResponse)]) is null
                    ? AssemblySupport.CreateInstance<TResponse>([answer.Payload])
                    : AssemblySupport.CreateInstance<TResponse>([answer]);
            }
            return result;
        }
        catch (Exception e) when (e is not MissingMethodException)
        {
            WebQueueListener.ErrorPayload = answer.Payload;
            EngineLog.Error($"<{typeof(TRequest)}, {typeof(TResponse)}>: {Text(answer.Payload)}");
            EngineLog.Info((e.InnerException ?? e).ToString());
            return WebTaskResult.ParseError;
        }
    }

    /// <summary>A callback that fails must not end the queue, which runs it.</summary>
    private bool Answered(WebCallbackBuilder<TRequest, TResponse>.WebCallback taker)
    {
        try
        {
            return taker.OnCallback(this);
        }
        catch (Exception e)
        {
            EngineLog.Exception(e);
            return true;
        }
    }

    private static string Text(byte[]? payload) => System.Text.Encoding.UTF8.GetString(payload ?? []);

    private WebTask<TRequest, TResponse> With(WebCallbackBuilder<TRequest, TResponse>.WebCallback built)
    {
        callback = built;
        return this;
    }
}
