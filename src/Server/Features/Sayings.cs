using System.Globalization;
using System.Text;
using Engine;
using Server.Calls;

namespace Server.Features;

/// <summary>
/// What the neighbours say where players write, too: names of guilds, mottos, small talk. Clients find its translation by its English.
/// </summary>
internal static class Sayings
{
    /// <summary>Nobody sees a word joiner, and no translation is found by a text that ends in one.</summary>
    private const char Typed = '\u2060';

    private static readonly Lazy<ILookup<string, string>> Translations = new(static () => new[] { GameUtility.Lang_fr, GameUtility.Lang_de, GameUtility.Lang_es }
        .SelectMany(static language => PlayersLanguage.Read(Resources.Load<TextAsset>($"Loc/{language}/words")?.Text ?? "").Sayings)
        .ToLookup(static saying => saying.Key, static saying => saying.Value));

    public static bool Has(string text) => Translations.Value.Contains(text);

    /// <summary>A text as it is known to players of each language.</summary>
    public static IEnumerable<string> FormsOf(string text) => Translations.Value[text].Prepend(text);

    /// <summary>A text that a player has typed for others to read.</summary>
    public static string In(Call call, string member) => Tamed(call.Text(member)).Trim();

    /// <summary>Whether others' screens show it as it was typed. They would take tags for formatting.</summary>
    public static bool IsPlain(string text, bool hasLines = false) => !text.Any(c => c is '<' or '>' || char.IsControl(c) && !(hasLines && c == '\n'));

    /// <summary>The text without what would reach beyond it: marks that turn the reading direction, and accents piled up over the lines above.</summary>
    public static string Tamed(string text)
    {
        const int mostAccents = 3; // as pointed Hebrew has
        var tame = new StringBuilder(text.Length);
        int accents = 0;
        foreach (char c in text)
        {
            accents = char.GetUnicodeCategory(c) is UnicodeCategory.NonSpacingMark or UnicodeCategory.EnclosingMark ? accents + 1 : 0;
            if (accents <= mostAccents && c is not (>= '\u202A' and <= '\u202E' or >= '\u2066' and <= '\u2069')) tame.Append(c);
        }
        return tame.ToString();
    }

    /// <summary>What a player has written, so that others read it as it was written even if a neighbour says the same.</summary>
    public static string ByPlayer(string text) => Has(text) ? text + Typed : text;
}
