/*
 * On enabling, finds the camera by its id and lets it draw into a borrowed square texture that the
 * RawImage displays; on disabling, stops the camera and returns the texture.
 */
namespace VIDA;

/// <summary>Shows what a camera of the scene sees. The camera works only while this picture shows.</summary>
[Needs(typeof(RawImage))]
public class StagePicture : Component
{
    public string CameraID = "";

    private Camera? camera;
    private RenderTexture? texture;

    protected override void OnEnable()
    {
        camera = GameObjectID.FindGameObject<Camera>(CameraID);
        var picture = this.Get<RawImage>()!;
        picture.Enabled = camera is not null;
        if (camera is null) return;
        int side = (int)Viewport.Height;
        picture.Texture = camera.Target = texture = RenderTexture.Take(side, side, 16);
        camera.Enabled = true;
    }

    protected override void OnDisable()
    {
        // The camera lets go of the texture before it is returned.
        if (camera) (camera!.Enabled, camera.Target) = (false, null);
        if (texture) RenderTexture.Return(texture!);
        texture = null;
    }
}
