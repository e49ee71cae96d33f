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

    private static float Peak(Wave wave)
    {
        short[] frame = new short[Qoa.FrameLength * wave.Channels];
        int peak = 0;
        for (int i = 0; i * Qoa.FrameLength < wave.Length; i++)
        {
            int length = wave.ReadFrame(i, frame);
            foreach (short sample in frame.AsSpan(0, length * wave.Channels)) peak = Math.Max(peak, Math.Abs((int)sample));
        }
        return peak / (float)short.MaxValue;
    }

    private static CueFile Load(string name) =>
        CueFile.Read(name, File.ReadAllBytes($"{Paths.Streaming}/{name}.acb"), File.ReadAllBytes($"{Paths.Streaming}/{name}.awb"));
}
