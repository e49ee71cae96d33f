/*
 * Wraps callbacks of twelve shapes into one WebCallback, so that a finished task can be offered to
 * any of them in the same way. The shape of the delegate picks the overload of Build, which fixes
 * the accepted results and a lambda that pulls the arguments out of the task. OnCallback later
 * tests the task's result against that mask and runs the lambda. Plain callbacks are called
 * directly, iterators are started on RootObject, and returned values go to a given action.
 */
using System.Collections;
using Engine;
using Vrn.Core;

namespace Vrn.Network;

public delegate void VoidCallback<in TResponse>(TResponse response);
public delegate void VoidCallback<in TRequest, in TResponse>(TRequest request, TResponse response);
public delegate void VoidCallbackWithError<in TResponse>(TResponse? response, IErrorResponse? error);
public delegate void VoidCallbackWithError<in TRequest, in TResponse>(TRequest request, TResponse? response, IErrorResponse? error);
public delegate IEnumerator YieldCallback<in TResponse>(TResponse response);
public delegate IEnumerator YieldCallback<in TRequest, in TResponse>(TRequest request, TResponse response);
public delegate IEnumerator YieldCallbackWithError<in TResponse>(TResponse? response, IErrorResponse? error);
public delegate IEnumerator YieldCallbackWithError<in TRequest, in TResponse>(TRequest request, TResponse? response, IErrorResponse? error);
public delegate R ReturnCallback<in TResponse, out R>(TResponse response);
public delegate R ReturnCallback<in TRequest, in TResponse, out R>(TRequest request, TResponse response);
public delegate R ReturnCallbackWithError<in TResponse, out R>(TResponse? response, IErrorResponse? error);
public delegate R ReturnCallbackWithError<in TRequest, in TResponse, out R>(TRequest request, TResponse? response, IErrorResponse? error);

/// <summary>Makes one kind of callback out of all. Those without an error argument take successes only.</summary>
public static class WebCallbackBuilder<TRequest, TResponse>
    where TRequest : Request<TRequest, TResponse>
    where TResponse : class
{
    /// <summary>
    /// Masks of result bits. OrError adds MustErrorHandle to Success, so a callback with an error
    /// argument is offered both outcomes.
    /// </summary>
    private const WebTaskResult Success = WebTaskResult.Success, OrError = WebTaskResult.Success | WebTaskResult.MustErrorHandle;

    public delegate void Callback(WebTask<TRequest, TResponse> task);

    /// <summary>
    /// The lambda runs only after OnCallback has found the Success bit, which is why Response is
    /// taken as present here.
    /// </summary>
    public static WebCallback Build(VoidCallback<TResponse> user) => new(Success, user, t => user(t.Response!));
    public static WebCallback Build(VoidCallback<TRequest, TResponse> user) => new(Success, user, t => user(t.Request, t.Response!));
    /// <summary>
    /// Response and error are passed as they stand and either may be null, so the callback has to
    /// check before it uses them.
    /// </summary>
    public static WebCallback Build(VoidCallbackWithError<TResponse> user) => new(OrError, user, t => user(t.Response, t.ErrorResponse));
    public static WebCallback Build(VoidCallbackWithError<TRequest, TResponse> user) => new(OrError, user, t => user(t.Request, t.Response, t.ErrorResponse));
    /// <summary>
    /// Calling an iterator method only makes its enumerator; without Run none of its body would
    /// execute.
    /// </summary>
    public static WebCallback Build(YieldCallback<TResponse> user) => new(Success, user, t => Run(user(t.Response!)));
    public static WebCallback Build(YieldCallback<TRequest, TResponse> user) => new(Success, user, t => Run(user(t.Request, t.Response!)));
    public static WebCallback Build(YieldCallbackWithError<TResponse> user) => new(OrError, user, t => Run(user(t.Response, t.ErrorResponse)));
    public static WebCallback Build(YieldCallbackWithError<TRequest, TResponse> user) => new(OrError, user, t => Run(user(t.Request, t.Response, t.ErrorResponse)));
    /// <summary>
    /// If user throws, send is not called.
    /// </summary>
    public static WebCallback Build<R>(ReturnCallback<TResponse, R> user, Action<R> send) => new(Success, user, t => send(user(t.Response!)));
    public static WebCallback Build<R>(ReturnCallback<TRequest, TResponse, R> user, Action<R> send) => new(Success, user, t => send(user(t.Request, t.Response!)));
    public static WebCallback Build<R>(ReturnCallbackWithError<TResponse, R> user, Action<R> send) => new(OrError, user, t => send(user(t.Response, t.ErrorResponse)));
    public static WebCallback Build<R>(ReturnCallbackWithError<TRequest, TResponse, R> user, Action<R> send) => new(OrError, user, t => send(user(t.Request, t.Response, t.ErrorResponse)));

    private static void Run(IEnumerator steps) => RootObject.Instance.StartTask(steps);

    /// <summary>A callback with the results that it takes. One that belongs to a component is not called once that is gone or off.</summary>
    public sealed class WebCallback(WebTaskResult acceptResults, Delegate user, Callback invoke)
    {
        /// <summary>
        /// Tells whether the result was of an accepted kind, not whether user ran: for a component
        /// that is gone it is still true.
        /// </summary>
        public bool OnCallback(WebTask<TRequest, TResponse> task)
        {
            // One shared bit is enough. A result of None has no bits and is refused by either
            // mask.
            if ((task.Result & acceptResults) == 0) return false;
            // A component's own method has that component as its target. A static method has none
            // and a lambda that captures locals has a closure object, so those are called without
            // the check.
            if (user.Target is not Component behaviour || behaviour.Exists() && behaviour.Enabled) invoke(task);
            return true;
        }
    }
}
