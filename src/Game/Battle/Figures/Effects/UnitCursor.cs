/*
 * Moves the scale and opacity of a ring from their present values to a wanted pair. AnimateScale
 * only records start, goal and time; Update does the moving and, after a fade-out, destroys the
 * object.
 */
namespace VIDA;

/// <summary>The ring under a chosen unit.</summary>
public class UnitCursor : Component
{
    public float StartScale = 2;
    public float LoopScale = 1;
    public float EndScale = 2;
    public float Opacity = 1;
    public float FadeTime = 1;

    private float mCurrentScale, mStartScale, mDesiredScale;
    private float mCurrentOpacity, mStartOpacity, mDesiredOpacity;
    private float mTime, mDuration;
    private bool mDiscard;
    private Color mColor = Color.White;

    public Color Color { set => mColor = value; }

    /// <summary>
    /// Starting from the current values lets a call in mid-animation go on without a jump.
    /// </summary>
    public void AnimateScale(float endScale, float opacity, float time, bool destroyLater)
    {
        (mStartScale, mDesiredScale) = (mCurrentScale, endScale);
        (mStartOpacity, mDesiredOpacity) = (mCurrentOpacity, opacity);
        (mTime, mDuration, mDiscard) = (0, time, destroyLater);
    }

    /// <summary>Grows out of sight and is gone.</summary>
    public void FadeOut() => AnimateScale(EndScale, 0, FadeTime, true);

    protected override void Start()
    {
        mCurrentScale = StartScale;
        AnimateScale(LoopScale, Opacity, FadeTime, false);
        Update();
    }

    protected override void Update()
    {
        // The step that passes the duration still draws the goal values; the object goes on the
        // next Update.
        if (mTime > mDuration)
        {
            if (mDiscard) Objects.DestroyNow(GameObject);
            return;
        }
        mTime += Clock.Delta;
        // A sine that slows towards the end: half the time gives about 0.71, so a scale going from
        // 2 to 1 is then near 1.29.
        float t = mDuration > 0 ? MathF.Sin(Math.Clamp(mTime / mDuration, 0, 1) * MathF.PI / 2) : 1;
        mCurrentScale = float.Lerp(mStartScale, mDesiredScale, t);
        mCurrentOpacity = float.Lerp(mStartOpacity, mDesiredOpacity, t);
        Transform.LocalScale = new(mCurrentScale);
        this.Get<Renderer>()?.Material?.SetColor("_color", mColor with { A = mColor.A * mCurrentOpacity });
    }
}
