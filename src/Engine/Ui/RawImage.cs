namespace Engine;

/// <summary>Draws a texture as it is.</summary>
public class RawImage : Graphic
{
    [Stored] private Texture? texture;
    [Stored] private Rect uv = new(0, 0, 1, 1);

    public Texture? Texture
    {
        get => texture.OrNull();
        set
        {
            texture = value;
            MarkDirty();
        }
    }

    /// <summary>The part that shows, in texture coordinates.</summary>
    public Rect Uv
    {
        get => uv;
        set
        {
            uv = value;
            MarkDirty();
        }
    }

    public override Texture? MainTexture => Texture;

    public override void BuildMesh(UiMesh mesh)
    {
        if (Texture is { } picture) picture.Clamp = true; // as for sprites, or the lowest row would show above the picture
        mesh.Quad(((RectTransform)Transform).Rect, uv, Color * Tint);
    }
}
