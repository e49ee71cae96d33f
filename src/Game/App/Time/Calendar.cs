using System.Globalization;

namespace VIDA;

/// <summary>
/// The time of a run that nobody plays. It begins at the same moment on every day, or at the one that TESSARIL_TIME names, such as
/// "2026-06-30 23:50", and goes on as fast as real time.
/// </summary>
public sealed class Calendar : TimeProvider
{
    public const string Variable = "TESSARIL_TIME";

    // A Wednesday amid month and week, so that there are days to miss and days to come.
    private const string Usual = "2026-06-10 13:20";

    private readonly long begun = System.GetTimestamp();
    private readonly DateTimeOffset start = new(
        DateTime.Parse(Environment.GetEnvironmentVariable(Variable) ?? Usual, CultureInfo.InvariantCulture), TimeSpan.FromSeconds(TimeManager.UTC2LOCAL));

    private TimeSpan? stopped;

    private TimeSpan Passed => stopped ?? System.GetElapsedTime(begun);

    /// <summary>While it stands, whatever is done happens at the same moment, however slow the machine is.</summary>
    public bool Stands
    {
        get => stopped is not null;
        set
        {
            if (value == Stands) return;
            var passed = Passed;
            stopped = value ? passed : null;
            if (!value) Ahead -= Passed - passed;
        }
    }

    /// <summary>Puts it forward, to see what another day brings.</summary>
    public TimeSpan Ahead { get; set; }

    /// <summary>In the game's zone.</summary>
    public DateTime Now
    {
        get => TimeManager.FromUnixTime(GetUtcNow().ToUnixTimeSeconds());
        set => Ahead += value - Now;
    }

    public override DateTimeOffset GetUtcNow() => (start + Passed + Ahead).ToUniversalTime();

    /// <summary>As <see cref="Variable"/> takes it.</summary>
    public override string ToString() => Now.ToString("s", CultureInfo.InvariantCulture);
}
