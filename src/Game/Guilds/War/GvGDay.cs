using System.Globalization;
using static VIDA.GvGManager;

namespace VIDA;

/// <summary>The days of a war and their hours. Client and server go by the same.</summary>
public static class GvGDay
{
    public static TimeSpan Hour(string clock) => TimeSpan.TryParse(clock, CultureInfo.InvariantCulture, out var time) ? time : TimeSpan.Zero;

    /// <summary>Whether the next war's opponents are being found.</summary>
    public static bool IsPrepared(this GvGPeriodParam season, DateTime now) => season.PrepareAt <= now && now < season.BeginAt;

    /// <summary>Whether the war runs, or ended so lately that one can still see how.</summary>
    public static bool IsShown(this GvGPeriodParam season, DateTime now) => season.BeginAt <= now && now < season.ExitAt;

    /// <summary>The phase at a moment, and when it ends. A window that ends before it begins runs over midnight.</summary>
    public static (GvGStatus Phase, DateTime Until) PhaseAt(this GvGPeriodParam? period, DateTime now)
    {
        if (period is null || now < period.BeginAt || now >= period.EndAt) return (GvGStatus.Finished, now);
        (GvGStatus, string, string)[] windows =
        [
            (GvGStatus.Declaration, period.DeclarationStartTime, period.DeclarationEndTime),
            (GvGStatus.OffenseFirstHalf, period.BattleStartTime, period.BattleCoolStartTime),
            (GvGStatus.OffenseCoolTime, period.BattleCoolStartTime, period.BattleCoolEndTime),
            (GvGStatus.OffenseLatterHalf, period.BattleCoolEndTime, period.BattleEndTime),
            (GvGStatus.DeclarationCoolTime, period.DeclarationEndTime, period.BattleStartTime),
        ];
        foreach (var (phase, from, until) in windows)
        {
            var (begin, end, time) = (Hour(from), Hour(until), now.TimeOfDay);
            if (end < begin ? time < end || time >= begin : begin <= time && time < end) return (phase, Next(end));
        }
        return (GvGStatus.AggregationTime, Next(Hour(period.DeclarationStartTime)));

        DateTime Next(TimeSpan hour) => now.Date.AddDays(hour < now.TimeOfDay ? 1 : 0) + hour;
    }

    public static bool IsOffence(this GvGStatus phase) => phase is GvGStatus.OffenseFirstHalf or GvGStatus.OffenseLatterHalf;

    /// <summary>The name of the day's rule.</summary>
    public static string? RuleAt(this GvGPeriodParam period, DateTime now) =>
        period.RuleCycle.Count == 0 ? null : period.RuleCycle[Math.Max((now.Date - period.BeginAt.Date).Days, 0) % period.RuleCycle.Count];

    /// <summary>A guild reaches what lies beside its own places; one that has none, the places at the rim.</summary>
    public static bool IsInReach(int rank, IEnumerable<int> adjacent, ICollection<int> held) => held.Count == 0 ? rank <= 1 : adjacent.Any(held.Contains);
}
