using System.Security.Cryptography;
using Engine;
using Vrn.App;
using Vrn.Auth;

namespace Vrn.Network.Encoding;

/// <summary>
/// The cipher of payloads: AES-128 with a key made for each request out of a shared key, the request's name and, once the
/// player is signed in, token and device id. The shared keys lie in pictures that client and server both have.
/// </summary>
public static class EncryptionHelper
{
    public enum KeyType
    {
        APP = 0,

        /// <summary>Comes with the downloaded data.</summary>
        DLC = 1,
    }

    public enum DecryptOptions
    {
        None = 0,
        IsFile = 1,
        ExtraKeySaltAT = 2,
        ExtraKeySaltATDI = 3,
    }

    private const int BlockSize = 16;

    private static readonly string[] AppPrefixes = ["/orvauth/", "/auth/", "/master/", "/achieve/", "/debug/", "/mst/"];
    private static readonly string[] AppNames =
    [
        "/chkver2", "/product", "/bundle/verify", "/bundle/v2/android/verify", "/bundle/v2/ios/verify", "/bundle/amazon/verify", "/bundle/free",
    ];
    private static readonly string[] PlainPrefixes = ["/orvauth/", "/auth/", "/support/", "/master/", "/debug/", "/mst/"];
    private static readonly string[] PlainNames = ["/chkver2", "/product", "/playnew", "/player/chkplayer"];

    private static readonly byte[]?[] sharedKeys = new byte[2][];

    /// <summary>Finds a downloaded picture by its id in the list of assets.</summary>
    public static Func<string, Texture2D?> FindDownloadedImage { get; set; } = static _ => null;

    public static bool IsUseAPPSharedKey(string apiName) =>
        AppNames.Contains(apiName) || System.Array.Exists(AppPrefixes, p => apiName.StartsWith(p, StringComparison.Ordinal));

    /// <summary>Which shared key goes into the key of a request.</summary>
    public static KeyType KeyTypeOf(string apiName) => IsUseAPPSharedKey(apiName) ? KeyType.APP : KeyType.DLC;

    /// <summary>Whether the key of a signed-in player's request holds more than its name.</summary>
    public static bool TakesExtraSalt(string apiName) =>
        !PlainNames.Contains(apiName) && !System.Array.Exists(PlainPrefixes, p => apiName.StartsWith(p, StringComparison.Ordinal));

    public static DecryptOptions UseWhatExtraKeySalt(string apiName)
    {
        if (!TakesExtraSalt(apiName)) return DecryptOptions.None;
        if (Session.DefaultSession?.AccessToken is not { Length: > 0 }) return DecryptOptions.None;
        if (apiName.StartsWith("/login", StringComparison.Ordinal)) return DecryptOptions.ExtraKeySaltAT;
        return string.IsNullOrEmpty(DeviceId) ? DecryptOptions.None : DecryptOptions.ExtraKeySaltATDI;
    }

    public static byte[]? Encrypt(KeyType keyType, byte[]? input, string keySalt) =>
        Encrypt(input, Key(keyType, keySalt, UseWhatExtraKeySalt(keySalt)));

    public static byte[] Decrypt(KeyType keyType, byte[]? input, string keySalt, DecryptOptions options) =>
        Decrypt(input, Key(keyType, options == DecryptOptions.IsFile ? "" : keySalt, options),
            options == DecryptOptions.IsFile ? Hex2Byte(keySalt) : null);

    public static byte[] DecryptEmbeddedTutorialMasterData(byte[] input) => Decrypt(KeyType.APP, input, "", DecryptOptions.None);

    /// <summary>The key for one name. The server calls this with what it knows of the sender.</summary>
    public static byte[] Key(KeyType keyType, string keySalt, string? token, string? deviceId) =>
        SHA256.HashData([.. GetSharedKey(keyType), .. System.Text.Encoding.ASCII.GetBytes(keySalt + token + deviceId)])[..BlockSize];

    /// <summary>A fresh starting block, then the cipher text.</summary>
    public static byte[]? Encrypt(byte[]? input, byte[] key)
    {
        if (input is not { Length: > 0 }) return input;
        using var aes = Aes.Create();
        aes.Key = key;
        return [.. aes.IV, .. aes.EncryptCbc(input, aes.IV)];
    }

    public static byte[] Decrypt(byte[]? input, byte[] key, byte[]? iv = null)
    {
        if (input is null || input.Length < BlockSize) throw new CryptographicException("invalid input to decrypt");
        using var aes = Aes.Create();
        aes.Key = key;
        if (input.Length == BlockSize) throw new CryptographicException("Padding is invalid and cannot be removed.");
        return aes.DecryptCbc(input.AsSpan(BlockSize), iv ?? input[..BlockSize]);
    }

    public static byte[] Hex2Byte(string hex) => Convert.FromHexString(hex);

    public static Texture2D? GetKeyImageAsset(KeyType keyType) =>
        keyType == KeyType.APP ? Resources.Load<Texture2D>("ScriptableTexture2D") : FindDownloadedImage(VIDA.Network.EnvFlg2 ?? "");

    /// <summary>The lowest bits of the picture's pixels, which the eye doesn't see. Without a picture the key is only a name.</summary>
    public static byte[] GetSharedKey(KeyType keyType)
    {
        if (sharedKeys[(int)keyType] is { } known) return known;
        if (GetKeyImageAsset(keyType) is not { } image) return System.Text.Encoding.ASCII.GetBytes(keyType.ToString());
        return sharedKeys[(int)keyType] = ReadKey(image);
    }

    private static string? DeviceId => Session.DefaultSession?.DeviceID;

    private static byte[] Key(KeyType keyType, string keySalt, DecryptOptions options) => Key(keyType, keySalt,
        options is DecryptOptions.ExtraKeySaltAT or DecryptOptions.ExtraKeySaltATDI ? Session.DefaultSession?.AccessToken : null,
        options == DecryptOptions.ExtraKeySaltATDI ? DeviceId : null);

    private static byte[] ReadKey(Texture2D image)
    {
        byte[] key = new byte[32];
        for (int bit = 0; bit < key.Length * 8; bit++)
            key[bit / 8] |= (byte)((image[bit % image.Width, bit / image.Width].R & 1) << (7 - bit % 8));
        return key;
    }
}
