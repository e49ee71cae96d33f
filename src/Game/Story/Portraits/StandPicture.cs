namespace VIDA;

/// <summary>A standing portrait that fades in and out. Its strength follows the seconds that are left, so no fade shows for longer than one.</summary>
public abstract class StandPicture<T> : ListedComponent<T> where T : StandPicture<T>
{
    public string CharaID = "";

    private float mFadeTime;

    public enum StateTypes
    {
        FadeIn = 0,
        Active = 1,
        FadeOut = 2,
        Inactive = 3,
        None = 4,
    }

    public StateTypes State { get; private set; } = StateTypes.None;
    public bool Fading => State is StateTypes.FadeIn or StateTypes.FadeOut;
    public bool IsClose { get; protected set; } = true;
    public RectTransform Rect => (RectTransform)Transform;

    public static T? FindInstances(string id) => Instances.FindLast(portrait => portrait.CharaID == id);

    public void Mirror() => Transform.LocalRotation *= Angles.Euler(0, 180, 0);

    protected abstract void SetOpacity(float opacity);

    protected void StartFadeIn(float time) => Fade(StateTypes.FadeIn, time);

    protected void StartFadeOut(float time) => Fade(StateTypes.FadeOut, time);

    protected override void Update()
    {
        if (!Fading) return;
        mFadeTime -= Clock.Delta;
        Show();
        if (mFadeTime > 0) return;
        State = State == StateTypes.FadeIn ? StateTypes.Active : StateTypes.Inactive;
        if (State == StateTypes.Inactive) GameObject.SetActive(false); // by itself, so that no command has to watch over it
    }

    private void Fade(StateTypes way, float time)
    {
        (State, mFadeTime) = (way, time);
        Show();
    }

    private void Show()
    {
        float left = Math.Clamp(mFadeTime, 0, 1);
        SetOpacity(State == StateTypes.FadeOut ? left : 1 - left);
    }
}
