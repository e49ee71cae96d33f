namespace VIDA;

/// <summary>A standing portrait that fades in and out. Its strength follows the seconds that are left, so no fade shows for longer than one.</summary>
public abstract class StandPicture<T> : ListedComponent<T> where T : StandPicture<T>
{
    public string CharaID = "";

    private float mFadeTime;

    public bool Fading { get; private set; }
    public bool IsClose { get; protected set; }

    /// <summary>Fades set the first two; the command that waited for a fade sets the others.</summary>
    public StandStates State { get; set; } = StandStates.None;

    public static T? FindInstances(string id) => Instances.FindLast(portrait => portrait.CharaID == id);

    public void StartFadeIn(float time) => Fade(StandStates.FadeIn, time);

    public void StartFadeOut(float time) => Fade(StandStates.FadeOut, time);

    protected abstract void SetOpacity(float opacity);

    protected override void Update()
    {
        if (!Fading) return;
        mFadeTime -= Clock.Delta;
        Fading = mFadeTime > 0;
        Show();
    }

    private void Fade(StandStates way, float time)
    {
        (State, mFadeTime, Fading) = (way, time, true);
        Show();
    }

    private void Show()
    {
        float left = Math.Clamp(mFadeTime, 0, 1);
        SetOpacity(State == StandStates.FadeOut ? left : 1 - left);
    }
}

public enum StandStates
{
    FadeIn = 0,
    Active = 1,
    FadeOut = 2,
    Inactive = 3,
    None = 4,
}
