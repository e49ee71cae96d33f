namespace VIDA;

/// <summary>Watches the present press: one that stays in place for half a second is a hold.</summary>
public class HoldGestureObserver : Component
{
    private const float HoldTime = 0.5f, MostDrift = 10;

    private static HoldGestureObserver? mInstance;

    private IHoldGesture? mReceiver;
    private float mPressTime;
    private bool mTriggered;
    private float mDragDist;
    private Vector2 mOldPosition;

    public static HoldGestureObserver Instance
    {
        get
        {
            if (mInstance) return mInstance!;
            var o = new GameObject(nameof(HoldGestureObserver));
            Objects.Keep(o);
            return mInstance = o.Add<HoldGestureObserver>();
        }
    }

    /// <summary>Watches a press for somebody. Whoever was watched for before hears no more.</summary>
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
        if (!mTriggered)
        {
            mDragDist += Vector2.Distance(DeviceInput.Position, mOldPosition);
            mOldPosition = DeviceInput.Position;
            if (DeviceInput.Held(0) && mDragDist <= MostDrift && Clock.UnscaledNow - mPressTime >= HoldTime)
            {
                mTriggered = true;
                receiver.OnPointerHoldStart();
            }
        }
        if (DeviceInput.Held(0)) return;
        receiver.OnPointerHoldEnd();
        mReceiver = null;
    }
}
