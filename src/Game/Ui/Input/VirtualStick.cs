namespace VIDA;

/// <summary>A stick on the screen that appears where the player presses its area.</summary>
public class VirtualStick : Component
{
    /// <summary>The first one that is in use.</summary>
    public static VirtualStick? Instance;

    public RectTransform? VirtualStickBG;
    public RectTransform? VirtualStickFG;
    public RectTransform? TouchArea;

    /// <summary>The animator's switch that is on while the stick is touched.</summary>
    public string OpenFlagName = "open";

    private bool mTouched;
    private Vector3 mTouchStart;
    private Vector3 mTouchPos;
    private Vector3 mVelocity;

    /// <summary>How far the stick is pushed, 1 at most; with a camera, as a direction on the ground.</summary>
    public Vector2 GetVelocity(Transform? camera)
    {
        var push = new Vector2(mVelocity.X, mVelocity.Y);
        return camera is null ? push : GroundAxes.Of(camera.Right, camera.Forward, push);
    }

    protected override void OnEnable()
    {
        if (!Instance) Instance = this;
    }

    protected override void OnDisable()
    {
        if (Instance == this) Instance = null;
    }

    protected override void Start()
    {
        if (!TouchArea) return;
        var listener = UIEventListener.Get(TouchArea!);
        listener.onPointerDown = p =>
        {
            ShowOpen(true);
            mTouched = true;
            mTouchStart = mTouchPos = ToLocal(p);
            if (VirtualStickBG) VirtualStickBG!.AnchoredPosition = new(mTouchStart.X, mTouchStart.Y);
            mVelocity = default;
        };
        listener.onPointerUp = _ =>
        {
            ShowOpen(false);
            mTouched = false;
            mVelocity = default;
        };
        listener.onDrag = p => mTouchPos = ToLocal(p);
    }

    protected override void Update()
    {
        if (!mTouched || !VirtualStickBG || !VirtualStickFG) return;
        float radius = (VirtualStickBG!.Rect.Width - VirtualStickFG!.Rect.Width) / 2;
        if (radius <= 0) return;
        var push = mTouchPos - mTouchStart;
        float length = push.Length();
        if (length > radius) push *= radius / length;
        VirtualStickFG.AnchoredPosition = new(push.X, push.Y);
        mVelocity = push / radius;
    }

    private void ShowOpen(bool open) => VirtualStickBG.OrNull()?.Get<Animator>()?.SetBool(OpenFlagName, open);

    private Vector3 ToLocal(PointerInfo p) => TouchArea!.ToLocal(new Vector3(p.Position, 0));
}
