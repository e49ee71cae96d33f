/*
 * Gathers a request's headers and writes them onto the HttpCall in Dispatch. Values set by name
 * and whole batches are stored apart until then. Headers that depend on the address, the SDK or
 * the session are worked out during Dispatch and written past the store by a setter. Since each
 * write replaces the value under its name, the order of writing decides which one is sent.
 */
using Engine;
using VIDA;
using Vrn.Auth;
using static Vrn.Network.Encoding.EncodingTypes;

namespace Vrn.Network;

/// <summary>The headers of one request: collected while it is built, written when it is sent.</summary>
public sealed class CustomHeaders(string requestId)
{
    public const string _platform = "android";

    private const string Json = "application/json; charset=utf-8";

    private readonly Dictionary<string, string> headers = [];
    private readonly List<Dictionary<string, string>> headersList = [];

    /// <summary>
    /// Starts from the game's setting but can be changed per request; it must be set before
    /// Dispatch, which reads it to choose the content type.
    /// </summary>
    public bool IsUseEncryption { get; set; } = GameUtility.Config_UseEncryption;

    /// <summary>Hands the header on at once, or keeps the first value given for its name.</summary>
    public void SetCustomHeader(string name, string value, Action<string, string>? setter = null)
    {
        if (setter is not null) setter(name, value);
        else headers.TryAdd(name, value);
    }

    /// <summary>
    /// Keeps the dictionary itself, not a copy, so changes made to it before Dispatch are sent,
    /// too.
    /// </summary>
    public void AddCustomHeaders(Dictionary<string, string> more) => headersList.Add(more);

    /// <summary>Tells how the payload is written and how the answer should be.</summary>
    public void SetSerializationCompressionEncryptionHeaders(string url, ESerializeCompressMethod method, Action<string, string>? setter = null)
    {
        if (IsForeign(url))
        {
            SetCustomHeader("Content-Type", Json, setter);
            return;
        }
        // A method selected globally overrides the argument, which matters as Dispatch always
        // passes JSON.
        if (GlobalVars.SelectedSerializeCompressMethodWasNodeSet) method = GlobalVars.SelectedSerializeCompressMethod;
        if (VIDA.Network.MenteCheckFlag) SetCustomHeader("x-vellori-check", "true", setter);
        // The "/photon/" exception holds for JSON only: with encryption on, such an address gets
        // plain JSON, but MessagePack stays encrypted there.
        string type = method is ESerializeCompressMethod.TYPED_MESSAGE_PACK or ESerializeCompressMethod.TYPED_MESSAGE_PACK_LZ4
            ? IsUseEncryption ? BCT_MESSAGEPACK_AES : BCT_MESSAGEPACK
            : IsUseEncryption && !url.Contains("/photon/", StringComparison.Ordinal) ? BCT_JSON_AES : Json;
        string encoding = method == ESerializeCompressMethod.TYPED_MESSAGE_PACK_LZ4 ? "lz4" : "identity";
        SetCustomHeader("Content-Type", type, setter);
        SetCustomHeader("Content-Encoding", encoding, setter);
        SetCustomHeader("Accept-Encoding", encoding, setter);
    }

    /// <summary>Writes everything onto a request. What the request's own builder set comes last and wins.</summary>
    public void Dispatch(HttpCall request)
    {
        void Write(string name, string value) => request.Headers[name] = value;

        SetSerializationCompressionEncryptionHeaders(request.Address, ESerializeCompressMethod.JSON, Write);
        // Until the SDK is ready only the content headers go out; the collected ones are left off
        // as well.
        if (!SDK.Initialized) return;
        if (Session.DefaultSession is { } session)
        {
            if (session.AccessToken is { } token) Write("Authorization", "orvauth " + token);
            Write("X-Orvane-User-Agent", session.UserAgent);
        }
        Write("X-ORVANE-CLIENT", "vrnc ver.0.1");
        Write("X-ORVANE-DEVICE-OS", _platform);
        Write("X-ORVANE-TRANSACTION", requestId);
        SetXOrvaneDeviceStorePlatform(Write);
        if (SDK.Configuration.EnvName is { } environment) Write("X-Orvane-Game-Environment", environment);
        Write("X-ORVANE-REQUEST-ID", requestId);
        // Batches go in the order they were added, then the single headers, so a single one beats
        // a batch. Only these values lose their round brackets: "Model (5)" is sent as "Model 5".
        foreach (var (name, value) in headersList.SelectMany(static more => more).Concat(headers))
            Write(name, value.Replace("(", "").Replace(")", ""));
    }

    public static void SetXOrvaneDeviceStorePlatform(Action<string, string> setter) => setter("X-ORVANE-DEVICE-PLATFORM", _platform);

    // Header values stay out of it: one of them is the access token.
    public override string ToString() =>
        $"[CustomHeaders: requestId={requestId}, headers={string.Join(", ", headers.Keys)}, headersList={headersList.Count}]";

    /// <summary>
    /// Relative addresses count as the game's own, and so does every address while no ServerUrl is
    /// set. The comparison is by prefix and case.
    /// </summary>
    private static bool IsForeign(string url) =>
        SDK.Configuration.Env?.ServerUrl is { Length: > 0 } own &&
        url.StartsWith("http", StringComparison.Ordinal) && !url.StartsWith(own, StringComparison.Ordinal);
}
