namespace VIDA;

/// <summary>Shows what a film's player draws, and keeps the screen awake meanwhile.</summary>
[Pin(PIN_OUT_STARTED, "Started", PinTypes.Output)]
[Pin(PIN_OUT_FINISHED, "Finished", PinTypes.Output)]
public class VIDA_MovieImage : RawImage
{
    public const int PIN_OUT_STARTED = 9, PIN_OUT_FINISHED = 10;

    public MoviePlayer? mMovieController;

    private bool mPlaying;

    protected override void Awake() => GameUtility.SetNeverSleep();

    protected override void LateUpdate()
    {
        if (!mMovieController) return;
        var film = mMovieController!.Texture;
        (Texture, Color) = (film, film is null ? Color.Clear : Color.White);
        bool plays = mMovieController.Status == MovieStatus.Playing;
        if (plays == mPlaying) return;
        mPlaying = plays;
        FlowNode_GameObject.ActivateOutputLinks(this, plays ? PIN_OUT_STARTED : PIN_OUT_FINISHED);
    }

    protected override void OnDestroy() => GameUtility.SetDefaultSleepSetting();
}
