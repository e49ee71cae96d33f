namespace VIDA;

/// <summary>The touch area over the map: clicks, drags, and how fast the map is swiped.</summary>
public class TouchController : Component, IPointerDown, IPointerUp, IDrag, IScroll
{
    private const float DragStartThreshold = 0.1f;

    /// <summary>Whoever holds the other button longer looks round, even if the view hardly moves.</summary>
    private const float OtherClickTime = 0.35f;

    public ClickEvent? OnClick;

    /// <summary>A short click with the right button.</summary>
    public Action? OnOtherClick;
    public DragEvent? OnDragDelegate;
    public DragEvent? OnDragEndDelegate;

    /// <summary>The last step of a drag with one finger.</summary>
    [NonSerialized] public Vector2 Velocity;

    /// <summary>The last step of a drag with several fingers.</summary>
    [NonSerialized] public Vector2 AngularVelocity;

    /// <summary>How far the mouse wheel was turned; upwards means nearer. Whoever uses it clears it.</summary>
    [NonSerialized] public float Wheel;

    /// <summary>How far the pointer is from where it went down, in the area's own units.</summary>
    [NonSerialized] public Vector2 DragDelta;

    private Vector2 mClickPos;
    private Vector2 mDragStart;
    private bool mMultiTouched, mIsOther;
    private bool mIsTouching;
    private float mPointerDownTime;
    private float mClickRadiusThreshold = 5;

    public delegate void ClickEvent(Vector2 screenPosition);
    public delegate void DragEvent();

    public bool IsTouching => mIsTouching;
    public Vector2 DragStart => mDragStart;
    public RectTransform? GetRectTransform => Transform as RectTransform;

    /// <summary>The swipe as a direction on the ground: x, z.</summary>
    public Vector2 WorldSpaceVelocity => Camera.Main.OrNull() is { } camera
        ? GroundAxes.Of(camera.Transform.Right, camera.Transform.Forward, Velocity)
        : default;

    /// <summary>The rest of the present touch no longer moves anything.</summary>
    public void IgnoreCurrentTouch()
    {
        mIsTouching = false;
        Velocity = AngularVelocity = default;
    }

    public void OnPointerDown(PointerInfo p)
    {
        mIsOther = DeviceInput.Held(1) && !DeviceInput.Held(0);
        mMultiTouched = mIsOther || DeviceInput.Held(2); // seen here too, since the next frame may already let go
        mIsTouching = true;
        mClickPos = p.Position;
        DragDelta = Velocity = AngularVelocity = default;
        mPointerDownTime = Clock.UnscaledNow;
        mDragStart = ToLocal(p);
    }

    public void OnDrag(PointerInfo p)
    {
        if (!mIsTouching || Clock.UnscaledNow - mPointerDownTime < DragStartThreshold) return;
        if (mMultiTouched)
        {
            AngularVelocity = p.Delta;
            DragDelta = default;
            return;
        }
        Velocity = p.Delta;
        DragDelta = ToLocal(p) - mDragStart;
        OnDragDelegate?.Invoke();
    }

    public void OnPointerUp(PointerInfo p)
    {
        bool clicked = p.RawPressed == GameObject;
        mIsTouching = false;
        if (clicked && mIsOther && !p.Dragging && Clock.UnscaledNow - mPointerDownTime <= OtherClickTime) OnOtherClick?.Invoke();
        else if (clicked && !mMultiTouched && Vector2.Distance(p.Position, mClickPos) <= mClickRadiusThreshold) OnClick?.Invoke(p.Position);
        OnDragEndDelegate?.Invoke();
    }

    public void OnScroll(PointerInfo p) => Wheel += p.Scroll.Y;

    protected override void Start() => mClickRadiusThreshold = Viewport.Height / 18;

    // On a mouse, any button but the left one does the work of a second finger.
    protected override void Update() =>
        mMultiTouched |= VIDA_TouchInputModule.IsMultiTouching || DeviceInput.Held(1) || DeviceInput.Held(2);

    private Vector2 ToLocal(PointerInfo p) => Transform is RectTransform rect && rect.ToLocal(p.Position, out var local) ? local : default;
}
