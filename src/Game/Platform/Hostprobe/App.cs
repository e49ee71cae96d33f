using System.Text;
using Engine;
using VIDA;

namespace Hostprobe;

/// <summary>What only the device knows or can do.</summary>
public static class App
{
    private const int IdentifierLength = 36;

    /// <summary>Whether the screen may go dark by itself. A desktop decides that for itself.</summary>
    public static void SetAutoSleep(bool active)
    {
    }

    public static string GetBundleIdentifier() => "tessaril";
    public static string GetBundleVersion() => Application.Version;
    public static bool OpenUrl(string url) => Application.OpenAddress(url);

    /// <summary>There is no store on a desktop.</summary>
    public static bool OpenStore(string appId) => false;

    public static bool LaunchMailer(string mailto, string subject, string body) =>
        Application.OpenAddress($"mailto:{Uri.EscapeDataString(mailto)}?subject={Uri.EscapeDataString(subject)}&body={Uri.EscapeDataString(body)}");

    /// <summary>An id of this installation, made when it is first asked for.</summary>
    public static string GetClientId()
    {
        if (Read("client") is { } known) return known;
        string made = Guid.NewGuid().ToString();
        Write("client", made);
        return made;
    }

    /// <summary>A desktop has no advertising identifier.</summary>
    public static string? GetIdfa() => null;

    public static bool IsAdvertisingTrackingEnabled() => false;
    public static string? GetIdfv() => null;
    public static void SetClipboard(string text) => Application.Clipboard = text;
    public static string? GetClipboard() => Application.Clipboard is { Length: > 0 } text ? text : null;

    public static void GetAuthKeys(out string? secretKey, out string? deviceId, string suffix) =>
        (secretKey, deviceId) = (Read("secret." + suffix), Read("device." + suffix));

    public static void SetAuthKeys(string secretKey, string deviceId, string suffix)
    {
        Write("secret." + suffix, secretKey);
        Write("device." + suffix, deviceId);
    }

    public static void DeleteAuthKeys(string suffix)
    {
        MyGUIDPlugin.Delete("secret." + suffix);
        MyGUIDPlugin.Delete("device." + suffix);
    }

    public static void GetPlayerId(out string? playerId, string suffix) => playerId = Read("player." + suffix);
    public static void SetPlayerId(string playerId, string suffix) => Write("player." + suffix, playerId);

    private static string? Read(string name)
    {
        if (MyGUIDPlugin.ReadKeyChain(name) is not { } bytes) return null;
        return Encoding.ASCII.GetString(MyEncrypt.Decrypt(bytes));
    }

    // Identifiers are UUID texts; what is longer is cut.
    private static void Write(string name, string value) => MyGUIDPlugin.WriteKeyChain(name,
        MyEncrypt.Encrypt(Encoding.ASCII.GetBytes(value.Length > IdentifierLength ? value[..IdentifierLength] : value)));

    public static class Hardkey
    {
        public static void Init(GameObject? serviceNode) => HardkeyHandler.Init(serviceNode);
        public static void SetListener(IHardkeyListener? listener) => HardkeyHandler.SetListener(listener);
    }
}
