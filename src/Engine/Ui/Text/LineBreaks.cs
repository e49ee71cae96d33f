namespace Engine;

/// <summary>Where a line of text may end.</summary>
internal static class LineBreaks
{
    private const string NeverFirst = "、。，．・：；？！゛゜ヽヾゝゞ々ー」』）］｝〉》】〕…‥’”ぁぃぅぇぉっゃゅょゎァィゥェォッャュョヮヵヶ!),.:;?]}%";
    private const string NeverLast = "「『（［｛〈《【〔‘“([{";

    /// <summary>Characters of a whole font size, as in Japanese, Chinese and Korean.</summary>
    public static bool IsWide(char c) =>
        c is >= '\u1100' and <= '\u115F' or >= '\u2E80' and <= '\uA4CF' or >= '\uAC00' and <= '\uD7A3' or
            >= '\uF900' and <= '\uFAFF' or >= '\uFE30' and <= '\uFE4F' or >= '\uFF01' and <= '\uFF60' or >= '\uFFE0' and <= '\uFFE6';

    /// <summary>Whether a new line may begin with the character at an index.</summary>
    public static bool Allowed(ReadOnlySpan<char> text, int index)
    {
        char before = text[index - 1], next = text[index];
        if (IsSpace(next)) return false; // spaces hang over the end
        if (IsSpace(before)) return index < 2 || text[index - 2] != '×'; // "Loaf × 3" keeps its number
        if (before == '\u200B') return true;
        return (IsWide(before) || IsWide(next)) && !char.IsLowSurrogate(next) && before != '\u00A0' && next != '\u00A0' &&
            !NeverFirst.Contains(next) && !NeverLast.Contains(before);
    }

    /// <summary>A space that may end a line; the no-break ones don't.</summary>
    public static bool IsSpace(char c) => c is ' ' or '\t' or '\u3000';
}
