using System.Text;
using zq5;

namespace VIDA;

/// <summary>
/// Who this installation is: the id that the server issued, the secret that goes with it, and an id of the device that
/// outlives reinstallation. The first two lie in a file, the last in the platform's key store. Where nobody else knows whose crew it is, losing that
/// file would lose the crew, so the key store has a second copy of it. It also keeps those of before: a host may begin a new game and take up the old
/// one again later, and only this registration leads back to the crew there.
/// </summary>
public sealed class MyGUID
{
    public const string KeyChainName = "zq5";
    public const string KeyChainNameOld = "zq5u3";

    private const string SpareName = "zq5c", FormerName = "zq5f";
    private const int MostFormer = 8;

    private bool mSetup;

    public string? udid { get; set; }
    public string? secret_key { get; set; }
    public string? device_id { get; set; }

    public static string GetCacheFileName() => Paths.Persistent + "/zq5c.dat";

    /// <summary>Never written; where it exists, the key store is left alone.</summary>
    public static string GetPersistFileName() => Paths.Persistent + "/zq5p.dat";

    public static string GetCacheFileNameOld() => Paths.Cache + "/zq5i3.dat";

    public bool Init(int seed, string? device_ID)
    {
        if (mSetup) return true;
        (device_id, udid, secret_key) = (null, null, null);
        byte[]? persisted = ReadPersist(), cached = ReadCache();
        if (persisted is null && cached is null) (persisted, cached) = (ConvertOldPersist(), ConvertOldCache());
        if (cached is { Length: > 0 })
        {
            string[] parts = Decrypt(cached)!.Split(' ');
            device_id = parts[0];
            secret_key = parts.ElementAtOrDefault(1);
            DebugUtility.LogWarning("[Analytics] Initializing Device ID: |" + GameManager.GetInstanceDirect()?.DeviceId + "|");
        }
        if (persisted is { Length: > 0 }) udid = Decrypt(persisted);
        if (device_id is null)
        {
            secret_key = Guid.NewGuid().ToString();
            DebugUtility.Log("MY GUID : Init");
            udid ??= device_ID;
        }
        return mSetup = true;
    }

    public bool SaveAuth(int seed, string? secretKey, string? deviceId, string? udId)
    {
        (device_id, secret_key) = (deviceId, secretKey);
        DebugUtility.LogWarning("[Analytics] SaveAuth Device ID: |" + GameManager.GetInstanceDirect()?.DeviceId + "|");
        bool saved = SaveCache(Encrypt(deviceId + " " + secretKey));
        string marker = GetPersistFileName();
        DebugUtility.Log(">>>>>>>>>>>>>>>>>>>> GetPersistFileName path:" + marker);
        return File.Exists(marker) ? saved : SavePersist(Encrypt(udId)) && saved;
    }

    /// <summary>Whether the next start will find what this one knows.</summary>
    public bool IsStored => Decrypt(ReadCache()) == device_id + " " + secret_key;

    /// <summary>The server knows this registration: renews the copy that is missing or says something else.</summary>
    public void KeepBoth()
    {
        string known = device_id + " " + secret_key;
        if (Decrypt(ReadFile(GetCacheFileName())) != known || Decrypt(ReadSpare()) != known) SaveCache(Encrypt(known));
    }

    /// <summary>What else this installation was registered as, the likeliest first. Only the server can tell which is right.</summary>
    public string[] Others => [.. Known.Where(registration => registration != device_id + " " + secret_key)];

    public void Take(string registration) => (device_id, secret_key) = registration.Split(' ') is [var device, var secret] ? (device, secret) : (null, null);

    public void SetSecretKey(string key) => secret_key = key;

    /// <summary>Begins without a registration. The device's own id stays, and the key store remembers who this was.</summary>
    public bool ResetCache()
    {
        KeepFormer();
        PlayerPrefsUtility.DeleteKey("PlayerName"); // the title would welcome somebody back
        LocalNotification.Forget();
        try
        {
            MyGUIDPlugin.Delete(SpareName);
            File.Delete(GetCacheFileName());
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            return false;
        }
        (secret_key, device_id, mSetup) = (null, null, false);
        return true;
    }

    public static byte[]? Encrypt(string? text) => MyEncrypt.Encrypt(0, text);
    public static string? Decrypt(byte[]? bytes) => MyEncrypt.Decrypt(0, bytes);

    private static byte[]? ReadCache() => ReadFile(GetCacheFileName()) is { Length: > 0 } bytes ? bytes : ReadSpare();
    private static byte[]? ReadSpare() => MyGUIDPlugin.ReadKeyChain(SpareName);
    private static byte[]? ReadPersist() => MyGUIDPlugin.ReadKeyChain(KeyChainName);
    private static byte[]? ReadCacheOld() => ReadFile(GetCacheFileNameOld());
    private static byte[]? ReadPersistOld() => MyGUIDPlugin.ReadKeyChain(KeyChainNameOld);
    private static bool SavePersist(byte[]? bytes) => bytes is not null && MyGUIDPlugin.WriteKeyChain(KeyChainName, bytes);

    private static IEnumerable<string> Known => new[] { Decrypt(ReadSpare()) }.Concat(Decrypt(MyGUIDPlugin.ReadKeyChain(FormerName))?.Split('\n') ?? []).OfType<string>().Distinct();

    /// <summary>Nothing overwrites the only way back to a crew.</summary>
    private static void KeepFormer() => MyGUIDPlugin.WriteKeyChain(FormerName, Encrypt(string.Join('\n', Known.Take(MostFormer))));

    private static bool SaveCache(byte[]? bytes)
    {
        if (bytes is null) return false;
        KeepFormer();
        MyGUIDPlugin.WriteKeyChain(SpareName, bytes);
        try
        {
            WholeFile.Write(GetCacheFileName(), bytes); // half an identity would be a lost account
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            return false;
        }
    }

    private static byte[]? ConvertOldCache()
    {
        if (Renewed(ReadCacheOld(), "[MyGUID]ConvertCacheData:") is not { } bytes) return null;
        SaveCache(bytes);
        return bytes;
    }

    private static byte[]? ConvertOldPersist()
    {
        if (Renewed(ReadPersistOld(), "[MyGUID]ConvertPersistData:") is not { } bytes) return null;
        SavePersist(bytes);
        return bytes;
    }

    private static byte[]? Renewed(byte[]? old, string note)
    {
        if (old is not { Length: > 0 }) return null;
        string? text = Decrypt(old);
        DebugUtility.LogWarning(note);
        return Encrypt(text);
    }

    private static byte[]? ReadFile(string path)
    {
        try
        {
            return File.Exists(path) ? File.ReadAllBytes(path) : null;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            return null;
        }
    }
}
