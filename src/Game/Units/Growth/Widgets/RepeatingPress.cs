namespace VIDA;

/// <summary>A press that repeats ever faster while it is held, and once more when it is let go. Dragging away ends it.</summary>
public class RepeatingPress : Component, IPointerDown
{
    private const float FirstSpan = 0.3f, SecondSpanMax = 0.3f, SecondSpanMin = 0.1f, SecondSpanOffset = 0.1f;

    private float mHoldDuration, mHoldSpan;
    private bool mHasRepeated;
    private Vector2 mDragStartPos;

    public Action? OnRepeat { get; set; }
    public Action? OnRelease { get; set; }
    public bool Holding { get; private set; }

    /// <summary>A tap does it once; holding goes on while the button can be used.</summary>
    public static void Have(VIDA_Button button, Action step) => button.GameObject.Add<RepeatingPress>().OnRepeat = () =>
    {
        if (button.Interactable) step();
    };

    public void OnPointerDown(PointerInfo p)
    {
        Holding = true;
        mHoldDuration = 0;
        mHoldSpan = FirstSpan;
        mHasRepeated = false;
        mDragStartPos = p.Position;
    }

    protected override void Update()
    {
        if (!Holding) return;
        if (!DeviceInput.Held(0))
        {
            OnRepeat?.Invoke();
            Release();
        }
        else if (Vector2.Distance(mDragStartPos, DeviceInput.Position) > GameSettings.Instance.HoldMargin)
        {
            Release();
        }
        else if ((mHoldDuration += Clock.UnscaledDelta) >= mHoldSpan)
        {
            mHoldDuration -= mHoldSpan;
            mHoldSpan = mHasRepeated ? Math.Max(mHoldSpan - SecondSpanOffset, SecondSpanMin) : SecondSpanMax;
            mHasRepeated = true;
            OnRepeat?.Invoke();
        }
    }

    // A button that goes away under the finger, as at the last rank, has been let go.
    protected override void OnDisable() => Release();

    private void Release()
    {
        if (!Holding) return;
        Holding = false;
        OnRelease?.Invoke();
    }
}
