using static Art.Sound.Effects.Materials;

namespace Art.Sound.Effects;

/// <summary>
/// A tile turns over and shows its face. Each rarity adds one step of the home tune: one diamond is one note,
/// five are the whole phrase, and six close it an octave up over bells.
/// </summary>
internal static class SummonSounds
{
    private static readonly string[] Tune = ["d5", "g5", "a5", "b5", "d6", "g6"];

    public static readonly Effect[] All = [new("kiln-glow", -25, new(0, Hum, "d2", 0.6, 1.1), new(0, Hum, "a2", 0.4, 1.1),
        new(0.1, new Crackle(24, 1500), "c4", 0.25, 1.1)), .. Enumerable.Range(1, 6).Select(Reveal)];

    private static Effect Reveal(int rarity)
    {
        var hits = new List<Hit> { new(0, Tile, "e6", 0.6), new(0.015, Tile, "b5", 0.4) };
        for (int i = 0; i < rarity; i++)
            hits.Add(new(0.08 + i * 0.085, Glass, Tune[rarity == 1 ? 1 : i], 0.45 + i * 0.06));
        double top = 0.08 + (rarity - 1) * 0.085;
        if (rarity >= 4) hits.Add(new(top, Bell, "g5", 0.5));
        if (rarity >= 5) hits.AddRange([new(top, Bell, "d6", 0.45), new(top, Shimmer, "g5", 0.25, 0.9),
            new(top, Thump, "c2", 0.35)]);
        if (rarity == 6) hits.AddRange([new(top + 0.12, Bell, "b5", 0.45), new(top + 0.24, Bell, "g6", 0.5),
            new(top, Shimmer, "b5", 0.2, 1.3), new(top + 0.3, Cup, "d7", 0.3)]);
        return new($"reveal-{rarity}", -25 + rarity, [.. hits]);
    }
}
