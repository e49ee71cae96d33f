namespace Art.Sound.Instruments;

/// <summary>
/// A string is a wave running round a loop, losing a little at every turn. The loop is as long as one period;
/// a low-pass filter in it makes high partials die first, as they do on gut and nylon.
/// </summary>
internal sealed class PluckedString : Instrument
{
    /// <summary>Where the finger plucks, as a share of the string: near 0.5 round, near 0.1 nasal.</summary>
    public double PluckAt { get; init; } = 0.25;

    /// <summary>Seconds until middle C has faded by 60 dB; low strings ring longer.</summary>
    public double Ring { get; init; } = 3;

    /// <summary>The same for what sounds at 2500 Hz.</summary>
    public double Sparkle { get; init; } = 0.4;

    /// <summary>Width of the fingertip: above this frequency the pluck itself is soft.</summary>
    public double Softness { get; init; } = 2500;

    /// <summary>Harps ring on after the note's end, guitars are stopped.</summary>
    public bool RingsOn { get; init; }

    public override float[] Play(Note note, Chance chance)
    {
        double ring = Ring * Math.Pow(2, (60 - note.Pitch) / 24);
        double length = RingsOn ? Math.Min(ring, note.Seconds + ring * 0.5) : Math.Min(ring, note.Seconds + 0.25);
        var sound = new float[Tone.Samples(length)];

        // A string swings in two planes that differ by a hair; together they fade in two stages.
        Swing(sound, note, note.Hertz * 1.0002, ring * 0.45, 0.6, chance);
        Swing(sound, note, note.Hertz * 0.9998, ring, 0.4, chance);

        // The body takes two milliseconds to answer; without that every note begins with a click.
        int rise = Tone.Samples(0.002);
        for (int i = 0; i < Math.Min(rise, sound.Length); i++) sound[i] *= (float)(0.5 - 0.5 * Math.Cos(Math.PI * i / rise));

        int stop = Tone.Samples(RingsOn ? length - 0.3 : note.Seconds);
        for (int i = Math.Max(stop, 0); i < sound.Length; i++)
        {
            double left = 1 - (i - stop) / (double)(sound.Length - stop);
            sound[i] *= (float)(left * left);
        }
        return sound;
    }

    private void Swing(float[] sound, Note note, double hertz, double ring, double level, Chance chance)
    {
        double angle = 2 * Math.PI * hertz / Tone.Rate;
        double perTurn = Math.Pow(10, -3 / (hertz * ring));
        double smooth = Smoothing(hertz, ring);

        // The filter delays too, so the rest of the loop is shorter by that much; an all-pass supplies
        // the last fraction of a sample. Without this, high notes would be flat by a quarter tone.
        double filterDelay = Math.Atan2(smooth * Math.Sin(angle), 1 - smooth * Math.Cos(angle)) / angle;
        double delay = Tone.Rate / hertz - filterDelay;
        int whole = (int)(delay - 0.4);
        double fraction = delay - whole;
        double allPass = Math.Sin((1 - fraction) * angle / 2) / Math.Sin((1 + fraction) * angle / 2);

        var loop = PulledShape(whole, note.Strength, chance);
        double filtered = 0, passedIn = 0, passedOut = 0;
        for (int i = 0, at = 0; i < sound.Length; i++)
        {
            double wave = loop[at];
            sound[i] += (float)(wave * level * note.Strength);
            filtered = wave * perTurn * (1 - smooth) + filtered * smooth;
            passedOut = allPass * (filtered - passedOut) + passedIn;
            passedIn = filtered;
            loop[at] = passedOut;
            if (++at == whole) at = 0;
        }
    }

    /// <summary>Pulled aside, a string is a triangle; the bridge feels its slope, which is a rectangle.</summary>
    private double[] PulledShape(int length, double strength, Chance chance)
    {
        double place = PluckAt + chance.Slip() * 0.02;
        var shape = new double[length];
        for (int i = 0; i < length; i++)
            shape[i] = (i < place * length ? 1 - place : -place) + chance.Noise() * 0.06;

        // A firm pluck is brighter. The first turn only warms the filter up, so that the loop has no jump at its ends.
        double keep = Math.Exp(-2 * Math.PI * Softness * (0.45 + strength) / Tone.Rate);
        double value = 0;
        for (int pass = 0; pass < 2; pass++)
        {
            for (int i = 0; i < length; i++) value = shape[i] * (1 - keep) + value * keep;
            for (int i = 0; i < length; i++) shape[i] = value = shape[i] * (1 - keep) + value * keep;
        }
        double mean = shape.Average(), power = Math.Sqrt(shape.Average(value => (value - mean) * (value - mean)));
        for (int i = 0; i < length; i++) shape[i] = (shape[i] - mean) * 0.4 / power;
        return shape;
    }

    /// <summary>Finds the loop filter that lets 2500 Hz (or the third partial of high notes) fade in the wanted time.</summary>
    private double Smoothing(double hertz, double ring)
    {
        double high = Math.Max(2500, hertz * 3), angle = 2 * Math.PI * high / Tone.Rate;
        double wanted = Math.Pow(10, -3 / hertz * Math.Max(0, 1 / Math.Min(Sparkle, ring * 0.9) - 1 / ring));
        double low = 0, top = 0.98;
        for (int i = 0; i < 30; i++)
        {
            double middle = (low + top) / 2;
            double passes = (1 - middle) / Math.Sqrt(1 - 2 * middle * Math.Cos(angle) + middle * middle);
            if (passes > wanted) low = middle; else top = middle;
        }
        return low;
    }
}
