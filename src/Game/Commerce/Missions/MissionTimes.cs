/*
 * Shifts dates by a span and compares the room left first, since plain DateTime arithmetic throws
 * beyond its range.
 */
namespace VIDA;

/// <summary>Dates of missions: what overshoots the calendar stays at its end.</summary>
internal static class MissionTimes
{
    public static readonly TimeSpan Grace = TimeSpan.FromDays(14);
    public static readonly TimeSpan Available = TimeSpan.FromDays(7);

    /// <summary>
    /// With three days left before MaxValue, adding seven gives MaxValue.
    /// </summary>
    public static DateTime Add(DateTime time, TimeSpan span) =>
        time == DateTime.MaxValue || DateTime.MaxValue - time < span ? DateTime.MaxValue : time + span;

    public static DateTime Subtract(DateTime time, TimeSpan span) =>
        time == DateTime.MinValue || time - DateTime.MinValue < span ? DateTime.MinValue : time - span;
}
