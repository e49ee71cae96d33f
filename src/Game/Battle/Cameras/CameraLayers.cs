namespace VIDA;

/// <summary>Gives a camera a second one that draws over it, and keeps their fields of view the same.</summary>
public class CameraLayers : Component
{
    public Camera? Overlay;

    public static void Setup(Camera? camera)
    {
        if (camera) camera!.RequireComponent<CameraLayers>();
    }

    protected override void Start()
    {
        if (GameSettings.Instance.Cameras.OverlayCamera.OrNull() is not { } template) return;
        Overlay = Objects.Copy(template, Transform);
        (Overlay.Transform.LocalPosition, Overlay.Transform.LocalRotation) = (Vector3.Zero, Quaternion.Identity);
    }

    protected override void LateUpdate()
    {
        if (this.Get<Camera>() is not { } own) return;
        foreach (var camera in this.AllInChildren<Camera>()) camera.FieldOfView = own.FieldOfView;
    }
}
