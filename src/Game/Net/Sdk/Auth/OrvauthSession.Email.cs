/*
 * Links an account to an e-mail address, or brings this device into an account that has one. Each
 * method sends its request, translates the error into a result code and passes that to the
 * caller's callback. Registering changes nothing stored here, while adding a device replaces the
 * stored key pair. The launcher's session overrides both methods but uses the same two
 * translations.
 */
using Vrn.Network;
using AddCode = Vrn.Auth.AddDeviceWithEmailAddressAndPasswordResultCode;
using AddDeviceRequest = Vrn.Auth.Orvauth.Orvauth.API.Request.AddDeviceWithEmailAddressAndPassword;
using RegisterCode = Vrn.Auth.RegisterEmailAddressAndPasswordResultCode;
using RegisterEmailRequest = Vrn.Auth.Orvauth.Orvauth.API.Request.RegisterEmailAddressAndPassword;

namespace Vrn.Auth.Orvauth.Orvauth;

public partial class Session
{
    /// <summary>Gives the account an address and a password, with which another device can take it over.</summary>
    public virtual IWebTask RegisterEmailAddressAndPassword(
        string emailAddress, string password, bool disableValidationEmail, Action<RegisterEmailAddressAndPasswordResult> done) =>
        new RegisterEmailRequest(DeviceID, SecretKey, emailAddress, password) { DisableValidationEmail = disableValidationEmail }.Send()
            .OnResponse((_, error) => done(GetRegisterEmailAddressWithPasswordResult(error)));

    /// <summary>Makes this device one of the account with that address. The service answers with the keys to use from then on.</summary>
    public virtual IWebTask AddDeviceWithEmailAddressAndPassword(string emailAddress, string password, Action<AddDeviceWithEmailAddressAndPasswordResult> done) =>
        new AddDeviceRequest(emailAddress, password) { Idfv = Device.Instance.ID }.Send().OnResponse((answer, error) =>
        {
            var result = GetAddDeviceWithEmailAddressAndPassword(error);
            // The result converts to true only for Success, which means there was no error, hence
            // the answer is taken as present. The pair is stored before the callback runs, so that
            // code called from there can already work with the new keys.
            if (result) accountManager.SetKeyPair(EnvName, answer!.SecretKey, answer.DeviceId);
            done(result);
        });

    /// <summary>
    /// The null check must stay first, since a missing error means success. Known codes win over
    /// the "reason" object, which is consulted only for other codes. If that names both members,
    /// the address is blamed: the unknown code "003" with a reason for "password" alone gives
    /// InvalidPassword.
    /// </summary>
    public static RegisterEmailAddressAndPasswordResult GetRegisterEmailAddressWithPasswordResult(IErrorResponse? error) => new(error?.ErrorCode switch
    {
        _ when error is null => RegisterCode.Success,
        "000" or "invalied_email" => RegisterCode.InvalidEmailAddress,
        "001" or "invalied_password" => RegisterCode.InvalidPassword,
        "002" or "duplicated_email" => RegisterCode.DuplicatedEmailAddress,
        _ when Blames(error, "email") => RegisterCode.InvalidEmailAddress,
        _ when Blames(error, "password") => RegisterCode.InvalidPassword,
        _ => RegisterCode.UnknownError,
    });

    /// <summary>
    /// The numbers overlap with those of registering but mean other things: "002" is a lock here
    /// and a duplicate address there. {"code":"002","expires_in":600,"trial_counter":5} gives
    /// Locked with 600 and 5, and a missing number counts as 0.
    /// </summary>
    public static AddDeviceWithEmailAddressAndPasswordResult GetAddDeviceWithEmailAddressAndPassword(IErrorResponse? error) => error?.ErrorCode switch
    {
        _ when error is null => new(AddCode.Success),
        "000" or "missing_device_id" => new(AddCode.MissingDeviceId),
        "001" or "missing_email_or_password" => new(AddCode.MissingEmailOrPassword),
        "002" or "locked" => new(AddCode.Locked, error.data?.Root.GetValueByPointer("/expires_in", 0) ?? 0, error.data?.Root.GetValueByPointer("/trial_counter", 0) ?? 0),
        _ when Blames(error, "email") || Blames(error, "password") => new(AddCode.MissingEmailOrPassword),
        _ => new(AddCode.UnknownError),
    };

    /// <summary>
    /// True when the error's "reason" is an object with that member, whatever the member's value.
    /// Missing data or a reason of another kind gives false.
    /// </summary>
    private static bool Blames(IErrorResponse error, string member) =>
        error.data is { } data && data.Root.IsObject() && data.Root.GetObject().TryGetValue("reason", out DOM.Json.Value reason) && reason.IsObject() && reason.GetObject().HasMember(member);
}
