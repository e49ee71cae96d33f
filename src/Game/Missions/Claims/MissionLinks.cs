namespace VIDA;

/// <summary>Web pages that missions send the player to.</summary>
internal static class MissionLinks
{
    /// <summary>The addresses come with downloaded tables, so nothing but web pages is handed to the system.</summary>
    public static void Open(string? address)
    {
        if (Uri.TryCreate(address, UriKind.Absolute, out var uri) && uri.Scheme is "http" or "https") Application.OpenAddress(uri.AbsoluteUri);
    }
}
