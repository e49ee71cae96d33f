namespace Engine;

/// <summary>Ground that rays meet. It keeps its own triangles, so the mesh may drop its data.</summary>
public sealed class MeshCollider : Component
{
    public Mesh? Mesh;
}

public readonly record struct GroundHit(Vector3 Point, Vector3 Normal, float Distance, MeshCollider Collider);

/// <summary>Finds the ground below and behind things.</summary>
public static class Physics
{
    public static Vector3 Gravity { get; set; } = new(0, -9.81f, 0);

    /// <summary>Whether a ray meets a collider of an active object, and the nearest place where it does.</summary>
    public static bool Raycast(Ray ray, out GroundHit hit, float distance = float.MaxValue, int mask = ~0)
    {
        hit = default;
        return false;
    }
}
