namespace Art.Maps;

/// <summary>A kind of ground: its two glazes, chequered, what is painted on it, and what it is to those who walk.</summary>
internal readonly record struct Tile(uint Even, uint Odd, string Ground = "NORMAL", int? Pattern = null, float Share = 1);

/// <summary>The letters of plans.</summary>
internal static class Tiles
{
    private static readonly Dictionary<char, Tile> all = new()
    {
        ['g'] = new(0x93d68b, 0x82ca7c, "GRASS", TilePaint.Sprigs, .35f),
        ['v'] = new(0x9a8fd0, 0x8a80c4, "GRASS", TilePaint.Sprigs, .35f),       // grass that only wakes at dusk
        ['n'] = new(0xf6faff, 0xe6eefa, "GRASS", TilePaint.Flakes, .30f),       // snow
        ['p'] = new(0xf3e9d0, 0xe8dbbb),                                         // path
        ['a'] = new(0xfbf8ec, 0xfbf8ec, Pattern: 0),                             // painted; the pattern differs by place
        ['s'] = new(0xe4e9f2, 0xd4dce9),                                         // stone
        ['m'] = new(0x7c84b4, 0x7078a8),                                         // old dark stone
        ['b'] = new(0x4f78cf, 0x4670c6),
        ['y'] = new(0xffd565, 0xf8ca55),
        ['r'] = new(0xe8b860, 0xdcaa50),                                         // brass
        ['c'] = new(0xe0a878, 0xd69c6a),                                         // bare clay
        ['k'] = new(0xcf9f68, 0xc39159, Pattern: TilePaint.Planks),
        ['t'] = new(0xf0e2c4, 0xe8d8b4, "STAIRS", TilePaint.Treads),
        ['i'] = new(0xbfe4f8, 0xaedaf4, Pattern: TilePaint.Flakes),              // ice
        ['w'] = new(0x62c4f0, 0x52b4e6, "WATER", TilePaint.Waves),
        ['.'] = new(0, 0, "HOLE"),
    };

    public static Tile Of(MapPlan plan, int x, int z) =>
        all.TryGetValue(plan.Tile(x, z), out var tile) ? tile
            : throw new FormatException($"{plan.Name}: there is no tile {plan.Tile(x, z)}.");
}
