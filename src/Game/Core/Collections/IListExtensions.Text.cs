/*
 * Turns lists and dictionaries into readable text. ListToArrayOfStrings writes the single
 * elements, ListToString joins them, and DictionaryToString passes its pairs through the same
 * path. Null or empty input to these gives a placeholder text instead of an exception.
 */
using System.Text;

namespace VIDA;

/// <summary>Lists as text, for logs.</summary>
public static partial class IListExtensions
{
    public const string DEFAULT_START_CAP = " [ ";
    public const string DEFAULT_END_CAP = " ] ";
    public const string DEFAULT_DELIMITER = " | ";

    /// <summary>
    /// The list a, b numbered from one gives " [ 1: a | 2: b ] ". With one element per line, caps
    /// and delimiter are ignored and the text ends in a line break.
    /// </summary>
    public static string ListToString<T>(this IList<T>? list, bool isNewLinePerElement = false, bool isNumbered = false,
        bool isNumberingFromOne = false, string inAlternateDelimiter = "", string inAlternateStartCap = "", string inAlternateEndCap = "")
    {
        var text = new StringBuilder();
        if (!isNewLinePerElement) text.Append(Or(inAlternateStartCap, DEFAULT_START_CAP));
        string[] elements = list.ListToArrayOfStrings(false, isNumbered, isNumberingFromOne);
        // For a null or empty list the array holds just the placeholder, so it is appended alone,
        // without a line break.
        if (list is not { Count: > 0 }) text.Append(elements[0]);
        else if (isNewLinePerElement) text.AppendJoin('\n', elements).Append('\n');
        else text.AppendJoin(Or(inAlternateDelimiter, DEFAULT_DELIMITER), elements);
        if (!isNewLinePerElement) text.Append(Or(inAlternateEndCap, DEFAULT_END_CAP));
        return text.ToString();

        // An empty argument selects the default, so caps and delimiter cannot be turned off by
        // passing "".
        static string Or(string given, string otherwise) => string.IsNullOrEmpty(given) ? otherwise : given;
    }

    /// <summary>
    /// A null dictionary returns its placeholder without caps, while an empty one goes on to the
    /// list's own placeholder.
    /// </summary>
    public static string DictionaryToString<TKey, TValue>(this Dictionary<TKey, TValue>? dictionary, bool isNewLinePerElement = false,
        bool isNumbered = false, bool isNumberingFromOne = false, string inAlternateDelimiter = "", string inAlternateStartCap = "",
        string inAlternateEndCap = "") where TKey : notnull =>
        dictionary is null
            ? "--EMPTY DICTIONARY--"
            : dictionary.ToList().ListToString(isNewLinePerElement, isNumbered, isNumberingFromOne, inAlternateDelimiter,
                inAlternateStartCap, inAlternateEndCap);

    public static string[] ListToArrayOfStrings<T>(this IList<T>? list, bool isNewLinePerElement = false, bool isNumbered = false,
        bool isNumberingFromOne = false)
    {
        if (list is null) return ["--NULL List--"];
        if (list.Count == 0) return ["--EMPTY List--"];
        int first = isNumberingFromOne ? 1 : 0;
        return [.. list.Select((e, i) => (isNumbered ? $"{i + first}: " : "") + (e is null ? "--NULL--" : e.ToString()))];
    }

    /// <summary>
    /// Null values stay null here, and a null dictionary throws.
    /// </summary>
    public static Dictionary<TKey, string?> ConvertValuesToString<TKey, TValue>(this Dictionary<TKey, TValue> dictionary)
        where TKey : notnull => dictionary.ToDictionary(e => e.Key, e => e.Value?.ToString());
}
