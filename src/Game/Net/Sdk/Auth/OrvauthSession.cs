/*
 * Holds the account service's view of one environment: keys come from the account manager, and the
 * access token lives in memory. A refresh runs as a coroutine that registers the device if it has
 * no id, stores the new id, then fetches a token with it. Subclasses can replace the keys' source
 * and the token request while keeping Fetch, which writes AccessToken.
 */
using System.Collections;
using System.Globalization;
using Engine;
using Vrn.Device;
using Vrn.DOM.MiniJSON;
using Vrn.Network;
using AccessTokenRequest = Vrn.Auth.Orvauth.Orvauth.API.Request.AccessToken;
using RegisterRequest = Vrn.Auth.Orvauth.Orvauth.API.Request.Register;

namespace Vrn.Auth.Orvauth.Orvauth;

/// <summary>The session with the maker's account service: registers the device when it is new, then fetches tokens.</summary>
public partial class Session(string envName, IAccountManager accountManager) : ISession
{
    /// <summary>
    /// Shared by all sessions, as it describes the machine and not the account. It is built at the
    /// first use.
    /// </summary>
    private static string? userAgentCache;

    public string EnvName { get; } = envName;
    public string? AccessToken { get; protected set; }
    /// <summary>
    /// Asks the account manager at each read, so an id stored during a refresh is visible at once.
    /// </summary>
    public virtual string? DeviceID => accountManager.GetDeviceId(EnvName);
    public virtual string? SecretKey => accountManager.GetSecretKey(EnvName);
    public virtual string UserAgent => userAgentCache ??= Describe();

    public void DeleteAuthKeys() => accountManager.Remove(EnvName);

    /// <summary>
    /// The token request is excluded because a refresh runs that very request; allowing it would
    /// make a failed refresh ask for another.
    /// </summary>
    public virtual bool CanRefreshToken(Type requestType) => requestType != typeof(AccessTokenRequest);

    public virtual IRefreshTokenTask GetRefreshTokenTask() => new RefreshTokenTask(this);

    /// <summary>
    /// Memory is divided by 1000, not 1024: 4096 becomes "4.096GB". The invariant culture keeps the
    /// decimal point on systems that write a comma.
    /// </summary>
    private static string Describe() => Json.Serialize(new Dictionary<string, object?>
    {
        ["device_model"] = DeviceInfo.DeviceModel,
        ["device_vendor"] = DeviceInfo.DeviceVendor,
        ["os_info"] = DeviceInfo.OperatingSystem,
        ["cpu_info"] = DeviceInfo.ProcessorType,
        ["memory_size"] = (DeviceFacts.MemoryMb / 1000.0).ToString(CultureInfo.InvariantCulture) + "GB",
    });

    protected class RefreshTokenTask(Session session) : IRefreshTokenTask
    {
        public WebTaskResult Result { get; private set; }
        /// <summary>
        /// Turns true only once a token is stored. After a failure it stays false, and Result tells
        /// the reason.
        /// </summary>
        public bool isDone { get; private set; }

        public void OnStart()
        {
        }

        public void OnFinish()
        {
        }

        public virtual IEnumerator Run()
        {
            // Only null counts as unregistered. A device with an id goes straight to the token
            // request.
            if (session.DeviceID is null)
            {
                var register = WebInternalTask<RegisterRequest, API.Response.Register>.Create(
                    new RegisterRequest(session.SecretKey) { Idfa = Device.Instance.IDFA, Idfv = Device.Instance.ID });
                register.OnStart();
                yield return register.Run();
                // Without an id there is no point in asking for a token, so the failure of
                // registering becomes the result of the whole refresh.
                if (register.Result != WebTaskResult.Success)
                {
                    Result = register.Result;
                    yield break;
                }
                session.SetDeviceId(register.Response!.DeviceId);
            }
            // Reads DeviceID again, which now includes an id stored just above.
            yield return Fetch(new AccessTokenRequest(session.SecretKey, session.DeviceID) { Idfa = Device.Instance.IDFA, Idfv = Device.Instance.ID });
        }

        /// <summary>Asks for the token in one service's way.</summary>
        protected IEnumerator Fetch<TRequest>(TRequest request) where TRequest : Request<TRequest, API.Response.AccessToken>
        {
            var token = WebInternalTask<TRequest, API.Response.AccessToken>.Create(request);
            token.OnStart();
            yield return token.Run();
            Result = token.Result;
            // A failed fetch leaves the previous AccessToken in place.
            if (Result != WebTaskResult.Success) yield break;
            session.AccessToken = token.Response!.Token;
            isDone = true;
        }
    }

    private void SetDeviceId(string id) => accountManager.SetDeviceId(EnvName, id);
}
