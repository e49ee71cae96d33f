namespace VIDA;

public partial class Network
{
    /// <summary>The time that the server's last answer gave, and the up-time at which it came.</summary>
    public static long ServerTime { get; private set; }
    public static long LastRealTime { get; private set; }

    public static void SetServerTime(long time)
    {
        if (time != 0) ServerTime = time;
        LastRealTime = GetSystemUptime();
    }

    /// <summary>Unix seconds now, by the server's clock.</summary>
    public static long GetServerTime() =>
        Mode == EConnectMode.Offline ? TimeManager.Now() : GetSystemUptime() + ServerTime - LastRealTime;

    public static long GetSystemUptime() => Environment.TickCount64 / 1000;
}
