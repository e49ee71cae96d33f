using Engine;

namespace Server.Features;

/// <summary>
/// What the neighbours say where players write, too: names of guilds, mottos, small talk. Clients find its translation by its English.
/// </summary>
internal static class Sayings
{
    /// <summary>Nobody sees a word joiner, and no translation is found by a text that ends in one.</summary>
    private const char Typed = '\u2060';

    private static readonly Lazy<ILookup<string, string>> Translations = new(static () =>
    {
        string?[] books = [.. new[] { GameUtility.Lang_fr, GameUtility.Lang_de, GameUtility.Lang_es }.Select(static language => Resources.Load<TextAsset>($"Loc/{language}/words")?.Text)];
        var lines = books.SelectMany(static book => (book ?? "").Split('\n')).Select(static line => line.Split('\t'));
        return lines.Where(static parts => parts is [_, _, PlayersLanguage.Saying]).ToLookup(static parts => parts[0].Replace("<br>", "\n"), static parts => parts[1].Replace("<br>", "\n"));
    });

    public static bool Has(string text) => Translations.Value.Contains(text);

    /// <summary>A text as it is known to players of each language.</summary>
    public static IEnumerable<string> FormsOf(string text) => Translations.Value[text].Prepend(text);

    /// <summary>What a player has written, so that others read it as it was written even if a neighbour says the same.</summary>
    public static string ByPlayer(string text) => Has(text) ? text + Typed : text;
}
