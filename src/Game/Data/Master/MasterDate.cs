using System.Globalization;

namespace VIDA;

/// <summary>Dates in master data: texts of the form that the culture en-US reads, as wall-clock times of the game's zone.</summary>
internal static class MasterDate
{
    private static readonly CultureInfo Culture = CultureInfo.GetCultureInfo("en-US");

    /// <summary>A text that is no date gives the earliest one.</summary>
    public static DateTime Parse(string? text) => DateTime.TryParse(text, Culture, DateTimeStyles.None, out var date) ? date : DateTime.MinValue;

    /// <summary>As above, but an absent text gives <paramref name="absent"/>.</summary>
    public static DateTime Parse(string? text, DateTime absent) => string.IsNullOrEmpty(text) ? absent : Parse(text);
}
