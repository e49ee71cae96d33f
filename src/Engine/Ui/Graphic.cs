namespace Engine;

/// <summary>Something drawn on a canvas.</summary>
public abstract class Graphic : UiBehaviour
{
    [Stored] private Color color = Color.White;
    private Color tint = Color.White;

    public Color Color
    {
        get => color;
        set
        {
            if (color == value) return;
            color = value;
            MarkDirty();
        }
    }

    /// <summary>A second factor that belongs to the state of a control; never mixed into <see cref="Color"/>.</summary>
    public Color Tint
    {
        get => tint;
        set
        {
            if (tint == value) return;
            tint = value;
            MarkDirty();
        }
    }

    /// <summary>Null for the ordinary one.</summary>
    [field: Stored] public Material? Material { get; set; }

    [field: Stored] public bool RaycastTarget { get; set; } = true;

    public virtual Texture? MainTexture => null;

    /// <summary>The shape must be built again before the next picture.</summary>
    public bool Dirty { get; private protected set; } = true;

    public virtual void MarkDirty() => Dirty = true;

    /// <summary>Fills the shape, in the space of this rectangle.</summary>
    public abstract void BuildMesh(UiMesh mesh);

    /// <summary>Whether a pointer inside the rectangle really touches.</summary>
    public virtual bool HitTest(Vector2 pointer) => true;

    protected internal override void OnEnable() => MarkDirty();
    protected internal override void OnRectChanged() => MarkDirty();
    protected internal override void OnAnimated() => MarkDirty();
}
