using System.Net;
using System.Text.RegularExpressions;

namespace VIDA;

/// <summary>A page as the game can show it without a browser: words, headings and links. In the text, a link bears its number.</summary>
public sealed partial record WebPage(string Text, List<string> Links)
{
    private const string Accent = "<color=#2F56C2>";

    /// <summary>The links that the page offers as its ways on, in a "nav". They aren't in the text.</summary>
    public List<(string Name, string Link)> Ways { get; init; } = [];

    public static WebPage Read(string html)
    {
        List<string> links = [];
        List<(string Name, string Link)> ways = [];
        bool inLink = false, inWays = false;
        string text = Pieces().Replace(Unseen().Replace(html, ""), piece =>
        {
            // What looks like a tag once it is decoded must stay a letter.
            if (!piece.Groups["tag"].Success)
            {
                string words = Telling.Read(Words.Of(WebUtility.HtmlDecode(Spaces().Replace(piece.Value, " ")))).Replace('<', '‹');
                if (!inWays) return words;
                if (inLink) ways[^1] = (ways[^1].Name + words, ways[^1].Link);
                return "";
            }
            switch (piece.Groups["tag"].Value.ToLowerInvariant())
            {
                case "nav" or "/nav":
                    inWays = piece.Groups["tag"].Value[0] != '/';
                    return "";
                case "a" when inWays && Address().Match(piece.Value) is { Success: true } way:
                    ways.Add(("", WebUtility.HtmlDecode(way.Groups[1].Value)));
                    inLink = true;
                    return "";
                case "/a" when inWays:
                    inLink = false;
                    return "";
                case "a" when !inLink && Address().Match(piece.Value) is { Success: true } address:
                    links.Add(WebUtility.HtmlDecode(address.Groups[1].Value));
                    inLink = true;
                    return $"<link={links.Count - 1}>{Accent}<b>";
                case "/a" when inLink:
                    inLink = false;
                    return "</b></color></link>";
                case "h1" or "h2" or "h3": return "<size=25><title>";
                case "/h1" or "/h2" or "/h3": return "</title></size>\n<size=8>\n</size>"; // with a little air below
                case "br" or "/li": return "\n";
                case "li": return "• ";
                case "/p": return "\n\n";
                default: return "";
            }
        });
        return new WebPage(text.Replace("\n ", "\n").Trim(), links) { Ways = ways };
    }

    [GeneratedRegex(@"<(head|script|style)\b.*?</\1>", RegexOptions.IgnoreCase | RegexOptions.Singleline)]
    private static partial Regex Unseen();

    [GeneratedRegex(@"<(?<tag>/?\w*)[^>]*>?|[^<]+")]
    private static partial Regex Pieces();

    [GeneratedRegex(@"\s+")]
    private static partial Regex Spaces();

    [GeneratedRegex("href=\"([^\"]*)\"", RegexOptions.IgnoreCase)]
    private static partial Regex Address();
}

/// <summary>What a page says to the game, by a link such as "page://scene?name=MENU_QUEST".</summary>
public sealed record PageMessage(string Path, Dictionary<string, string> Args, string Raw)
{
    public const string Scheme = "page://";

    /// <summary>Where it wants the browser to go. The address is cut from the raw text, so that it keeps its own query.</summary>
    public string? BrowserAddress => Path == "browser" && Args.TryGetValue("protocol", out string? protocol) && Args.ContainsKey("url")
        ? protocol + "://" + Raw[(Raw.IndexOf("url=", StringComparison.Ordinal) + "url=".Length)..]
        : null;

    public static PageMessage? Parse(string link)
    {
        if (!link.StartsWith(Scheme, StringComparison.Ordinal)) return null;
        string[] halves = link[Scheme.Length..].Split('?', 2);
        Dictionary<string, string> args = [];
        foreach (string pair in halves.ElementAtOrDefault(1)?.Split('&') ?? [])
            if (pair.Split('=', 2) is [var name, var value]) args.TryAdd(name, Uri.UnescapeDataString(value));
        return new(halves[0], args, link[Scheme.Length..]);
    }
}

/// <summary>The way out of the game, to whatever program takes an address.</summary>
public static class Browser
{
    public static Func<string, bool> Open { get; set; } = Application.OpenAddress;

    /// <summary>The player's language as pages are asked for it; none for English.</summary>
    public static string? Language => GameUtility.Config_Language switch { "french" => "fr", "german" => "de", "spanish" => "es", _ => null };

    public static string WithQuery(string address, string query) => address + (address.Contains('?') ? '&' : '?') + query;

    public static string InLanguage(string address) => Language is { } language ? WithQuery(address, "lang=" + language) : address;
}
