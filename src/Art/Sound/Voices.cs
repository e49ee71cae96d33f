/*
 * Makes short wordless lines out of tones and writes a table of them for each speaker. The lists
 * pair line names with moods; Make joins them with a pitch and an instrument, and Say plays the
 * mood's steps one after another, sets the loudness and halves the sample rate. A line's place in
 * its list becomes its cue id, so a line put in the middle moves the ids of those after it.
 */
using Art.Figures;
using Art.Sound.Effects;
using Art.Sound.Instruments;
using Art.Sound.Mixing;
using Art.Sound.Music;
using Engine;

namespace Art.Sound;

/// <summary>
/// Nobody speaks in words: everybody has a tone of their own, and says a few syllables of it. One hears who it is, and how
/// they feel.
/// </summary>
internal static class Voices
{
    private const int Rate = Tone.Rate / 2;

    /// <summary>A way to say something: steps from the voice's own pitch, how long a syllable lasts, how loud it is.</summary>
    private sealed record Mood(double Syllable, double Strength, params int[] Steps);

    /// <summary>
    /// Static fields are set from top to bottom, so the moods must stand above the lists that take
    /// them, or those would hold nulls. Steps are semitones: joy climbs 0, 4, 7, 12 in syllables of
    /// about a tenth of a second.
    /// </summary>
    private static readonly Mood shout = new(.10, .9, 0, 5), strike = new(.13, 1, 3, 8), effort = new(.09, .7, 0, 3),
        ouch = new(.12, .8, 5, -1), groan = new(.20, .9, 4, 0, -5),
        joy = new(.10, .8, 0, 4, 7, 12), proud = new(.13, .8, 0, 7, 4, 7), talk = new(.095, .55, 0, 2, -1, 4, 2, 0),
            ask = new(.10, .55, 0, 0, 2, 5), sigh = new(.22, .45, 4, 0), thanks = new(.11, .6, 2, 7, 4);

    /// <summary>
    /// People and creatures both begin with these sixteen, so ids 0 to 15 mean the same lines for
    /// both; atHome goes on from 16.
    /// </summary>
    private static readonly (string Line, Mood Mood)[] inBattle =
    [
        ("battle_0012", strike), ("battle_0013", shout), ("battle_0014", proud), ("battle_0015", joy), ("battle_0016", effort),
            ("battle_0017", effort), ("battle_0018", thanks),
        ("battle_0028", groan), ("battle_0029", shout), ("battle_0030", ask), ("battle_0031", effort), ("battle_0032", shout),
            ("battle_0033", strike),
        ("battle_0034", effort), ("battle_0035", ouch), ("battle_0036", groan),
    ];

    /// <summary>
    /// Moods go by place in each group, not by the number in the name: chara_0008 is at 7 and
    /// sighs, chara_0003 at 2 asks, and sys_0009 at 3 gives thanks.
    /// </summary>
    private static readonly (string Line, Mood Mood)[] atHome =
    [
        .. Numbers("chara", 1, 16).Select(static (line, i) => (line, i == 7 ? sigh : i % 4 == 2 ? ask : talk)),
            .. Numbers("chara", 17, 7).Select(static (line, i) => (line, i % 2 == 0 ? joy : proud)),
        .. Numbers("voice", 17, 3).Select(static line => (line, talk)),
        .. new[] { 1, 2, 3, 9, 13, 15, 17, 19, 23, 24, 26, 28, 33, 35, 46, 47, 50 }.Select(static (n, i) =>
            ($"sys_{n:0000}", i % 3 == 0 ? thanks : i % 3 == 1 ? ask : talk)),
    ];

    private static readonly (string Line, Mood Mood)[] behindTheCounter =
    [
        ("action_0001", thanks), ("action_0013", ask), ("action_0014", proud), ("event_0001", joy),
        .. Numbers("time", 19, 6).Select(static line => (line, talk)),
    ];

    /// <summary>
    /// Must be set before inTheTent, which spreads it behind one more line: event_0001 has id 2
    /// here and 3 there.
    /// </summary>
    private static readonly (string Line, Mood Mood)[] inTheJug =
    [
        ("action_0007", joy), ("action_0008", thanks), ("event_0001", joy), .. Numbers("time", 19, 6).Select(static line => (line, talk)),
    ];

    /// <summary>Bix sells out of a tent, and sleeps wherever there is a bed.</summary>
    private static readonly (string Line, Mood Mood)[] inTheTent = [("action_0001", proud), .. inTheJug];

    private static readonly (string Line, Mood Mood)[] atTheKiln =
        [("gacha_0011", ask), ("gacha_0012", effort), ("gacha_0013", thanks), ("gacha_0014", joy), ("gacha_0015", proud)];

    /// <summary>The guide says these to the player: news, greetings in the rooms, and a few things for when nothing happens.</summary>
    private static readonly (string Line, Mood Mood)[] showingRound =
    [
        .. Numbers("navi", 2, 15).Select(static (line, i) => (line, i % 3 == 0 ? joy : i % 3 == 1 ? talk : ask)),
        .. new[] { talk, ask, sigh, proud }.Select(static mood => ("favorite_random", mood)),
    ];

    /// <summary>Pitches in semitones, and how far forward the voice sits: low numbers are dark and round.</summary>
    private static readonly (string Who, int Pitch, double Bright)[] people =
    [
        ("renn", 62, 1000), ("orin", 50, 650), ("elspeth", 67, 1100), ("suzu", 72, 1500), ("harken", 41, 480),
            ("bramm", 45, 560), ("linya", 69, 1000), ("pell", 71, 800),
        ("zahri", 64, 1250), ("colm", 48, 700), ("wick", 74, 1700), ("umbrey", 60, 620), ("fenwick", 59, 1150),
            ("sabet", 61, 850), ("ingrit", 57, 750), ("quill", 55, 1300),
        ("sweeper", 52, 420), ("clerk", 54, 520),
    ];

    private static readonly (string Who, int Pitch, Instrument With)[] creatures =
    [
        ("groutling", 55, Materials.Clay), ("kilnback", 50, Materials.Clay), ("puddlejack", 67, new Drop(1.8)),
            ("thistlehog", 76, Materials.Wood), ("gongbeetle", 58, Materials.Bell),
        ("dazzler", 84, Materials.Glass), ("snuffer", 43, Materials.Hum), ("leftover", 45, Materials.Clay),
    ];

    [Makes("VO", Streams = true)]
    public static void Make(Output to)
    {
        // Speakers are worked on in parallel, so Output.Table must bear calls from several threads
        // at once.
        people.AsParallel().ForAll(one => to.Table("VO_" + one.Who, inBattle.Concat(atHome)
            .Select((line, i) => Say(i, one.Who, line.Line, line.Mood, one.Pitch, Throat(one.Bright)))));
        to.Table("VO_shop", behindTheCounter.Select(static (line, i) => Say(i, "shop", line.Line, line.Mood, 65, Throat(1200))));
        to.Table("VO_sakaba", inTheJug.Select(static (line, i) => Say(i, "sakaba", line.Line, line.Mood, 48, Throat(700))));
        to.Table("VO_yadoya", inTheTent.Select(static (line, i) => Say(i, "yadoya", line.Line, line.Mood, 59, Throat(980))));
        to.Table("VO_dorrit", atTheKiln.Select(static (line, i) => Say(i, "dorrit", line.Line, line.Mood, 56, Throat(620))));
        to.Table("VO_uroboros", showingRound.Select(static (line, i) => Say(i, "uroboros", line.Line, line.Mood, 71, Throat(800))));
        creatures.AsParallel().ForAll(one =>
            to.Table("VO_" + one.Who, inBattle.Select((line, i) => Say(i, one.Who, line.Line, line.Mood, one.Pitch, one.With))));
    }

    private static IEnumerable<string> Numbers(string kind, int first, int count) => Enumerable.Range(first, count)
        .Select(n => $"{kind}_{n:0000}");

    /// <summary>
    /// Two of the body's entries and the treble move with the voice: 1000 gives 550, 1300 and a
    /// Treble of 2200. The entry at 2600 is the same for everybody.
    /// </summary>
    private static HeldTone Throat(double bright) => new()
    {
        Attack = .018, Release = .025, Vibrato = 0, Breath = .05, Shading = .10, Treble = bright * 2.2,
        Partial = static (_, number) => 1 / Math.Pow(number, .8),
        Body = [(bright * .55, 3, 8), (bright * 1.3, 4, 7), (2600, 3, 3)],
    };

    private static CueDraft Say(int id, string who, string line, Mood mood, int pitch, Instrument with)
    {
        var chance = Chance.For(who + line);
        // Kept in an array, because running the query again would draw new slips, and the buffer's
        // size and the syllables' places must come from the same lengths.
        double[] lengths = [.. mood.Steps.Select(_ => mood.Syllable * (1 + chance.Slip() * .3))];
        // The extra time lets the last syllable ring out, longer for a struck body; Tone.Mix drops
        // what runs over the end.
        float[] sound = new float[Tone.Samples(lengths.Sum() + (with is StruckBody ? .5 : .12))];
        double at = 0;
        for (int i = 0; i < mood.Steps.Length; i++)
        {
            // The same feeling never sounds quite the same.
            double step = mood.Steps[i] + (i > 0 ? Math.Round(chance.Slip() * 1.4) : 0);
            // Each syllable sounds for 82 percent of its time, which leaves a small gap before the
            // next. Each is also a tenth of the mood's strength weaker than the one before: the
            // sixth has half, and an eleventh would have none.
            var syllable = with.Play(new(pitch + step, lengths[i] * .82, mood.Strength * (1 - .1 * i), i > 0
                && chance.Next() < .4), chance);
            Tone.Mix(sound, syllable, Tone.Samples(at));
            at += lengths[i];
        }
        Band.ThroughBody(with, sound);
        // The target is in decibels and rises with the mood: strike aims at -17, sigh at -19.2.
        double gain = Tone.Gain(-21 + 4 * mood.Strength - Loudness.Loudest(sound)), top = sound.Max(Math.Abs);
        // The peak has the last word: it may not pass .9, so the samples below fit into a short.
        // The tiny floor keeps silence from dividing by zero.
        gain = Math.Min(gain, .9 / Math.Max(top, 1e-6f));
        int fade = Tone.Samples(.02);
        short[] samples = new short[sound.Length / 2];
        // Two samples become one by their mean, which gives the halved Rate; an odd last one is
        // left out. The fade is counted at the full rate, hence the doubling: 882 samples there
        // are the last 441 here, and without it the cut end could click.
        for (int i = 0; i < samples.Length; i++)
            samples[i] = (short)((sound[i * 2] + sound[i * 2 + 1]) / 2 * gain * Math.Min(1,
                (samples.Length - i) * 2.0 / fade) * short.MaxValue);
        return new(id, $"{who}_{line}", Rate, 1, samples);
    }
}
