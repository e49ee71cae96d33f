using System.Text;

namespace Server.Hosting;

/// <summary>
/// What a friend's game says first on each connection, inside TLS, and what it may hear. It looks like a request for a page, so that strangers
/// learn nothing from the answer.
/// </summary>
internal static class Greeting
{
    public static readonly byte[] Welcome = "HTTP/1.1 101 Switching Protocols\r\n\r\n"u8.ToArray();
    public static readonly byte[] OtherRules = "HTTP/1.1 426 Upgrade Required\r\nContent-Length: 0\r\nConnection: close\r\n\r\n"u8.ToArray();
    public static readonly byte[] NotFound = "HTTP/1.1 404 Not Found\r\nContent-Length: 0\r\nConnection: close\r\n\r\n"u8.ToArray();

    public static readonly TimeSpan Patience = TimeSpan.FromSeconds(10);

    private static readonly byte[] End = "\r\n\r\n"u8.ToArray();

    /// <param name="rules">The mark of the game's sources.</param>
    public static byte[] Of(string word, string rules) => Encoding.ASCII.GetBytes($"GET /{word}/{rules} HTTP/1.1\r\n\r\n");

    public static bool Ends(ReadOnlySpan<byte> said) => said.IndexOf(End) >= 0;
}
