using System.Security.Cryptography;
using System.Text;

namespace Jx;

/// <summary>Digests as lower-case hexadecimal text. Nothing comes out before <see cref="Create"/>.</summary>
public abstract class Digest
{
    private HashAlgorithm? algorithm;

    public void Create() => algorithm ??= Make();

    public void Clear()
    {
        algorithm?.Dispose();
        algorithm = null;
    }

    public string? Calc(string text, Encoding encoding) => Calc(encoding.GetBytes(text));
    public string? Calc(byte[] bytes) => algorithm is null ? null : Convert.ToHexStringLower(algorithm.ComputeHash(bytes));

    protected abstract HashAlgorithm Make();
}

public sealed class SHA256 : Digest
{
    protected override HashAlgorithm Make() => System.Security.Cryptography.SHA256.Create();
}

/// <summary>For comparing files and filling old formats; it protects nothing.</summary>
public sealed class MD5 : Digest
{
    protected override HashAlgorithm Make() => System.Security.Cryptography.MD5.Create();
}
