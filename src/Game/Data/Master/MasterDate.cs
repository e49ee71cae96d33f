using System.Globalization;

namespace VIDA;

/// <summary>Dates in master data: texts of the form that the culture en-US reads, as wall-clock times of the game's zone.</summary>
public static class MasterDate
{
    /// <summary>A text that is no date gives the earliest one.</summary>
    public static DateTime Parse(string? text) => TryParse(text, out var date) ? date : DateTime.MinValue;

    /// <summary>As above, but an absent text gives <paramref name="absent"/>.</summary>
    public static DateTime Parse(string? text, DateTime absent) => string.IsNullOrEmpty(text) ? absent : Parse(text);

    /// <summary>None for a text that is no date.</summary>
    public static DateTime? Read(string? text) => TryParse(text, out var date) ? date : null;

    /// <summary>Neither an absent text nor an unreadable one replaces <paramref name="otherwise"/>.</summary>
    public static DateTime Read(string? text, DateTime otherwise) => TryParse(text, out var date) ? date : otherwise;

    public static bool TryParse(string? text, out DateTime date) =>
        DateTime.TryParse(text, GameUtility.dateTimeCultureSetting, DateTimeStyles.None, out date);

    /// <summary>Unix seconds; 0 for an absent text. The text is taken as the device's local time.</summary>
    public static long ToUnixSec(string? text) => string.IsNullOrEmpty(text) ? 0 : TimeManager.GetUnixSec(Parse(text), toUtc: true);
}
