namespace Engine;

/// <summary>Which bones pull a corner, and how strongly.</summary>
public record struct BoneWeight(byte Bone0, byte Bone1, byte Bone2, byte Bone3, Vector4 Weights);

/// <summary>Corners and triangles. Lists that are not used stay empty; the others are as long as <see cref="Vertices"/>.</summary>
public sealed class Mesh : Asset
{
    private readonly List<int[]> triangles = [[]];
    private Bounds? bounds;
    private TriangleTree? tree;

    public Vector3[] Vertices { get; set; } = [];
    public Vector3[] Normals { get; set; } = [];
    public Vector2[] Uv { get; set; } = [];
    public Vector2[] Uv2 { get; set; } = [];
    public Color32[] Colors { get; set; } = [];

    /// <summary>What the drawn look asks of a surface; see <see cref="Finish"/>.</summary>
    public Finish[] Finishes { get; set; } = [];

    /// <summary>Where ink outlines grow to; the normals, if empty. Sharp edges need it, or their outline tears.</summary>
    public Vector3[] Outlines { get; set; } = [];

    public BoneWeight[] Weights { get; set; } = [];

    /// <summary>Takes corners into each bone's space as it was when the body was bound to them.</summary>
    public Matrix4x4[] BindPoses { get; set; } = [];

    /// <summary>The box around the corners, worked out when first asked for.</summary>
    public Bounds Bounds
    {
        get => bounds ??= Bounds.Around(Vertices);
        set => bounds = value;
    }

    /// <summary>Parts with a material each.</summary>
    public int SubMeshCount
    {
        get => triangles.Count;
        set
        {
            while (triangles.Count > value) triangles.RemoveAt(triangles.Count - 1);
            while (triangles.Count < value) triangles.Add([]);
        }
    }

    /// <summary>How many triangle corners are drawn, for meshes that change in every frame; -1 for all.</summary>
    internal int Shown { get; set; } = -1;

    internal int Version { get; private set; }

    /// <summary>For rays; all colliders of this mesh share it.</summary>
    internal TriangleTree Tree => tree ??= new(this);

    internal CardObject? Card;

    public int[] GetTriangles(int part = 0) => triangles[part];

    public void SetTriangles(int[] corners, int part = 0) => triangles[part] = corners;

    public void RecalculateBounds() => bounds = null;

    /// <summary>Hands changes to the card. With <paramref name="dropData"/> only the card keeps them, and the lists here are emptied.</summary>
    public void Upload(bool dropData = false)
    {
        Version++;
        if (!dropData)
        {
            tree = null;
            return;
        }
        _ = Bounds;
        if (GraphicsCard.Present is not { } card) return; // one that comes later needs them, as after the window was minimised
        card.Load(this);
        Vertices = [];
        Normals = [];
        Uv = [];
        Uv2 = [];
        Colors = [];
        Finishes = [];
        Outlines = [];
        Weights = [];
        for (int i = 0; i < triangles.Count; i++) triangles[i] = [];
    }

    internal override Asset Duplicate()
    {
        var copy = new Mesh
        {
            Name = Name + "(Clone)",
            Vertices = [.. Vertices],
            Normals = [.. Normals],
            Uv = [.. Uv],
            Uv2 = [.. Uv2],
            Colors = [.. Colors],
            Finishes = [.. Finishes],
            Outlines = [.. Outlines],
            Weights = [.. Weights],
            BindPoses = [.. BindPoses],
            SubMeshCount = SubMeshCount,
            bounds = bounds,
        };
        for (int i = 0; i < triangles.Count; i++) copy.SetTriangles([.. triangles[i]], i);
        return copy;
    }

    internal override void Discard()
    {
        Card?.Release();
        Card = null;
        base.Discard();
    }
}
