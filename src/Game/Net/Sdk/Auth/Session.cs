using System.Collections;
using Vrn.Device;
using Vrn.Network;

namespace Vrn.Auth;

/// <summary>Fetches a new access token. One task serves one run.</summary>
public interface IRefreshTokenTask : Tasks.ITask
{
    WebTaskResult Result { get; }
}

/// <summary>Who this installation is to the account service, and the token that its requests carry.</summary>
public interface ISession
{
    string? SecretKey { get; }
    string? DeviceID { get; }
    string? AccessToken { get; }
    string UserAgent { get; }
    void DeleteAuthKeys();

    /// <summary>Whether a refused request of this type may ask for a new token.</summary>
    bool CanRefreshToken(Type requestType);
    IRefreshTokenTask GetRefreshTokenTask();

    IWebTask RegisterEmailAddressAndPassword(string emailAddress, string password, bool disableValidationEmail, Action<RegisterEmailAddressAndPasswordResult> done);
    IWebTask AddDeviceWithEmailAddressAndPassword(string emailAddress, string password, Action<AddDeviceWithEmailAddressAndPasswordResult> done);
}

public static class Session
{
    public static ISession? DefaultSession { get; set; }

    public static void Init(string envName, IAccountManager accountManager) =>
        DefaultSession = Orvauth.DMMGamesStore.Device.Instance is { hasError: false } launched
            ? new Orvauth.DMMGamesStore.Session(envName, accountManager, launched)
            : new Orvauth.Orvauth.Session(envName, accountManager);
}

/// <summary>Tells the queue's observer that there is no new token. Retrying it lets the queue ask again.</summary>
public sealed class AuthDummyWebTask(WebTaskResult result) : IWebTask
{
    public bool handled => true;
    public WebTaskResult Result => result;
    public byte[]? error => null;
    public bool isDone => true;
    public bool isBreak => throw new NotSupportedException();
    public object Current => throw new NotSupportedException();

    public void Retry() => WebQueue.defaultQueue!.Pause(false);
    public bool IsAcceptResult(WebTaskResult wanted) => throw new NotSupportedException();
    public bool HasAttributes(WebTaskAttribute attributes) => throw new NotSupportedException();
    public WebInternalTask GetInternalTask() => throw new NotSupportedException();
    public Type GetRequestType() => throw new NotSupportedException();
    public void Break() => throw new NotSupportedException();
    public void OnStart() => throw new NotSupportedException();
    public IEnumerator Run() => throw new NotSupportedException();
    public void OnFinish() => throw new NotSupportedException();
    public bool MoveNext() => throw new NotSupportedException();
    public void Reset() => throw new NotSupportedException();
}
