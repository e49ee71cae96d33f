/*
 * Passes the camera's hooks on to delegates that the owner sets at run time, since they are not
 * serialized. A moment with no delegate, or with no Camera on the object, is passed over silently.
 */
namespace VIDA;

/// <summary>Tells its owner what the camera beside it does.</summary>
public class CameraCallback : Component, ICameraHooks
{
    [NonSerialized] public Action<Camera>? OnCameraPreCull, OnCameraPreRender, OnCameraPostRender;
    [NonSerialized] public Action<RenderTexture, RenderTexture?>? OnCameraRenderImage;

    public void BeforeCull() => Call(OnCameraPreCull);

    public void BeforeRender() => Call(OnCameraPreRender);

    public void AfterRender() => Call(OnCameraPostRender);

    private void Call(Action<Camera>? callback)
    {
        if (callback is not null && this.Get<Camera>() is { } camera) callback(camera);
    }
}
