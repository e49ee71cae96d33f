/*
 * Reads status, body, content type and encoding out of a finished HTTP call and holds them for the
 * code that judges the answer. The status may come from a header instead of the call itself, and
 * an encrypted body is decrypted with options chosen by path and content type. All of this happens
 * in the constructor, because WebInternalTask disposes the call once the answer is judged. Only
 * other headers are looked up later, through a weak reference.
 */
using System.Globalization;
using System.Security.Cryptography;
using Engine;
using VIDA;
using Vrn.Network.Encoding;
using static Vrn.Network.Encoding.EncodingTypes;

namespace Vrn.Network;

public enum ContentType
{
    None = 0,
    ApplicationJson = 1,
    ApplicationOctetStream = 2,
    TextPlain = 3,
    ApplicationOctetStream_Json_AES = 4,
    ApplicationOctetStream_MessagePack = 5,
    ApplicationOctetStream_MessagePack_AES = 6,
}

public enum ContentEncoding
{
    None = 0,
    Lz4 = 1,
    Gzip = 2,
}

/// <summary>One answer, decrypted but not yet unpacked.</summary>
public sealed class WebInternalResponse
{
    /// <summary>Stands for a body that should have told the way in but can't be decrypted. Compared by identity only.</summary>
    public static readonly byte[] RETRY_FOR_CHECK_MENTE_FLAG = [0x15, 0x17];

    /// <summary>
    /// Weak, so that a response that is kept does not keep its call alive. Null for an answer made
    /// from a bare status.
    /// </summary>
    private readonly WeakReference<HttpCall>? request;

    public WebInternalResponse(HttpCall call)
    {
        request = new WeakReference<HttpCall>(call);
        StatusCode = GetStatusCode(call);
        Payload = GetResponsePayload(call);
        ContentType = GetContentType(call.Header("Content-Type"));
        ContentEncoding = GetContentEncoding(call.Header("Content-Encoding"));
        DebugUtility.Log($" <color=\"lightblue\">api:</color><color=\"yellow\">{call.Address}</color> " +
            $"<color=\"lightblue\">p/g:</color><color=\"yellow\">{call.Method}</color>");
    }

    /// <summary>An answer that never came.</summary>
    public WebInternalResponse(int status) => StatusCode = status;

    public byte[]? Payload { get; }
    public int StatusCode { get; }
    public ContentType ContentType { get; }
    public ContentEncoding ContentEncoding { get; }

    /// <summary>
    /// Null if the header is missing, the call has been collected or there never was one.
    /// </summary>
    public string? GetResponseHeader(string name) => request is not null && request.TryGetTarget(out var call) ? call.Header(name) : null;

    /// <summary>The status that a proxy hid in a header, else the plain one.</summary>
    public static int GetStatusCode(HttpCall call)
    {
        // A missing or non-numeric header fails to parse and falls through to the next source.
        if (int.TryParse(call.Header("X-ORVANE-STATUS-CODE"), CultureInfo.InvariantCulture, out int own)) return own;
        if ((call.Header("STATUS") ?? call.Header("NULL")) is { } line)
        {
            // This line tells of a proxy's tunnel, not of the server's answer, so its own number
            // is ignored and 503 stands in.
            if (line.Contains("connection established", StringComparison.OrdinalIgnoreCase)) return 503;
            string[] words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
            // "HTTP/1.1 404 Not Found" gives 404 from the second word. "HTTP/1.1 404" has only two
            // words and is passed over.
            if (words.Length > 2 && int.TryParse(words[1], CultureInfo.InvariantCulture, out int told)) return told;
        }
        // Zero means that no answer came; WebInternalTask sends such a request again.
        return call.IsNetworkError ? 0 : call.Status;
    }

    /// <summary>
    /// Needs an absolute address, else the Uri constructor throws. A body whose type is not one of
    /// the two AES kinds is returned as received.
    /// </summary>
    public static byte[] GetResponsePayload(HttpCall call)
    {
        string type = call.Header("Content-Type") ?? "";
        string api = new Uri(call.Address).PathAndQuery;
        var options = api.StartsWith("/login", StringComparison.Ordinal)
            ? EncryptionHelper.DecryptOptions.ExtraKeySaltAT
            : EncryptionHelper.DecryptOptions.ExtraKeySaltATDI;
        if (type.Contains(BCT_NO_EXTRA_KEY_SALT, StringComparison.Ordinal))
        {
            // The marker is cut out with its plus sign, so that the prefix tests below see the
            // type without it.
            type = type.Replace("+" + BCT_NO_EXTRA_KEY_SALT, "");
            options = EncryptionHelper.DecryptOptions.None;
        }
        if (!type.StartsWith(BCT_JSON_AES, StringComparison.Ordinal) && !type.StartsWith(BCT_MESSAGEPACK_AES, StringComparison.Ordinal))
            return call.Bytes;
        var key = EncryptionHelper.KeyTypeOf(api);
        try
        {
            return EncryptionHelper.Decrypt(key, call.Bytes, api, options);
        }
        catch (CryptographicException)
        {
            // A body that fails to decrypt becomes an empty one, except on these paths, where the
            // caller can tell the failure by the marker array.
            return api == "/chkver2" || api.StartsWith("/orvauth/", StringComparison.Ordinal) ? RETRY_FOR_CHECK_MENTE_FLAG : [];
        }
    }

    /// <summary>
    /// The first match wins, so a longer type has to be tested before one that it begins with.
    /// "application/json; charset=utf-8" gives ApplicationJson; case matters, and anything unknown
    /// counts as TextPlain.
    /// </summary>
    public static ContentType GetContentType(string? header) => header switch
    {
        null => ContentType.TextPlain,
        _ when Begins(header, BCT_JSON_AES) => ContentType.ApplicationOctetStream_Json_AES,
        _ when Begins(header, BCT_MESSAGEPACK_AES) => ContentType.ApplicationOctetStream_MessagePack_AES,
        _ when Begins(header, BCT_MESSAGEPACK) => ContentType.ApplicationOctetStream_MessagePack,
        _ when Begins(header, "application/json") => ContentType.ApplicationJson,
        _ when Begins(header, BASE) => ContentType.ApplicationOctetStream,
        _ => ContentType.TextPlain,
    };

    /// <summary>
    /// An unknown encoding is treated like a missing one, as None.
    /// </summary>
    public static ContentEncoding GetContentEncoding(string? header) => header switch
    {
        null => ContentEncoding.None,
        _ when Begins(header, "lz4") => ContentEncoding.Lz4,
        _ when Begins(header, "gzip") => ContentEncoding.Gzip,
        _ => ContentEncoding.None,
    };

    private static bool Begins(string text, string with) => text.StartsWith(with, StringComparison.Ordinal);
}
