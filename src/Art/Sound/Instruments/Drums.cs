namespace Art.Sound.Instruments;

/// <summary>Strokes a drummer reads from the score.</summary>
internal static class Stroke
{
    public const int Soft = 0, Plain = 1, Open = 2, Sweep = 3;
}

/// <summary>A skin on a hoop. Hit in the middle it sings low and sags in pitch; at the rim it only ticks.</summary>
internal sealed class FrameDrum : Instrument
{
    public double Hertz { get; init; } = 82;

    private static readonly (double Ratio, double Level, double Seconds)[] Skin =
        [(1, 1, 0.75), (1.59, 0.4, 0.4), (2.14, 0.25, 0.3), (2.3, 0.16, 0.25), (2.92, 0.12, 0.2), (3.6, 0.08, 0.14)];

    public override float[] Play(Note note, Chance chance)
    {
        bool open = (int)note.Pitch == Stroke.Open;
        var sound = new float[Tone.Samples(open ? 0.9 : 0.35)];
        foreach (var (ratio, level, seconds) in Skin)
        {
            double wave = 0, loud = level * note.Strength * (open ? 1 : ratio == 1 ? 0.25 : 0.7);
            double fade = Math.Pow(10, -3 / (seconds * (open ? 1 : 0.4) * Tone.Rate));
            for (int i = 0; i < sound.Length; i++, loud *= fade)
            {
                // The blow stretches the skin, so pitch starts a little high.
                double stretch = 1 + 0.09 * note.Strength * Math.Exp(-i / (0.035 * Tone.Rate));
                wave += 2 * Math.PI * Hertz * ratio * stretch * (open ? 1 : 1.7) / Tone.Rate;
                sound[i] += (float)(loud * Math.Sin(wave));
            }
        }
        Noises.Add(sound, 0, Filter.Band(open ? 420 : 1700, 0.7), 0.002, open ? 0.012 : 0.02, note.Strength * (open ? 0.5 : 0.8),
            chance);
        return sound;
    }
}

/// <summary>A snare drum under brushes: more air than blow, with the wires answering from below.</summary>
internal sealed class BrushedSnare : Instrument
{
    public override float[] Play(Note note, Chance chance)
    {
        var sound = new float[Tone.Samples(0.5)];
        int stroke = (int)note.Pitch;
        if (stroke == Stroke.Sweep)
        {
            Noises.Add(sound, 0, Filter.Band(2600, 0.6), 0.09, 0.07, note.Strength * 0.5, chance);
            return sound;
        }
        double level = note.Strength * (stroke == Stroke.Soft ? 0.45 : 1);
        StruckBody.Ring(sound, 186, level * 0.5, 0.16);
        StruckBody.Ring(sound, 331, level * 0.28, 0.11);
        Noises.Add(sound, 0, Filter.Band(1500, 0.5), 0.003, 0.018, level * 0.6, chance);
        Noises.Add(sound, 0.004, Filter.Band(3400, 0.5), 0.004, stroke == Stroke.Open ? 0.075 : 0.04, level * 0.8, chance);
        return sound;
    }
}

/// <summary>Seeds in a gourd: each is a tiny click, and they arrive in a rush.</summary>
internal sealed class Shaker : Instrument
{
    public override float[] Play(Note note, Chance chance)
    {
        var sound = new float[Tone.Samples(0.16)];
        var gourd = Filter.Band(4300, 1.6);
        var shell = Filter.Band(6800, 2);
        double click = 0;
        for (int i = 0; i < sound.Length; i++)
        {
            double time = i / (double)Tone.Rate;
            double rush = Math.Exp(-Math.Pow((time - 0.035) / 0.02, 2)) + 0.25 * Math.Exp(-Math.Pow((time - 0.085) / 0.02, 2));
            if (chance.Next() < 0.09 * rush) click += note.Strength * (0.4 + chance.Next()) * 1.4;
            click *= 0.86;
            double grain = chance.Noise() * click;
            sound[i] = (float)(gourd.Next(grain) + 0.5 * shell.Next(grain));
        }
        return sound;
    }
}

internal static class Noises
{
    /// <summary>Adds filtered noise that rises and fades; rise and fade are in seconds.</summary>
    public static void Add(float[] sound, double at, Filter filter, double rise, double fade, double level, Chance chance)
    {
        int start = Tone.Samples(at);
        for (int i = start; i < sound.Length; i++)
        {
            double time = (i - start) / (double)Tone.Rate;
            double loud = (1 - Math.Exp(-time / rise)) * Math.Exp(-time / fade);
            if (time > fade * 9 + rise * 4) break;
            sound[i] += (float)(filter.Next(chance.Noise()) * loud * level * 2);
        }
    }
}
