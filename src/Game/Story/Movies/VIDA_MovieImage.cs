namespace VIDA;

/// <summary>Shows what a film's player draws, and keeps the screen awake meanwhile.</summary>
[Pin(9, "Started", PinTypes.Output)]
[Pin(10, "Finished", PinTypes.Output)]
public class VIDA_MovieImage : RawImage
{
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
        FlowNode_GameObject.ActivateOutputLinks(this, plays ? 9 : 10);
    }

    protected override void OnDestroy() => GameUtility.SetDefaultSleepSetting();
}
