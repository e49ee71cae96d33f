/*
 * Swaps a picture's texture for a blurred copy after each frame's updates, and puts the plain one
 * back when the strength falls below 0.01 or the component goes.
 */
namespace VIDA;

/// <summary>Shows a picture blurred for as long as the effect has any strength.</summary>
public class BlurredPicture : Component
{
    private const float Least = 0.01f;

    public RawImage? Picture;
    public RadialBlurEffect? Effect;

    private Texture? plain;
    private RenderTexture? blurred;

    protected override void LateUpdate()
    {
        if (Effect!.Strength < Least)
        {
            Clear();
            return;
        }
        // The plain texture is remembered because Picture soon holds the blurred one, and
        // filtering that would blur it again and again.
        if ((plain = plain.OrNull() ?? Picture!.Texture) is not { } picture) return;
        blurred = blurred.OrNull() ?? RenderTexture.Take(picture.Width, picture.Height, 0);
        var before = RenderTexture.Active;
        Effect.Filter(picture, blurred);
        RenderTexture.Active = before;
        Picture!.Texture = blurred;
    }

    protected override void OnDestroy() => Clear();

    private void Clear()
    {
        if (blurred.OrNull() is not { } used) return;
        Picture.OrNull()?.Texture = plain;
        RenderTexture.Return(used);
        (plain, blurred) = (null, null);
    }
}
