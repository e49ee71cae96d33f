using System.Globalization;
using System.Text.RegularExpressions;

namespace VIDA;

/// <summary>Which names and comments others may see.</summary>
public static partial class MyMsgInput
{
    public static bool isLegal(string? name) =>
        string.IsNullOrEmpty(name)
        || (new StringInfo(name).LengthInTextElements == name.Length // no signs of several units, such as emoji
            && !OnlyDigits().IsMatch(name) && !OnlySpaces().IsMatch(name) && !ChatUtility.ContainsIllegalWord(name));

    [GeneratedRegex(@"^[0-9０-９\-]+$")]
    private static partial Regex OnlyDigits();

    [GeneratedRegex(@"^\s+$")]
    private static partial Regex OnlySpaces();
}
