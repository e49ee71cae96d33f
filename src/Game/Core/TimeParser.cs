using System.Globalization;

namespace VIDA;

/// <summary>A date as data tells it, with its text.</summary>
public class TimeParser
{
    private string str_time;
    private DateTime date_time;

    public string StrTime => str_time;
    public DateTime DateTimes => date_time;

    /// <summary>An absent or unreadable text leaves <paramref name="base_time"/>.</summary>
    public void Set(string str_time_at, DateTime base_time)
    {
        str_time = str_time_at;
        date_time = base_time;
        if (string.IsNullOrEmpty(str_time_at)) return;
        if (DateTime.TryParse(str_time_at, GameUtility.dateTimeCultureSetting, DateTimeStyles.None, out var date)) date_time = date;
        else DebugUtility.LogWarning("Failed to parse date! [" + str_time_at + "]");
    }
}
