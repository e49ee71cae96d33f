namespace VIDA;

/// <summary>Dates of missions: what overshoots the calendar stays at its end.</summary>
internal static class MissionTimes
{
    public static readonly TimeSpan Grace = TimeSpan.FromDays(14);
    public static readonly TimeSpan Available = TimeSpan.FromDays(7);

    public static DateTime Add(DateTime time, TimeSpan span) =>
        time == DateTime.MaxValue || DateTime.MaxValue - time < span ? DateTime.MaxValue : time + span;

    public static DateTime Subtract(DateTime time, TimeSpan span) =>
        time == DateTime.MinValue || time - DateTime.MinValue < span ? DateTime.MinValue : time - span;

    /// <summary>The earliest date for a number that is no day.</summary>
    public static DateTime FromYMD(int ymd)
    {
        int year = 2000 + ymd / 10000, month = ymd / 100 % 100, day = ymd % 100;
        bool valid = ymd > 0 && year <= DateTime.MaxValue.Year && month is >= 1 and <= 12 && day >= 1 && day <= DateTime.DaysInMonth(year, month);
        return valid ? new DateTime(year, month, day) : DateTime.MinValue;
    }
}
