/*
 * Builds the mesh for a sprite in one of several ways and tells the layout its natural size.
 * Setters mark the shape dirty when something changes, and Shape in the base class later calls
 * BuildMesh. StateSprite wins over Sprite in what is drawn, while the layout asks only Sprite, so
 * a change of state doesn't alter the preferred size.
 */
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
public class Image : Graphic, ILayoutSize
{
    [Stored] private Sprite? sprite;
    [Stored] private ImageKind kind;
    [Stored] private FillKind fill;
    [Stored] private float fillAmount = 1;
    private Sprite? stateSprite;

    public Sprite? Sprite
    {
        get => sprite.OrNull();
        set
        {
            if (ReferenceEquals(sprite, value)) return;
            // A missing sprite has no size, so gaining or losing one also counts as resized;
            // swapping equal sizes leaves the layout alone.
            bool resized = sprite?.Rect.Size != value?.Rect.Size;
            sprite = value;
            MarkDirty();
            if (resized && Running) UiLayout.MarkDirty(Rectangle);
        }
    }

    /// <summary>Shows instead of <see cref="Sprite"/> while a control is in some state, and belongs to the control.</summary>
    public Sprite? StateSprite
    {
        get => stateSprite.OrNull();
        set => Set(ref stateSprite, value);
    }

    private Sprite? Shown => StateSprite ?? Sprite;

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

    /// <summary>How much of a filled picture shows, from 0 to 1: from the left, from below, or clockwise from the top.</summary>
    public float FillAmount
    {
        get => fillAmount;
        set => Set(ref fillAmount, Math.Clamp(value, 0, 1));
    }

    public override Texture? MainTexture => Shown?.Texture;

    /// <summary>
    /// The widest outside edge stands for all four sides, so that DrawListBuilder doesn't drop a
    /// graphic whose margin still shows.
    /// </summary>
    protected internal override float Overhang =>
        Shown is { Outside: var o } s ? Math.Max(Math.Max(o.Left, o.Right), Math.Max(o.Bottom, o.Top)) * Unit(s) : 0;

    Vector2 ILayoutSize.Min => Vector2.Zero;
    /// <summary>
    /// A sliced sprite needs only its borders: 12 on each side less 4 outside, at 100 pixels per
    /// unit, gives 24 - 8 = 16.
    /// </summary>
    Vector2 ILayoutSize.Preferred => Sprite is not { } s ? Vector2.Zero
        : ((kind == ImageKind.Sliced ? Edges(s.Border) : s.Rect.Size) - Edges(s.Outside)) * Unit(s);
    Vector2 ILayoutSize.Flexible => -Vector2.One;
    int ILayoutSize.Priority => 0;

    public override void BuildMesh(UiMesh mesh)
    {
        Color32 colour = Color * Tint;
        var (place, uv) = (Rectangle.Rect, Shown?.Uv ?? new Rect(0, 0, 1, 1));
        // Outside edges go beyond the rectangle: at 100 pixels per unit, 4 left and 6 right turn 0
        // to 100 into -4 to 106.
        if (Shown is { Outside: { IsEmpty: false } o } wide)
            place = new Rect(place.Min - new Vector2(o.Left, o.Bottom) * Unit(wide), place.Size + Edges(o) * Unit(wide));
        // Without a sprite or a border, Sliced falls through to the plain quad.
        if (kind == ImageKind.Sliced && Shown is { Border.IsEmpty: false } s) ImageShapes.Slices(mesh, place, s, Unit(s), colour);
        else if (kind == ImageKind.Filled && fill == FillKind.Radial) ImageShapes.Dial(mesh, place, uv, fillAmount, colour);
        else if (kind == ImageKind.Filled) ImageShapes.Bar(mesh, place, uv, fillAmount, fill == FillKind.Vertical, colour);
        else mesh.Quad(place, uv, colour);
    }

    void ILayoutSize.MeasureX()
    {
    }

    void ILayoutSize.MeasureY()
    {
    }

    private static Vector2 Edges(Border b) => new(b.Left + b.Right, b.Bottom + b.Top);

    // Canvas units for a pixel of the sprite.
    private static float Unit(Sprite s) => 100 / s.PixelsPerUnit;

    private void Set<T>(ref T field, T value)
    {
        // Equal values stop here, so a control may show the same state again without a rebuild.
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        MarkDirty();
    }
}
