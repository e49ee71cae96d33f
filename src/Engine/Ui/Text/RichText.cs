using System.Text;

namespace Engine;

/// <summary>A stretch of text that looks the same throughout. Size 0 means the label's own.</summary>
internal readonly record struct TextSpan(int Start, int End, Color32? Color, int Size, bool Bold, bool Italic, bool IsTitle, string? Link);

/// <summary>
/// A text without its tags, and what they said. Known are color (a name, #RRGGBB or #RRGGBBAA), size, b, i, title
/// (the face of titles) and link; others show as they are written.
/// </summary>
internal sealed class RichText
{
    private static readonly Dictionary<string, Color32> Names = new()
    {
        ["aqua"] = new(0, 255, 255), ["black"] = new(0, 0, 0), ["blue"] = new(0, 0, 255), ["brown"] = new(165, 42, 42),
        ["cyan"] = new(0, 255, 255), ["darkblue"] = new(0, 0, 160), ["fuchsia"] = new(255, 0, 255), ["green"] = new(0, 128, 0),
        ["grey"] = new(128, 128, 128), ["lightblue"] = new(173, 216, 230), ["lime"] = new(0, 255, 0), ["magenta"] = new(255, 0, 255),
        ["maroon"] = new(128, 0, 0), ["navy"] = new(0, 0, 128), ["olive"] = new(128, 128, 0), ["orange"] = new(255, 165, 0),
        ["purple"] = new(128, 0, 128), ["red"] = new(255, 0, 0), ["silver"] = new(192, 192, 192), ["teal"] = new(0, 128, 128),
        ["white"] = new(255, 255, 255), ["yellow"] = new(255, 255, 0),
    };

    private readonly List<TextSpan> spans = [];

    public string Plain { get; private init; } = "";

    /// <summary>In the order of the text and without gaps; empty when no tag was found.</summary>
    public IReadOnlyList<TextSpan> Spans => spans;

    /// <summary>Tells apart texts whose tags change the shape of letters, not only their colour.</summary>
    public string Styles { get; private set; } = "";

    public static RichText Parse(string text, bool tags)
    {
        if (!tags || !text.Contains('<')) return new RichText { Plain = text };
        var plain = new StringBuilder(text.Length);
        var open = new Stack<(string Name, TextSpan Before)>();
        var spans = new List<TextSpan>();
        var now = new TextSpan();
        for (int i = 0; i < text.Length; i++)
        {
            int end;
            if (text[i] != '<' || (end = text.IndexOf('>', i)) < 0)
            {
                plain.Append(text[i]);
                continue;
            }
            var tag = text.AsSpan(i + 1, end - i - 1).Trim();
            var next = now;
            if (tag.StartsWith("/"))
            {
                if (!open.TryPeek(out var top) || !tag[1..].Trim().SequenceEqual(top.Name))
                {
                    plain.Append('<');
                    continue;
                }
                next = open.Pop().Before;
            }
            else if (Read(tag, ref next) is { } name)
            {
                open.Push((name, now));
            }
            else
            {
                plain.Append('<');
                continue;
            }
            if (plain.Length > now.Start) spans.Add(now with { End = plain.Length });
            now = next with { Start = plain.Length };
            i = end;
        }
        if (spans.Count == 0 && now == default) return new RichText { Plain = plain.ToString() };
        if (plain.Length > now.Start) spans.Add(now with { End = plain.Length });
        var result = new RichText { Plain = plain.ToString() };
        result.spans.AddRange(spans);
        if (spans.Exists(static s => s.Size != 0 || s.Bold || s.Italic || s.IsTitle))
            result.Styles = string.Join(' ', spans.Select(static s => $"{s.End}:{s.Size}{(s.Bold ? "b" : "")}{(s.Italic ? "i" : "")}{(s.IsTitle ? "t" : "")}"));
        return result;
    }

    /// <summary>The span that holds a character. Callers go forwards, so they hand in where they were.</summary>
    public TextSpan At(int index, ref int span)
    {
        if (spans.Count == 0) return default;
        while (span < spans.Count - 1 && spans[span].End <= index) span++;
        return spans[span];
    }

    // Answers the tag's name when it is known and complete.
    private static string? Read(ReadOnlySpan<char> tag, ref TextSpan span)
    {
        int equals = tag.IndexOf('=');
        var name = equals < 0 ? tag : tag[..equals].TrimEnd();
        var value = equals < 0 ? default : tag[(equals + 1)..].Trim().Trim('"').Trim('\'');
        switch (name)
        {
            case "b" when equals < 0:
                span = span with { Bold = true };
                return "b";
            case "i" when equals < 0:
                span = span with { Italic = true };
                return "i";
            case "title" when equals < 0:
                span = span with { IsTitle = true };
                return "title";
            case "size" when int.TryParse(value, out int size) && size is > 0 and <= 1000:
                span = span with { Size = size };
                return "size";
            case "link" when equals > 0:
                span = span with { Link = value.ToString() };
                return "link";
            case "color":
                Color32 color;
                if (value.StartsWith("#") && Color.TryParse(value.ToString(), out var parsed)) color = parsed;
                else if (!Names.GetAlternateLookup<ReadOnlySpan<char>>().TryGetValue(value, out color)) return null;
                span = span with { Color = color };
                return "color";
            default:
                return null;
        }
    }
}
