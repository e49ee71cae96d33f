namespace VIDA;

/// <summary>Shows a film over the whole screen. Only its end or its own button gets the player past it.</summary>
public class EventAction_Movie : EventAction
{
    public const string PREFIX = "movies/";

    private const string PREFAB_PATH = "UI/FullScreenMovieDemo";

    public string Filename = "";

    /// <summary>The screen fades to a colour before the film and clears after it.</summary>
    public bool AutoFade;
    public float FadeTime = 1;
    public Color FadeColor = Color.Black;

    private bool played;

    public override void Update()
    {
        if (played || FadeController.Instance.IsFading(0)) return;
        played = true;
        if (!StreamingMovie.Instance.Play(PREFIX + Filename, Finished, PREFAB_PATH)) Finished(false);
        else StreamingMovie.Instance.StopSound();
    }

    public override void SkipImmediate()
    {
    }

    public override bool ReplaySkipButtonEnable() => false;

    protected override void OnActivate()
    {
        if (AutoFade) FadeController.Instance.FadeTo(FadeColor, FadeTime, 0);
    }

    private void Finished(bool notReplay)
    {
        if (AutoFade) FadeController.Instance.FadeTo(FadeColor with { A = 0 }, FadeTime, 0);
        ActivateNext();
    }
}
