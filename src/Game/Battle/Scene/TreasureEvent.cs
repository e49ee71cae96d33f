namespace VIDA;

/// <summary>Counts what flew to the counters of the display.</summary>
public sealed class TreasureEvent : SimpleEvent.Interface
{
    public static readonly int GROUP = "TreasureEvent".GetHashCode(StringComparison.Ordinal);

    public void OnEvent(string key, object? obj) => throw new NotImplementedException();
}
