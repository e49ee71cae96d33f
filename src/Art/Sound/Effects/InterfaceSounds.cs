using static Art.Sound.Effects.Materials;

namespace Art.Sound.Effects;

/// <summary>
/// Sounds of plates and windows. Those with a pitch keep to G major and D major, the keys of home and summon,
/// and use the home tune's steps (g a b d), so that pressing buttons never spoils the music.
/// </summary>
internal static class InterfaceSounds
{
    public static readonly Effect[] All =
    [
        new("tap", -27, new Hit(0, Tile, "a6", 0.5)),
        new("confirm", -24, new(0, Cup, "d6", 0.5), new(0.075, Cup, "a6", 0.6)),
        new("cancel", -25, new(0, Wood, "g4", 0.6), new(0.07, Wood, "d4", 0.45)),
        new("refused", -24, new(0, Clay, "a3", 0.7), new(0.1, Clay, "g3", 0.55)),
        new("choose", -27, new(0, Wood, "g5", 0.4), new(0.03, Cup, "d6", 0.35)),
        new("tick", -33, new Hit(0, Tile, "e6", 0.3)),
        new("refill", -23, new(0, new Drop(1.5), "d5", 0.3, 0.12), new(0.1, Cup, "b5", 0.5), new(0.2, Cup, "d6", 0.6)),
        new("put-on", -24, new(0, Wood, "d4", 0.5), new(0.05, Steel, "b5", 0.3), new(0.09, Cup, "g6", 0.3)),
        new("counting", -29, new Hit(0, Coin, "e7", 0.3)),
        new("star", -21, new(0, Bell, "g5", 0.5), new(0.07, Bell, "d6", 0.5), new(0.14, Cup, "g6", 0.4)),
        new("window-in", -28, new(0, Wood, "a4", 0.2), new(0, new Air(500, 1500, 0.4), "c4", 0.35, 0.16),
            new(0.13, Tile, "d6", 0.5), new(0.15, Wood, "d4", 0.25)),
        new("window-out", -29, new(0, Tile, "g5", 0.4), new(0.01, new Air(1300, 450, 0.3), "c4", 0.35, 0.13)),
        new("tile-slide", -28, new(0, new Air(1900, 2600, 0.7, 2.5), "c4", 0.3, 0.11),
            new(0.02, new Crackle(260, 2600), "c4", 0.12, 0.09), new(0.11, Tile, "e6", 0.6)),
        new("coin", -25, new(0, Coin, "b6", 0.5), new(0.06, Coin, "e7", 0.6), new(0.17, Coin, "d7", 0.2)),
        new("level-up", -21, new(0, Glass, "g5", 0.5), new(0.11, Glass, "a5", 0.55), new(0.22, Glass, "b5", 0.6),
            new(0.36, Glass, "d6", 0.75), new(0.36, Bell, "d5", 0.4), new(0.36, Cup, "d7", 0.2)),
        new("mission-done", -22, new(0, Wood, "d5", 0.4), new(0, Bell, "b5", 0.5), new(0.14, Bell, "d6", 0.6),
            new(0.14, Cup, "g6", 0.3)),
    ];
}
