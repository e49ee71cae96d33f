using System.Diagnostics;

namespace Bench;

/// <summary>Runs something many times and prints the median of five runs.</summary>
internal static class Measure
{
    private const int Runs = 5;

    /// <param name="limit">What it may take, in milliseconds.</param>
    /// <param name="times">How often a run repeats it.</param>
    /// <param name="peer">The nearest thing that the platform does by itself, measured beside it.</param>
    public static void Time(string what, double limit, int times, Action work, (string Name, Action Work)? peer = null)
    {
        var (taken, memory) = Median(times, work);
        string beside = peer is { } other ? $"   {other.Name}: {Median(times, other.Work).Milliseconds:0.000} ms" : "";
        Console.WriteLine($"{what,-44} {taken,8:0.000} ms   (limit {limit:0.0}) {memory,9} bytes{beside}");
    }

    private static (double Milliseconds, long Bytes) Median(int times, Action work)
    {
        for (int i = 0; i < times; i++) work(); // the compiler settles
        var taken = new double[Runs];
        long memory = 0;
        for (int run = 0; run < Runs; run++)
        {
            long before = GC.GetAllocatedBytesForCurrentThread();
            long start = Stopwatch.GetTimestamp();
            for (int i = 0; i < times; i++) work();
            taken[run] = Stopwatch.GetElapsedTime(start).TotalMilliseconds / times;
            memory = (GC.GetAllocatedBytesForCurrentThread() - before) / times;
        }
        Array.Sort(taken);
        return (taken[Runs / 2], memory);
    }
}
