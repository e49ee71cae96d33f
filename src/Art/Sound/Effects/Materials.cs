/*
 * Defines the instruments that the effect lists share, each a preset of a struck body, drum,
 * plucked string or held tone. The lists import them by static using and name them in their hits.
 * Effects render in parallel on these same objects, so playing a note must leave nothing behind in
 * the instrument.
 */
using Art.Sound.Instruments;

namespace Art.Sound.Effects;

/// <summary>What the world is made of. Flat plates ring at ratios like 1, 1.5, 1.9, 2.6; the fading tells glaze from clay.</summary>
internal static class Materials
{
    public static readonly StruckBody Tile = new(new(1, 1, 0.11), new(1.52, 0.7, 0.08), new(1.9, 0.5, 0.06),
        new(2.6, 0.35, 0.04), new(0.31, 0.5, 0.03))
    { Contact = 0.1, Knock = 0.05, Shortening = 0.75, Reference = 84 };

    /// <summary>Thin china, clear enough to carry a tune.</summary>
    public static readonly StruckBody Cup = new(new(1, 1, 0.42), new(2.32, 0.3, 0.2), new(3.9, 0.16, 0.1), new(1.02, 0.25, 0.36))
    { Contact = 0.12, Knock = 0.04, Shortening = 0.75, Reference = 88 };

    public static readonly StruckBody Clay = new(new(1, 1, 0.09), new(1.44, 0.6, 0.06), new(2.2, 0.25, 0.035))
    { Contact = 1.2, Knock = 0.12, Shortening = 0.85, Reference = 55 };

    public static readonly StruckBody Wood = new(new(1, 1, 0.1), new(1.7, 0.45, 0.06), new(2.75, 0.3, 0.04), new(4.4, 0.12, 0.02))
    { Contact = 0.35, Knock = 0.08, Shortening = 0.85, Reference = 67 };

    public static readonly StruckBody Steel = new(new(1, 0.7, 0.6), new(1.48, 0.8, 0.5), new(2.13, 0.6, 0.4),
        new(2.87, 0.5, 0.3), new(3.71, 0.35, 0.2), new(4.9, 0.2, 0.12))
    { Contact = 0.08, Knock = 0.05, Shortening = 0.8, Reference = 84, Beating = 5 };

    public static readonly StruckBody Coin = new(new(1, 1, 0.34), new(1.34, 0.5, 0.26), new(2.36, 0.4, 0.16), new(3.1, 0.2, 0.1))
    { Contact = 0.07, Knock = 0.02, Shortening = 0.85, Reference = 98, Beating = 9 };

    public static readonly StruckBody Bell = new(new(1, 1, 1.8), new(2, 0.3, 1), new(3, 0.42, 0.9), new(5.2, 0.16, 0.4),
        new(0.5, 0.15, 1.5))
    { Contact = 0.25, Knock = 0.02, Shortening = 0.75, Beating = 0.8 };

    public static readonly StruckBody Glass = new(new(1, 1, 1.1), new(2.01, 0.12, 0.7), new(4.02, 0.12, 0.3),
        new(6.7, 0.08, 0.12))
    { Contact = 0.2, Knock = 0.02, Shortening = 0.75, Beating = 0.6 };

    /// <summary>
    /// Effect.Render plays it as an open stroke, so its pitch comes from Hertz alone. At full
    /// strength the blow starts 9% high, near 74 Hz, and sags to 68.
    /// </summary>
    public static readonly FrameDrum Thump = new() { Hertz = 68 };

    public static readonly PluckedString Bowstring = new()
    {
        PluckAt = 0.45, Ring = 0.35, Sparkle = 0.12, Softness = 1800,
        Body = [(260, 3, 5)]
    };

    /// <summary>
    /// Two players sit 2.5 cents below and above the note, each at half level. A hit of 0.6 s fills
    /// 1 s of sound, as 2.5 times Release is added.
    /// </summary>
    public static readonly HeldTone Hum = new()
    {
        Attack = 0.12, Release = 0.16, Vibrato = 12, Breath = 0.2, Players = 2, Treble = 700, Partial = (_, number) =>
            1 / Math.Pow(number, 1.2),
    };

    /// <summary>
    /// Partials count from 1, and those above 3 are silent, which leaves almost a pure sine.
    /// </summary>
    public static readonly HeldTone Shimmer = new()
    {
        Attack = 0.2, Release = 0.25, Vibrato = 4, Breath = 0.04, Partial = (_, number) =>
            number switch { 1 => 1, 2 => 0.12, 3 => 0.08, _ => 0 },
    };
}
