namespace Engine;

public enum ImageKind
{
    Simple = 0,
    Sliced = 1,
    Filled = 3,
}

public enum FillKind
{
    Horizontal = 0,
    Vertical = 1,
    Radial = 4,
}

/// <summary>Draws a sprite, or a plain rectangle without one.</summary>
public class Image : Graphic
{
    [Stored] private Sprite? sprite;
    [Stored] private ImageKind kind;
    [Stored] private FillKind fill;
    [Stored] private float fillAmount = 1;

    public Sprite? Sprite
    {
        get => sprite.OrNull();
        set => Set(ref sprite, value);
    }

    public ImageKind Kind
    {
        get => kind;
        set => Set(ref kind, value);
    }

    public FillKind Fill
    {
        get => fill;
        set => Set(ref fill, value);
    }

    /// <summary>How much of a filled picture shows, from 0 to 1.</summary>
    public float FillAmount
    {
        get => fillAmount;
        set => Set(ref fillAmount, Math.Clamp(value, 0, 1));
    }

    public override Texture? MainTexture => Sprite?.Texture;

    public void SetNativeSize()
    {
        if (Sprite is { } s) ((RectTransform)Transform).SizeDelta = s.Rect.Size * (100 / s.PixelsPerUnit);
    }

    public override void BuildMesh(UiMesh mesh) =>
        mesh.Quad(((RectTransform)Transform).Rect, Sprite?.Uv ?? new Rect(0, 0, 1, 1), Color * Tint);

    private void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        MarkDirty();
    }
}
