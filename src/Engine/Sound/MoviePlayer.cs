namespace Engine;

public enum MovieEvent
{
    MetaDataReady = 0,
    ReadyToPlay = 1,
    Started = 2,
    FirstFrameReady = 3,
    FinishedPlaying = 4,
    Closing = 5,
    Error = 6,
    SubtitleChange = 7,
    Stalled = 8,
    Unstalled = 9,
}

public enum MovieStatus
{
    Stopped = 0,
    Opening = 1,
    Ready = 4,
    Playing = 5,
    Ended = 6,
    Error = 7,
}

/// <summary>Plays a film into a texture. <see cref="MovieEvent.FinishedPlaying"/> always comes.</summary>
public sealed class MoviePlayer : Component
{
    public bool AutoStart;
    public float Volume = 1;

    /// <summary>What happened, and the number of an error or 0.</summary>
    public event Action<MoviePlayer, MovieEvent, int>? Happened;

    /// <summary>The open film, or "".</summary>
    public string Path { get; private set; } = "";
    public MovieStatus Status { get; private set; }
    public bool IsBuffering => false;
    public double TimeMs => 0;
    public double DurationMs => 0;
    public Texture? Texture => null;

    /// <summary>Opens a film by its full path or address; false when there is none.</summary>
    public bool Open(string path, bool autoStart) => false;

    public void Close() => Happened?.Invoke(this, MovieEvent.Closing, 0);

    public void Play()
    {
    }

    public void Pause()
    {
    }

    public void Stop()
    {
    }

    public void Seek(double ms)
    {
    }
}
