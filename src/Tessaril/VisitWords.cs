using System.Text;
using System.Text.RegularExpressions;
using VIDA;

namespace Tessaril;

/// <summary>Visits are written in English. This reads what the screen says in the player's language back into English, by the tables that the game reads.</summary>
internal sealed partial class VisitWords
{
    private readonly Dictionary<string, string[]> known = [];
    private readonly Dictionary<string, HashSet<string>> same = [];
    private readonly HashSet<(string Said, string English)> filled = [];
    private readonly List<(Regex Said, string English)> patterns;
    private readonly List<string> names = [];
    private readonly Regex separator = new($@"(?<=\d){Regex.Escape(GameUtility.CultureSetting.NumberFormat.NumberGroupSeparator)}(?=\d{{3}}(?!\d))");

    private VisitWords(string language)
    {
        string tables = Path.Combine(Paths.Data, "Resources", "Loc");
        foreach (string file in Directory.GetFiles(Path.Combine(tables, language)))
        {
            var english = Path.Combine(tables, GameUtility.Lang_en, Path.GetFileName(file)) is var own && File.Exists(own) ? Read(own) : null;
            foreach (var (id, said) in Read(file)) Add(said.Replace("<br>", "\n"), (english is null ? id : english.GetValueOrDefault(id, said)).Replace("<br>", "\n"));
        }
        patterns = [.. filled.Select(static text => (PatternOf(text.Said), text.English))];
    }

    /// <summary>Lets the visitor understand whatever language the game speaks at the time.</summary>
    public static void Follow()
    {
        Dictionary<string, VisitWords> books = [];
        Visitor.Readings = shown => GameUtility.Config_Language is { } language and not GameUtility.Lang_en
            ? (books.TryGetValue(language, out var book) ? book : books[language] = new VisitWords(language)).InEnglish(shown) : [shown];
    }

    /// <summary>All that a text may mean. What the game has put into its places is read in the same way.</summary>
    private string[] InEnglish(string shown)
    {
        if (known.TryGetValue(shown, out var before)) return before;
        string plain = separator.Replace(shown, ",").Replace("\u00a0%", "%");
        known[shown] = [plain]; // a place may take all of a text
        HashSet<string> found = [plain, .. same.GetValueOrDefault(shown, [])];
        if (Seams().Split(shown) is { Length: > 1 } pieces) return known[shown] = [.. found, .. pieces.SelectMany(InEnglish)]; // such as a heading and what the tables say below it
        foreach (var (said, english) in patterns)
            if (said.Match(shown) is { Success: true } match) found.UnionWith(Filled(english, match));
        for (int space = shown.LastIndexOf(' '); space > 0; space = shown.LastIndexOf(' ', space - 1))
        {
            if (!same.TryGetValue(shown[..space], out var captions)) continue;
            found.UnionWith(InEnglish(shown[(space + 1)..]).SelectMany(value => captions.Select(caption => $"{caption} {value}")));
            break;
        }
        return known[shown] = [.. found];
    }

    private void Add(string said, string english)
    {
        (said, english) = (Numbered(said).Trim(), Numbered(english).Trim());
        if (said == "") return;
        if (QuestionWords.Of(said) is { Yes: { } yes, No: { } no } asked && QuestionWords.Of(english) is { Yes: { } ownYes, No: { } ownNo } own)
        {
            Add(yes, ownYes);
            Add(no, ownNo);
            (said, english) = (asked.Text, own.Text);
        }
        if (Seams().Split(said) is { Length: > 1 } pieces && Seams().Split(english) is var ownPieces && ownPieces.Length == pieces.Length)
            for (int i = 0; i < pieces.Length; i++) Add(pieces[i], ownPieces[i]);
        if (!TextPlaces.All().IsMatch(said))
        {
            if (!same.TryGetValue(said, out var meanings)) same[said] = meanings = [];
            meanings.Add(english);
        }
        else if (!string.IsNullOrWhiteSpace(TextPlaces.All().Replace(said, static place => TextPlaces.Forms(place) is [_, var many] ? many : ""))) filled.Add((said, english));
    }

    // Some places have names instead: "<p_name>".
    private string Numbered(string text) => NamedPlace().Replace(text, place =>
    {
        if (!names.Contains(place.Value)) names.Add(place.Value);
        return $"{{{100 + names.IndexOf(place.Value)}}}";
    });

    // What the game puts into the places may be anything; of two words that a number chooses from, either will do.
    private static Regex PatternOf(string said)
    {
        var (pattern, end) = (new StringBuilder("^"), 0);
        foreach (Match place in TextPlaces.All().Matches(said))
        {
            string value = $"(?<p{place.Groups[1].Value}>.+?)";
            pattern.Append(Regex.Escape(said[end..place.Index]));
            pattern.Append(TextPlaces.Forms(place) is [var one, var many] ? $"(?:{Regex.Escape(one).Replace("\\#", value)}|{Regex.Escape(many).Replace("\\#", value)})" : value);
            end = place.Index + place.Length;
        }
        return new Regex(pattern.Append(Regex.Escape(said[end..])).Append('$').ToString());
    }

    private IEnumerable<string> Filled(string english, Match said)
    {
        IEnumerable<string> texts = [english];
        foreach (string number in TextPlaces.All().Matches(english).Select(static place => place.Groups[1].Value).Distinct())
        {
            string[] values = said.Groups["p" + number] is { Success: true } given ? InEnglish(given.Value) : ["1"]; // "once" has no number in it
            texts = texts.SelectMany(text => values.Select(value => TextPlaces.All().Replace(text, place =>
                place.Groups[1].Value != number ? place.Value : TextPlaces.Forms(place) is [var one, var many] ? (value == "1" ? one : many).Replace("#", value) : value)));
        }
        return texts;
    }

    private static Dictionary<string, string> Read(string file) =>
        File.ReadLines(file).Select(static line => line.Split('\t')).Where(static parts => parts.Length > 1).DistinctBy(static parts => parts[0]).ToDictionary(static parts => parts[0], static parts => parts[1]);

    [GeneratedRegex(@"<\w+_\w+>")]
    private static partial Regex NamedPlace();

    // Pages of a tip stand in one text.
    [GeneratedRegex(@"</?[A-Za-z][^<>]*>|\n| \| ")]
    private static partial Regex Seams();
}
