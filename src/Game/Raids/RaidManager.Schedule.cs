using System.Text;

namespace VIDA;

// The hours in which bosses can be fought.
public partial class RaidManager
{
    /// <summary>Hours, or hours and minutes, or hours, minutes and seconds. Hours may pass 23.</summary>
    public static TimeSpan GetTimeSpan(string? time)
    {
        string[] parts = (time ?? "").Split(':', 3);
        return new TimeSpan(Part(0), Part(1), Part(2));

        int Part(int i) => i < parts.Length && int.TryParse(parts[i], out int number) ? number : 0;
    }

    /// <summary>The hours that run now, or else the next ones. Nothing if the bosses are up all day.</summary>
    public static void GeActiveRaidPeriodTimeString(out string title, out string text)
    {
        (title, text) = ("", "");
        if (Master.GetRaidScheduleStatus() is RaidScheduleType.Open or RaidScheduleType.Close || Master.GetRaidScheduleTime(out bool isNow) is not { } slot) return;
        var (start, end) = TimesOf(slot, TimeManager.ServerTime);
        if (Master.GetActiveRaidPeriod() is { } period && period.EndAt.AddSeconds(1) < end) end = period.EndAt; // whose last second belongs to it
        title = LocalizedText.Get(isNow ? "sys.RAIDTIME_BETWEEN_TITLE" : "sys.RAIDTIME_NEXT_TITLE");
        text = Written.Hours(LocalizedText.Get("sys.RAIDTIME_BETWEEN", start.Hour, start.Minute, LastHour(start, end), end.Minute));
    }

    /// <summary>While the bosses are asleep: the hours in which they are up again.</summary>
    public static string NextHours
    {
        get
        {
            GeActiveRaidPeriodTimeString(out _, out string hours);
            return Master.GetRaidScheduleStatus() == RaidScheduleType.CloseSchedule ? hours : "";
        }
    }

    /// <summary>Shows the hours of all days of the season.</summary>
    public void CreateScheduleMessaageBox()
    {
        if (Master.GetRaidPeriod(RaidPeriodId) is not { } period) return;
        var changes = GetBeginScheduleTime(period);
        string text = string.Join('\n', changes.Select((begin, i) =>
            i + 1 < changes.Count ? SetTimeScheduleList(period, begin, changes[i + 1], -1) : SetTimeScheduleList(period, begin, period.EndAt, 0))).TrimEnd();
        if (text.Length > 0) UIUtility.SystemMessage(LocalizedText.Get("sys.RAID_SCHEDULETITLE"), text, null);
    }

    /// <summary>The days on which the hours change.</summary>
    private static List<DateTime> GetBeginScheduleTime(RaidPeriodParam period)
    {
        List<DateTime> changes = [];
        foreach (var (i, days) in (Master.GetRaidPeriodTime() ?? []).Where(days => days.PeriodId == period.Id).Index())
        {
            changes.Add(i == 0 ? days.BeginAt : days.BeginAt.Date);
            if (i > 0 && days.EndAt.AddDays(1) <= period.EndAt) changes.Add(days.EndAt.Date.AddDays(1));
        }
        return [.. changes.Distinct().Order()];
    }

    private static string SetTimeScheduleList(RaidPeriodParam period, DateTime begin, DateTime end, int dayOffset)
    {
        var last = end.AddDays(dayOffset);
        var text = new StringBuilder("<title>").Append(LocalizedText.Get("sys.RAID_ALLSCHEDULEDAY", begin.Month, begin.Day, last.Month, last.Day)).Append("</title>\n");
        if ((Master.GetRaidPeriodTime() ?? []).FindLast(days => days.PeriodId == period.Id && days.BeginAt <= begin && begin < days.EndAt) is not { } found) return text.ToString();
        foreach (var slot in found.Schedule)
        {
            var (start, close) = TimesOf(slot, begin);
            if (found.BeginAt + GetTimeSpan(slot.Begin) <= period.EndAt)
                text.Append(Written.Hours(LocalizedText.Get("sys.RAIDTIME_BETWEEN", start.Hour, start.Minute, LastHour(start, close), close.Minute))).Append('\n');
        }
        return text.ToString();
    }

    private static (DateTime Start, DateTime End) TimesOf(RaidPeriodTimeScheduleParam slot, DateTime day) =>
        (day.Date + GetTimeSpan(slot.Begin), day.Date + GetTimeSpan(slot.Begin) + GetTimeSpan(slot.Open));

    // Midnight ends a day as 24, not as 0.
    private static int LastHour(DateTime start, DateTime end) => start.Date != end.Date && (end.Hour == start.Hour || end.TimeOfDay == TimeSpan.Zero) ? end.Hour + 24 : end.Hour;
}
