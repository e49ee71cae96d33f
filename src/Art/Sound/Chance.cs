namespace Art.Sound;

/// <summary>Chance with a fixed seed: the band plays humanly, yet every build gives the same file.</summary>
internal sealed class Chance(uint seed)
{
    private uint state = seed * 2654435761u + 12345u | 1u;

    /// <summary>A seed that stays the same between runs, unlike string hash codes.</summary>
    public static Chance For(string name) => new(name.Aggregate(17u, (sum, letter) => sum * 31 + letter));

    /// <summary>Evenly spread between 0 and 1.</summary>
    public double Next()
    {
        state ^= state << 13;
        state ^= state >> 17;
        state ^= state << 5;
        return state / 4294967296.0;
    }

    /// <summary>Between −1 and 1, mostly near 0, as human errors are.</summary>
    public double Slip() => (Next() + Next() + Next()) * 2 / 3 - 1;

    /// <summary>Evenly spread between −1 and 1: white noise.</summary>
    public double Noise() => Next() * 2 - 1;
}
