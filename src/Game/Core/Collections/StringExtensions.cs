/*
 * Filters characters out of text and searches it ordinally, ignoring case, whatever the culture.
 */
namespace VIDA;

public static class StringExtensions
{
    public static string RemoveCharsFromString(this string text, params char[] chars) =>
        string.Concat(text.Where(c => Array.IndexOf(chars, c) < 0));

    /// <summary>
    /// Nothing takes the place of what is removed: "a\nb" becomes "ab".
    /// </summary>
    public static string RemoveBreaksInString(this string text) => text.RemoveCharsFromString('\n', '\r', '\t');

    public static bool ContainsIgnoreCase(this string text, string part) => text.Contains(part, StringComparison.OrdinalIgnoreCase);
}
