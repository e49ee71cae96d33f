using VIDA;
using Vrn.DOM.MiniJSON;
using Vrn.Network.Encoding;
using Vrn.Network.Parser;

namespace Vrn.Network;

public sealed class RequestException(string message) : Exception(message);

/// <summary>
/// A typed request. A class that derives from it names a path and a method, and adds its parameters as members of itself or
/// returns them from <see cref="GetParameters"/>.
/// </summary>
public abstract class Request<TRequest, TResponse> : ApiObject
    where TRequest : Request<TRequest, TResponse>
    where TResponse : class
{
    private readonly string requestId;
    private WebTask<TRequest, TResponse>? task;

    protected Request(string? id = null)
    {
        requestId = id ?? Guid.NewGuid().ToString("N");
        CustomHeaders = new CustomHeaders(requestId);
    }

    public CustomHeaders CustomHeaders { get; }

    /// <summary>The body before it was encrypted.</summary>
    public byte[]? UnencryptedPayload { get; set; }

    public bool isDone => task?.isDone == true;

    /// <summary>Only our own server is sent encrypted bodies, and none while it is asked whether it is under maintenance.</summary>
    public virtual bool IsUseEncryption
    {
        get
        {
            bool use = GameUtility.Config_UseEncryption && !VIDA.Network.MenteCheckFlag &&
                (SDK.Configuration.Env?.ServerUrl is not { Length: > 0 } own || GetUrl().StartsWith(own, StringComparison.Ordinal));
            CustomHeaders.IsUseEncryption = use;
            return use;
        }
    }

    public string GetRequestID() => requestId;
    public virtual string GetHost() => SDK.Configuration.Env?.ServerUrl ?? "";
    public virtual string GetUrl() => GetHost() + GetPath();
    public abstract string GetPath();
    public abstract string GetMethod();

    /// <summary>Parameters that are sent instead of the request's own members.</summary>
    public virtual Dictionary<string, object?>? GetParameters() => null;

    public virtual bool IsParameterUseParam() => true;

    public virtual byte[]? GetPayload()
    {
        object? parameters = (object?)GetParameters() ?? DOM.FastJSON.Json.Deserialize((DOM.Generic.Value)this);
        return Seal(Json.Serialize(parameters));
    }

    public virtual Type GetErrorResponseType() => typeof(ErrorResponse);

    /// <summary>Lets a request read a result of its own out of the answer.</summary>
    public virtual WebTaskResult InquireResult(WebTaskResult result, WebInternalResponse response) => result;

    public WebTask<TRequest, TResponse> ToWebTask(WebTaskAttribute attributes) => task = WebTask<TRequest, TResponse>.Send((TRequest)this, attributes);
    public WebTask<TRequest, TResponse> Send() => ToWebTask(WebTaskAttribute.Reliable | WebTaskAttribute.Parallel);

    /// <summary>Sends it beside everything else, unseen and without asking how it ended.</summary>
    public WebTask<TRequest, TResponse> Cast() => ToWebTask(WebTaskAttribute.Silent | WebTaskAttribute.Parallel);
    public WebTask<TRequest, TResponse> SerialSend() => ToWebTask(WebTaskAttribute.Reliable);

    public TResponse? GetResponse() => Done().Response;
    public IErrorResponse? GetError() => Done().ErrorResponse;
    public WebTaskResult GetResult() => Done().Result;
    public void Retry() => task?.Retry();

    /// <summary>Keeps the plain body and returns it as it is to be sent.</summary>
    protected byte[] Seal(string json)
    {
        UnencryptedPayload = System.Text.Encoding.UTF8.GetBytes(json);
        return GetPath() == "/chkver2" || !IsUseEncryption
            ? UnencryptedPayload
            : EncryptionHelper.Encrypt(KeyOf(GetPath()), UnencryptedPayload, GetPath())!;
    }

    protected virtual EncryptionHelper.KeyType KeyOf(string path) =>
        path.StartsWith("/charge", StringComparison.Ordinal) ? EncryptionHelper.KeyType.DLC : EncryptionHelper.KeyType.APP;

    private WebTask<TRequest, TResponse> Done() => isDone ? task! : throw new RequestException("Still processing this request.");
}
