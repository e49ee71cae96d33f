using System.Collections;

namespace VIDA;

/// <summary>Runs the film player, and also tells of a film that can't be opened or that waits for more of itself.</summary>
public class MediaPlayerWrapper : Component
{
    public MoviePlayer? m_MediaPlayer;

    private GameTask? loading;
    private float m_BufferingStartTime;
    private bool m_IsBuffering, m_IsInitialized;

    /// <summary>The first ten are the player's own.</summary>
    public enum EventType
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
        LoadFailed = 10,
        BufferingStart = 11,
        BufferingEnd = 12,
        BufferingTimeout = 13,
    }

    public event Action<EventType>? Events;

    /// <summary>Whether a film may wait only for so many seconds.</summary>
    public bool EnableBufferingTimeout { get; set; }
    public float BufferingGraceTime { get; set; } = 10;

    private MoviePlayer Player => m_MediaPlayer!;

    /// <summary>Opens a film as soon as this object has started.</summary>
    public void LoadFromURL(string url, bool autoPlay)
    {
        loading?.Stop();
        loading = StartTask(Load(url, autoPlay));
    }

    public void Play() => Player.Play();
    public void Pause() => Player.Pause();
    public void Stop() => Player.Stop();
    public void Unload() => Player.Close();
    public void SetVolume(float value) => Player.Volume = value;

    /// <summary>Goes to a place between the beginning, 0, and the end, 1.</summary>
    public void Seek01(double value) => Player.Seek(value <= 0 ? 0 : value * Player.DurationMs);

    public double GetSeek01() => Player.DurationMs > 0 ? Player.TimeMs / Player.DurationMs : 0;

    public void SkipToEnd() => Seek01(1);

    /// <summary>Opens the same film anew, at the same place.</summary>
    public void Reload(bool autoStart)
    {
        var (path, place) = (Player.Path, GetSeek01());
        Unload();
        LoadFromURL(path, autoStart);
        Seek01(place);
    }

    protected override void Start()
    {
        Player.Happened += OnMediaPlayerEvent;
        m_IsInitialized = true;
    }

    protected override void Update()
    {
        bool waits = Player.IsBuffering;
        if (waits && !m_IsBuffering)
        {
            m_BufferingStartTime = Clock.Real;
            Notify(EventType.BufferingStart);
        }
        else if (m_IsBuffering && !waits) Notify(EventType.BufferingEnd);
        else if (waits && EnableBufferingTimeout && Clock.Real - m_BufferingStartTime > BufferingGraceTime) Notify(EventType.BufferingTimeout);
        m_IsBuffering = waits;
    }

    private IEnumerator Load(string url, bool autoPlay)
    {
        while (!m_IsInitialized) yield return null;
        if (!Player.Open(url, autoPlay)) Notify(EventType.LoadFailed);
    }

    private void OnMediaPlayerEvent(MoviePlayer player, MovieEvent what, int error) => Notify((EventType)what);

    private void Notify(EventType what) => Events?.Invoke(what);
}
