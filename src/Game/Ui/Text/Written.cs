namespace VIDA;

/// <summary>How the game writes numbers, dates and spans of time wherever nothing special is asked for.</summary>
public static class Written
{
    public static string Number(long value) => value.ToString("N0", GameUtility.CultureSetting).Replace('-', '−');

    /// <summary>A change: a gain has its sign too.</summary>
    public static string Signed(long value) => (value > 0 ? "+" : "") + Number(value);

    /// <summary>Follows a number. French and German put a space before it.</summary>
    public static string PercentSign => Words.Of("%");

    /// <summary>What somebody has of what there can be.</summary>
    public static string Of(long value, long most) => $"{Number(value)} / {Number(most)}";

    /// <summary>Hours, minutes and seconds, as a clock shows them that runs down.</summary>
    public static string Clock(long seconds) => $"{seconds / 3600:00}:{seconds / 60 % 60:00}:{seconds % 60:00}";

    /// <summary>A day. Its year is told only if another day of that name is nearer.</summary>
    public static string Date(DateTime day) =>
        LocalizedText.Get(Math.Abs((day - TimeManager.ServerTime).TotalDays) < 183 ? "sys.DATE" : "sys.DATE_WITH_YEAR", day.Day, day.Month, day.Year);

    public static string Time(DateTime moment) => moment.ToString("HH:mm", GameUtility.CultureSetting);

    /// <summary>Hours of the server's day. At a friend's, whose clock may show others than the player's, that is said.</summary>
    public static string Hours(string hours) =>
        Network.IsAtFriends && Math.Abs((TimeManager.ServerTime - TimeManager.DeviceTime).TotalMinutes) > 5 ? LocalizedText.Get("sys.SERVER_HOURS", hours) : hours;

    /// <summary>A day and its time.</summary>
    public static string Moment(DateTime moment) => Date(moment) + " " + Time(moment);

    /// <summary>The day and time at which something ends by the server's clock.</summary>
    public static string End(DateTime end)
    {
        var (day, hour, minute) = Ending(end);
        return OfClock(end, $"{Date(day)} {hour:00}:{minute:00}");
    }

    /// <summary>Midnight, and the minute before it, end a day as 24:00.</summary>
    public static (DateTime Day, int Hour, int Minute) Ending(DateTime end) =>
        end is { Hour: 23, Minute: 59 } ? (end.Date, 24, 0)
        : end is { Hour: 0, Minute: 0 } && end.Date > DateTime.MinValue ? (end.Date.AddDays(-1), 24, 0)
        : (end.Date, end.Hour, end.Minute);

    /// <summary>A text that takes the month, day, hour and minute of when something ends, or of when it begins and ends.</summary>
    public static string Dated(string format, params DateTime[] dates)
    {
        var parts = dates.Select((date, i) => i < dates.Length - 1 ? (Day: date, date.Hour, date.Minute) : Ending(date));
        return OfClock(dates[^1], LocalizedText.Get(format, [.. parts.SelectMany(static part => (object[])[part.Day.Month, part.Day.Day, part.Hour, part.Minute])]));
    }

    /// <summary>A text that takes the year, month, day, hour, minute and second of a date, or the first of these.</summary>
    public static string DatedInFull(string format, DateTime date) =>
        LocalizedText.Get(format, date.Year, date.Month, date.Day, date.Hour, date.Minute, date.Second);

    /// <summary>By whose clock it ends matters only until then.</summary>
    private static string OfClock(DateTime end, string text) => end > TimeManager.ServerTime ? Hours(text) : text;

    /// <summary>How long something still takes, in its two largest units.</summary>
    public static string Left(TimeSpan left) => left.Ticks < 0 ? Left(TimeSpan.Zero)
        : left.Days > 0 ? LocalizedText.Get("sys.LEFT_DAYS", left.Days, left.Hours)
        : left.Hours > 0 ? LocalizedText.Get("sys.LEFT_HOURS", left.Hours, left.Minutes)
        : LocalizedText.Get("sys.LEFT_MINUTES", left.Minutes, left.Seconds);
}
