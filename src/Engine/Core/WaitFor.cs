namespace Engine;

/// <summary>What a task may yield to go on later than in the next frame.</summary>
public static class WaitFor
{
    public static object EndOfFrame { get; } = new FrameEnd();

    /// <summary>Seconds of game time, which may run slower or faster.</summary>
    public static object Seconds(float seconds) => new TimedWait(seconds, Real: false);

    public static object RealSeconds(float seconds) => new TimedWait(seconds, Real: true);
}

internal sealed class FrameEnd;

internal sealed record TimedWait(float Seconds, bool Real);
