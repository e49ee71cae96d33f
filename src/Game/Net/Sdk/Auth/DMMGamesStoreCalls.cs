/*
 * Builds the account calls that go through the store's proxy. ProxyRequest holds what they share:
 * POST, no encryption, the host, and the viewer id and one-time token among the parameters. Each
 * derived class hands its path and its further parameters to that constructor, and names the type
 * of its answer.
 */
using Vrn.Auth.Orvauth.Orvauth.API.Generic;
using Vrn.Auth.Orvauth.Orvauth.API.Response;
using Vrn.Network;

// The store's proxy stands before the account service. Its calls name the player as the launcher named them to the game.
namespace Vrn.Auth.Orvauth.DMMGamesStore.API.Request;

public abstract class ProxyRequest<TRequest, TResponse>(string path, int viewerId, string? onetimeToken, Dictionary<string, object?> more) : Request<TRequest, TResponse>
    where TRequest : ProxyRequest<TRequest, TResponse> where TResponse : class
{
    /// <summary>
    /// Static because the derived classes build their paths in the arguments to the base
    /// constructor, where no instance member can be used. The name is therefore read when a request
    /// is created, whereas GetHost reads its address when called.
    /// </summary>
    protected static string App => SDK.Configuration.AppName;

    /// <summary>The proxy doesn't know the game's keys.</summary>
    public override bool IsUseEncryption => CustomHeaders.IsUseEncryption = false;

    public override string GetMethod() => "POST";

    /// <summary>Where no service of its own is named, the game's server does its work.</summary>
    public override string GetHost() => SDK.Configuration.Env?.CorebeaconUrl is { Length: > 0 } service ? service : base.GetHost();

    public override string GetPath() => path;

    public override Dictionary<string, object?> GetParameters()
    {
        var parameters = new Dictionary<string, object?> { ["dmm_viewer_id"] = viewerId, ["dmm_onetime_token"] = onetimeToken };
        // Add throws on a name that is already there, so a call can't replace the viewer id or the
        // token by accident.
        foreach (var (name, value) in more) parameters.Add(name, value);
        return parameters;
    }
}

public sealed class AccessToken(int viewerId, string? onetimeToken)
    : ProxyRequest<AccessToken, Orvauth.API.Response.AccessToken>($"/dmm-auth-proxy/{App}/get_access_token", viewerId, onetimeToken, new() { ["udid"] = "", ["idfa"] = "", ["idfv"] = "" });

/// <summary>Keeps the launcher's token alive.</summary>
public sealed class UpdateOnetimeToken(int viewerId, string? onetimeToken)
    : ProxyRequest<UpdateOnetimeToken, UpdateOnetimeTokenResponse>($"/dmm-auth-proxy/{App}/update_onetime_token", viewerId, onetimeToken, []);

/// <summary>
/// Made from the raw response and keeps only its status code, so a caller judges the renewal by
/// that number.
/// </summary>
public sealed class UpdateOnetimeTokenResponse(WebInternalResponse response) : OrvauthResponse<UpdateOnetimeTokenResponse>
{
    public int StatusCode { get; } = response.StatusCode;
}

public sealed class RegisterEmailAddressAndPassword(int viewerId, string? onetimeToken, string email, string password, bool disableValidationEmail)
    : ProxyRequest<RegisterEmailAddressAndPassword, AddDevice>($"/dmm-auth-proxy/{App}/register", viewerId, onetimeToken, new()
    {
        ["email"] = email, ["password"] = password, ["disable_validation_email"] = disableValidationEmail,
    })
{
    // Registering and adding a device name their own type for an error answer; the two token calls
    // keep the inherited one.
    public override Type GetErrorResponseType() => typeof(Orvauth.API.Response.ErrorResponse);
}

/// <summary>
/// Answers with the same type as registering, but sends an empty "idfv" where that sends
/// "disable_validation_email".
/// </summary>
public sealed class AddDeviceWithEmailAddressAndPassword(int viewerId, string? onetimeToken, string email, string password)
    : ProxyRequest<AddDeviceWithEmailAddressAndPassword, AddDevice>($"/dmm-auth-proxy/{App}/add_device", viewerId, onetimeToken, new()
    {
        ["email"] = email, ["password"] = password, ["idfv"] = "",
    })
{
    public override Type GetErrorResponseType() => typeof(Orvauth.API.Response.ErrorResponse);
}
