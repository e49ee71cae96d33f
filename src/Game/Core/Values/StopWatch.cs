using System.Diagnostics;

namespace VIDA;

/// <summary>Tells when a span of work has taken longer than its share of a frame.</summary>
public class StopWatch : Stopwatch
{
    private int milliSec = 1000 / 30;

    public void SetMilliSec(int time) => milliSec = time;

    public void ReStart() => Restart();

    public bool IsElapsec() => ElapsedMilliseconds > milliSec;
}
