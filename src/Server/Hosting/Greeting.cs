using System.Security.Cryptography;
using System.Text;
using Engine;

namespace Server.Hosting;

/// <summary>
/// What a friend's game says first on each connection, inside TLS, and what it may hear. It looks like a request for a page, so that strangers
/// learn nothing from the answer.
/// </summary>
internal static class Greeting
{
    private const string Version = "Upgrade: Tessaril/";

    public static readonly byte[] Welcome = "HTTP/1.1 101 Switching Protocols\r\n\r\n"u8.ToArray();
    public static readonly byte[] NotFound = "HTTP/1.1 404 Not Found\r\nContent-Length: 0\r\nConnection: close\r\n\r\n"u8.ToArray();

    /// <summary>Only who knows the word hears it, and which version this one is.</summary>
    public static readonly byte[] OtherRules = Encoding.ASCII.GetBytes($"HTTP/1.1 426 Upgrade Required\r\nContent-Length: 0\r\n{Version}{Application.Version}\r\nConnection: close\r\n\r\n");

    public static readonly TimeSpan Patience = TimeSpan.FromSeconds(10);

    private static readonly byte[] End = "\r\n\r\n"u8.ToArray();

    /// <summary>Games with the same one follow the same rules on the same maps, with the same units and skills. So their battles agree.</summary>
    public static string Rules => field ??= RulesWith(Paths.Data);

    /// <param name="rules"><see cref="Rules"/></param>
    public static byte[] Of(string word, string rules) => Encoding.ASCII.GetBytes($"GET /{word}/{rules} HTTP/1.1\r\n\r\n");

    internal static string RulesWith(string data)
    {
        string maps = Path.Combine(data, "Resources", "LocalMaps");
        string[] tables = [.. new[] { GameManager.MasterParamSerializedPath, GameManager.QuestParamSerializedPath }.Select(table => Path.Combine(data, "Resources", table + ".bytes"))];
        using var all = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        all.AppendData(Encoding.ASCII.GetBytes(VIDA.Rules.Mark));
        foreach (string file in tables.Where(File.Exists).Concat(Directory.Exists(maps) ? Directory.GetFiles(maps).Order(StringComparer.Ordinal) : [])) all.AppendData(File.ReadAllBytes(file));
        return Convert.ToHexStringLower(all.GetHashAndReset()[..8]);
    }

    public static bool Ends(ReadOnlySpan<byte> said) => said.IndexOf(End) >= 0;

    /// <summary>The version that a refusal names; null if it is another refusal, and empty if it doesn't say.</summary>
    public static string? VersionIn(string refusal) => !refusal.StartsWith("HTTP/1.1 426", StringComparison.Ordinal) ? null
        : refusal.Split("\r\n").FirstOrDefault(static line => line.StartsWith(Version, StringComparison.Ordinal))?[Version.Length..] ?? "";
}
