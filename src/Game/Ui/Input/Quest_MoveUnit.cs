namespace VIDA;

/// <summary>A stick that appears under the finger, with buttons that accept the move or take it back.</summary>
public class Quest_MoveUnit : UIDraft
{
    public RectTransform? VirtualStick, VirtualStickBG, VirtualStickFG, TouchArea;
    public Button? Btn_OK, Btn_Cancel;

    /// <summary>With one, pushes are directions on the ground as it sees them.</summary>
    public Transform? CameraTransform;
    [NonSerialized] public Action? OnClickOK, OnClickCancel;

    private Vector2 mTouchStart, mVelocity;

    public Vector2 Velocity => CameraTransform.OrNull() is { } camera ? GroundAxes.Of(camera.Right, camera.Forward, mVelocity) : mVelocity;

    public void ShowButtons(bool visible)
    {
        GameUtility.SetGameObjectActive(Btn_OK, visible);
        GameUtility.SetGameObjectActive(Btn_Cancel, visible);
    }

    protected override void OnEnable() => ShowStick(false);

    protected override void Start()
    {
        var pointer = UIEventListener.Get(TouchArea!);
        pointer.onPointerDown = p =>
        {
            TouchArea!.ToLocal(p.Position, out mTouchStart);
            VirtualStick!.LocalPosition = new(mTouchStart, 0);
            ShowStick(true);
        };
        pointer.onDrag = p =>
        {
            if (TouchArea!.ToLocal(p.Position, out var at)) Push(at - mTouchStart);
        };
        pointer.onPointerUp = _ => ShowStick(false);
        Btn_OK.OrNull()?.Clicked.Add(() => OnClickOK?.Invoke());
        Btn_Cancel.OrNull()?.Clicked.Add(() => OnClickCancel?.Invoke());
    }

    private void ShowStick(bool visible)
    {
        GameUtility.SetGameObjectActive(VirtualStick, visible);
        Push(Vector2.Zero);
    }

    private void Push(Vector2 way)
    {
        float radius = (VirtualStickBG!.Rect.Width - VirtualStickFG!.Rect.Width) / 2;
        mVelocity = way == Vector2.Zero ? way : way / Math.Max(way.Length(), radius);
        VirtualStickFG.AnchoredPosition = mVelocity * radius;
    }
}
