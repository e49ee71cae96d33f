using Art.Sound.Instruments;

namespace Art.Sound.Effects;

/// <summary>Moving air: a blade, a kite, a closing window. Noise through a band that slides from one height to another.</summary>
internal sealed class Air(double from, double to, double peakAt = 0.5, double width = 1.2) : Instrument
{
    public override float[] Play(Note note, Chance chance)
    {
        var sound = new float[Tone.Samples(note.Seconds)];
        double low = 0, band = 0;
        for (int i = 0; i < sound.Length; i++)
        {
            double along = i / (double)sound.Length;
            double hertz = from * Math.Pow(to / from, along);
            double swell = along < peakAt ? along / peakAt : (1 - along) / (1 - peakAt);
            // A state-variable filter may change its pitch at every sample without clicking.
            double tune = 2 * Math.Sin(Math.PI * hertz / Tone.Rate);
            low += tune * band;
            band += tune * (chance.Noise() - low - band / width);
            sound[i] = (float)(band * swell * swell * note.Strength * 0.5);
        }
        return sound;
    }
}

/// <summary>Bubbles and drops: a small cavity closing, so a short sine that slides upwards.</summary>
internal sealed class Drop(double rise = 1.6) : Instrument
{
    public override float[] Play(Note note, Chance chance)
    {
        var sound = new float[Tone.Samples(note.Seconds)];
        double phase = 0;
        for (int i = 0; i < sound.Length; i++)
        {
            double along = i / (double)sound.Length;
            phase += note.Hertz * Math.Pow(rise, along) / Tone.Rate;
            sound[i] = (float)(Math.Sin(2 * Math.PI * phase) * Math.Min(1, along * 20) * Math.Pow(1 - along, 2) * note.Strength);
        }
        return sound;
    }
}

/// <summary>Fire, sparks and breaking glaze: clicks at random times, thinning out.</summary>
internal sealed class Crackle(double perSecond, double hertz) : Instrument
{
    public override float[] Play(Note note, Chance chance)
    {
        var sound = new float[Tone.Samples(note.Seconds)];
        for (double at = 0; at < note.Seconds; at += -Math.Log(chance.Next() + 1e-9) / perSecond * (1 + 3 * at / note.Seconds))
        {
            double left = 1 - at / note.Seconds;
            var click = new float[Tone.Samples(0.02)];
            StruckBody.Ring(click, hertz * (0.6 + chance.Next() * 1.1), note.Strength * left * (0.3 + chance.Next()), 0.008
                + chance.Next() * 0.012);
            Tone.Mix(sound, click, Tone.Samples(at));
        }
        return sound;
    }
}
