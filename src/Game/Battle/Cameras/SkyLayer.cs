/*
 * Moves the sky for each look and puts it back after the draw. Follow runs both before the main
 * camera culls, so that culling sees the moved place, and again before drawing, for the current
 * camera.
 */
namespace VIDA;

/// <summary>Keeps a sky at the same distance before whichever camera looks.</summary>
public class SkyLayer : Component, IDrawHooks
{
    public float SkyDistance = 10;
    public Vector3 SkyOffset;

    private bool mVisible;
    private Vector3 mOldPosition;

    public void BeforeDraw() => Follow(Camera.Current);

    public void AfterDraw()
    {
        if (!mVisible) return;
        Transform.Position = mOldPosition;
        mVisible = false;
    }

    protected override void OnEnable() => CameraHook.AddPreCullEventListener(Follow);

    protected override void OnDisable() => CameraHook.RemovePreCullEventListener(Follow);

    private void Follow(Camera? camera)
    {
        if (camera is null) return;
        // Only the first move since the last draw saves the position; a second would save the
        // moved one.
        if (!mVisible) mOldPosition = Transform.Position;
        mVisible = true;
        // Only Z follows the camera: at Z 5 with a distance of 10, the sky stands at 15 plus the
        // offset.
        Transform.Position = SkyOffset + Vector3.UnitZ * (camera.Transform.Position.Z + SkyDistance);
    }
}
