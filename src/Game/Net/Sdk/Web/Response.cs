using Vrn.DOM.Json;
using Vrn.Network.Data;

namespace Vrn.Network;

public interface IErrorResponse
{
    Document? data { get; }
    string? ErrorCode { get; }
}

/// <summary>Base of typed answers. A class that derives from it has a constructor that takes the answer, or its bytes.</summary>
public abstract class Response<T>
{
    public virtual Dictionary<string, object?>? GetResult(byte[]? payload)
    {
        if (payload is not { Length: > 0 }) return null;
        using var document = Document.Parse(payload);
        return (Dictionary<string, object?>?)DOM.MiniJSON.Json.Deserialize(GetResponseRoot(document));
    }

    /// <summary>What the answer is about; models that travel beside it go to their repositories.</summary>
    public virtual Value GetResponseRoot(Document document)
    {
        if (!document.Root.IsObject() || !document.Root.GetObject().TryGetValue("response", out Value response)) return document.Root;
        EntityRepository.Update(document.Root.GetObject());
        return response;
    }
}

public class ErrorResponse : Response<ErrorResponse>, IErrorResponse
{
    public ErrorResponse(WebInternalResponse response)
    {
        if (response.Payload is not { Length: > 0 } payload) return;
        data = Document.Parse(payload);
        ErrorCode = data.Root.GetValueByPointer("/error_code", (string?)null);
    }

    public Document? data { get; }
    public string? ErrorCode { get; protected set; }
}
