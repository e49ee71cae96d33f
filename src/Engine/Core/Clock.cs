using System.Diagnostics;

namespace Engine;

/// <summary>Time as the frame sees it. Values are 32-bit floats, as the game stores them; inside they are doubles.</summary>
public static class Clock
{
    /// <summary>Dragging a window can stop the loop; the frame after it must not jump.</summary>
    private const double LongestFrame = 1 / 3.0;

    private static readonly Stopwatch Watch = Stopwatch.StartNew();
    private static double now, unscaledNow, ahead;
    private static bool stepped;

    /// <summary>Scaled seconds since the start.</summary>
    public static float Now => (float)now;
    public static float Delta { get; private set; }
    public static float UnscaledNow => (float)unscaledNow;
    public static float UnscaledDelta { get; private set; }

    /// <summary>Seconds since the start that go on within a frame.</summary>
    public static float Real => (float)ExactReal;

    /// <summary>Number of the current frame.</summary>
    public static int Frame { get; private set; }

    /// <summary>How fast game time runs; 0 stands still.</summary>
    public static float Scale { get; set; } = 1;

    public static float FixedDelta { get; set; } = 1 / 30f;
    public static int TargetFrameRate { get; set; } = 60;

    /// <summary>
    /// Makes real time follow the frames too, and frames wait for files, so that a scripted run is the same on a slow machine.
    /// </summary>
    public static bool Stepped
    {
        get => stepped && !FilesTakeTime;
        set
        {
            double before = ExactReal;
            stepped = value;
            ahead += Math.Max(0, before - ExactReal); // whoever waits for real time must not wait for it twice
        }
    }

    /// <summary>Frames of a scripted run don't wait for files after all. So they cost what they cost a player.</summary>
    public static bool FilesTakeTime { get; set; }

    internal static double ExactNow => now;
    internal static double ExactReal => (stepped ? unscaledNow : Watch.Elapsed.TotalSeconds) + ahead;

    internal static void Advance(double seconds)
    {
        seconds = Math.Clamp(seconds, 0, LongestFrame);
        UnscaledDelta = (float)seconds;
        Delta = (float)(seconds * Scale);
        unscaledNow += seconds;
        now += seconds * Scale;
        Frame++;
    }
}
