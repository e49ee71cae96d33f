/*
 * Signs in a player whom the launcher named, using the Device's viewer id and one-time token. The
 * constructor starts KeepOnetimeToken, which renews that token in the background until a final
 * refusal. Access tokens come through the base class: RefreshTokenTask picks the request, then
 * Fetch runs it and stores the answer. The e-mail calls send their own requests but share the base
 * class's reading of errors.
 */
using System.Collections;
using Engine;
using Vrn.Auth.Orvauth.DMMGamesStore.API.Request;
using Vrn.Core;
using Vrn.Device;
using Vrn.Network;

namespace Vrn.Auth.Orvauth.DMMGamesStore;

/// <summary>The session of a player whom a store's launcher has named. There is nothing to register: that name is the device's, too.</summary>
public sealed class Session : Orvauth.Session
{
    private const float KeepSeconds = 1800, RetrySeconds = 30;
    /// <summary>
    /// Results after which KeepOnetimeToken gives up. Any other failure leads to another try.
    /// </summary>
    private const WebTaskResult Final = WebTaskResult.ExpiredSessionError | WebTaskResult.InvalidDeviceError;

    private readonly Device device;

    public Session(string envName, IAccountManager accountManager, Device device) : base(envName, accountManager)
    {
        this.device = device;
        RootObject.Instance.StartTask(KeepOnetimeToken());
    }

    public override string DeviceID => device.ViewerId.ToString(System.Globalization.CultureInfo.InvariantCulture);

    /// <summary>
    /// Both excluded requests present the one-time token itself. An access token request that could
    /// ask for a new access token would set off another of its own kind.
    /// </summary>
    public override bool CanRefreshToken(Type requestType) => requestType != typeof(AccessToken) && requestType != typeof(UpdateOnetimeToken);

    public override IRefreshTokenTask GetRefreshTokenTask() => new RefreshTokenTask(this);

    public override IWebTask RegisterEmailAddressAndPassword(
        string emailAddress, string password, bool disableValidationEmail, Action<RegisterEmailAddressAndPasswordResult> done) =>
        new RegisterEmailAddressAndPassword(device.ViewerId, device.OnetimeToken, emailAddress, password, disableValidationEmail).Send()
            .OnResponse((_, error) => done(GetRegisterEmailAddressWithPasswordResult(error)));

    /// <summary>
    /// Unlike the base method, this stores no key pair on success: DeviceID stays the launcher's
    /// viewer id.
    /// </summary>
    public override IWebTask AddDeviceWithEmailAddressAndPassword(string emailAddress, string password, Action<AddDeviceWithEmailAddressAndPasswordResult> done) =>
        new AddDeviceWithEmailAddressAndPassword(device.ViewerId, device.OnetimeToken, emailAddress, password).Send()
            .OnResponse((_, error) => done(GetAddDeviceWithEmailAddressAndPassword(error)));

    private IEnumerator KeepOnetimeToken()
    {
        float pause = KeepSeconds;
        while (true)
        {
            yield return WaitFor.Seconds(pause);
            // Set ahead of the checks, so that a missing or paused queue and a failed call both
            // lead to a new try after 30 seconds. Success puts the pause back to 1800.
            pause = RetrySeconds;
            if (WebQueue.defaultQueue is not { isPause: false }) continue;
            var task = new UpdateOnetimeToken(device.ViewerId, device.OnetimeToken)
                .ToWebTask(WebTaskAttribute.Reliable | WebTaskAttribute.Silent | WebTaskAttribute.Parallel).SetAcceptResults(WebTaskResult.kAll & ~Final);
            while (!task.isDone) yield return null;
            if ((task.Result & Final) != 0) yield break;
            if (task.Result == WebTaskResult.Success) pause = KeepSeconds;
        }
    }

    private new sealed class RefreshTokenTask(Session session) : Orvauth.Session.RefreshTokenTask(session)
    {
        /// <summary>
        /// Replaces the base class's Run and with it the registering step, as DeviceID is never
        /// null here.
        /// </summary>
        public override IEnumerator Run() => Fetch(new AccessToken(session.device.ViewerId, session.device.OnetimeToken));
    }
}
