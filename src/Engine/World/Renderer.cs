namespace Engine;

/// <summary>Makes an object visible.</summary>
public abstract class Renderer : Component
{
    [Stored] private Material?[] materials = [];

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
        get => Materials.FirstOrDefault();
        set => SharedMaterial = value;
    }

    /// <summary>All materials, as this object's own copies.</summary>
    public Material?[] Materials
    {
        get => SharedMaterials;
        set => SharedMaterials = value;
    }

    /// <summary>The first material as it is, never copied.</summary>
    public Material? SharedMaterial
    {
        get => materials.Length == 0 ? null : materials[0];
        set
        {
            if (materials.Length == 0) materials = [value];
            else materials[0] = value;
        }
    }

    public Material?[] SharedMaterials
    {
        get => [.. materials];
        set => materials = [.. value];
    }
}

/// <summary>Draws the mesh of the <see cref="MeshFilter"/> beside it.</summary>
public sealed class MeshRenderer : Renderer
{
    public override Bounds Bounds => default;
}

/// <summary>Draws a body that bends with its bones.</summary>
public sealed class SkinnedMeshRenderer : Renderer
{
    public Mesh? Mesh;
    public Transform?[] Bones = [];

    public override Bounds Bounds => default;
}
