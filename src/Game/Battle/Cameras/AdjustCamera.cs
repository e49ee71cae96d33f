namespace VIDA;

/// <summary>Gives every camera the part of the picture that the game uses. One can be marked to keep its own.</summary>
public class AdjustCamera : Component
{
    private static readonly Dictionary<Camera, AdjustCamera> s_ComponentCache = [];

    public bool m_IsIgnoreAutoAdjust;

    private Camera mCamera;

    public static void SetViewportRect(Camera? camera)
    {
        if (camera) camera!.Rect = SetCanvasBounds.GetCameraViewport();
    }

    /// <summary>From now on every camera that looks gets one of these.</summary>
    public static void Watch()
    {
        Camera.Culling -= OnCulling;
        Camera.Culling += OnCulling;
    }

    protected override void Awake() => mCamera = this.Get<Camera>()!;

    protected override void Start()
    {
        if (!m_IsIgnoreAutoAdjust) SetViewportRect(mCamera);
    }

    // A camera that stayed here would keep its whole scene in memory.
    protected override void OnDestroy() => s_ComponentCache.Remove(mCamera);

    private static void OnCulling(Camera camera)
    {
        if (!s_ComponentCache.GetValueOrDefault(camera)) s_ComponentCache[camera] = camera.RequireComponent<AdjustCamera>();
    }
}
