/*
 * Ties a mesh to an object and draws it. The renderer finds the filter when first needed, and its
 * bounds, visibility and drawing all go by the mesh it holds at that moment, so a changed mesh
 * counts at once.
 */
namespace Engine;

/// <summary>Holds an object's shape.</summary>
public sealed class MeshFilter : Component
{
    public Mesh? Mesh;
}

/// <summary>Draws the mesh of the <see cref="MeshFilter"/> beside it.</summary>
public sealed class MeshRenderer : Renderer
{
    private MeshFilter? filter;

    public override Bounds Bounds => Shape is { } mesh ? mesh.Bounds.Moved(Transform.ToWorldMatrix) : new(Transform.Position, default);

    internal Mesh? Shape
    {
        get
        {
            // The filter is kept once found, so the search is repeated only while there is none.
            if (!filter) filter = this.Get<MeshFilter>();
            return filter ? filter!.Mesh.OrNull() : null;
        }
    }

    internal override void Gather(DrawQueue queue, Camera camera)
    {
        if (Shape is { } mesh) Gather(queue, mesh, Vector3.Transform(mesh.Bounds.Center, Transform.ToWorldMatrix));
    }

    internal override void DrawPart(GraphicsCard? card, Mesh mesh, int part, Material material) => card?.Draw(new()
    {
        Mesh = mesh,
        Part = part,
        Material = material,
        Values = Values,
        Place = Transform.ToWorldMatrix,
        LightmapIndex = LightmapIndex,
        LightmapPlace = LightmapScaleOffset,
    });

    /// <summary>
    /// Without a mesh this skips the test, and Gather then queues nothing.
    /// </summary>
    private protected override bool IsIn(in Frustum frustum) => Shape is null || frustum.Sees(Bounds);
}
