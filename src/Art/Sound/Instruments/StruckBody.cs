namespace Art.Sound.Instruments;

/// <summary>One way in which a body rings: pitch as a multiple of the note, loudness, and seconds to fade by 60 dB.</summary>
internal readonly record struct Mode(double Ratio, double Level, double Seconds);

/// <summary>
/// Bars, bells, glasses, wood and tiles: a few modes that ring at once and fade each in its own time.
/// What tells wood from glass is the ratios and the fading, nothing else.
/// </summary>
internal sealed class StruckBody(params Mode[] modes) : Instrument
{
    /// <summary>Milliseconds the mallet stays on the body. Soft mallets stay long and wake few high modes.</summary>
    public double Contact { get; init; } = 1;

    /// <summary>How much shorter an octave higher rings.</summary>
    public double Shortening { get; init; } = 0.6;

    /// <summary>Loudness of the knock itself.</summary>
    public double Knock { get; init; } = 0.05;

    /// <summary>No body is quite round, so every mode is two that beat slowly: this many hertz apart.</summary>
    public double Beating { get; init; }

    /// <summary>The pitch at which the modes' times hold.</summary>
    public double Reference { get; init; } = 72;

    public override float[] Play(Note note, Chance chance)
    {
        double scale = Math.Pow(Shortening, (note.Pitch - Reference) / 12);
        double contact = Contact / 1000 / (0.6 + note.Strength * 0.8);
        var sound = new float[Tone.Samples(modes.Max(mode => mode.Seconds) * scale + 0.05)];

        // Players strike small bars harder, or a run up the keyboard would fade away.
        double effort = Math.Pow(1 + Math.Pow(note.Hertz * contact, 2), 0.8);
        foreach (var mode in modes)
        {
            double hertz = note.Hertz * mode.Ratio;
            if (hertz > Tone.Rate * 0.42) continue;
            double softened = 1 / (1 + Math.Pow(hertz * contact, 2));
            double level = mode.Level * softened * effort * note.Strength * (1 + chance.Slip() * 0.1);
            if (Beating == 0)
            {
                Ring(sound, hertz, level, mode.Seconds * scale);
                continue;
            }
            Ring(sound, hertz - Beating / 2, level * 0.6, mode.Seconds * scale);
            Ring(sound, hertz + Beating / 2, level * 0.4, mode.Seconds * scale);
        }
        AddKnock(sound, contact, note.Strength * Knock, chance);
        FadeEnds(sound, contact);
        return sound;
    }

    /// <summary>Adds one fading sine. Two multiplications a sample do it: each value follows from the last two.</summary>
    public static void Ring(float[] sound, double hertz, double level, double seconds)
    {
        double angle = 2 * Math.PI * hertz / Tone.Rate;
        double fade = Math.Pow(10, -3 / (seconds * Tone.Rate));
        double turn = 2 * fade * Math.Cos(angle), loss = fade * fade;
        double before = 0, now = level * fade * Math.Sin(angle);
        int length = Math.Min(sound.Length, Tone.Samples(seconds * 1.3));
        for (int i = 1; i < length; i++)
        {
            sound[i] += (float)now;
            (before, now) = (now, turn * now - loss * before);
        }
    }

    private static void AddKnock(float[] sound, double contact, double level, Chance chance)
    {
        var soft = Filter.LowPass(Math.Min(6000, 1 / contact));
        double fade = Math.Exp(-1 / (contact * 4 * Tone.Rate)), now = level * 4;
        for (int i = 0; i < Math.Min(sound.Length, Tone.Samples(0.05)); i++, now *= fade)
            sound[i] += (float)soft.Next(chance.Noise() * now);
    }

    /// <summary>The mallet presses in, it doesn't jump; and what is cut off at the end must be silent.</summary>
    private static void FadeEnds(float[] sound, double contact)
    {
        int rise = Math.Max(24, Tone.Samples(contact * 1.2)), fall = Math.Min(sound.Length, 400);
        for (int i = 0; i < Math.Min(rise, sound.Length); i++) sound[i] *= (float)(0.5 - 0.5 * Math.Cos(Math.PI * i / rise));
        for (int i = 0; i < fall; i++) sound[^(i + 1)] *= i / (float)fall;
    }
}
