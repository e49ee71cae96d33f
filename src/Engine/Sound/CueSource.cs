namespace Engine;

public enum CueStatus
{
    Stopped = 0,
    Preparing = 1,
    Playing = 2,
    Ended = 3,
    Error = 4,
}

/// <summary>A voice. It may sound several cues at once; stopping and loudness reach them all.</summary>
public sealed class CueSource : Component
{
    /// <summary>The name of the table that cues are looked up in.</summary>
    public string Sheet = "";

    /// <summary>Whether cues start again at their end; null leaves that to the cue.</summary>
    public bool? Loop { get; set; }
    public bool LowLatency { get; set; }
    public float Volume { get; set; } = 1;
    /// <summary>In hundredths of a half tone.</summary>
    public float Pitch { get; set; }
    public CueStatus Status => CueStatus.Stopped;
    /// <summary>How long the latest cue has sounded.</summary>
    public long TimeMs => 0;

    public void Play(string cue)
    {
    }

    public void Stop()
    {
    }

    public void Pause(bool paused)
    {
    }
}
