using System.Text.RegularExpressions;

namespace VIDA;

// Of all tags only colours and line breaks mean something; the others vanish.
public abstract partial class TypedText
{
    /// <summary>Stands for the player's name.</summary>
    public const string PlayerTag = "<p_name>";

    /// <summary>A tag without its brackets, or a run of plain text.</summary>
    public readonly record struct Element(string? Tag, string? Value);

    protected static string PlayerName => GameManager.GetInstanceIfInitialized()?.Player.Name ?? "";

    public static string ReplaceText(string text) => text.Replace("<br>", "\n", StringComparison.Ordinal);

    public static List<Element> SplitTags(string text)
    {
        List<Element> pieces = [];
        for (int at = 0; at < text.Length;)
        {
            bool tag = text[at] == '<';
            int end = text.IndexOf(tag ? '>' : '<', at) is >= 0 and var found ? found : text.Length;
            pieces.Add(tag ? new(text[(at + 1)..end], null) : new(null, text[at..end]));
            at = tag ? end + 1 : end;
        }
        return pieces;
    }

    // The name goes in after the tags are told apart, so it can't be taken for one.
    protected virtual string? WordsOf(Element piece) => piece.Tag == PlayerTag[1..^1] ? PlayerName : piece.Value;

    private void Parse(string text)
    {
        mCharacters.Clear();
        var colors = new Stack<Color32>([BaseColor]);
        float time = 0;
        foreach (var piece in SplitTags(ReplaceText(text)))
        {
            if (WordsOf(piece) is { } words)
            {
                foreach (char c in words) mCharacters.Add(new(c, colors.Peek(), time += c == '\n' ? NewLineInterval : Interval));
            }
            else if (EndTag().Match(piece.Tag!) is { Success: true } end)
            {
                if (end.Groups[1].Value == "color" && colors.Count > 1) colors.Pop();
            }
            else if (ColorTag().Match(piece.Tag!) is { Success: true } color)
            {
                colors.Push(ColorUtility.ParseColor(color.Groups[1].Value));
            }
        }
    }

    [GeneratedRegex(@"^\s*/\s*([a-zA-Z0-9]+)\s*")]
    private static partial Regex EndTag();

    [GeneratedRegex("color=(#?[a-z0-9]+)")]
    private static partial Regex ColorTag();
}
