using Art.Sound.Instruments;
using Art.Sound.Mixing;
using Art.Sound.Music;

namespace Art.Sound.Effects;

/// <summary>One thing sounding at one moment of an effect.</summary>
internal sealed record Hit(double At, Instrument What, string Pitch, double Strength = 0.6, double Seconds = 0.3);

/// <summary>An effect is a short list of hits; loudness is that of its loudest tenth of a second.</summary>
internal sealed record Effect(string Name, double Loudness, params Hit[] Hits)
{
    private static readonly int[] Shifts = [0, -1, 1];

    /// <summary>How many recordings there are. What is heard often never sounds quite the same.</summary>
    public int Takes { get; init; } = 1;

    public Stereo Render(int take = 0)
    {
        var chance = Chance.For(take == 0 ? Name : Name + take);
        var sounds = new List<(int At, float[] Sound)>();
        foreach (var hit in Hits)
        {
            int pitch = hit.What is FrameDrum ? Stroke.Open : Harmony.Pitch(hit.Pitch) + Shifts[take % Shifts.Length];
            var sound = Band.ThroughBody(hit.What, hit.What.Play(new(pitch, hit.Seconds, hit.Strength), chance));
            sounds.Add((Tone.Samples(hit.At), sound));
        }
        var dry = new float[sounds.Max(one => one.At + one.Sound.Length)];
        foreach (var (at, sound) in sounds) Tone.Mix(dry, sound, at);

        // Effects stand close to the ear, in the same room as the band but with less of it.
        var wet = new Stereo(dry.Length + Tone.Samples(0.6));
        var tailInput = new float[wet.Length];
        Room.Parlour.Seat(dry, 0, 0, wet, tailInput);
        for (int i = 0; i < tailInput.Length; i++) tailInput[i] *= 0.5f;
        Room.Parlour.AddTail(tailInput, wet);
        foreach (var channel in new[] { wet.Left, wet.Right }) Filter.HighPass(35).Run(channel);

        wet.Scale(Tone.Gain(Loudness - Mixing.Loudness.Loudest(wet)));
        Master.Limit(wet, Tone.Gain(Master.Ceiling));
        return Trim(wet);
    }

    /// <summary>Ends where nothing is heard any more, so that a tap holds no voice of the mixer for a second.</summary>
    private static Stereo Trim(Stereo sound)
    {
        double silence = sound.Peak * Tone.Gain(-56);
        int last = sound.Length - 1;
        while (last > 0 && Math.Abs(sound.Left[last]) < silence && Math.Abs(sound.Right[last]) < silence) last--;
        int fade = Tone.Samples(0.015);
        var cut = sound.Cut(0, Math.Min(sound.Length, last + fade));
        for (int i = 0; i < fade; i++)
        {
            cut.Left[^(i + 1)] *= i / (float)fade;
            cut.Right[^(i + 1)] *= i / (float)fade;
        }
        return cut;
    }
}
