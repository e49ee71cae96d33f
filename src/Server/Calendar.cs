namespace Server;

/// <summary>The real time, which can be put forward to see what another day brings.</summary>
public sealed class Calendar : TimeProvider
{
    public TimeSpan Ahead { get; set; }

    public override DateTimeOffset GetUtcNow() => base.GetUtcNow() + Ahead;
}
