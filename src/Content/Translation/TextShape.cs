/*
 * Compares a translation with its English and returns the first mismatch in what the game fills in
 * or reads out, or null where there is none. Places in braces are compared by name, tags by their
 * exact text and count, and the buttons of a question through QuestionWords. TextsCommand.Put asks
 * here before it stores a line, and shows the returned sentence to the translator.
 */
using System.Text.RegularExpressions;

namespace Content.Translation;

/// <summary>What the game puts into a text or reads from it. A translation must have the same, in any order.</summary>
internal static partial class TextShape
{
    /// <summary>Says what is wrong with a translation, or nothing.</summary>
    public static string? Problem(string english, string translation)
    {
        if (translation.Contains('\t')) return "a text holds no tab";
        var places = TextPlaces.All().Matches(english).Select(static place => place.Groups[1].Value).ToHashSet();
        foreach (Match place in TextPlaces.All().Matches(translation))
        {
            if (!places.Contains(place.Groups[1].Value)) return $"the English has no {{{place.Groups[1].Value}}}";
            if (place.Groups[2].Value.Contains('|') && place.Groups[2].Value.Count(static c => c == '|') != 1) return $"a number chooses between two words: {place.Value}";
        }
        // A place that only picks a word, as in "{0:day|days}", isn't in Shown, so a translation
        // may leave it out. Where the English shows {0}, though, that form alone won't do, since
        // the number itself would be lost.
        foreach (string shown in Shown(english).Except(Shown(translation))) return $"{{{shown}}} is missing";
        // Lone braces count only where the English has none of its own.
        if (TextPlaces.All().Replace(translation, "").IndexOfAny(['{', '}']) >= 0 && TextPlaces.All().Replace(english, "").IndexOfAny(['{', '}']) < 0) return "a brace stands alone";
        if (Different(Tags(), english, translation) is { } tag) return $"{tag} isn't there as often as in the English";
        bool asks = QuestionWords.Of(english).Yes is not null;
        if (asks != (QuestionWords.Of(translation).Yes is not null)) return asks ? "the two buttons at the end are missing: [Yes|No]" : "the English has no buttons at the end";
        if (asks && QuestionWords.Of(english).Loses != QuestionWords.Of(translation).Loses) return "only one of them has the sign for a loss: [!Yes|No]";
        return null;
    }

    // "{0:once|# times}" shows its number as well.
    private static HashSet<string> Shown(string text) =>
        [.. TextPlaces.All().Matches(text).Where(static place => !place.Groups[2].Value.Contains('|') || place.Groups[2].Value.Contains('#')).Select(static place => place.Groups[1].Value)];

    private static string? Different(Regex kind, string english, string translation)
    {
        // Tags that agree are taken out as they are met, so whatever remains is missing from the
        // translation: "<b>a</b>" against "<b>a" leaves "</b>".
        var found = kind.Matches(english).CountBy(static match => match.Value).ToDictionary();
        foreach (var (value, count) in kind.Matches(translation).CountBy(static match => match.Value))
            if (!found.Remove(value, out int wanted) || wanted != count) return value;
        return found.Keys.FirstOrDefault();
    }

    // "<3" is no tag.
    [GeneratedRegex(@"</?[A-Za-z_][^<>]*>|\\n")]
    private static partial Regex Tags();
}
