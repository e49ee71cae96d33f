using System.Text.RegularExpressions;

namespace Art.Tests;

public class SoundTests
{
    [Theory]
    [InlineData("SE", "SE_0002", "SE_0506", "sword")]
    [InlineData("BGM_0027", "BGM_0027")]
    [InlineData("VO_renn", "renn_battle_0028", "renn_chara_0008")]
    public void Tables_hold_what_is_asked_for(string table, params string[] cues)
    {
        var file = Load(table);
        foreach (string cue in cues) Assert.True(file.Has(cue), cue);
        foreach (var cue in file.Cues) Assert.True(cue.LengthMs is CueInfo.Endless or > 20, cue.Name);
        Assert.Equal(table.StartsWith("BGM"), file.Cues.All(static c => c.LengthMs == CueInfo.Endless));
        foreach (var cue in file.Cues) Assert.InRange(Peak(file.Find(cue.Name)!.Wave), 0.01f, 0.99f);
    }

    [Theory]
    [InlineData("BGM_", "")]
    [InlineData("JIN_", "")]
    [InlineData("VO_", "battle_0035")]
    [InlineData("SE", "^(hit|block|critical|sword|heavy)$")]
    [InlineData("SE", "^(fire|water|wind|thunder|shine|dark|none)$")]
    public void Sounds_of_one_kind_are_about_as_loud(string tables, string cues)
    {
        var loudness = (
            from path in Directory.GetFiles(Paths.Streaming, tables + "*.acb")
            let file = Load(Path.GetFileNameWithoutExtension(path))
            from cue in file.Cues
            where Regex.IsMatch(cue.Name, cues)
            select (cue.Name, Loudest: Loudest(Samples(file.Find(cue.Name)!.Wave)))).OrderBy(static one => one.Loudest).ToList();
        float middle = loudness[loudness.Count / 2].Loudest;
        Assert.All(loudness, one => Assert.InRange(one.Loudest, middle - 4, middle + 4));
    }

    /// <summary>Small speakers play nothing below 200 Hz.</summary>
    [Theory]
    [InlineData("SE", "hit")]
    [InlineData("SE", "block")]
    [InlineData("SE", "refused")]
    [InlineData("VO_groutling", "groutling_battle_0035")]
    [InlineData("VO_kilnback", "kilnback_battle_0035")]
    public void Blows_are_heard_without_their_bass(string table, string cue)
    {
        var wave = Load(table).Find(cue)!.Wave;
        float[] whole = Samples(wave), above = new float[whole.Length];
        float keep = MathF.Exp(-MathF.Tau * 200 / wave.Rate);
        for (int i = 1; i < whole.Length; i++) above[i] = keep * (above[i - 1] + whole[i] - whole[i - 1]);
        Assert.InRange(Loudest(whole) - Loudest(above), -1, 4);
    }

    [Fact]
    public void Music_goes_round_without_a_click()
    {
        foreach (string path in Directory.GetFiles(Paths.Streaming, "BGM_*.acb"))
        {
            string name = Path.GetFileNameWithoutExtension(path);
            var wave = Load(name).Find(name)!.Wave;
            float[] heard = Samples(wave);
            float[] seam = [.. heard[(wave.LoopEnd - 2000)..wave.LoopEnd], .. heard[wave.LoopStart..(wave.LoopStart + 2000)]];
            float[] bends = [.. Enumerable.Range(2, seam.Length - 2).Select(i => MathF.Abs(seam[i] - 2 * seam[i - 1] + seam[i - 2]))];
            float seamBend = bends[1996..2002].Max(), usual = bends[..1990].Concat(bends[2010..]).Max();
            Assert.True(seamBend <= usual, $"{name}: {seamBend} beside {usual}");
        }
    }

    private static float Peak(Wave wave) => Samples(wave, mix: false).Max(Math.Abs);

    /// <summary>All samples, or the middle of both channels.</summary>
    private static float[] Samples(Wave wave, bool mix = true)
    {
        short[] frame = new short[Qoa.FrameLength * wave.Channels];
        var all = new List<float>(wave.Length * wave.Channels);
        for (int i = 0; i * Qoa.FrameLength < wave.Length; i++)
            foreach (short sample in frame.AsSpan(0, wave.ReadFrame(i, frame) * wave.Channels)) all.Add(sample / (float)short.MaxValue);
        return mix && wave.Channels == 2 ? [.. Enumerable.Range(0, all.Count / 2).Select(i => (all[i * 2] + all[i * 2 + 1]) / 2)] : [.. all];
    }

    /// <summary>The strongest tenth of a second, in decibels.</summary>
    private static float Loudest(float[] samples) =>
        10 * MathF.Log10(samples.Chunk(2205).Select(static part => part.Sum(static s => s * s) / 2205).Append(0).ToArray() is var power
            ? power.Zip(power.Skip(1), static (a, b) => (a + b) / 2).Max() : 0);

    private static CueFile Load(string name) =>
        CueFile.Read(name, File.ReadAllBytes($"{Paths.Streaming}/{name}.acb"), File.ReadAllBytes($"{Paths.Streaming}/{name}.awb"));
}
