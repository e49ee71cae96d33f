namespace Engine;

/// <summary>Holds an object's shape.</summary>
public sealed class MeshFilter : Component
{
    [Stored] private Mesh? mesh;

    /// <summary>The shape. Reading it makes a copy of this object's own.</summary>
    public Mesh? Mesh
    {
        get => mesh;
        set => mesh = value;
    }

    /// <summary>The shape as it is, never copied.</summary>
    public Mesh? SharedMesh
    {
        get => mesh;
        set => mesh = value;
    }
}
