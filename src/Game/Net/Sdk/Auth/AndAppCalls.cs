using Vrn.Auth.Orvauth.Orvauth.API.Generic;

namespace Vrn.Auth.Orvauth.AndApp.API.Request;

/// <summary>Asks for the token of a player whom another platform's identity names.</summary>
public sealed class AccessToken(string idToken) : OrvauthRequest<AccessToken, Orvauth.API.Response.AccessToken>
{
    public override string GetUrl() => SDK.Configuration.Env?.CorebeaconUrl + GetPath();
    public override string GetPath() => $"/authp-andapp/{SDK.Configuration.AppName}/get_access_token";
    public override Dictionary<string, object?> GetParameters() => new() { ["andapp_idtoken"] = idToken, ["udid"] = "", ["idfa"] = "", ["idfv"] = "" };
}
