namespace VIDA;

/// <summary>Lets a graph run a film, shows its captions, and offers a button that skips it.</summary>
[NodeType("MediaPlayer/Controller")]
[Pin(10, "Play", PinTypes.Input)]
[Pin(20, "Pause", PinTypes.Input)]
[Pin(30, "Stop", PinTypes.Input)]
[Pin(40, "Skip", PinTypes.Input)]
[Pin(50, "Unload", PinTypes.Input)]
[Pin(60, "Reload", PinTypes.Input)]
[Pin(1000, "OnReady", PinTypes.Output)]
[Pin(1010, "OnFirstFrameReady", PinTypes.Output)]
[Pin(1030, "OnEnd", PinTypes.Output)]
[Pin(1040, "OnError", PinTypes.Output)]
[Pin(1050, "OnLoadFailed", PinTypes.Output)]
public class FlowNode_MediaPlayerController : FlowNodePersistent
{
    public MoviePlayer? Player;
    public Label? Caption;

    public GameObject? GoForceSkip;
    public StreamingMovie.eSkipType SkipType;

    public void Load(string url)
    {
        GameUtility.SetGameObjectActive(GoForceSkip, SkipType != StreamingMovie.eSkipType.NoSkip);
        Player!.Happened -= OnEvent;
        Player.Happened += OnEvent;
        if (!Player.Open(url, autoStart: false)) ActivateOutputLinks(1050);
    }

    public void SetVolume(float value) => Player!.Volume = value;

    public override void OnActivate(int pinID)
    {
        if (pinID == 10) Player!.Play();
        else if (pinID == 20) Player!.Pause();
        else if (pinID == 30) Player!.Stop();
        else if (pinID == 40) Player!.Seek(Player.DurationMs);
        else if (pinID == 50) Player!.Close();
        else if (pinID == 60) Reload();
    }

    private void Reload()
    {
        double time = Player!.TimeMs;
        Load(Player.Path);
        Player.Seek(time);
    }

    private void OnEvent(MoviePlayer player, MovieEvent what, int error)
    {
        if (what == MovieEvent.SubtitleChange) GameUtility.SetText(Caption, player.Subtitle == "" ? "" : LocalizedText.Get(player.Subtitle));
        int pin = what switch { MovieEvent.ReadyToPlay => 1000, MovieEvent.FirstFrameReady => 1010, MovieEvent.FinishedPlaying => 1030, MovieEvent.Error => 1040, _ => 0 };
        if (pin != 0) ActivateOutputLinks(pin);
    }
}
