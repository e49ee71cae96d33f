namespace Engine;

/// <summary>How long the machine has been on. Nobody can turn this clock, and it goes on while the machine sleeps.</summary>
public static class Uptime
{
    // The system's names for clocks that do so. The runtime's own count stands still meanwhile.
    private const int OfLinux = 7, OfMac = 6;

    public static long Seconds => OperatingSystem.IsLinux() ? Read(OfLinux) : OperatingSystem.IsMacOS() ? Read(OfMac) : Environment.TickCount64 / 1000;

    private static long Read(int clock) => ThreadTime.Read(clock, out var time) == 0 ? time.Seconds : Environment.TickCount64 / 1000;
}
