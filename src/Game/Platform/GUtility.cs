using System.Buffers.Binary;
using System.Security.Cryptography;

namespace VIDA;

/// <summary>
/// Scrambles bytes in place and keeps their number. All installations do it alike, so it hides a text from a passing eye and
/// protects it from nobody else.
/// </summary>
public static class GUtility
{
    private static readonly byte[] Label = "tessaril.scramble.0000"u8.ToArray();

    public static void Encrypt(byte[]? source, int size) => Apply(source.AsSpan(0, source is null ? 0 : size));

    public static void Decrypt(byte[]? source, int size) => Encrypt(source, size);

    /// <summary>A phone hides its bars here. A window has none.</summary>
    public static void SetImmersiveMove()
    {
    }

    public static void SetClipBoard(string stringText) => Hostprobe.App.SetClipboard(stringText);

    private static void Apply(Span<byte> bytes)
    {
        byte[] seed = [.. Label];
        Span<byte> pad = stackalloc byte[SHA256.HashSizeInBytes];
        for (int i = 0; i < bytes.Length; i++)
        {
            if (i % pad.Length == 0)
            {
                BinaryPrimitives.WriteInt32BigEndian(seed.AsSpan(^4..), i / pad.Length);
                SHA256.HashData(seed, pad);
            }
            bytes[i] ^= pad[i % pad.Length];
        }
    }
}
