/*
 * Checks sound from the compressed samples up to the mixed output. Source writes a cue table and
 * its waves into a temporary folder, registers them as "Sheet" and returns a CueSource that plays
 * from it. Tests of timing and status move on with Frame, 0.1 seconds each, while tests of the
 * sound itself pull samples from the Mixer through Listen. SoundDevice and Mixer are static, so
 * Dispose and the finally blocks must put them back.
 */
namespace Engine.Tests;

public sealed class SoundTests : EngineTest
{
    private readonly string folder = Directory.CreateTempSubdirectory("sound").FullName;
    private readonly List<string> texts = [];

    public SoundTests() => SoundDevice.CueEvent += texts.Add;

    public override void Dispose()
    {
        base.Dispose();
        // Delegates with the same target and method are equal, so this removes the handler added
        // in the constructor. Left in place, the static event would go on feeding this list.
        SoundDevice.CueEvent -= texts.Add;
        SoundDevice.Remove("Sheet");
        Directory.Delete(folder, recursive: true);
    }

    [Theory]
    [InlineData(1, 440)]
    [InlineData(2, 3000)]
    public void Compressed_sound_stays_close_to_the_original(int channels, double pitch)
    {
        short[] tone = Tone(12000, channels, pitch);
        var wave = new Wave(Qoa.Write(tone, channels, Mixer.Rate));
        var heard = new List<short>();
        var frame = new short[Qoa.FrameLength * 2];
        // Length and the result of ReadFrame count samples per channel, hence the factor. The
        // range copies, so the buffer can be used again.
        for (int i = 0; i * Qoa.FrameLength < wave.Length; i++) heard.AddRange(frame[..(wave.ReadFrame(i, frame) * channels)]);

        Assert.Equal(tone.Length, heard.Count);
        double power = tone.Sum(s => (double)s * s), noise = tone.Zip(heard, (a, b) => Math.Pow(a - b, 2)).Sum();
        // 30 decibels means that the noise has at most a thousandth of the tone's power.
        Assert.InRange(10 * Math.Log10(power / noise), 30, 100);
    }

    [Fact]
    public void Several_cues_of_one_source_sound_until_the_last_has_ended()
    {
        var source = Source(Cue("short", 0.25f), Cue("long", 0.75f));
        source.Play("short");
        source.Play("long");
        Frame(4);
        Assert.Equal(CueStatus.Playing, source.Status);
        // After 0.4 seconds the short cue of 0.25 is over and the long one of 0.75 still runs;
        // after 0.8 both have ended.
        Assert.Equal(400, source.TimeMs, 2L);
        Frame(4);
        Assert.Equal(CueStatus.Ended, source.Status);
        source.Play("no such cue");
        // An unknown name starts nothing and leaves the status as it was.
        Assert.Equal(CueStatus.Ended, source.Status);
        source.Play("long");
        source.Stop();
        Assert.Equal(CueStatus.Stopped, source.Status);
    }

    [Fact]
    public void Loops_end_only_when_told_and_send_their_texts_in_every_round()
    {
        // At 44100 samples a second the loop runs from 0.1 to 0.5 seconds. "begin" lies before it
        // and comes once; "chorus" comes at 0.3, 0.7 and 1.1, three times within 1.2 seconds.
        var source = Source(Cue("song", 0.5f) with { Loop = (4410, 22050), Events = [(0, "begin"), (0.3f, "chorus")] });
        Assert.Equal(CueInfo.Endless, SoundDevice.Find("Sheet")!.Info("song")!.LengthMs);
        source.Play("song");
        Frame(12);
        Assert.Equal(["begin", "chorus", "chorus", "chorus"], texts);
        source.Stop();

        texts.Clear();
        // With Loop off the cue runs through once, past the loop's end, and finishes.
        source.Loop = false;
        source.Play("song");
        Frame(12);
        Assert.Equal(["begin", "chorus"], texts);
        Assert.Equal(CueStatus.Ended, source.Status);
    }

    [Fact]
    public void The_mix_repeats_without_a_seam_and_follows_volume_and_pitch()
    {
        // The loop holds whole waves, so the tone runs on as if it never ended.
        var source = Source(Cue("tone", 0.5f) with { Loop = (4410, 17640) });
        Mixer.IsHeard = true;
        try
        {
            source.Play("tone");
            var heard = Listen(1.2f);
            // This second difference is tiny for a slow, smooth tone, whereas a jump at the seam
            // would stand out.
            for (int i = 2; i < heard.Length; i++) Assert.InRange(MathF.Abs(heard[i] - 2 * heard[i - 1] + heard[i - 2]), 0, 0.05f);
            // The tone peaks at 16000 of 32768, about 0.49.
            Assert.InRange(heard.Max(), 0.45f, 0.55f);

            source.Volume = 0.5f;
            source.Pitch = 1200;
            // Lets the change of volume and pitch settle before it is measured.
            Listen(0.1f);
            heard = Listen(1);
            Assert.InRange(heard.Max(), 0.2f, 0.28f);
            // Counts rises through zero, one per wave: the 100 waves a second become 200.
            Assert.InRange(heard.Zip(heard.Skip(1)).Count(p => p.First < 0 && p.Second >= 0), 195, 205); // an octave up

            Mixer.IsAside = true;
            // Going aside and coming back are given time to fade before the level is read.
            Listen(0.3f);
            Assert.Equal(0, Listen(0.1f).Max());
            Mixer.IsAside = false;
            Listen(0.3f);
            Assert.InRange(Listen(0.1f).Max(), 0.2f, 0.28f);

            source.Stop();
            Listen(0.1f);
            Assert.Equal(0, Listen(0.1f).Max());
        }
        finally
        {
            Mixer.IsHeard = false;
        }
    }

    [Fact]
    public void Many_sounds_at_once_are_turned_down_instead_of_bent()
    {
        // The names differ because equal cues at one moment count as one. Twelve equal tones of
        // 0.49 would add up to almost 6, far beyond full scale.
        var source = Source([.. Enumerable.Range(0, 12).Select(static i => Cue("tone" + i, 1))]);
        for (int i = 0; i < 12; i++) source.Play("tone" + i);
        // The beginning is skipped, as the level may still be adjusting there.
        Listen(0.1f);
        var heard = Listen(0.5f);
        Assert.InRange(heard.Max(), 0.7f, 0.85f);
        // A pure tone that was bent has overtones, so its curve no longer follows from its last two values.
        float next = 2 * MathF.Cos(100 * MathF.Tau / Mixer.Rate);
        for (int i = 2; i < heard.Length; i++) Assert.InRange(MathF.Abs(heard[i] - next * heard[i - 1] + heard[i - 2]), 0, 0.01f);
    }

    [Fact]
    public void One_sound_too_many_ends_the_oldest_but_never_the_music()
    {
        var band = Source(Cue("song", 0.5f) with { Loop = (0, 22050) }, Cue("a", 4), Cue("b", 4));
        var source = new GameObject("Other").Add<CueSource>();
        source.Sheet = band.Sheet;
        band.Play("song");
        // Starts 80 cues of four seconds within four seconds, far more than may sound at once.
        for (int i = 0; i < 40; i++)
        {
            source.Play("a");
            source.Play("b");
            Frame();
            Assert.InRange(source.TimeMs, 90, 110); // the latest is always heard
        }
        // The music has run through all 40 frames, although it is the oldest sound of all.
        Assert.Equal(4000, band.TimeMs, 2L);
    }

    [Fact]
    public void Equal_sounds_at_one_moment_are_one_and_takes_come_in_turn()
    {
        var source = Source(Cue("hit", 0.2f), Cue("hit", 0.4f), Cue("hit", 0.6f));
        // The four calls fall into one moment and count as one, so only the first take of 0.2
        // seconds plays and is over after three frames. Had each call moved on to another take, a
        // longer one would still be running.
        for (int i = 0; i < 4; i++) source.Play("hit");
        var second = new GameObject("Second").Add<CueSource>();
        second.Sheet = source.Sheet;
        second.Play("hit");
        Assert.NotEqual(CueStatus.Playing, second.Status);
        Frame(3);
        Assert.Equal(CueStatus.Ended, source.Status);
        source.Play("hit");
        Frame(3);
        // Now it is the second take's turn, and its 0.4 seconds outlast three frames.
        Assert.Equal(CueStatus.Playing, source.Status);
    }

    [Fact]
    public void A_sound_ends_though_its_device_went_away()
    {
        var source = Source(Cue("a", 1));
        Mixer.IsHeard = true;
        try
        {
            source.Play("a");
            // The only time the mixer is asked for samples. From here on frames alone must notice
            // the silence and carry the cue to its end.
            Listen(0.1f);
            Frame(3);
            Assert.Equal(CueStatus.Playing, source.Status);
            Frame(15);
            Assert.Equal(CueStatus.Ended, source.Status);
        }
        finally
        {
            Mixer.IsHeard = false;
        }
    }

    [Fact]
    public void A_listener_that_fails_ends_neither_the_frame_nor_the_sounds()
    {
        Action<string> bad = static _ => throw new InvalidOperationException("bad");
        // Added after the list's own handler, so each text is noted first and then fails, which
        // makes two errors.
        SoundDevice.CueEvent += bad;
        try
        {
            Source(Cue("a", 1) with { Events = [(0, "first"), (0.2f, "second")] }).Play("a");
            Frame(5);
        }
        finally
        {
            SoundDevice.CueEvent -= bad;
        }
        Assert.Equal(["first", "second"], texts);
        Assert.Equal(2, Errors.Count);
    }

    [Fact]
    public void Absent_and_broken_tables_are_no_tables()
    {
        Assert.Null(SoundDevice.Register("none", Path.Combine(folder, "none.acb"), null));
        File.WriteAllBytes(Path.Combine(folder, "bad.acb"), CueFile.Write(Cue("a", 0.1f)).Table[..^100]);
        Assert.Null(SoundDevice.Register("bad", Path.Combine(folder, "bad.acb"), null));
        // Only the cut table is an error; an absent one just gives null.
        Assert.Single(Errors);
    }

    [Fact]
    public void A_damaged_sound_is_cut_short()
    {
        byte[] file = Qoa.Write(Tone(100, 1, 100), 1, Mixer.Rate);
        file[12] = 0x14; // its only frame claims to be a full one

        // The buffer has room for a full frame, so believing the false length would show in the
        // result.
        Assert.Equal(100, new Wave(file).ReadFrame(0, new short[Qoa.FrameLength]));
    }

    /// <summary>
    /// Pulls the mix in pieces of up to 1024 floats. The two channels alternate in the buffer, and
    /// only the first is returned.
    /// </summary>
    private static float[] Listen(float seconds)
    {
        var buffer = new float[(int)(seconds * Mixer.Rate) * 2];
        for (int at = 0; at < buffer.Length; at += 1024) Mixer.Fill(buffer.AsSpan(at, Math.Min(1024, buffer.Length - at)));
        return [.. buffer.Where((_, i) => i % 2 == 0)];
    }

    private static CueDraft Cue(string name, float seconds) => new(0, name, Mixer.Rate, 1, Tone((int)(seconds * Mixer.Rate), 1, 100));

    /// <summary>
    /// The integer division gives all channels of one moment the same value. The peak of 16000 is
    /// about half of what a short can hold.
    /// </summary>
    private static short[] Tone(int length, int channels, double pitch) =>
        [.. Enumerable.Range(0, length * channels).Select(i => (short)(16000 * Math.Sin(i / channels * pitch * Math.Tau / Mixer.Rate)))];

    /// <summary>
    /// Both files must be on disk before Register is called. The name is fixed because Dispose
    /// removes exactly that one.
    /// </summary>
    private CueSource Source(params CueDraft[] cues)
    {
        var (table, waves) = CueFile.Write(cues);
        string path = Path.Combine(folder, "Sheet");
        File.WriteAllBytes(path + ".acb", table);
        File.WriteAllBytes(path + ".awb", waves);
        Assert.NotNull(SoundDevice.Register("Sheet", path + ".acb", path + ".awb"));
        var source = new GameObject("Source").Add<CueSource>();
        source.Sheet = "Sheet";
        return source;
    }
}
