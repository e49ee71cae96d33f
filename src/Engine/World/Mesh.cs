namespace Engine;

/// <summary>Which bones pull a corner, and how strongly.</summary>
public record struct BoneWeight(byte Bone0, byte Bone1, byte Bone2, byte Bone3, Vector4 Weights);

/// <summary>A box that contains something.</summary>
public record struct Bounds(Vector3 Center, Vector3 Size)
{
    public readonly Vector3 Min => Center - Size / 2;
    public readonly Vector3 Max => Center + Size / 2;

    public static Bounds Around(ReadOnlySpan<Vector3> points)
    {
        if (points.IsEmpty) return default;
        Vector3 min = points[0], max = points[0];
        foreach (var p in points) (min, max) = (Vector3.Min(min, p), Vector3.Max(max, p));
        return new((min + max) / 2, max - min);
    }
}

/// <summary>Corners and triangles. Lists that are not used stay empty; the others are as long as <see cref="Vertices"/>.</summary>
public sealed class Mesh : Asset
{
    private readonly List<int[]> triangles = [[]];

    public Vector3[] Vertices { get; set; } = [];
    public Vector3[] Normals { get; set; } = [];
    public Vector2[] Uv { get; set; } = [];
    public Vector2[] Uv2 { get; set; } = [];
    public Color32[] Colors { get; set; } = [];
    public BoneWeight[] Weights { get; set; } = [];

    /// <summary>Takes corners into each bone's space as it was when the body was bound to them.</summary>
    public Matrix4x4[] BindPoses { get; set; } = [];

    public Bounds Bounds { get; set; }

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

    internal int Version { get; private set; }
    internal CardObject? Card;

    public int[] GetTriangles(int part = 0) => triangles[part];

    public void SetTriangles(int[] corners, int part = 0) => triangles[part] = corners;

    public void RecalculateBounds() => Bounds = Bounds.Around(Vertices);

    /// <summary>Hands changes to the card. With <paramref name="dropData"/> the lists here are emptied afterwards.</summary>
    public void Upload(bool dropData = false)
    {
        Version++;
        DropData = dropData;
    }

    internal bool DropData { get; private set; }
}
