/*
 * Turns the game's WebAPI calls into SDK requests and supplies the headers for streams and web
 * views. Send and SendImmediate both go through Prepare, which picks the method, body and headers;
 * the first answers through a callback later, the second waits. Requests that failed gather in
 * unhandledTasks, until Retry sends them again or Reset drops them.
 */
using Engine;
using VIDA;
using Vrn.App.NetworkHelper;
using Vrn.Auth;
using Vrn.Network;
using Vrn.Network.Encoding;
using static Vrn.Network.Encoding.EncodingTypes;

namespace Vrn;

/// <summary>Carries the game's requests to the SDK and keeps those that failed until somebody decides.</summary>
public static class VrncBridge
{
    private static WebTaskBundle? unhandledTasks;

    public static bool HasUnhandledTasks => unhandledTasks is not null;

    public static void Send(WebAPI api, bool silent)
    {
        // Taken now, so that the answer reaches this callback even if the object's field changes
        // in the meantime.
        var callback = api.callback;
        Prepare(api).ToWebTask(WebTaskAttribute.Reliable | (silent ? WebTaskAttribute.Silent : 0))
            .OnResponse((WebResponse answer) => VIDA.Network.ConnectingResponse(answer, callback));
    }

    /// <summary>Sends a request and waits for its answer, which must be JSON.</summary>
    public static void SendImmediate(WebAPI api)
    {
        var request = BlockRequest.Create(Prepare(api));
        // Stays empty on failure. The callback still runs then, after the server's metadata has
        // been marked as an error.
        string text = "";
        if (request.GetResult() == WebTaskResult.Success) text = System.Text.Encoding.UTF8.GetString(request.GetResponse()?.payload ?? []);
        else VIDA.Network.SetServerMetaDataAsError();
        api.callback?.Invoke(new WWWResult(text));
    }

    /// <summary>The body as it travels: repacked as the request wants it, then encrypted if that is on.</summary>
    public static byte[]? EncodePayload(WebAPI api)
    {
        // The leading slash belongs to the name by which both the key type and the encryption go,
        // so the two must use the same string.
        string name = "/" + api.name;
        var key = EncryptionHelper.KeyTypeOf(name);
        // An unlisted method yields null. For JSON, a null body becomes an empty array instead.
        byte[]? encoded = api.serializeCompressMethod switch
        {
            ESerializeCompressMethod.TYPED_MESSAGE_PACK_LZ4 => SerializerCompressorHelper.Encode(api.body, true, CompressMode.Lz4, true),
            ESerializeCompressMethod.TYPED_MESSAGE_PACK => SerializerCompressorHelper.Encode(api.body, true, CompressMode.None, true),
            ESerializeCompressMethod.JSON => System.Text.Encoding.UTF8.GetBytes(api.body ?? ""),
            _ => null,
        };
        return GameUtility.Config_UseEncryption ? EncryptionHelper.Encrypt(key, encoded, name) : encoded;
    }

    public static void SetCustomHeaders(CustomHeaders headers)
    {
        // A null or empty version leaves its header out altogether.
        if (VIDA.Network.Version is { Length: > 0 } version) headers.SetCustomHeader("x-app-ver", version);
        if (VIDA.Network.AssetVersion is { Length: > 0 } assets) headers.SetCustomHeader("x-asset-ver", assets);
    }

    /// <summary>Headers of a streamed request, which may go out before the SDK stands.</summary>
    public static void SetBaseCustomHeaders(HttpCall request, Action<string, string> setter, string requestId)
    {
        // With the SDK up, CustomHeaders writes to the request itself and the setter is not used.
        // Before that, the lines below put together a smaller set by hand.
        if (SDK.Initialized)
        {
            var headers = new CustomHeaders(requestId);
            SetCustomHeaders(headers);
            headers.Dispatch(request);
            return;
        }
        setter("Content-Type", "application/json; charset=utf-8");
        if (VIDA.Network.Version is { Length: > 0 } version) setter("x-app-ver", version);
        if (VIDA.Network.AssetVersion is { Length: > 0 } assets) setter("x-asset-ver", assets);
        setter("X-ORVANE-DEVICE-OS", CustomHeaders._platform);
        setter("X-ORVANE-TRANSACTION", requestId);
        setter("X-ORVANE-REQUEST-ID", requestId);
        // Without a session or token the request goes out unauthorised, with the headers set so
        // far.
        if (Session.DefaultSession is not { AccessToken: { } token } session) return;
        setter("Authorization", "orvauth " + token);
        setter("X-Orvane-User-Agent", session.UserAgent);
    }

    /// <summary>Headers with which a page inside the game is opened.</summary>
    public static void SetWebViewHeaders(Action<string, string> setter)
    {
        // Before the SDK is initialised, the page is opened without any of these headers.
        if (!SDK.Initialized) return;
        if (Session.DefaultSession?.AccessToken is { } token) setter("Authorization", "orvauth " + token);
        setter("X-ORVANE-DEVICE-OS", CustomHeaders._platform);
        CustomHeaders.SetXOrvaneDeviceStorePlatform(setter);
    }

    public static void OnReceiveUnhandledTasks(WebTaskBundle bundle)
    {
        // The first bundle is kept as it is and later ones are added to its list, so one Retry
        // covers them all.
        if (unhandledTasks is null) unhandledTasks = bundle;
        else unhandledTasks.Tasks.AddRange(bundle);
    }

    /// <summary>Has the queue send the failed requests again.</summary>
    public static void Retry()
    {
        var failed = unhandledTasks;
        // Cleared before the retry, so that requests failing again during it start a new bundle
        // and are not lost or mixed with the old one.
        unhandledTasks = null;
        failed?.Retry();
    }

    /// <summary>
    /// Forgets the failed requests without sending them again.
    /// </summary>
    public static void Reset() => unhandledTasks = null;

    // The version check and the room service read plain bodies.
    private static WebRequest Prepare(WebAPI api)
    {
        // An empty body makes the request a GET, anything else a POST.
        bool hasBody = !string.IsNullOrEmpty(api.body), isRoom = api.name.StartsWith("photon/", StringComparison.Ordinal);
        byte[] plain = System.Text.Encoding.UTF8.GetBytes(api.body ?? "");
        bool isPlain = isRoom || api.name == "chkver2";
        // Removes the dashes: "1a2b-3c4d" becomes "1a2b3c4d".
        string id = api.OrvaneTransactionId.Replace("-", "");
        // The body comes from a function, so packing and encryption happen when it is called, with
        // the settings of that moment. A GET gets null, a plain request its UTF-8 text, and the
        // rest go through EncodePayload.
        var request = new WebRequest(hasBody ? "POST" : "GET", api.name, plain, () => !hasBody ? null : isPlain ? plain : EncodePayload(api), id);
        SetCustomHeaders(request.CustomHeaders);
        // Room requests go without the headers that describe packing and encryption, as their
        // bodies have neither.
        if (!isRoom) request.CustomHeaders.SetSerializationCompressionEncryptionHeaders(api.name, api.serializeCompressMethod);
        return request;
    }
}
