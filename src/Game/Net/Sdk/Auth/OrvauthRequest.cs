/*
 * Gives the account service's calls their common envelope and reads their answers. GetPayload
 * builds the outgoing JSON from a subclass's GetParameters, and InquireResult turns a good status
 * with an error flag into a failure. Response types then take their values out through Parse.
 */
using Vrn.DOM.Json;
using Vrn.DOM.MiniJSON;
using Vrn.Network;
using Vrn.Network.Encoding;

namespace Vrn.Auth.Orvauth.Orvauth.API.Generic;

/// <summary>Base of the calls to the account service: one envelope, and errors that come with a good status.</summary>
public abstract class OrvauthRequest<TRequest, TResponse> : Request<TRequest, TResponse>
    where TRequest : OrvauthRequest<TRequest, TResponse>
    where TResponse : class
{
    private const string Browser = "Mozilla/5.0 (Linux; U; Android 4.3; ja-jp; Nexus 7 Build/JSS15Q) AppleWebKit/534.30 (KHTML, like Gecko) " +
        "Version/4.0 Safari/534.30";

    /// <summary>
    /// Empty while no environment is configured, which leaves just the path that a subclass adds.
    /// </summary>
    protected static string Prefix => SDK.Configuration.Env?.AuthApiPrefix ?? "";

    public override string GetMethod() => "POST";

    public override byte[]? GetPayload()
    {
        CustomHeaders.SetCustomHeader("User-Agent", Browser);
        var parameters = GetParameters() ?? [];
        // Written after GetParameters, so it overrides whatever a subclass put under "udid".
        parameters["udid"] = "";
        var envelope = new Dictionary<string, object?> { ["ticket"] = "0", ["access_token"] = "" };
        if (IsParameterUseParam()) envelope["param"] = parameters;
        else foreach (var (key, value) in parameters) envelope[key] = value;
        return Seal(Json.Serialize(envelope));
    }

    public override WebTaskResult InquireResult(WebTaskResult result, WebInternalResponse response)
    {
        // Another status or a body that is not JSON keeps the result already found, without
        // parsing.
        if (response.StatusCode != 200 || !IsJson(response)) return result;
        using var document = Document.Parse(response.Payload ?? []);
        return document.Root.GetValueByPointer("/is_error", false) ? WebTaskResult.MustErrorHandle : result;
    }

    protected static bool IsJson(WebInternalResponse response) =>
        response.ContentType is ContentType.ApplicationJson or ContentType.ApplicationOctetStream_Json_AES;

    protected override EncryptionHelper.KeyType KeyOf(string path) =>
        EncryptionHelper.KeyTypeOf(path);
}

public abstract class OrvauthResponse<T> : Response<T>
{
    /// <summary>Reads something from the answer's body, wherever that lies.</summary>
    protected static R Parse<R>(WebInternalResponse response, Func<Value, R> read)
    {
        using var document = Document.Parse(response.Payload ?? []);
        var root = document.Root;
        // Both {"body":{"device_id":"7"}} and {"device_id":"7"} yield "7" for that member. The
        // document is disposed on return, so the reader must return a finished value, not a Value
        // that still points into it.
        return read(root.IsObject() && root.GetObject().TryGetValue("body", out Value body) ? body : root);
    }
}
