using Engine;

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

    /// <summary>Whether others' screens show it as it was typed. They would take tags for formatting.</summary>
    public static bool IsPlain(string text, bool hasLines = false) => !text.Any(c => c is '<' or '>' || char.IsControl(c) && !(hasLines && c == '\n'));

    /// <summary>What a player has written, so that others read it as it was written even if a neighbour says the same.</summary>
    public static string ByPlayer(string text) => Has(text) ? text + Typed : text;
}
