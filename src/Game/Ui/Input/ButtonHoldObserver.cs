namespace VIDA;

/// <summary>Repeats something while a button is held, faster and faster.</summary>
public class ButtonHoldObserver : Component, IPointerDown, IPointerUp
{
    /// <summary>Seconds before each repeat; the last one counts from then on.</summary>
    public float[] HoldSpan = [0.55f, 0.25f, 0.25f, 0.1f, 0.05f];

    public DelegateOnHold? OnHoldStart, OnHoldEnd, OnHoldUpdate;

    [NonSerialized] public float HoldDuration;
    [NonSerialized] public bool Holding;
    [NonSerialized] public int ActionCount;
    private Vector2 mDragStartPos;

    public delegate void DelegateOnHold();

    /// <summary>Ends the hold without a word.</summary>
    public void StatusReset() => (Holding, HoldDuration, ActionCount, mDragStartPos) = (false, 0, 0, default);

    public void OnPointerDown(PointerInfo p)
    {
        if (OnHoldStart is null) return;
        OnHoldStart();
        Holding = true;
        mDragStartPos = DeviceInput.Position;
    }

    public void OnPointerUp(PointerInfo p)
    {
        OnHoldEnd?.Invoke();
        StatusReset();
    }

    protected override void Update()
    {
        if (OnHoldUpdate is null || !Holding) return;
        int margin = GameSettings.Instance.HoldMargin;
        if (!DeviceInput.Held(0))
        {
            OnHoldEnd?.Invoke();
            StatusReset();
        }
        else if (Vector2.DistanceSquared(DeviceInput.Position, mDragStartPos) > margin * margin && ActionCount == 0 && HoldDuration < HoldSpan[0])
        {
            StatusReset();
        }
        else
        {
            HoldDuration += Clock.UnscaledDelta;
            if (HoldDuration < HoldSpan[ActionCount]) return;
            HoldDuration -= HoldSpan[ActionCount];
            OnHoldUpdate();
            ActionCount = Math.Min(ActionCount + 1, HoldSpan.Length - 1);
        }
    }

    protected override void OnDestroy()
    {
        StatusReset();
        OnHoldStart = OnHoldEnd = null;
    }
}
