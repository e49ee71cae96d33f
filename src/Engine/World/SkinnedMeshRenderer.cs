namespace Engine;

/// <summary>Draws a body that bends with its bones.</summary>
public sealed class SkinnedMeshRenderer : Renderer
{
    /// <summary>The card takes no more for one body.</summary>
    public const int MostBones = 64;

    public Mesh? Mesh;

    /// <summary>As many as the mesh has bind poses, in their order.</summary>
    public Transform?[] Bones = [];

    private Vector4[] rows = [];

    /// <summary>The box of the body at rest; clips may lead out of it.</summary>
    public override Bounds Bounds =>
        Mesh ? Mesh!.Bounds.Moved(Transform.ToWorldMatrix) : new(Transform.Position, default);

    // Clips carry bodies far from their own object, so they are always drawn.
    internal override void Gather(DrawQueue queue, Camera camera) =>
        Gather(queue, Mesh, Bones.Length > 0 && Bones[0] is { Gone: false } bone ? bone.Position : Transform.Position);

    internal override void DrawPart(GraphicsCard? card, Mesh mesh, int part, Material material)
    {
        int count = Math.Min(Math.Min(Bones.Length, mesh.BindPoses.Length), MostBones);
        if (part == 0) PlaceBones(mesh, count);
        card?.Draw(new()
        {
            Mesh = mesh,
            Part = part,
            Material = material,
            Values = Values,
            Place = Transform.ToWorldMatrix,
            Bones = count > 0 ? rows : null,
            BoneCount = count,
        });
    }

    private void PlaceBones(Mesh mesh, int count)
    {
        if (rows.Length < count * 3) rows = new Vector4[count * 3];
        for (int i = 0; i < count; i++)
        {
            var m = mesh.BindPoses[i] * (Bones[i] is { Gone: false } bone ? bone.ToWorldMatrix : Transform.ToWorldMatrix);
            rows[i * 3] = new(m.M11, m.M21, m.M31, m.M41);
            rows[i * 3 + 1] = new(m.M12, m.M22, m.M32, m.M42);
            rows[i * 3 + 2] = new(m.M13, m.M23, m.M33, m.M43);
        }
    }
}
