namespace zq5;

/// <summary>Reminders for whoever put the game aside. A desktop has no service that keeps them, so they last only as long as the game runs.</summary>
public static class LocalNotification
{
    [Flags]
    public enum Weekday
    {
        NonRepeat = 0,
        Sunday = 1,
        Monday = 2,
        Tuesday = 4,
        Wednesday = 8,
        Thursday = 16,
        Friday = 32,
        Saturday = 64,
        Everyday = 127,
    }

    /// <summary>What the player is told. The category is the only handle on it.</summary>
    public struct Notification
    {
        public string message;
        public string category;
    }

    /// <summary>Raised for whoever can reach the player outside of the game.</summary>
    public static event Action<Notification>? Shown;

    private static readonly List<(Notification What, DateTime At, Weekday Repeat)> Waiting = [];

    /// <summary>Reminders that wait, by the time at which they are due (universal time).</summary>
    public static IReadOnlyList<(Notification What, DateTime At, Weekday Repeat)> Pending => Waiting;

    /// <summary>Hands out a reminder whose time has come.</summary>
    public static Notification? TakeDue()
    {
        var now = Now;
        int due = Waiting.FindIndex(one => one.At <= now);
        if (due < 0) return null;
        var (what, at, repeat) = Waiting[due];
        if (repeat == Weekday.NonRepeat) Waiting.RemoveAt(due);
        else Waiting[due] = (what, NextAfter(now, at.TimeOfDay, repeat), repeat);
        return what;
    }

    public static void CancelNotificationsWithCategory(string category) => Waiting.RemoveAll(n => n.What.category == category);

    public static void Show(Notification notification) => Shown?.Invoke(notification);

    public static void Schedule(Notification notification, int year, int month, int day, int hour, int minute, int second) =>
        Waiting.Add((notification, new DateTime(year, month, day, hour, minute, second, DateTimeKind.Utc), Weekday.NonRepeat));

    public static void ScheduleWithRepeat(Notification notification, int hour, int minute, int second, Weekday repeat) =>
        Waiting.Add((notification, NextAfter(Now, new TimeSpan(hour, minute, second), repeat), repeat));

    /// <summary>What should have been told before now is not told any more.</summary>
    public static void ScheduleWithTimeInterval(Notification notification, int seconds)
    {
        if (seconds > 0) Waiting.Add((notification, Now.AddSeconds(seconds), Weekday.NonRepeat));
    }

    private static DateTime Now => VIDA.TimeManager.Device.GetUtcNow().UtcDateTime;

    private static DateTime NextAfter(DateTime now, TimeSpan time, Weekday days)
    {
        var next = now.Date + time + TimeSpan.FromDays(now.TimeOfDay < time ? 0 : 1);
        while (days != Weekday.NonRepeat && ((int)days >> (int)next.DayOfWeek & 1) == 0) next = next.AddDays(1);
        return next;
    }
}
