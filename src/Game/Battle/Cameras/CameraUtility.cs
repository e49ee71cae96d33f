/*
 * Fits the camera's rectangle to the shape mFixedWidth by mFixedHeight in Awake, then removes
 * itself, so later changes of screen size are not followed.
 */
namespace VIDA;

/// <summary>Gives the camera beside it a picture of a fixed shape, once.</summary>
public class CameraUtility : Component
{
    public float mFixedWidth = 720;
    public float mFixedHeight = 1280;

    public static float CalcAspectRatio(float width, float height) => width / height;

    public void Reset()
    {
        if (this.Get<Camera>() is { } camera) camera.Rect = CalcScreenAspect();
    }

    public Rect CalcScreenAspect()
    {
        // A screen of 1080 by 2400 gives 0.45 / 0.5625 = 0.8: full width, 0.8 of the height,
        // starting at 0.1.
        float c = CalcAspectRatio(Viewport.Width, Viewport.Height) / CalcAspectRatio(mFixedWidth, mFixedHeight);
        return c < 1 ? new(0, (1 - c) * 0.5f, 1, c) : new((1 - 1 / c) * 0.5f, 0, 1 / c, 1);
    }

    protected override void Awake()
    {
        Reset();
        Objects.Destroy(this);
    }
}
