/*
 * Builds JSON from strings that are already JSON themselves. Values become members through Member,
 * Text and Array, and Object wraps the members; strings and whole records go through
 * JsonSerializer with one shared set of options.
 */
using System.Globalization;
using System.Text.Encodings.Web;
using System.Text.Json;

namespace VIDA;

/// <summary>JSON text written piece by piece, without spaces.</summary>
internal static class JsonText
{
    /// <summary>
    /// The record types keep their data in public fields, which the serializer skips unless
    /// IncludeFields is set.
    /// </summary>
    private static readonly JsonSerializerOptions Format = new() { IncludeFields = true, Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    /// <summary>
    /// Null is written as an empty string, never as null.
    /// </summary>
    public static string Quote(string? text) => JsonSerializer.Serialize(text ?? "", Format);

    public static string Object(params IEnumerable<string> members) => "{" + string.Join(',', members) + "}";

    public static string Array(IEnumerable<string> items) => "[" + string.Join(',', items) + "]";

    /// <summary>
    /// Neither the key nor the value is escaped here, so rawValue must be finished JSON.
    /// </summary>
    public static string Member(string key, string rawValue) => $"\"{key}\":{rawValue}";

    public static string Member(string key, long value) => Member(key, value.ToString(CultureInfo.InvariantCulture));

    /// <summary>
    /// Flags go out as numbers: true under "fav" gives "fav":1.
    /// </summary>
    public static string Member(string key, bool value) => Member(key, value ? "1" : "0");

    public static string Text(string key, string? value) => Member(key, Quote(value));

    public static string Array(string key, IEnumerable<string> items) => Member(key, Array(items));

    public static string Array(string key, IEnumerable<long> items) =>
        Array(key, items.Select(item => item.ToString(CultureInfo.InvariantCulture)));

    /// <summary>A record with its fields in their order.</summary>
    public static string Record<T>(T record) => JsonSerializer.Serialize(record, Format);

    public static T Read<T>(string text) => JsonSerializer.Deserialize<T>(text, Format)!;
}
