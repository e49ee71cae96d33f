namespace VIDA;

/// <summary>Gives every camera the part of the picture that the game uses. One can be marked to keep its own.</summary>
public class AdjustCamera : Component
{
    private static readonly Dictionary<Camera, AdjustCamera> s_ComponentCache = [];

    public bool m_IsIgnoreAutoAdjust;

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

    protected override void Start()
    {
        if (!m_IsIgnoreAutoAdjust) SetViewportRect(this.Get<Camera>());
    }

    private static void OnCulling(Camera camera)
    {
        bool known = s_ComponentCache.TryGetValue(camera, out var adjust);
        if (adjust) return;
        s_ComponentCache[camera] = camera.RequireComponent<AdjustCamera>();
        if (known) return;
        foreach (var gone in s_ComponentCache.Keys.Where(static c => !c).ToArray()) s_ComponentCache.Remove(gone);
    }
}
