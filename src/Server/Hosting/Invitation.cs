using System.Buffers.Text;
using System.Diagnostics.CodeAnalysis;
using System.Security.Cryptography;

namespace Server.Hosting;

/// <summary>The line that a host sends to friends: where the game is, how to know it, and the word that opens its door.</summary>
public sealed class Invitation
{
    private const int WordLength = 16;

    private readonly byte[] fingerprint, word;

    internal Invitation(string host, int port, byte[] fingerprint, byte[] word)
    {
        Host = host;
        Port = port;
        this.fingerprint = fingerprint;
        this.word = word;
    }

    public string Host { get; }
    public int Port { get; }

    /// <summary>What to send. Whoever has it may play, so it belongs into no log.</summary>
    public string Line => $"https://{(Host.Contains(':') ? $"[{Host}]" : Host)}:{Port}/#{Base64Url.EncodeToString([.. fingerprint, .. word])}";

    /// <summary>The same for each invitation of one host, wherever that is today.</summary>
    public string Folder => Convert.ToHexStringLower(fingerprint.AsSpan(0, 8));

    internal string Word => Convert.ToHexStringLower(word);

    /// <summary>Takes what people copy along, too: spaces and quotes.</summary>
    public static bool TryRead(string? line, [NotNullWhen(true)] out Invitation? read)
    {
        read = null;
        if (!Uri.TryCreate(line?.Trim(' ', '\t', '\r', '\n', '"', '\'', '<', '>'), UriKind.Absolute, out var address) || address.Scheme != Uri.UriSchemeHttps) return false;
        string key = address.Fragment.TrimStart('#');
        if (!Base64Url.IsValid(key, out int length) || length != SHA256.HashSizeInBytes + WordLength) return false;
        byte[] bytes = Base64Url.DecodeFromChars(key);
        read = new Invitation(address.DnsSafeHost, address.Port, bytes[..SHA256.HashSizeInBytes], bytes[SHA256.HashSizeInBytes..]);
        return true;
    }

    /// <summary>Without its key.</summary>
    public override string ToString() => $"{Host}:{Port}";

    internal bool IsOf(byte[] certificate) => CryptographicOperations.FixedTimeEquals(SHA256.HashData(certificate), fingerprint);
}
