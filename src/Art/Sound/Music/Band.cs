/*
 * Casts the band: a table of seats, each joining an instrument's settings to a place in the room,
 * a level in decibels and a pitch range. Find looks a seat up by name, and its Gain is worked out
 * on first use by playing a sample note through ThroughBody and measuring it with Loudness. The
 * instrument properties build a new object at each read, but Seats reads them once, so all notes
 * of a seat share one instrument.
 */
using Art.Sound.Instruments;
using Art.Sound.Mixing;

namespace Art.Sound.Music;

/// <summary>One player of the band: what they hold, where they sit, and what their hands can reach.</summary>
internal sealed record Seat(string Name, Instrument Instrument, double Side, double Distance, double Level, int Low, int High)
{
    public int HandLow { get; init; } = 55;
    public int HandHigh { get; init; } = 72;
    public int Voices { get; init; } = 4;
    public int BassAround { get; init; } = 45;
    public double Strum { get; init; }
    public bool IsDrum => High < 10;

    /// <summary>
    /// Null until Gain is first read; the sample is then played and measured, and the factor kept.
    /// A sample that measures -30 in a seat of level -2 gets -2 - 24 + 30, a lift of 4 dB.
    /// </summary>
    private double? gain;

    /// <summary>Evens out the instruments: a middling note of each is equally loud before the level counts.</summary>
    public double Gain => gain ??= Tone.Gain(Level - 24 - Loudness.Loudest(Sample()));

    private float[] Sample()
    {
        // Whole-number division rounds down: the guitar, 40 to 79, is measured at 59. Seats that
        // count as drums are measured at pitch 1 instead.
        var note = new Note(IsDrum ? 1 : (Low + High) / 2, 0.6, 0.58);
        return Band.ThroughBody(Instrument, Instrument.Play(note, Chance.For(Name)));
    }
}

internal static class Band
{
    public static readonly Seat[] Seats =
    [
        new("clarinet", Clarinet, -0.12, 0.15, -2, 50, 86) { HandLow = 55, HandHigh = 74 },
        new("guitar", Guitar, 0.45, 0.25, -2, 40, 79) { HandLow = 52, HandHigh = 69, Strum = 0.014, BassAround = 45 },
        new("harp", Harp, -0.6, 0.4, -1, 36, 95) { HandLow = 57, HandHigh = 76, Strum = 0.03, BassAround = 45 },
        new("marimba", Marimba, 0.3, 0.3, -3, 45, 96) { HandLow = 57, HandHigh = 74, BassAround = 50 },
        new("bells", HandBells, -0.25, 0.7, -4, 60, 96) { HandLow = 67, HandHigh = 84 },
        new("glass", Glass, 0.3, 0.5, -1, 60, 103) { HandLow = 69, HandHigh = 86 },
        new("bowl", RubbedGlass, 0.3, 0.8, -11, 55, 91) { HandLow = 62, HandHigh = 79, Voices = 3 },
        new("strings", LowStrings, 0.1, 0.85, -8, 36, 79) { HandLow = 48, HandHigh = 67 },
        new("kiln", KilnHum, 0, 0.9, -9, 26, 55) { HandLow = 31, HandHigh = 50, Voices = 2, BassAround = 36 },
        new("bass", UprightBass, 0.08, 0.3, 0, 28, 57) { BassAround = 38 },
        new("drum", new FrameDrum(), -0.25, 0.55, -7, 0, 3),
        new("snare", new BrushedSnare(), 0.25, 0.6, -5, 0, 3),
        new("shaker", new Shaker(), 0.7, 0.5, -7, 0, 3),
        new("block", WoodBlock, -0.7, 0.5, -7, 60, 96),
        new("clink", Clink, 0.75, 0.45, -7, 84, 108),
    ];

    public static Seat Find(string name) =>
        Seats.FirstOrDefault(seat => seat.Name == name) ?? throw new FormatException($"Nobody in the band plays \"{name}\".");

    /// <summary>
    /// Changes the array it is given and returns that same one. The filters are made afresh in each
    /// call, so nothing rings over from one sound into the next.
    /// </summary>
    public static float[] ThroughBody(Instrument instrument, float[] sound)
    {
        foreach (var (hertz, q, decibels) in instrument.Body) Filter.Peak(hertz, q, decibels).Run(sound);
        return sound;
    }

    private static Instrument Guitar => new PluckedString
    {
        PluckAt = 0.23, Ring = 2.6, Sparkle = 0.32, Softness = 2700,
        Body = [(98, 6, 5), (204, 9, 5), (390, 8, 3), (560, 7, 2), (3200, 0.7, -2)],
    };

    /// <summary>
    /// With RingsOn a note lasts its own time plus half the fading time, but no longer than the
    /// whole fade: 0.5 s at middle C gives min(3.6, 0.5 + 1.8), or 2.3 s.
    /// </summary>
    private static Instrument Harp => new PluckedString
    {
        PluckAt = 0.38, Ring = 3.6, Sparkle = 0.5, Softness = 3200, RingsOn = true,
        Body = [(150, 3, 3), (310, 5, 2), (900, 2, 1.5), (4000, 0.7, -1)],
    };

    private static Instrument UprightBass => new PluckedString
    {
        PluckAt = 0.2, Ring = 1.5, Sparkle = 0.09, Softness = 900,
        Body = [(62, 4, 3), (105, 5, 4), (215, 4, 3), (700, 1, 3)],
    };

    private static Instrument Marimba => new StruckBody(new(1, 1, 1.1), new(3.95, 0.28, 0.3), new(9.4, 0.1, 0.09),
        new(2.02, 0.03, 0.3))
    {
        Contact = 0.9, Knock = 0.05, Shortening = 0.55, Reference = 60, Body = [(350, 1, 2)],
    };

    /// <summary>
    /// Reference stays at its default of 72, so the first mode fades in 3.6 s at that pitch and in
    /// 3.6 × 0.7, about 2.5 s, an octave higher.
    /// </summary>
    private static Instrument HandBells => new StruckBody(new(1, 1, 3.6), new(3, 0.42, 1.9), new(5.2, 0.13, 0.8),
        new(8.1, 0.05, 0.35), new(0.5, 0.03, 2))
    {
        Contact = 0.35, Knock = 0.015, Shortening = 0.7, Beating = 0.7,
    };

    private static Instrument Glass => new StruckBody(new(1, 1, 1.9), new(2.01, 0.12, 1.1), new(4.02, 0.1, 0.5),
        new(6.7, 0.07, 0.16))
    {
        Contact = 0.3, Knock = 0.02, Shortening = 0.72, Beating = 0.4,
    };

    private static Instrument WoodBlock => new StruckBody(new(1, 1, 0.12), new(1.48, 0.5, 0.08), new(2.6, 0.3, 0.05))
    {
        Contact = 0.25, Knock = 0.1, Shortening = 0.8, Reference = 84,
    };

    /// <summary>
    /// Beating splits each mode into two sines, 1.5 Hz below and above its pitch, at 0.6 and 0.4 of
    /// its level.
    /// </summary>
    private static Instrument Clink => new StruckBody(new(1, 1, 0.3), new(1.83, 0.6, 0.2), new(2.74, 0.45, 0.13),
        new(4.3, 0.2, 0.07))
    {
        Contact = 0.12, Knock = 0.05, Shortening = 0.8, Reference = 96, Beating = 3,
    };

    /// <summary>A pipe closed at one end favours odd partials; above the break (b4) the even ones come in.</summary>
    private static Instrument Clarinet => new HeldTone
    {
        Attack = 0.045, Release = 0.03, Vibrato = 5, Breath = 0.035, Shading = 0.16,
        Partial = (pitch, number) =>
        {
            double even = Math.Clamp((pitch - 64) / 14, 0.04, 0.4);
            double odd = 1 / Math.Pow(number, 0.85);
            // Even partials gain on the odd curve as the number grows, until Min holds them to it.
            // The second partial is 0.555 × 0.13, about 0.07, at pitch 60, and 0.555 × 0.49, about
            // 0.27, at pitch 78.
            return number == 1 ? 1 : number % 2 == 1 ? odd : odd * Math.Min(1, even + number * 0.045);
        },
        Treble = 2300, Body = [(1450, 1, 3)],
    };

    private static Instrument LowStrings => new HeldTone
    {
        Attack = 0.22, Release = 0.22, Vibrato = 9, Breath = 0.05, Players = 3, Shading = 0.17,
        Partial = (_, number) => 1 / Math.Pow(number, 1.1),
        Treble = 1500, Body = [(280, 2, 3), (470, 3, 3), (1100, 1, -3)],
    };

    /// <summary>
    /// Partials above the fourth are zero, and as no Body is set, ThroughBody leaves this sound as
    /// it is.
    /// </summary>
    private static Instrument RubbedGlass => new HeldTone
    {
        Attack = 0.45, Release = 0.4, Vibrato = 3, Breath = 0.03, Shading = 0.3,
        Partial = (_, number) => number switch { 1 => 1, 2 => 0.1, 3 => 0.06, 4 => 0.03, _ => 0 },
    };

    /// <summary>The draught across the kiln's mouth: a jar's note with much breath.</summary>
    private static Instrument KilnHum => new HeldTone
    {
        Attack = 0.9, Release = 0.8, Vibrato = 6, Breath = 0.12, Players = 2, Shading = 0.25,
        Partial = (_, number) => 1 / Math.Pow(number, 1.5),
        Treble = 420, Body = [(110, 2, 3), (1500, 0.5, -8)],
    };
}
