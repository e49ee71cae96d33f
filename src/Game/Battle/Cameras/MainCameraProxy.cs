namespace VIDA;

/// <summary>Leads the main camera by the pose and lens of its own.</summary>
public class MainCameraProxy : Component
{
    protected override void Update()
    {
        if (Camera.Main is not { } main || this.Get<Camera>() is not { } own) return;
        (main.Transform.Position, main.Transform.Rotation) = (Transform.Position, Transform.Rotation);
        (main.FieldOfView, main.Far, main.Near) = (own.FieldOfView, own.Far, own.Near);
        (main.Orthographic, main.OrthographicSize) = (own.Orthographic, own.OrthographicSize);
    }
}
