using System.Runtime;
using VIDA;

namespace Tessaril;

/// <summary>
/// Plays a visit without drawing it, and tells which frames the main thread took longest for, at which step, and how the memory grew.
/// It counts the thread's own time where the system tells it, so that other programs don't disturb.
/// </summary>
internal sealed class FrameCosts
{
    private const double Longest = 1000 / 60.0;
    private const int Told = 24, MinutesApart = 10;

    private readonly Action<double> frame;
    private readonly List<(double Cost, double Compiling, double Collecting, string Step)> slow = [];
    private readonly List<float> all = [];
    private readonly TimeSpan pausedBefore = GC.GetTotalPauseDuration();
    private double played, longestPause;

    /// <param name="frame">Runs one.</param>
    public FrameCosts(Action<double> frame)
    {
        this.frame = frame;
        Clock.FilesTakeTime = true;
    }

    /// <summary>What the visit is doing.</summary>
    public string Step { get; set; } = "the start";

    public void Frame(double seconds)
    {
        if (AssetManager.IsLoading) Thread.Sleep(1); // or hundreds of frames would pass meanwhile
        double began = ThreadTime.Milliseconds, compiled = Compiled();
        var paused = GC.GetTotalPauseDuration();
        frame(seconds);
        double cost = ThreadTime.Milliseconds - began;
        all.Add((float)cost);
        double pause = (GC.GetTotalPauseDuration() - paused).TotalMilliseconds;
        longestPause = Math.Max(longestPause, pause);
        if (cost > Longest) slow.Add((cost, Compiled() - compiled, pause, $"{Step} ({SceneManager.ActiveScene})"));
        if ((int)(played / 60 / MinutesApart) != (int)((played += seconds) / 60 / MinutesApart)) TellMemory();
    }

    public void Tell()
    {
        if (all.Count == 0) return; // there was nothing to play
        TellMemory();
        all.Sort();
        Console.WriteLine($"{all.Count} frames: median {all[all.Count / 2]:0.00} ms, 99 of 100 below {all[all.Count * 99 / 100]:0.0} ms, {slow.Count} above {Longest:0.0} ms");
        Console.WriteLine($"collecting stopped it for {(GC.GetTotalPauseDuration() - pausedBefore).TotalMilliseconds:0} ms in all, {longestPause:0.0} ms at once");
        foreach (var (cost, compiling, collecting, step) in slow.OrderByDescending(static one => one.Cost).Take(Told))
            Console.WriteLine($"{cost,8:0.0} ms, {compiling:0.0} of them compiling, {collecting:0.0} collecting  {step}");
    }

    private void TellMemory()
    {
        long managed = GC.GetTotalMemory(forceFullCollection: true);
        Console.WriteLine($"after {played / 60:0} minutes of the game: {managed / 1048576.0:0.0} MB of objects, {Environment.WorkingSet >> 20} MB in all");
    }

    private static double Compiled() => JitInfo.GetCompilationTime(currentThread: true).TotalMilliseconds;
}
