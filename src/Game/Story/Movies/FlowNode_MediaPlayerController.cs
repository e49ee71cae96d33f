namespace VIDA;

/// <summary>Lets a graph run a film, shows its captions, and lets the player skip it if that is allowed.</summary>
[NodeType("MediaPlayer/Controller")]
[Pin(PIN_IN_PLAY, "Play", PinTypes.Input)]
[Pin(PIN_IN_PAUSE, "Pause", PinTypes.Input)]
[Pin(PIN_IN_STOP, "Stop", PinTypes.Input)]
[Pin(PIN_IN_SKIP, "Skip", PinTypes.Input)]
[Pin(PIN_IN_UNLOAD, "Unload", PinTypes.Input)]
[Pin(PIN_IN_RELOAD, "Reload", PinTypes.Input)]
[Pin(PIN_OUT_READY, "OnReady", PinTypes.Output)]
[Pin(PIN_OUT_FIRST_FRAME_READY, "OnFirstFrameReady", PinTypes.Output)]
[Pin(PIN_OUT_BUFFERING_START, "OnBufferingStart", PinTypes.Output)]
[Pin(PIN_OUT_BUFFERING_END, "OnBufferingEnd", PinTypes.Output)]
[Pin(PIN_OUT_BUFFERING_TIMEOUT, "OnBufferingTimeout", PinTypes.Output)]
[Pin(PIN_OUT_ENDED, "OnEnd", PinTypes.Output)]
[Pin(PIN_OUT_ERROR, "OnError", PinTypes.Output)]
[Pin(PIN_OUT_LOAD_FAILED, "OnLoadFailed", PinTypes.Output)]
public class FlowNode_MediaPlayerController : FlowNodePersistent
{
    public const int PIN_IN_PLAY = 10, PIN_IN_PAUSE = 20, PIN_IN_STOP = 30, PIN_IN_SKIP = 40, PIN_IN_UNLOAD = 50, PIN_IN_RELOAD = 60;
    public const int PIN_OUT_READY = 1000, PIN_OUT_FIRST_FRAME_READY = 1010, PIN_OUT_BUFFERING_START = 1020, PIN_OUT_BUFFERING_END = 1021;
    public const int PIN_OUT_BUFFERING_TIMEOUT = 1022, PIN_OUT_ENDED = 1030, PIN_OUT_ERROR = 1040, PIN_OUT_LOAD_FAILED = 1050;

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
        if (pinID == PIN_IN_PLAY) Film.Play();
        else if (pinID == PIN_IN_PAUSE) Film.Pause();
        else if (pinID == PIN_IN_STOP) Film.Stop();
        else if (pinID == PIN_IN_SKIP) Film.SkipToEnd();
        else if (pinID == PIN_IN_UNLOAD) Film.Unload();
        else if (pinID == PIN_IN_RELOAD) Film.Reload(autoStart: false);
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
            MediaPlayerWrapper.EventType.ReadyToPlay => PIN_OUT_READY,
            MediaPlayerWrapper.EventType.FirstFrameReady => PIN_OUT_FIRST_FRAME_READY,
            MediaPlayerWrapper.EventType.BufferingStart => PIN_OUT_BUFFERING_START,
            MediaPlayerWrapper.EventType.BufferingEnd => PIN_OUT_BUFFERING_END,
            MediaPlayerWrapper.EventType.BufferingTimeout => PIN_OUT_BUFFERING_TIMEOUT,
            MediaPlayerWrapper.EventType.FinishedPlaying => PIN_OUT_ENDED,
            MediaPlayerWrapper.EventType.Error => PIN_OUT_ERROR,
            MediaPlayerWrapper.EventType.LoadFailed => PIN_OUT_LOAD_FAILED,
            _ => 0,
        };
        if (pin != 0) ActivateOutputLinks(pin);
    }
}
