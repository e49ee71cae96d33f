using System.Globalization;

namespace VIDA;

/// <summary>
/// A sentence that the server sends to readers of any language: the key of a text, and what belongs in its places. Numbers are written by the reader's game.
/// </summary>
public static class Telling
{
    private const char Gap = '\u001f', IsNumber = '#', IsWord = '=', IsText = ' ';

    /// <param name="parts">What players have written stands as it is; a <see cref="Word"/> is translated.</param>
    public static string Of(string key, params object[] parts) => key + string.Concat(parts.Select(static part => part switch
    {
        Word word => $"{Gap}{IsWord}{word.English}",
        string text => $"{Gap}{IsText}{text.Replace(Gap, ' ')}",
        _ => string.Create(CultureInfo.InvariantCulture, $"{Gap}{IsNumber}{part}"),
    }));

    /// <summary>The sentence in the player's language. Whatever else was sent stays as it is.</summary>
    public static string Read(string? sent) =>
        sent?.Split(Gap) is [var key, _, ..] parts ? LocalizedText.Get(key, [.. parts.Skip(1).Select(PartOf)]) : sent ?? "";

    private static object PartOf(string part) => part switch
    {
        [IsNumber, .. var number] when long.TryParse(number, CultureInfo.InvariantCulture, out long whole) => whole,
        [IsNumber, .. var number] when double.TryParse(number, CultureInfo.InvariantCulture, out double value) => value,
        [IsWord, .. var english] => Words.Of(english),
        _ => part.Length > 0 ? part[1..] : "",
    };

    /// <summary>A name out of the game's own tables, as they have it in English.</summary>
    public readonly record struct Word(string English);
}
