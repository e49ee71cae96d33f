using System.Text.RegularExpressions;
using VIDA;

namespace Tessaril;

/// <summary>Visits are written in English. This finds what the game says instead in the player's language, from the tables that it reads.</summary>
internal sealed partial class VisitWords
{
    private readonly Dictionary<string, string[]> known = [];
    private readonly Dictionary<string, HashSet<string>> same = [];
    private readonly List<(Regex English, string[] Order, string Said)> patterns = [];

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
        foreach (var (english, order, said) in patterns)
        {
            if (english.Match(words) is not { Success: true } match) continue;
            string text = said;
            foreach (var (i, place) in order.Index()) text = text.Replace(place, match.Groups[i + 1].Value, StringComparison.Ordinal);
            found.Add(text);
        }
        return known[words] = [words, .. found];
    }

    private void Add(string english, string said)
    {
        if (english == said) return;
        (english, said) = (english.Replace("<br>", "\n"), said.Replace("<br>", "\n"));
        if (!same.TryGetValue(english, out var forms)) same[english] = forms = [];
        forms.Add(said);
        string[] places = [.. Place().Matches(english).Select(static place => place.Value)];
        if (places.Length > 0 && Place().Replace(english, "").Trim().Length > 2)
            patterns.Add((new Regex("^" + string.Join("(.+?)", Place().Split(english).Select(Regex.Escape)) + "$"), places, said));
    }

    private static Dictionary<string, string> Read(string file) =>
        File.ReadLines(file).Select(static line => line.Split('\t', 2)).Where(static parts => parts.Length == 2).DistinctBy(static parts => parts[0]).ToDictionary(static parts => parts[0], static parts => parts[1]);

    [GeneratedRegex(@"\{\d+\}")]
    private static partial Regex Place();
}
