using System.Security.Cryptography;
using System.Text;

namespace Server.Http;

/// <summary>
/// Stands for a social network, so that signing in through one can be tried. Whoever opens its page may be anybody there, so there is none
/// unless the server is told to have it.
/// </summary>
internal static class SampleNetwork
{
    private static readonly string[] People = ["Wren Tallow", "Otto Quill", "Birdie Marsh"];
    private static readonly byte[] Key = RandomNumberGenerator.GetBytes(32);

    public static string Page => $"<h2>A sample network</h2><p>This page stands for a social network. Who are you there?</p><nav>{string.Concat(People.Select(Way))}</nav>";

    /// <summary>Who signed in to get that token; null if nobody did.</summary>
    public static string? Find(string token) =>
        Array.Find(People, name => CryptographicOperations.FixedTimeEquals(Encoding.UTF8.GetBytes(TokenOf(name)), Encoding.UTF8.GetBytes(token)));

    public static string TokenOf(string name) => Convert.ToHexStringLower(HMACSHA256.HashData(Key, Encoding.UTF8.GetBytes(name)));

    private static string Way(string name) => $"<a href=\"{PageMessage.Scheme}{SocialPage.Path}?token={TokenOf(name)}\">{name}</a>";
}
