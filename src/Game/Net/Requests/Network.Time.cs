using System.Globalization;
using System.Text.RegularExpressions;

namespace VIDA;

public partial class Network
{
    /// <summary>Server time of the last answer that told it, in unix seconds, and the device's up-time then.</summary>
    public static long ServerTime, LastRealTime;

    public static long LastConnectionTime => ServerTime;

    /// <summary>Whole seconds that the player can't turn by setting the clock.</summary>
    public static long GetSystemUptime() => Uptime.Seconds;

    public static void SetServerTime(long time)
    {
        if (time != 0) ServerTime = time;
        LastRealTime = GetSystemUptime();
    }

    public static long GetServerTime() =>
        Mode == EConnectMode.Offline ? TimeManager.Now() : GetSystemUptime() + ServerTime - LastRealTime;

    /// <summary>Finds status, message and time in an answer that is not read whole.</summary>
    public static int FindStat(string text) => int.Parse(First(StatPattern(), text, "0"), CultureInfo.InvariantCulture);
    public static string FindMessage(string text) => First(MessagePattern(), text, "");
    public static long FindTime(string text) => long.Parse(First(TimePattern(), text, "0"), CultureInfo.InvariantCulture);

    private static string First(Regex pattern, string text, string otherwise) =>
        pattern.Match(text) is { Success: true } match ? match.Groups[1].Value : otherwise;

    [GeneratedRegex("\"stat\":([0-9]+)")]
    private static partial Regex StatPattern();

    [GeneratedRegex("\"stat_msg\":\"(.+?)\"[,}]")]
    private static partial Regex MessagePattern();

    [GeneratedRegex("\"time\":([0-9]+)")]
    private static partial Regex TimePattern();
}
