namespace VIDA;

/// <summary>Leaves the bands of <see cref="KuroObi"/> out of the camera's picture.</summary>
public class KuroObiCamera : Component
{
    protected override void Start() => Fit();

    protected override void Update() => Fit();

    private void Fit()
    {
        if (this.Get<Camera>() is not { } camera) return;
        float bands = KuroObi.HasBands ? 1 - KuroObi.ScreenAspect / KuroObi.Aspect : 0;
        camera.Rect = new(0, bands * 0.5f, 1, 1 - bands);
    }
}
