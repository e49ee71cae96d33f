namespace Art.Effects;

/// <summary>What can lie on cells: how it looks there, what strikes whoever stops on it, and the colors of its tile.</summary>
internal static class Traps
{
    // The ring tells from afar whether to keep away; what dances in it tells the traps apart.
    private const uint Harm = 0xff5436, Good = 0x35ad83;

    public static readonly (string Id, uint Glaze, uint Sign, Spray[] Lies, Spray[] Strikes)[] All =
    [
        ("embers", 0xf27a5c, 0xfbf8ec, [Flicker("flame", 0xff8a60, 0xe2553a), Ring(Harm)], Sprays.SpellNamed("fire")),
        ("ink", 0x2c3050, 0x8f9ad8, [Drift("puff", 0x3a3f6c, 0x14182e), Ring(Harm)], Sprays.Burst(0x6a74b8, 0x1b2350, "drop")),
        ("spring", 0x4cc49a, 0xfbf8ec, [Drift("plus", 0xa8f0c0, Good), Ring(Good)], Sprays.SpellNamed("heal")),
        ("mark", 0x3a62c0, 0xffc53d, [Drift("up", 0xffe8a0, 0xffc53d), Ring(Good)], Sprays.SpellNamed("heal")),
        ("cracker", 0xd8402c, 0xffc53d, [Flicker("star", 0xfff08a, 0xff7a30), Ring(Harm)], Sprays.SpellNamed("fire")),
        ("ice", 0xbfe6ff, 0x5aa8e8, [Drift("flake", 0x9fdcff, 0x2f8ee8), Ring(Harm)], Sprays.Burst(0xe8f8ff, 0x80c8ff, "flake")),
        ("nettles", 0x5f9a48, 0xd8b8f4, [Drift("leaf", 0x93d68b, 0x3f7a34), Ring(Harm)], Sprays.Burst(0xb8f090, 0x5f9a48, "leaf")),
        ("wire", 0x59607c, 0xfff08a, [Flicker("bolt", 0xffffff, 0xfff08a), Ring(Harm)], Sprays.SpellNamed("thunder")),
    ];

    private static Spray Ring(uint color) =>
        new("halo", color, color) { For = null, Rate = 2, Radius = 0, Height = .06f, Size = .9f, Life = 1.2f, Grow = (1, .95f, .9f) };

    private static Spray Flicker(string shape, uint from, uint to) => new(shape, from, to)
    {
        For = null, Rate = 14, Up = 8, Radius = .3f, Height = .03f, Speed = new(.2f, .5f), Size = new(.16f, .28f), Life = .6f,
    };

    private static Spray Drift(string shape, uint from, uint to) => new(shape, from, to)
    {
        For = null, Rate = 12, Up = 5, Radius = .3f, Height = .03f, Speed = new(.3f, .5f), Size = new(.2f, .32f), Life = .8f,
    };
}
