using System.Text;

namespace VIDA;

/// <summary>
/// Who this installation is: the id that the server issued, the secret that goes with it, and an id of the device that
/// outlives reinstallation. The first two lie in a file, the last in the platform's key store. Where nobody else knows whose crew it is, losing that
/// file would lose the crew, so the key store has a second copy of it.
/// </summary>
public sealed class MyGUID
{
    public const string KeyChainName = "zq5";
    public const string KeyChainNameOld = "zq5u3";

    private const string SpareName = "zq5c";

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

    /// <summary>The server doesn't know this registration: takes that of the second copy.</summary>
    /// <returns>False if there is no other one.</returns>
    public bool TakeSpare()
    {
        if (Decrypt(ReadSpare())?.Split(' ') is not [var device, var secret] || (device, secret) == (device_id, secret_key)) return false;
        (device_id, secret_key) = (device, secret);
        return true;
    }

    public void SetSecretKey(string key) => secret_key = key;

    /// <summary>Forgets the registration. The device's own id stays.</summary>
    public bool ResetCache()
    {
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

    private static void SaveSpare(byte[]? bytes) => MyGUIDPlugin.WriteKeyChain(SpareName, bytes);

    private static bool SaveCache(byte[]? bytes)
    {
        if (bytes is null) return false;
        SaveSpare(bytes);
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
