using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>How long the calling thread has worked, where the system tells it: other programs don't disturb that. Elsewhere, the clock.</summary>
public static partial class ThreadTime
{
    private const int OwnTime = 3; // the system's name for this clock

    public static double Milliseconds
    {
        get
        {
            if (!OperatingSystem.IsLinux()) return Stopwatch.GetTimestamp() * 1000.0 / Stopwatch.Frequency;
            _ = Read(OwnTime, out var time);
            return time.Seconds * 1e3 + time.Nanoseconds / 1e6;
        }
    }

    [LibraryImport("libc", EntryPoint = "clock_gettime")]
    internal static partial int Read(int clock, out Moment time);

    internal struct Moment
    {
        public long Seconds, Nanoseconds;
    }
}
