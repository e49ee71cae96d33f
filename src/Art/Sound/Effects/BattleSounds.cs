/*
 * Holds the recipes for battle sounds as plain data: a name, a target loudness in decibels, and
 * hits laid over each other in time. EffectList joins them to the other lists, and Effect.Render
 * plays each hit, mixes them at their start times, adds the room and scales the result to the
 * target. Strengths therefore set the balance between hits, while the second argument sets the
 * level of the whole: "critical" at -16 aims 2 dB above "hit" at -18. Cues looks up "critical",
 * "chest", "down", "vanish", "wind", "victory" and "defeat" by name, so renaming one of these here
 * alone makes its lookup throw.
 */
using static Art.Sound.Effects.Materials;

namespace Art.Sound.Effects;

/// <summary>Blows are wood, clay and a short low thump; nothing sounds like pain, for people here fight over doorsteps.</summary>
internal static class BattleSounds
{
    /// <summary>
    /// A hit reads start in seconds, instrument, pitch, strength, length. Air and Crackle ignore
    /// the pitch, and Thump is played as an open stroke whatever is written, so their "c4" and "c2"
    /// only fill the place. Air takes start and end hertz, then where it peaks: the sword's 0.45 of
    /// 0.16 s is 0.072 s. With Takes = 3 the pitches are shifted by 0, -1 and +1, and each take has
    /// its own seed. A lone hit must spell out new Hit, since a bare new would be taken for the
    /// whole params array.
    /// </summary>
    public static readonly Effect[] All =
    [
        // Weapons: the swing only. What it meets (hit, block, miss) is a sound of its own and follows when it lands.
        new("sword", -19, new(0, new Air(1100, 4200, 0.45), "c4", 0.6, 0.16), new(0.05, Steel, "e6", 0.3)),
        new("heavy", -19, new(0, new Air(260, 950, 0.6), "c4", 0.8, 0.26), new(0.01, Wood, "d4", 0.3),
            new(0.12, Thump, "c2", 0.35)),
        new("bow", -21, new(0, Bowstring, "g3", 0.8, 0.2), new(0.01, new Air(3200, 1300, 0.15), "c4", 0.5, 0.2)),
        new("bell", -19, new(0, Wood, "g4", 0.4), new(0, Bell, "g4", 0.8), new(0, Bell, "d5", 0.3), new(0, Thump, "c2", 0.4)),
        new("glass", -21, new(0, Glass, "b5", 0.5), new(0.04, Glass, "f#6", 0.5),
            new(0.06, new Crackle(150, 4200), "c4", 0.3, 0.3)),

        // Blows
        new("hit", -18, new(0, Wood, "d4", 0.8), new(0, Clay, "f3", 0.7), new(0, Tile, "d5", 0.4), new(0, new Crackle(140, 2200), "c4", 0.3, 0.08),
            new(0.002, Thump, "c2", 0.25)) { Takes = 3 },
        new("critical", -16, new(0, Wood, "d4", 0.9), new(0, Clay, "d3", 0.9), new(0, Thump, "c2", 1),
            new(0.03, Tile, "g5", 0.7), new(0.05, new Crackle(140, 2800), "c4", 0.4, 0.22)),
        new("block", -19, new(0, Wood, "b3", 0.8), new(0.004, Steel, "b5", 0.22), new(0, Clay, "b2", 0.5)) { Takes = 3 },
        new("miss", -25, new Hit(0, new Air(700, 2400, 0.45), "c4", 0.6, 0.2)) { Takes = 3 },
        new("heal", -22, new(0, Glass, "g5", 0.4), new(0.09, Glass, "b5", 0.4), new(0.18, Glass, "d6", 0.45),
            new(0, Shimmer, "g4", 0.3, 0.6), new(0.05, new Drop(1.3), "d5", 0.15, 0.12)),
        new("down", -20, new(0, Clay, "a3", 0.6), new(0.09, Clay, "e3", 0.6), new(0.2, Thump, "c2", 0.6),
            new(0.2, Clay, "a2", 0.7), new(0.24, Tile, "d5", 0.35), new(0.33, Tile, "a4", 0.25)),
        new("chest", -20, new(0, Wood, "g3", 0.6), new(0.08, new Air(300, 900, 0.6), "c4", 0.4, 0.25),
            new(0.16, Wood, "d4", 0.7), new(0.18, Clay, "d3", 0.4)),
        new("vanish", -23, new(0, new Crackle(160, 2400), "c4", 0.4, 0.3), new(0.05, Glass, "d6", 0.3),
            new(0.12, Glass, "a5", 0.25)),
        new("step", -33, new(0, Clay, "d4", 0.4), new(0.01, Wood, "g3", 0.2)),
        new("defeat", -20, new(0, Bell, "d5", 0.5), new(0.3, Bell, "b4", 0.5), new(0.6, Bell, "a4", 0.5),
            new(1.0, Bell, "g4", 0.6), new(1.0, Thump, "c2", 0.5)),
        new("turn-start", -23, new(0, Wood, "d5", 0.4), new(0.09, Wood, "g5", 0.5), new(0.09, Cup, "d6", 0.3)),

        // Elements
        new("fire", -18, new(0, new Air(240, 1100, 0.25), "c4", 0.9, 0.7), new(0.02, Thump, "c2", 0.6),
            new(0.04, new Crackle(70, 1700), "c4", 0.5, 0.75)),
        new("water", -20, new(0, new Air(600, 300, 0.3), "c4", 0.5, 0.5), new(0, new Drop(1.8), "g4", 0.5, 0.13),
            new(0.08, new Drop(2), "d5", 0.45, 0.1), new(0.15, new Drop(1.7), "b4", 0.5, 0.14),
            new(0.25, new Drop(2.1), "g5", 0.35, 0.09), new(0.33, new Drop(1.8), "d5", 0.25, 0.1)),
        new("wind", -20, new(0, new Air(500, 2600, 0.3, 4), "c4", 0.5, 0.45),
            new(0.2, new Air(2200, 700, 0.4, 4), "c4", 0.45, 0.5), new(0.12, Shimmer, "d5", 0.12, 0.35)),
        new("thunder", -16, new(0, new Crackle(500, 3200), "c4", 0.9, 0.07), new(0.03, Thump, "c2", 1),
            new(0.03, Clay, "c3", 0.7), new(0.06, new Air(190, 90, 0.1, 1.5), "c4", 1, 0.9), new(0.04, Steel, "g5", 0.12)),
        new("shine", -20, new(0, Shimmer, "d5", 0.3, 0.5), new(0.05, Bell, "d6", 0.4), new(0.11, Bell, "a6", 0.35),
            new(0.17, Cup, "d7", 0.35), new(0.23, Cup, "f#7", 0.25)),
        new("dark", -19, new(0, Hum, "d2", 0.7, 0.6), new(0, Hum, "ab2", 0.45, 0.6),
            new(0, new Air(900, 160, 0.7), "c4", 0.6, 0.6), new(0.52, Clay, "d2", 0.8), new(0.52, Thump, "c2", 0.6)),
        new("none", -20, new(0, Clay, "g3", 0.7), new(0.03, Tile, "g5", 0.5), new(0.07, Tile, "d5", 0.45),
            new(0.05, new Crackle(120, 1800), "c4", 0.25, 0.2)),

        // The short sting before the victory music: the home tune's first steps and a cadence.
        new("victory", -18,
            new(0, Bell, "d5", 0.5), new(0.13, Bell, "g5", 0.55), new(0.26, Bell, "a5", 0.6), new(0.39, Bell, "b5", 0.65),
            new(0.6, Bell, "d6", 0.8), new(0.6, Bell, "g5", 0.5), new(0.6, Bell, "b4", 0.4), new(0.6, Thump, "c2", 0.7),
                new(0.6, Wood, "g4", 0.5), new(0.6, Glass, "g6", 0.4)),
    ];
}
