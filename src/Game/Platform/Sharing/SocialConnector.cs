namespace VIDA;

/// <summary>
/// Hands words and a picture to other programs. A desktop has no such sheet: there the words go to the clipboard, and the picture stays in its file,
/// so that the player can post them anywhere.
/// </summary>
public class ShareSheet
{
    public static ShareSheet Service { get; set; } = new();

    public virtual bool IsInstalled(string program) => true;

    /// <param name="program">The one that is to get it; without one the player chooses.</param>
    public virtual bool Send(string text, string? picture = null, string? program = null, string? subject = null) =>
        FlowNode_CopyClipBoard.CopyFrom(text);
}

/// <summary>Shares with any program, or posts to a certain one.</summary>
public static class SocialConnector
{
    private const string TwitterProgram = "com.twitter.android", FacebookProgram = "com.facebook.katana";

    public enum ServiceType
    {
        Twitter = 0,
        Facebook = 1,
        Line = 2,
    }

    public static bool IsInstalled() => ShareSheet.Service.IsInstalled(TwitterProgram);

    /// <param name="textureUrl">The path of a picture on this device.</param>
    public static void Share(string text, string? url = null, string? textureUrl = null) => ActionSend(text, url, textureUrl, null);

    public static bool PostMessage(ServiceType type, string text, string? url, string? textureUrl) => type switch
    {
        ServiceType.Twitter => ActionSend(text, url, textureUrl, TwitterProgram),
        ServiceType.Facebook => ActionSend(text, url, textureUrl, FacebookProgram),
        ServiceType.Line => Browser.Open(string.IsNullOrEmpty(textureUrl)
            ? "line://msg/text/" + Uri.EscapeDataString(Joined(text, " - ", url))
            : "line://msg/image/" + textureUrl),
        _ => ActionSend(text, url, textureUrl, null),
    };

    private static bool ActionSend(string text, string? url, string? picture, string? program) => ShareSheet.Service.Send(Joined(text, "\t", url), picture, program);

    private static string Joined(string text, string between, string? url) => string.IsNullOrEmpty(url) ? text : text + between + url;
}
