namespace VIDA;

/// <summary>Shakes a rectangle from side to side, less and less. It grows to the side rather than leave a gap.</summary>
public class CanvasShakeEffect : Component
{
    public float Duration = 0.3f;
    public float Frequency = 10;
    public float Amplitude = 1;

    /// <summary>The story's buttons were hidden for this and come back after it.</summary>
    public bool HideButtons;

    private float mSeed;
    private RectTransform? rectTrans;
    private Vector2 start_min;
    private Vector2 start_max;
    private float mTime;

    public void Shake()
    {
        float left = 1 - Math.Clamp(Duration > 0 ? mTime / Duration : 1, 0, 1);
        float shift = left * MathF.Sin((Clock.Now + mSeed) * Frequency * MathF.PI) * Amplitude;
        rectTrans!.OffsetMin = start_min with { X = start_min.X + Math.Min(shift, 0) };
        rectTrans.OffsetMax = start_max with { X = start_max.X + Math.Max(shift, 0) };
    }

    /// <summary>Begins again, from the same place.</summary>
    public void Restart() => mTime = 0;

    protected override void Awake() => rectTrans = Transform as RectTransform;

    protected override void Start()
    {
        if (!rectTrans)
        {
            mTime = Duration;
            return;
        }
        (mSeed, start_min, start_max) = (Random.Shared.NextSingle(), rectTrans!.OffsetMin, rectTrans.OffsetMax);
    }

    protected override void Update()
    {
        mTime += Clock.Delta;
        if (rectTrans) Shake();
        if (mTime < Duration) return;
        if (HideButtons) EventScript.ActiveButtons(true);
        Objects.Destroy(this);
    }
}
