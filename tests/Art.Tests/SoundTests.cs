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
    }

    private static CueFile Load(string name) =>
        CueFile.Read(name, File.ReadAllBytes($"{Paths.Streaming}/{name}.acb"), File.ReadAllBytes($"{Paths.Streaming}/{name}.awb"));
}
