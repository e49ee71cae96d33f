namespace VIDA;

/// <summary>The picture behind a scene of portraits.</summary>
public class EventBackGround : ListedComponent<EventBackGround>
{
    public static EventBackGround? Find() => Instances.FirstOrDefault();

    public void Open() => GameObject.SetActive(true);

    public void Close() => GameObject.SetActive(false);
}

/// <summary>A colour over a scene of portraits. It fades also while the game's time stands still.</summary>
public class Event2dFade : SoleComponent<Event2dFade>
{
    public RawImage? mImage;

    private Color mStartColor, mEndColor;
    private float mCurrentTime, mDuration;
    private bool mInitialized;

    public bool IsFading => mCurrentTime < mDuration;

    public void FadeTo(Color dest, float time)
    {
        // The first fade comes from the opposite: what becomes dark was clear.
        if (!mInitialized) (mInitialized, mImage!.Color) = (true, dest with { A = 1 - dest.A });
        if (time <= 0) mImage!.Color = dest;
        mStartColor = mImage!.Color;
        mEndColor = dest;
        mCurrentTime = 0;
        mDuration = Math.Max(time, 0);
        GameObject.SetActive(time > 0 || dest.A > 0);
    }

    protected override void Update()
    {
        if (IsFading)
        {
            mCurrentTime += Clock.UnscaledDelta;
            mImage!.Color = Color.Lerp(mStartColor, mEndColor, Math.Min(mCurrentTime / mDuration, 1));
        }
        else if (mImage!.Color.A <= 0)
        {
            GameObject.SetActive(false);
        }
    }
}

/// <summary>Makes its rectangle as wide as a bar beside the picture.</summary>
public class AdjustEventFramePos : Component
{
    protected override void Awake() => ((RectTransform)Transform).SizeDelta = new((int)SetCanvasBounds.GetAddFrame().X, Viewport.Height);
}
