/*
 * Renders the list of effects once and writes it as one SE table, plus a table of its own for each
 * jingle. Both routes turn a sound into 16-bit samples through Draft and pass through Table, which
 * writes an .acb and an .awb file under one name. Jingles are first raised or lowered to their own
 * loudness.
 */
using Art.Sound.Effects;
using Art.Sound.Mixing;
using Engine;

namespace Art.Sound;

/// <summary>Writes sounds under the names that the game asks for. All effects can also be asked for by their own names.</summary>
internal static class Cues
{
    /// <summary>The numbers by which screens and battles know some effects.</summary>
    private static readonly (string Number, string Effect)[] numbered =
    [
        ("0002", "tap"), ("0003", "confirm"), ("0004", "cancel"), ("0005", "choose"), ("0006", "refused"),
            ("0007", "tile-slide"), ("0008", "tick"),
        ("0009", "window-in"), ("0010", "window-out"), ("0011", "refill"), ("0012", "level-up"), ("0013", "mission-done"),
            ("0014", "put-on"), ("0015", "refused"),
        ("0031", "tick"), ("0501", "coin"), ("0504", "chest"), ("0506", "critical"), ("0507", "counting"), ("0508", "star"),
        ("1027", "reveal-1"), ("1028", "reveal-2"), ("1029", "reveal-3"), ("1030", "reveal-4"), ("1031", "reveal-5"),
            ("1075", "choose"), ("1076", "star"),
        ("6050", "down"), ("6051", "vanish"), ("7036", "wind"),
    ];

    /// <summary>Short pieces with tables of their own.</summary>
    private static readonly (string Number, string Effect)[] jingles = [("0001", "star"), ("0002", "victory"),
        ("0003", "defeat"), ("0005", "victory"), ("0010", "kiln-glow")];

    [Makes("SE", Streams = true)]
    public static void ForEffects(Output to)
    {
        // Rendering is lazy, and the lookup runs it just once. An effect name it lacks yields an
        // empty group, so First() throws; otherwise First() picks take 0.
        var sounds = EffectList.Render().ToLookup(static e => e.Name, static e => e.Sound);
        var cues = numbered.Select(n => (Name: "SE_" + n.Number, Sound: sounds[n.Effect].First()))
            .Concat(sounds.SelectMany(static takes => takes.Select(sound => (Name: takes.Key, Sound: sound))));
        // Ids are positions: the 30 numbered cues take 0 to 29, the named ones follow from 30, so
        // an added number shifts all named ids. Takes of one effect become separate cues sharing a
        // name.
        to.Table("SE", cues.Select(static (cue, i) => Draft(i, cue.Name, cue.Sound)));
        foreach (var (number, effect) in jingles) to.Table("JIN_" + number, [Draft(0, "JIN_" + number, Jingle(sounds[effect].First()))]);
    }

    private static Stereo Jingle(Stereo sound)
    {
        var louder = sound.Cut(0, sound.Length);
        // The gain is the decibels missing from the target. Limiting comes afterwards, because a
        // raise can push peaks over the ceiling.
        louder.Scale(Tone.Gain(Master.JingleLoudness - Loudness.Of(louder)));
        Master.Limit(louder, Tone.Gain(Master.Ceiling));
        return louder;
    }

    public static void Table(this Output to, string name, IEnumerable<CueDraft> cues)
    {
        var (table, waves) = CueFile.Write(cues);
        to.Write(name + ".acb", table);
        to.Write(name + ".awb", waves);
    }

    public static CueDraft Draft(int id, string name, Stereo sound)
    {
        // A trace of noise before rounding keeps fading tails smooth instead of gritty.
        var chance = new Chance(1);
        short[] samples = new short[sound.Length * 2];
        for (int i = 0; i < sound.Length; i++) (samples[i * 2], samples[i * 2 + 1]) = (Round(sound.Left[i]),
            Round(sound.Right[i]));
        return new(id, name, Tone.Rate, 2, samples);

        // The two draws differ by less than 1, so the noise stays within half a step. A value of
        // 1.2 gives about 39320 and is held at 32767, where a bare cast could wrap to a negative
        // sample.
        short Round(float value) => (short)Math.Clamp(Math.Round(value * 32767 + (chance.Next() - chance.Next()) * 0.5),
            short.MinValue, short.MaxValue);
    }
}
