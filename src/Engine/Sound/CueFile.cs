namespace Engine;

/// <summary>What is known of one sound.</summary>
public sealed record CueInfo(int Id, string Name, long LengthMs, int Blocks = 0)
{
    /// <summary>The length of a sound that never ends by itself.</summary>
    public const long Endless = -1;
}

/// <summary>A loaded table of sounds.</summary>
public sealed class CueFile
{
    internal CueFile(string name, CueInfo[] cues) => (Name, Cues) = (name, cues);

    public string Name { get; }
    public IReadOnlyList<CueInfo> Cues { get; }

    public bool Has(string cue) => Info(cue) is not null;

    public CueInfo? Info(string cue) => Cues.FirstOrDefault(c => c.Name == cue);

    public CueInfo? Info(int id) => Cues.FirstOrDefault(c => c.Id == id);
}
