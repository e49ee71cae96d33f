using AddDeviceRequest = Vrn.Auth.Orvauth.Orvauth.API.Request.AddDeviceWithEmailAddressAndPassword;

namespace Vrn.Auth.Orvauth.Orvauth;

public partial class Session
{
    /// <summary>Makes this device one of the account with that address. The service answers with the keys to use from then on.</summary>
    public virtual void AddDeviceWithEmailAddressAndPassword(string emailAddress, string password, Action<bool> done) =>
        new AddDeviceRequest(emailAddress, password) { Idfv = Device.Instance.ID }.Send().OnResponse((answer, error) =>
        {
            if (error is null) accountManager.SetKeyPair(EnvName, answer!.SecretKey, answer.DeviceId);
            done(error is null);
        });
}
