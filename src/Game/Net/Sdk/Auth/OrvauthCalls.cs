/*
 * Defines the calls to the account service and their answers. A request names its path and
 * parameters, and OrvauthRequest.GetPayload wraps these in the envelope. The matching response
 * type reads its values from the answer while it is being constructed. Session runs Register and
 * AccessToken to obtain a token, and the two e-mail calls to link an account. E-mail calls report
 * errors differently, so EmailRequest replaces both the envelope's shape and the check of the
 * result.
 */
using Vrn.Auth.Orvauth.Orvauth.API.Generic;
using Vrn.Network;

namespace Vrn.Auth.Orvauth.Orvauth.API.Request
{
    /// <summary>
    /// Sent by the session's refresh task when no device id is stored yet. The id in the answer
    /// then goes into the access token request.
    /// </summary>
    public sealed class Register(string? secretKey) : OrvauthRequest<Register, Response.Register>
    {
        /// <summary>
        /// Set these before the request is sent, because GetParameters reads them when the payload
        /// is built.
        /// </summary>
        public string? Idfv, Idfa;

        public override string GetPath() => Prefix + "/register";
        public override Dictionary<string, object?> GetParameters() =>
            new() { ["udid"] = "", ["secret_key"] = secretKey, ["idfv"] = Idfv, ["idfa"] = Idfa };
    }

    /// <summary>
    /// Needs the id that Register brought, together with the same secret key. The token in the
    /// answer is what later requests carry.
    /// </summary>
    public sealed class AccessToken(string? secretKey, string? deviceId) : OrvauthRequest<AccessToken, Response.AccessToken>
    {
        public string? Idfv, Idfa;

        public override string GetPath() => Prefix + "/accesstoken";
        public override Dictionary<string, object?> GetParameters() =>
            new() { ["secret_key"] = secretKey, ["device_id"] = deviceId, ["idfv"] = Idfv, ["idfa"] = Idfa };
    }

    /// <summary>Only the answer's status counts.</summary>
    public sealed class AccessTokenVerify : OrvauthRequest<AccessTokenVerify, Response.AccessTokenVerify>
    {
        /// <summary>
        /// There are no parameters to add here. GetPayload copes with a null table by starting from
        /// an empty one.
        /// </summary>
        public override string GetPath() => Prefix + "/v2/accesstoken/verify";
    }

    public sealed class Passcode(string? secretKey, string? deviceId) : OrvauthRequest<Passcode, Response.Passcode>
    {
        public override string GetPath() => Prefix + "/passcode";
        public override Dictionary<string, object?> GetParameters() => new() { ["secret_key"] = secretKey, ["device_id"] = deviceId };
    }

    /// <summary>
    /// Sends the passcode along with this device's own key and id. The answer names the old device
    /// id.
    /// </summary>
    public sealed class Migrate(string passcode, string? secretKey, string? deviceId) : OrvauthRequest<Migrate, Response.Migrate>
    {
        public override string GetPath() => Prefix + "/migrate";
        public override Dictionary<string, object?> GetParameters() =>
            new() { ["passcode"] = passcode, ["secret_key"] = secretKey, ["device_id"] = deviceId };
    }

    /// <summary>Calls with an e-mail address tell errors by the status 400, and send their parameters without "param".</summary>
    public abstract class EmailRequest<TRequest, TResponse> : OrvauthRequest<TRequest, TResponse>
        where TRequest : EmailRequest<TRequest, TResponse>
        where TResponse : class
    {
        /// <summary>
        /// Puts the parameters at the top level of the envelope, beside "ticket" and
        /// "access_token", so a parameter with one of those names would replace the envelope's
        /// value.
        /// </summary>
        public override bool IsParameterUseParam() => false;
        public override Type GetErrorResponseType() => typeof(Response.ErrorResponse);
        /// <summary>
        /// Takes the place of the base class's "is_error" check, which looks at status 200 only. A
        /// 400 with a JSON body such as {"code":"002"} becomes MustErrorHandle, so that its code
        /// can be read. A 400 with an empty or missing body has nothing to read and keeps the
        /// result it came with.
        /// </summary>
        public override WebTaskResult InquireResult(WebTaskResult result, WebInternalResponse response) =>
            response is { StatusCode: 400, Payload.Length: > 0 } && IsJson(response) ? WebTaskResult.MustErrorHandle : result;
    }

    /// <summary>
    /// Sends the current device id and secret key, which tell the service whose account gets the
    /// address. The e-mail session method passes both in from the session.
    /// </summary>
    public sealed class RegisterEmailAddressAndPassword(string? deviceId, string? secretKey, string emailAddress, string password)
        : EmailRequest<RegisterEmailAddressAndPassword, Response.RegisterEmailAddressAndPassword>
    {
        public bool DisableValidationEmail;

        public override string GetPath() => "/auth/email/register";
        public override Dictionary<string, object?> GetParameters() => new()
        {
            ["email"] = emailAddress,
            ["password"] = password,
            ["disable_validation_email"] = DisableValidationEmail,
            ["device_id"] = deviceId,
            ["secret_key"] = secretKey,
        };
    }

    /// <summary>
    /// Carries neither device id nor secret key: the address and password identify the account, and
    /// the answer brings the keys.
    /// </summary>
    public sealed class AddDeviceWithEmailAddressAndPassword(string emailAddress, string password)
        : EmailRequest<AddDeviceWithEmailAddressAndPassword, Response.AddDeviceWithEmailAddressAndPassword>
    {
        public string? Idfv;

        public override string GetPath() => "/auth/email/device";
        public override Dictionary<string, object?> GetParameters() => new() { ["email"] = emailAddress, ["password"] = password, ["idfv"] = Idfv };
    }
}

namespace Vrn.Auth.Orvauth.Orvauth.API.Response
{
    public sealed class Register(WebInternalResponse response) : OrvauthResponse<Register>
    {
        public string DeviceId { get; } = Parse(response, static root => root["device_id"].ToString());
    }

    /// <summary>
    /// Also the answer type of the launcher session's token request, since RefreshTokenTask.Fetch
    /// accepts only requests that are answered with it.
    /// </summary>
    public sealed class AccessToken(WebInternalResponse response) : OrvauthResponse<AccessToken>
    {
        /// <summary>
        /// Each property parses the payload anew and takes its value out before the document is
        /// disposed.
        /// </summary>
        public string Token { get; } = Parse(response, static root => root["access_token"].ToString());
        public long ExpiresIn { get; } = Parse(response, static root => root["expires_in"].ToLong());
    }

    public sealed class AccessTokenVerify(WebInternalResponse response) : OrvauthResponse<AccessTokenVerify>
    {
        /// <summary>
        /// Comes straight from the response without parsing, so the body may be empty or something
        /// other than JSON.
        /// </summary>
        public int StatusCode { get; } = response.StatusCode;
    }

    public sealed class Passcode(WebInternalResponse response) : OrvauthResponse<Passcode>
    {
        public string Code { get; } = Parse(response, static root => root["passcode"].ToString());
        public long ExpiresIn { get; } = Parse(response, static root => root["expires_in"].ToLong());
    }

    public sealed class Migrate(WebInternalResponse response) : OrvauthResponse<Migrate>
    {
        public string OldDeviceId { get; } = Parse(response, static root => root["old_device_id"].ToString());
    }

    public sealed class RegisterEmailAddressAndPassword(WebInternalResponse response) : OrvauthResponse<RegisterEmailAddressAndPassword>
    {
        public bool IsSuccess { get; } = Parse(response, static root => root["is_succeeded"].ToBool());
    }

    /// <summary>
    /// The two values belong together. Session hands them to the account manager as one pair,
    /// replacing what this device used before.
    /// </summary>
    public sealed class AddDeviceWithEmailAddressAndPassword(WebInternalResponse response) : OrvauthResponse<AddDeviceWithEmailAddressAndPassword>
    {
        public string DeviceId { get; } = Parse(response, static root => root["device_id"].ToString());
        public string SecretKey { get; } = Parse(response, static root => root["secret_key"].ToString());
    }

    public sealed class AddDevice(WebInternalResponse response) : OrvauthResponse<AddDevice>
    {
        public bool IsSucceeded { get; } = Parse(response, static root => root["is_succeeded"].ToBool());
    }

    public sealed class ErrorResponse : Network.ErrorResponse
    {
        /// <summary>
        /// The base constructor runs first and may have set ErrorCode already. A "/code" in the
        /// body takes precedence; without a body or that member, the earlier value stays. Session
        /// compares these codes as text, so "002" must keep its zeros.
        /// </summary>
        public ErrorResponse(WebInternalResponse response) : base(response) =>
            ErrorCode = data?.Root.GetValueByPointer("/code", (string?)null) ?? ErrorCode;
    }
}
