/*
 * Owns a borrowed render texture that its camera draws into, and a copied background that is kept
 * on the hidden layer except during this camera's own drawing. SetRenderSize takes the texture and
 * ReleaseRenderTarget gives it back, at the latest in OnDestroy. Users read SceneTexture, which is
 * null while no texture is held.
 */
namespace VIDA;

/// <summary>Draws into a texture, before a background that only this camera sees.</summary>
public class RenkeiCamera : Component, ICameraHooks
{
    [Stored] private float mRenderWidth = 1;
    [Stored] private float mRenderHeight = 1;

    private RenderTexture? mRT;
    private Transform? mBackground;

    public RenderTexture? SceneTexture => mRT.OrNull();

    /// <summary>It has drawn since it began.</summary>
    public bool IsSceneTextureDirty { get; private set; }

    public Color FillColor
    {
        set => this.Get<Camera>()!.Background = value;
    }

    /// <summary>Takes a texture of a part of the screen's size.</summary>
    public void SetRenderSize(float width, float height)
    {
        (mRenderWidth, mRenderHeight) = (width, height);
        ReleaseRenderTarget();
        // The size is cut to whole pixels: 0.5 of a width of 1335 gives 667.
        mRT = RenderTexture.Take((int)(width * Viewport.Width), (int)(height * Viewport.Height), 16);
        var camera = this.Get<Camera>()!;
        (camera.Target, camera.Rect, camera.ClearMode) = (mRT, new(0, 0, 1, 1), ClearMode.Color);
    }

    public void ReleaseRenderTarget()
    {
        if (!mRT) return;
        // The camera lets go first, or it would still draw into a texture that has gone back to
        // the pool.
        if (this.Get<Camera>() is { } camera) camera.Target = null;
        RenderTexture.Return(mRT!);
        mRT = null;
    }

    public void SetBackgroundTemplate(GameObject template)
    {
        GameUtility.DestroyGameObject(mBackground);
        // The template's world pose becomes the copy's local pose, so it is read as a place
        // relative to this camera.
        var (place, turn) = (template.Transform.Position, template.Transform.Rotation);
        mBackground = Objects.Copy(template, Transform).Transform;
        (mBackground.LocalPosition, mBackground.LocalRotation) = (place, turn);
        GameUtility.SetLayer(mBackground, GameUtility.LayerHidden, true);
    }

    /// <summary>
    /// Moves the background to this object's own layer just before culling; AfterRender hides it
    /// again before another camera looks.
    /// </summary>
    public void BeforeCull() => GameUtility.SetLayer(mBackground, GameObject.Layer, true);

    public void AfterRender()
    {
        GameUtility.SetLayer(mBackground, GameUtility.LayerHidden, true);
        IsSceneTextureDirty = true;
    }

    protected override void Start()
    {
        // A size set before Start is kept.
        if (!mRT) SetRenderSize(mRenderWidth, mRenderHeight);
    }

    protected override void OnDestroy() => ReleaseRenderTarget();
}
