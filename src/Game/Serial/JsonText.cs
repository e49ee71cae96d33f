/*
 * Builds JSON from strings that are joined from the inside out: values become members through
 * Member, Text or the keyed Array, and Object or the other Array puts brackets around the joined
 * pieces. The pieces are not checked, so what is passed on must already be valid JSON. Numbers and
 * truth values are turned into text here, and strings go through Quote.
 */
using System.Globalization;

namespace VIDA;

/// <summary>JSON text written piece by piece, without spaces.</summary>
internal static class JsonText
{
    /// <summary>
    /// Null is written like an empty text, so a reader cannot tell the two apart and never meets a
    /// JSON null from here.
    /// </summary>
    public static string Quote(string? text) => RecordJson.Write(text ?? "");

    /// <summary>
    /// Commas come only from the join, so members must not bring their own; without members the
    /// result is {}.
    /// </summary>
    public static string Object(params IEnumerable<string> members) => "{" + string.Join(',', members) + "}";

    public static string Array(IEnumerable<string> items) => "[" + string.Join(',', items) + "]";

    /// <summary>
    /// The value is inserted exactly as given, so a plain string must go through Text, which quotes
    /// it. The key is put between the quotes without escaping and must contain nothing that JSON
    /// would need escaped.
    /// </summary>
    public static string Member(string key, string rawValue) => $"\"{key}\":{rawValue}";

    /// <summary>
    /// The invariant culture keeps the sign and digits independent of the player's language
    /// settings.
    /// </summary>
    public static string Member(string key, long value) => Member(key, value.ToString(CultureInfo.InvariantCulture));

    /// <summary>
    /// Truth values travel as the numbers 1 and 0, not as JSON's true and false: Member("on", true)
    /// gives "on":1.
    /// </summary>
    public static string Member(string key, bool value) => Member(key, value ? "1" : "0");

    public static string Text(string key, string? value) => Member(key, Quote(value));

    /// <summary>
    /// The items are JSON already: the key "ids" with the items "1" and "2" gives "ids":[1,2],
    /// while texts must pass through Quote first.
    /// </summary>
    public static string Array(string key, IEnumerable<string> items) => Member(key, Array(items));
}
