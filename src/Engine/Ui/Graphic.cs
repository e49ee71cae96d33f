namespace Engine;

/// <summary>Something drawn on a canvas.</summary>
public abstract class Graphic : UiBehaviour
{
    [Stored] private Color color = Color.White;
    [Stored] private Material? material;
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
    public Material? Material
    {
        get => material.OrNull();
        set
        {
            material = value;
            MarkDirty();
        }
    }

    [field: Stored] public bool RaycastTarget { get; set; } = true;

    public virtual Texture? MainTexture => null;

    /// <summary>How far the shape may reach beyond the rectangle. What lies outside a list's window by more is not drawn.</summary>
    protected internal virtual float Overhang => 0;

    internal RectTransform Rectangle => (RectTransform)Transform;

    /// <summary>The shape must be built again before the next picture.</summary>
    internal bool Dirty { get; private set; } = true;

    /// <summary>The shape as it was built last.</summary>
    internal UiMesh Mesh { get; } = new();

    /// <summary>Has the shape built again before the next picture.</summary>
    public virtual void MarkDirty()
    {
        Dirty = true;
        if (Running) Canvases.Changed(Transform);
    }

    /// <summary>Builds the shape now.</summary>
    public void Rebuild()
    {
        Shape();
        if (Running) Canvases.Changed(Transform);
    }

    internal void Shape()
    {
        Dirty = false;
        Mesh.Clear();
        try
        {
            BuildMesh(Mesh);
            var components = Owner.Components;
            for (int i = 0; i < components.Count; i++)
                if (components[i] is IMeshChange change && components[i].Running) change.Change(Mesh);
            Mesh.Check();
            Mesh.Texture = MainTexture;
        }
        catch (Exception e)
        {
            Mesh.Clear();
            EngineLog.Exception(e, this);
        }
        Mesh.Version++;
    }

    /// <summary>Fills the shape, in the space of this rectangle.</summary>
    public abstract void BuildMesh(UiMesh mesh);

    /// <summary>Whether a pointer inside the rectangle really touches.</summary>
    public virtual bool HitTest(Vector2 pointer) => true;

    /// <summary>Lets the tint change over time.</summary>
    public void FadeTint(Color to, float seconds, bool unscaled)
    {
        var from = tint;
        if (from == to) Passages.Stop(this);
        else Passages.Start(this, seconds, unscaled, t => Tint = Color.Lerp(from, to, t));
    }

    protected internal override void OnRectChanged() => MarkDirty();

    internal override void OnSwitched()
    {
        Dirty = true;
        Canvases.Changed(Transform);
        UiLayout.MarkDirty(Rectangle);
    }
}
