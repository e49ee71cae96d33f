namespace VIDA;

/// <summary>One run of a shard gauge: on the way from a level to the next, the count goes from one number to another.</summary>
public readonly record struct ShardFill(int Level, int From, int To, int Need)
{
    public bool IsFull => To >= Need;

    /// <summary>The level once this run is over.</summary>
    public int Reached => IsFull ? Level + 1 : Level;

    /// <summary>Pours shards into a gauge that holds some already, level after level, until they are gone or no level is left.</summary>
    public static List<ShardFill> Pour(int level, int held, int shards, int cap, Func<int, int> needOf)
    {
        List<ShardFill> fills = [];
        for (; shards > 0 && level < cap; level++, held = 0)
        {
            int need = needOf(level), used = Math.Min(shards, need - held);
            fills.Add(new(level, held, held + used, need));
            shards -= used;
        }
        return fills;
    }
}
