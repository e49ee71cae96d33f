/*
 * Builds the inside of a JSON string literal in one pass over the text; the caller adds the
 * surrounding quotes.
 */
using System.Globalization;
using System.Text;

namespace Jx;

/// <summary>Escapes a text for use inside a JSON string that is written by hand.</summary>
public static class JsonEscape
{
    public static string Escape(string? s)
    {
        if (string.IsNullOrEmpty(s)) return "";
        var escaped = new StringBuilder(s.Length + 8);
        foreach (char c in s)
        {
            _ = c switch
            {
                '\b' => escaped.Append("\\b"),
                '\t' => escaped.Append("\\t"),
                '\n' => escaped.Append("\\n"),
                '\f' => escaped.Append("\\f"),
                '\r' => escaped.Append("\\r"),
                '"' or '\\' or '/' => escaped.Append('\\').Append(c),
                > '\u007f' => escaped.Append("\\u").Append(((int)c).ToString("X4", CultureInfo.InvariantCulture)),
                _ => escaped.Append(c),
            };
        }
        return escaped.ToString();
    }
}
