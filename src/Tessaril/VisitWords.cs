using System.Globalization;
using System.Text;
using System.Text.RegularExpressions;
using VIDA;

namespace Tessaril;

/// <summary>Visits are written in English. This finds what the game says instead in the player's language, from the tables that it reads.</summary>
internal sealed partial class VisitWords
{
    private readonly Dictionary<string, string[]> known = [];
    private readonly Dictionary<string, HashSet<string>> same = [];
    private readonly List<(Regex English, string Said)> patterns = [];

    private VisitWords(string language)
    {
        string tables = Path.Combine(Paths.Data, "Resources", "Loc");
        foreach (string file in Directory.GetFiles(Path.Combine(tables, language)))
        {
            var english = Path.Combine(tables, GameUtility.Lang_en, Path.GetFileName(file)) is var own && File.Exists(own) ? Read(own) : null;
            foreach (var (id, said) in Read(file)) Add(english is null ? id : english.GetValueOrDefault(id, said), said);
        }
    }

    /// <summary>Lets the visitor understand whatever language the game speaks at the time.</summary>
    public static void Follow()
    {
        Dictionary<string, VisitWords> books = [];
        Visitor.Forms = words => GameUtility.Config_Language is { } language and not GameUtility.Lang_en
            ? (books.TryGetValue(language, out var book) ? book : books[language] = new VisitWords(language)).Of(words) : [words];
    }

    private string[] Of(string words)
    {
        if (known.TryGetValue(words, out var forms)) return forms;
        var found = same.TryGetValue(words, out var whole) ? [.. whole] : new HashSet<string>();
        if (long.TryParse(words, NumberStyles.AllowThousands, CultureInfo.InvariantCulture, out long number)) found.Add(Written.Number(number));
        foreach (var (english, said) in patterns)
            if (english.Match(words) is { Success: true } match) found.Add(Filled(said, match));
        if (whole is null && words.Contains(' ')) found.UnionWith(same.Where(text => text.Key.Contains(words, StringComparison.Ordinal)).SelectMany(static text => text.Value).Select(LongestPiece));
        return known[words] = [words, .. found];
    }

    private void Add(string english, string said)
    {
        if (english == said) return;
        (english, said) = (english.Replace("<br>", "\n"), said.Replace("<br>", "\n"));
        if (Answers().Match(english) is { Success: true } asked && Answers().Match(said) is { Success: true } answered) // the buttons under a question
            for (int i = 1; i <= 2; i++) Add(asked.Groups[i].Value, answered.Groups[i].Value);
        if (!same.TryGetValue(english, out var forms)) same[english] = forms = [];
        forms.Add(said);
        if (Place().IsMatch(english) && Place().Replace(english, "").Trim().Length > 2) patterns.Add((PatternOf(english), said));
    }

    // What the game puts into the places may be anything; of two words that a number chooses from, either will do.
    private static Regex PatternOf(string english)
    {
        var (pattern, end) = (new StringBuilder("^"), 0);
        foreach (Match place in Place().Matches(english))
        {
            string value = $"(?<p{place.Groups[1].Value}>.+?)";
            pattern.Append(Regex.Escape(english[end..place.Index]));
            pattern.Append(place.Groups[2].Value.Split('|') is [var one, var many] ? $"(?:{Regex.Escape(one).Replace("\\#", value)}|{Regex.Escape(many).Replace("\\#", value)})" : value);
            end = place.Index + place.Length;
        }
        return new Regex(pattern.Append(Regex.Escape(english[end..])).Append('$').ToString());
    }

    private static string Filled(string said, Match english) => Place().Replace(said, place =>
    {
        string value = english.Groups["p" + place.Groups[1].Value] is { Success: true } given ? given.Value : "1"; // "once" has no number in it
        if (long.TryParse(value, NumberStyles.AllowThousands, CultureInfo.InvariantCulture, out long number)) value = Written.Number(number);
        return place.Groups[2].Value.Split('|') is [var one, var many] ? (value == "1" ? one : many).Replace("#", value) : value;
    });

    // Visits often name a few words out of a longer text. Where they stand in its translation nobody knows.
    private static string LongestPiece(string said) => Seams().Split(said).MaxBy(static piece => piece.Length)!;

    private static Dictionary<string, string> Read(string file) =>
        File.ReadLines(file).Select(static line => line.Split('\t', 2)).Where(static parts => parts.Length == 2).DistinctBy(static parts => parts[0]).ToDictionary(static parts => parts[0], static parts => parts[1]);

    [GeneratedRegex(@"\{(\d+)(?::([^{}]*))?\}")]
    private static partial Regex Place();

    [GeneratedRegex(@"\{[^{}]*\}|<[^<>]*>|\[[^\[\]]*\]$|\n")]
    private static partial Regex Seams();

    [GeneratedRegex(@"\[([^|\]]+)\|([^|\]]+)\]$")]
    private static partial Regex Answers();
}
