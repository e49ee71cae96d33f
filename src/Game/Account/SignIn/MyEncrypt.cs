using System.Diagnostics.CodeAnalysis;
using System.Text;

namespace VIDA;

/// <summary>
/// Scrambles what the game keeps on the device or hands to other players. Seeds and compression flags are taken for the sake
/// of the callers; they change nothing.
/// </summary>
public static class MyEncrypt
{
    public static byte[]? Encrypt(int seed, string? text, bool compress = false) =>
        string.IsNullOrEmpty(text) ? null : Encrypt(Encoding.UTF8.GetBytes(text));

    /// <summary>Unscrambles the given bytes in place.</summary>
    public static string? Decrypt(int seed, byte[]? bytes, bool decompress = false)
    {
        if (bytes is null) return null;
        GUtility.Decrypt(bytes, bytes.Length);
        return Encoding.UTF8.GetString(bytes);
    }

    [return: NotNullIfNotNull(nameof(bytes))]
    public static byte[]? Encrypt(byte[]? bytes) => Copy(bytes, GUtility.Encrypt);

    [return: NotNullIfNotNull(nameof(bytes))]
    public static byte[]? Decrypt(byte[]? bytes) => Copy(bytes, GUtility.Decrypt);

    private static byte[]? Copy(byte[]? bytes, Action<byte[], int> change)
    {
        if (bytes is null) return null;
        byte[] copy = [.. bytes];
        change(copy, copy.Length);
        return copy;
    }
}
