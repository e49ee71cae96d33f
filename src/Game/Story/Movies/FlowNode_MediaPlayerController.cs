namespace VIDA;

/// <summary>Lets a graph run a film, shows its captions, and lets the player skip it if that is allowed.</summary>
[NodeType("MediaPlayer/Controller")]
[Pin(10, "Play", PinTypes.Input)]
[Pin(20, "Pause", PinTypes.Input)]
[Pin(30, "Stop", PinTypes.Input)]
[Pin(40, "Skip", PinTypes.Input)]
[Pin(50, "Unload", PinTypes.Input)]
[Pin(60, "Reload", PinTypes.Input)]
[Pin(1000, "OnReady", PinTypes.Output)]
[Pin(1010, "OnFirstFrameReady", PinTypes.Output)]
[Pin(1020, "OnBufferingStart", PinTypes.Output)]
[Pin(1021, "OnBufferingEnd", PinTypes.Output)]
[Pin(1022, "OnBufferingTimeout", PinTypes.Output)]
[Pin(1030, "OnEnd", PinTypes.Output)]
[Pin(1040, "OnError", PinTypes.Output)]
[Pin(1050, "OnLoadFailed", PinTypes.Output)]
public class FlowNode_MediaPlayerController : FlowNodePersistent
{
    public MediaPlayerWrapper? m_MediaPlayerWrapper;
    public bool m_EnableBufferingTimeout;
    public float m_BufferingGraceTime = 10;
    public Label? Caption;

    /// <summary>A touch anywhere on it skips the film.</summary>
    public Selectable? SelDisplay;

    /// <summary>The button for films that shouldn't be skipped by chance.</summary>
    public GameObject? GoForceSkip;
    public StreamingMovie.eSkipType SkipType;

    private MediaPlayerWrapper Film => m_MediaPlayerWrapper!;

    public void Load(string url) => Film.LoadFromURL(url, autoPlay: false);

    public void SetVolume(float value) => Film.SetVolume(value);

    public override void OnActivate(int pinID)
    {
        if (pinID == 10) Film.Play();
        else if (pinID == 20) Film.Pause();
        else if (pinID == 30) Film.Stop();
        else if (pinID == 40) Film.SkipToEnd();
        else if (pinID == 50) Film.Unload();
        else if (pinID == 60) Film.Reload(autoStart: false);
    }

    protected override void Start()
    {
        base.Start();
        (Film.EnableBufferingTimeout, Film.BufferingGraceTime) = (m_EnableBufferingTimeout, m_BufferingGraceTime);
        Film.Events += OnEvent;
        GameUtility.SetGameObjectActive(SelDisplay, SkipType == StreamingMovie.eSkipType.Normal);
        GameUtility.SetGameObjectActive(GoForceSkip, SkipType == StreamingMovie.eSkipType.ForceSkip);
    }

    private void OnEvent(MediaPlayerWrapper.EventType what)
    {
        if (what == MediaPlayerWrapper.EventType.SubtitleChange)
        {
            string words = Film.m_MediaPlayer!.Subtitle;
            GameUtility.SetText(Caption, words == "" ? "" : LocalizedText.Get(words));
        }
        int pin = what switch
        {
            MediaPlayerWrapper.EventType.ReadyToPlay => 1000,
            MediaPlayerWrapper.EventType.FirstFrameReady => 1010,
            MediaPlayerWrapper.EventType.BufferingStart => 1020,
            MediaPlayerWrapper.EventType.BufferingEnd => 1021,
            MediaPlayerWrapper.EventType.BufferingTimeout => 1022,
            MediaPlayerWrapper.EventType.FinishedPlaying => 1030,
            MediaPlayerWrapper.EventType.Error => 1040,
            MediaPlayerWrapper.EventType.LoadFailed => 1050,
            _ => 0,
        };
        if (pin != 0) ActivateOutputLinks(pin);
    }
}
