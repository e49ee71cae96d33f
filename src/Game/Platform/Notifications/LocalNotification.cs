using VIDA;

namespace zq5;

/// <summary>
/// Reminders for whoever put the game aside. A desktop has no service that tells them, so the game does while it runs, and takes up what is still to
/// come when it starts again. Those that come every day are set anew whenever it is put aside.
/// </summary>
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

    /// <summary>Goes on with what was set before the game was closed.</summary>
    public static void Resume()
    {
        Waiting.Clear();
        var kept = PlayerPrefsUtility.GetRecord<Kept[]>(PlayerPrefsUtility.PREFS_KEY_REMINDERS) ?? [];
        foreach (var one in kept)
        {
            var at = DateTime.UnixEpoch.AddSeconds(one.at);
            if (at > Now) Waiting.Add((new() { message = one.message, category = one.category }, at, Weekday.NonRepeat));
        }
    }

    /// <summary>Another crew begins, to whom nothing of this matters.</summary>
    public static void Forget()
    {
        Waiting.Clear();
        Keep();
    }

    public static void CancelNotificationsWithCategory(string category)
    {
        if (Waiting.RemoveAll(n => n.What.category == category) > 0) Keep();
    }

    public static void Show(Notification notification) => Shown?.Invoke(notification);

    public static void Schedule(Notification notification, int year, int month, int day, int hour, int minute, int second) =>
        Add(notification, new DateTime(year, month, day, hour, minute, second, DateTimeKind.Utc));

    public static void ScheduleWithRepeat(Notification notification, int hour, int minute, int second, Weekday repeat) =>
        Waiting.Add((notification, NextAfter(Now, new TimeSpan(hour, minute, second), repeat), repeat));

    /// <summary>What should have been told before now is not told any more.</summary>
    public static void ScheduleWithTimeInterval(Notification notification, int seconds)
    {
        if (seconds > 0) Add(notification, Now.AddSeconds(seconds));
    }

    private static void Add(Notification notification, DateTime at)
    {
        Waiting.Add((notification, at, Weekday.NonRepeat));
        Keep();
    }

    private static void Keep() => PlayerPrefsUtility.SetString(PlayerPrefsUtility.PREFS_KEY_REMINDERS, RecordJson.Write(Waiting.Where(static one => one.Repeat == Weekday.NonRepeat)
        .Select(static one => new Kept { message = one.What.message, category = one.What.category, at = (long)(one.At - DateTime.UnixEpoch).TotalSeconds }).ToArray()));

    private static DateTime Now => TimeManager.Device.GetUtcNow().UtcDateTime;

    private static DateTime NextAfter(DateTime now, TimeSpan time, Weekday days)
    {
        var next = now.Date + time + TimeSpan.FromDays(now.TimeOfDay < time ? 0 : 1);
        while (days != Weekday.NonRepeat && ((int)days >> (int)next.DayOfWeek & 1) == 0) next = next.AddDays(1);
        return next;
    }

    private sealed class Kept
    {
        public string message;
        public string category;

        /// <summary>Unix seconds.</summary>
        public long at;
    }
}
