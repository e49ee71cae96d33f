using Engine;
using VIDA;
using Vrn.DOM.Json;
using Vrn.Network;
using Vrn.Network.Encoding;

namespace Vrn.App.NetworkHelper;

/// <summary>
/// A request of the game as the SDK sends it. Its body is encoded each time it is sent, since the key holds the access token,
/// which may be new by then.
/// </summary>
public sealed class WebRequest : Request<WebRequest, WebResponse>
{
    private readonly string method, path;
    private readonly Func<byte[]?> payload;

    public WebRequest(string method, string path, byte[] unencryptedPayload, Func<byte[]?> payload, string? id = null) : base(id)
    {
        (this.method, this.path, this.payload) = (method, path, payload);
        UnencryptedPayload = unencryptedPayload;
    }

    public override string GetMethod() => method;
    public override string GetPath() => "/" + path;
    public override byte[]? GetPayload() => payload();
}

/// <summary>An answer to the game: its envelope is read, its body left to the one who asked.</summary>
public sealed class WebResponse : Response<WebResponse>
{
    public WebResponse(WebInternalResponse response) : this(response.Payload, response.ContentType, response.ContentEncoding)
    {
    }

    public WebResponse(byte[]? payload, ContentType contentType, ContentEncoding contentEncoding)
    {
        this.payload = payload;
        if (contentType is ContentType.ApplicationOctetStream_MessagePack or ContentType.ApplicationOctetStream_MessagePack_AES) ReadPacked(contentEncoding);
        else ReadText();
    }

    public byte[]? payload { get; }
    public VIDA.Network.EErrCode ErrorCode { get; private set; }
    public string? ErrorMessage { get; private set; }
    public VIDA.Network.MultiLanguage_Message? MultiLanguage_Message { get; private set; }
    public long ServerTime { get; private set; }

    /// <summary>How many parcels wait in the letterbox, if the answer says so; and how many of them hold something that units learn from.</summary>
    public (int Undated, int Dated, int Teaching)? Mail { get; private set; }
    public WWWResult Result { get; private set; }

    private void ReadPacked(ContentEncoding encoding)
    {
        Result = new WWWResult(payload ?? []);
        if (payload is null) return;
        var mode = encoding == ContentEncoding.Lz4 ? CompressMode.Lz4 : CompressMode.None;
        var envelope = SerializerCompressorHelper.Decode<WebAPI.JSON_Envelope>(payload, true, mode);
        (ErrorCode, ErrorMessage, ServerTime) = ((VIDA.Network.EErrCode)envelope.stat, envelope.stat_msg, envelope.time);
        if (envelope.mail is [var undated, var dated, var teaching]) Mail = (undated, dated, teaching);
    }

    private void ReadText()
    {
        string text = System.Text.Encoding.UTF8.GetString(payload ?? []);
        Result = new WWWResult(text);
        try
        {
            using var document = Document.Parse(text);
            var root = document.Root;
            ErrorCode = (VIDA.Network.EErrCode)root.GetValueByPointer("/stat", 1);
            ErrorMessage = root.GetValueByPointer("/stat_msg", (string?)null);
            ServerTime = root.GetValueByPointer("/time", 0L);
            if (root.GetValueByPointer("/mail/0", -1) is >= 0 and var undated) Mail = (undated, root.GetValueByPointer("/mail/1", 0), root.GetValueByPointer("/mail/2", 0));
            if (root.IsObject() && root.GetObject().HasMember("multi_msg")) MultiLanguage_Message = new VIDA.Network.MultiLanguage_Message(document);
        }
        catch (rapidjson.DocumentParseError)
        {
            (ErrorCode, ErrorMessage) = (VIDA.Network.EErrCode.Failed, VIDA.Network.Unreached);
        }
    }
}

public static class BlockRequest
{
    public static BlockRequest<TRequest, TResponse> Create<TRequest, TResponse>(Request<TRequest, TResponse> request)
        where TRequest : Request<TRequest, TResponse>
        where TResponse : class => new((TRequest)request);
}

/// <summary>Sends a request past the queue and holds the caller until the answer is there or some seconds have gone by.</summary>
public sealed class BlockRequest<TRequest, TResponse>(TRequest request)
    where TRequest : Request<TRequest, TResponse>
    where TResponse : class
{
    private const int StepMilliseconds = 500;

    private readonly WebInternalTask<TRequest, TResponse> task = WebInternalTask<TRequest, TResponse>.Create(request);

    public WebTaskResult GetResult() => Wait().Result;
    public TResponse? GetResponse() => Wait().Response;
    public IErrorResponse? GetErrorResponse() => Wait().ErrorResponse;

    public WebInternalTask<TRequest, TResponse> Wait()
    {
        if (task.isDone) return task;
        task.OnStart();
        float budget = VIDA.Network.WEBAPI_TIMEOUT_SEC;
        while (task.MoveNext() && (budget -= StepMilliseconds / 1000f) >= 0)
        {
            // An answer ends the pause early: half a second is long for the player.
            var sent = task.Current as AsyncOperation;
            if (sent is null) Thread.Sleep(StepMilliseconds);
            else SpinWait.SpinUntil(() => sent.IsDone, StepMilliseconds);
        }
        task.OnFinish();
        return task;
    }
}
