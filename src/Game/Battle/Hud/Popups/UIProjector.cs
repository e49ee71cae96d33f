/*
 * Moves a RectTransform to where a point in the world appears on the screen. Awake notes whether
 * an object was given, Start finds or creates it along with its canvas and registers PreCull,
 * which then places it anew for each camera that reports. OnDestroy must unregister, or the hook
 * would keep calling a destroyed component.
 */
namespace VIDA;

/// <summary>Keeps something on the screen over something in the world.</summary>
public class UIProjector : Component
{
    /// <summary>When set, only this camera places the object.</summary>
    public Camera? ProjectCamera;
    public RectTransform? UIObject;

    /// <summary>Finds the object when none is set.</summary>
    public string UIObjectID = "";
    /// <summary>
    /// Awake overwrites this, so a caller's own choice has to be set after it.
    /// </summary>
    public bool AutoDestroyUIObject;
    public Vector3 LocalOffset;

    private Canvas? mCanvas;

    public void SetCanvas(Canvas? canvas)
    {
        // Without an object only the canvas is kept, and Start then creates the object under it.
        mCanvas = canvas;
        if (UIObject) UIObject!.SetParent(canvas.OrNull()?.Transform, keepWorld: false);
    }

    public void PreCull(Camera camera)
    {
        // Without a ProjectCamera, each reporting camera places the object and the last one wins.
        if (ProjectCamera && ProjectCamera != camera || UIObject.OrNull() is not { } shown || mCanvas.OrNull() is not { } canvas) return;
        var seen = SetCanvasBounds.GetCameraViewport();
        var point = camera.ToScreen(Transform.Position + Transform.Right * LocalOffset.X + Transform.Up * LocalOffset.Y + Transform.Forward * LocalOffset.Z);
        var size = ((RectTransform)canvas.Transform).Rect.Size;
        shown.AnchorMin = shown.AnchorMax = default;
        // Pixels become a share of the screen, then canvas units: 500 of 1000 pixels is 0.5; less
        // a seen.Min of 0.1, on a canvas 800 wide, that gives 320. The anchors sit at zero so that
        // the position counts from that corner.
        shown.AnchoredPosition = (new Vector2(point.X, point.Y) / Viewport.Size - seen.Min) * size;
    }

    public void ReStart() => Start();

    /// <summary>
    /// Runs before Start, so an object that Start finds or creates counts as owned and goes with
    /// this component.
    /// </summary>
    protected override void Awake() => AutoDestroyUIObject = !UIObject;

    protected override void Start()
    {
        if (!UIObject && UIObjectID.Length > 0) UIObject = GameObjectID.FindGameObject(UIObjectID)?.Transform as RectTransform;
        if (!mCanvas && UIObject) mCanvas = UIObject!.InParents<Canvas>(inactive: true);
        if (mCanvas && !UIObject)
        {
            UIObject = (RectTransform)new GameObject(GameObject.Name, typeof(RectTransform)).Transform;
            UIObject.SetParent(mCanvas!.Transform, keepWorld: false);
        }
        CameraHook.RemovePreCullEventListener(PreCull); // it may have been restarted before its first frame
        CameraHook.AddPreCullEventListener(PreCull);
    }

    protected override void OnDestroy()
    {
        CameraHook.RemovePreCullEventListener(PreCull);
        if (AutoDestroyUIObject) GameUtility.DestroyGameObject(UIObject);
    }
}
