namespace VIDA;

/// <summary>Turns its object as the main camera is turned.</summary>
public class Billboard : Component
{
    protected override void OnEnable() => CameraHook.AddPreCullEventListener(Turn);

    protected override void OnDisable() => CameraHook.RemovePreCullEventListener(Turn);

    private void Turn(Camera camera) => Transform.Rotation = camera.Transform.Rotation;
}
