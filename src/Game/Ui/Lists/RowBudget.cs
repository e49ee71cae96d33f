using System.Diagnostics;

namespace VIDA;

/// <summary>
/// Making a row of a long list is work, so lists make theirs over several frames. All of them share this part of a frame, which begins with the
/// first row that is made in it; so at least one always comes.
/// </summary>
internal static class RowBudget
{
    private const double MostAtOnce = 5; // milliseconds

    private static int frame = -1;
    private static long begun;

    public static bool IsSpent
    {
        get
        {
            if (frame != Clock.Frame) (frame, begun) = (Clock.Frame, Stopwatch.GetTimestamp());
            return Stopwatch.GetElapsedTime(begun).TotalMilliseconds > MostAtOnce;
        }
    }
}
