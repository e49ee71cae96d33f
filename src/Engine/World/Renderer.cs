namespace Engine;

/// <summary>Makes an object visible.</summary>
public abstract class Renderer : Component
{
    private static readonly List<Renderer> Seen = [];

    [Stored] private Material?[] materials = [];

    // Not stored, so a copied object takes copies of its own again.
    private bool[] own = [];
    private int place;

    /// <summary>The picture of baked light that it takes; -1 for none.</summary>
    public int LightmapIndex = -1;
    public Vector4 LightmapScaleOffset = new(1, 1, 0, 0);

    /// <summary>Values that lie over the materials', for this object alone.</summary>
    public MaterialValues? Values { get; set; }

    /// <summary>The box around it in the world.</summary>
    public abstract Bounds Bounds { get; }

    /// <summary>The first material. Reading it makes a copy of this object's own, so that a change reaches nobody else.</summary>
    public Material? Material
    {
        get => materials.Length == 0 ? null : Own(0);
        set => SharedMaterial = value;
    }

    /// <summary>All materials, as this object's own copies.</summary>
    public Material?[] Materials
    {
        get
        {
            for (int i = 0; i < materials.Length; i++) Own(i);
            return [.. materials];
        }
        set => SharedMaterials = value;
    }

    /// <summary>The first material as it is, never copied.</summary>
    public Material? SharedMaterial
    {
        get => materials.Length == 0 ? null : materials[0];
        set
        {
            if (materials.Length == 0) materials = [value];
            else if (!ReferenceEquals(materials[0], value))
            {
                materials[0] = value;
                if (own.Length > 0) own[0] = false;
            }
        }
    }

    public Material?[] SharedMaterials
    {
        get => [.. materials];
        set
        {
            materials = [.. value];
            own = [];
        }
    }

    protected internal override void OnEnable()
    {
        place = Seen.Count;
        Seen.Add(this);
    }

    protected internal override void OnDisable()
    {
        var last = Seen[^1];
        Seen[place] = last;
        last.place = place;
        Seen.RemoveAt(Seen.Count - 1);
    }

    /// <summary>Puts into the queue what a camera sees of this.</summary>
    internal abstract void Gather(DrawQueue queue, Camera camera);

    /// <summary>Draws one part, placed as it is now.</summary>
    internal abstract void DrawPart(GraphicsCard? card, Mesh mesh, int part, Material material);

    /// <summary>All enabled renderers, in no order.</summary>
    internal static IReadOnlyList<Renderer> All => Seen;

    internal static void GatherAll(DrawQueue queue, Camera camera, int mask, in Frustum frustum)
    {
        foreach (var renderer in Seen)
            if ((mask >> renderer.Owner.Layer & 1) != 0 && renderer.IsIn(frustum)) renderer.Gather(queue, camera);
    }

    internal void Draw(Mesh mesh, int part, Material material)
    {
        if (Gone) return;
        Call(static h => h.BeforeDraw());
        DrawPart(GraphicsCard.Present, mesh, part, material);
        Call(static h => h.AfterDraw());
    }

    private protected virtual bool IsIn(in Frustum frustum) => true;

    private protected void Gather(DrawQueue queue, Mesh? mesh, Vector3 center)
    {
        if (!mesh) return;
        int count = Math.Min(materials.Length, mesh!.SubMeshCount);
        for (int i = 0; i < count; i++)
            if (materials[i] is { Gone: false } material) queue.Add(this, mesh, i, material, center);
    }

    private void Call(Action<IDrawHooks> hook)
    {
        foreach (var c in Owner.Components)
            if (c is IDrawHooks hooks && c.Running) Lifecycle.Guard(c, hooks, hook);
    }

    private Material? Own(int i)
    {
        if (own.Length != materials.Length) Array.Resize(ref own, materials.Length);
        if (own[i] || materials[i] is not { Gone: false } shared) return materials[i];
        own[i] = true;
        return materials[i] = new Material(shared) { Name = shared.Name + " (Instance)" };
    }
}
