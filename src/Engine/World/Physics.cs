namespace Engine;

/// <summary>Ground that rays meet. It keeps its own triangles, so the mesh may drop its data.</summary>
public sealed class MeshCollider : Component
{
    internal static readonly List<MeshCollider> Solid = [];

    /// <summary>It hides what is behind, but no ray finds ground there.</summary>
    public bool OnlyHides;

    [Stored] private Mesh? mesh;
    private TriangleTree? tree;
    private Mesh? known;
    private Matrix4x4 place, back;
    private Bounds box;

    public Mesh? Mesh
    {
        get => mesh;
        set
        {
            mesh = value;
            if (Application.IsPlaying) Learn();
        }
    }

    protected internal override void OnEnable()
    {
        Solid.Add(this);
        Learn();
    }

    protected internal override void OnDisable() => Solid.Remove(this);

    internal bool Meets(Ray ray, ref float distance, out Vector3 normal)
    {
        normal = default;
        Learn();
        if (tree is null || !Crosses(ray, distance)) return false;

        // The direction is not made one long again: so distances are the same in both spaces.
        var from = Vector3.Transform(ray.Origin, back);
        if (!tree.Meets(from, Vector3.TransformNormal(ray.Direction, back), ref distance, out normal)) return false;
        normal = Vector3.Normalize(Vector3.TransformNormal(normal, Matrix4x4.Transpose(back)));
        return true;
    }

    private bool Crosses(Ray ray, float distance) =>
        TriangleTree.IsCrossed(box.Min, box.Max, ray.Origin, TriangleTree.Inverse(ray.Direction), distance);

    private void Learn()
    {
        var now = Transform.ToWorldMatrix;
        if (ReferenceEquals(known, mesh) && place == now) return;
        (known, place) = (mesh, now);
        tree = mesh && Matrix4x4.Invert(now, out back) ? mesh!.Tree : null;
        box = mesh ? mesh!.Bounds.Moved(now) : default;
    }
}

public readonly record struct GroundHit(Vector3 Point, Vector3 Normal, float Distance, MeshCollider Collider);

/// <summary>Finds the ground below and behind things, and what hides a place.</summary>
public static class Physics
{
    public static Vector3 Gravity { get; set; } = new(0, -9.81f, 0);

    /// <summary>Whether a ray meets a collider of an active object, and the nearest place where it does. Faces count from the front.</summary>
    public static bool Raycast(Ray ray, out GroundHit hit, float distance = float.MaxValue, int mask = ~0)
    {
        hit = default;
        bool found = false;
        foreach (var collider in MeshCollider.Solid)
        {
            if (collider.OnlyHides || (mask >> collider.Owner.Layer & 1) == 0 || !collider.Meets(ray, ref distance, out var normal)) continue;
            found = true;
            hit = new(ray.At(distance), normal, distance, collider);
        }
        return found;
    }

    /// <summary>Whether something stands between an eye and a place.</summary>
    public static bool IsHidden(Vector3 eye, Vector3 place)
    {
        float whole = 1; // of the way, since the ray is as long as that
        return MeshCollider.Solid.Exists(collider => collider.Meets(new(eye, place - eye), ref whole, out _));
    }
}
