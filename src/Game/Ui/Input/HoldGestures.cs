namespace VIDA;

/// <summary>Wants to know when it is pressed for a while.</summary>
public interface IHoldGesture
{
    void OnPointerHoldStart();
    void OnPointerHoldEnd();
}

/// <summary>Tells others of the layout when its object is held.</summary>
public class HoldGesture : Component, IHoldGesture, IPointerDown
{
    public BoundEvent OnHoldStart = new(), OnHoldEnd = new();

    public void OnPointerDown(PointerInfo p) => HoldGestureObserver.StartHoldGesture(this);
    public void OnPointerHoldStart() => OnHoldStart.Invoke();
    public void OnPointerHoldEnd() => OnHoldEnd.Invoke();
}

/// <summary>Watches the one press that may become a hold: half a second without moving.</summary>
public class HoldGestureObserver : Component
{
    private const float HoldSeconds = 0.5f, Slip = 10;

    private static HoldGestureObserver? mInstance;

    private IHoldGesture? mReceiver;
    private Vector2 mOldPosition;
    private float mPressTime, mDragDist;
    private bool mTriggered;

    public static HoldGestureObserver Instance
    {
        get
        {
            if (mInstance.Exists()) return mInstance;
            var o = new GameObject(nameof(HoldGestureObserver));
            Objects.Keep(o);
            return mInstance = o.Add<HoldGestureObserver>();
        }
    }

    public static void StartHoldGesture(IHoldGesture receiver)
    {
        var observer = Instance;
        (observer.mReceiver, observer.mTriggered, observer.mDragDist) = (receiver, false, 0);
        (observer.mPressTime, observer.mOldPosition) = (Clock.UnscaledNow, DeviceInput.Position);
    }

    protected override void Update()
    {
        if (mReceiver.OrNull() is not { } receiver)
        {
            mReceiver = null;
            return;
        }
        bool held = DeviceInput.Held(0);
        if (!mTriggered)
        {
            mDragDist += Vector2.Distance(mOldPosition, DeviceInput.Position);
            mOldPosition = DeviceInput.Position;
            if (held && mDragDist <= Slip && Clock.UnscaledNow - mPressTime >= HoldSeconds)
            {
                mTriggered = true;
                receiver.OnPointerHoldStart();
            }
        }
        if (held) return;
        mReceiver = null;
        receiver.OnPointerHoldEnd();
    }
}

/// <summary>Repeats something while a button is held, ever faster.</summary>
public class ButtonHoldObserver : Component, IPointerDown, IPointerUp
{
    public float[] HoldSpan = [0.55f, 0.25f, 0.25f, 0.1f, 0.05f];

    [NonSerialized] public Action? OnHoldStart, OnHoldEnd, OnHoldUpdate;
    private Vector2 mDragStartPos;
    private float HoldDuration;
    private int ActionCount;
    private bool Holding;

    public void OnPointerDown(PointerInfo p)
    {
        if (OnHoldStart is null) return;
        OnHoldStart();
        (Holding, mDragStartPos) = (true, p.Position);
    }

    public void OnPointerUp(PointerInfo p) => End();

    public void StatusReset()
    {
        Holding = false;
        HoldDuration = 0;
        ActionCount = 0;
        mDragStartPos = default;
    }

    protected override void Update()
    {
        if (OnHoldUpdate is null || !Holding) return;
        if (!DeviceInput.Held(0))
        {
            End();
            return;
        }
        // Who slides away before the first repetition wanted something else.
        bool slid = Vector2.Distance(DeviceInput.Position, mDragStartPos) > GameSettings.Instance.HoldMargin;
        if (slid && ActionCount == 0 && HoldDuration < HoldSpan[0])
        {
            StatusReset();
            return;
        }
        HoldDuration += Clock.UnscaledDelta;
        if (HoldDuration < HoldSpan[ActionCount]) return;
        HoldDuration -= HoldSpan[ActionCount];
        ActionCount = Math.Min(ActionCount + 1, HoldSpan.Length - 1);
        OnHoldUpdate();
    }

    protected override void OnDestroy()
    {
        StatusReset();
        OnHoldStart = OnHoldEnd = null;
    }

    private void End()
    {
        OnHoldEnd?.Invoke();
        StatusReset();
    }
}
