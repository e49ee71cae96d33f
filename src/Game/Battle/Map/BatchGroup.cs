/*
 * Merges many small chunks into a few meshes to save draw calls. UpdateBatch gathers the chunks,
 * groups them by material, sizes the arrays from their counts and lets each chunk write its part
 * at a running offset. The corners are stored in world space as of the build, and Update draws the
 * meshes with a matrix that carries them along when the group itself moves. Foliage is the chunk
 * that copies a mesh and colours it by height.
 */
namespace VIDA;

/// <summary>Draws all the small plants below it at once, in one mesh for each material.</summary>
public class BatchGroup : Component
{
    /// <summary>
    /// The meshes are made and owned here, so they must be destroyed through ClearBatches.
    /// </summary>
    private readonly List<(Mesh Mesh, Material Material)> mBatches = new(4);
    private Matrix4x4 mWorldToLocal;

    /// <summary>Builds the meshes anew. A piece that moves later takes no effect before.</summary>
    public void UpdateBatch()
    {
        // The corners are baked in world space, so this inverse takes them back to the group's
        // space of that moment. Built at x = 5 and moved to x = 8, a corner baked at 6 becomes 1
        // and is drawn at 9.
        Matrix4x4.Invert(Transform.ToWorldMatrix, out mWorldToLocal);
        ClearBatches();
        // Inactive chunks are included. Those that belong to a nested group are left to it, or
        // they would be drawn twice.
        var own = this.AllInChildren<BatchChunk>(inactive: true).Where(chunk => chunk.Material && chunk.InParents<BatchGroup>() == this);
        foreach (var same in own.GroupBy(static chunk => chunk.Material!))
        {
            // Sizes the shared arrays, so a chunk must write no more than it has counted here.
            int corners = same.Sum(static chunk => chunk.VertexCount), indices = same.Sum(static chunk => chunk.IndexCount);
            if (corners == 0 || indices == 0) continue;
            var (positions, normals, centres, uvs, colors) = (new Vector3[corners], new Vector3[corners], new Vector3[corners], new Vector2[corners], new Color32[corners]);
            int[] triangles = new int[indices];
            int corner = 0, index = 0;
            foreach (var chunk in same)
            {
                // The offsets grow by the same counts: after chunks of 4 and 6 corners the next
                // one starts at 10.
                chunk.FillTriangles(corner, positions, normals, uvs, colors, centres, index, triangles);
                (corner, index) = (corner + chunk.VertexCount, index + chunk.IndexCount);
            }
            // The second UV set carries the height of each corner's chunk in its Y, with X at 0.
            var mesh = new Mesh { Vertices = positions, Normals = normals, Uv = uvs, Uv2 = [.. centres.Select(static centre => new Vector2(0, centre.Y))], Colors = colors };
            mesh.Outlines = new Vector3[corners]; // ink would be wider than a blade
            mesh.SetTriangles(triangles);
            mBatches.Add((mesh, same.Key));
        }
    }

    public void ClearBatches()
    {
        foreach (var (mesh, _) in mBatches) Objects.DestroyNow(mesh);
        mBatches.Clear();
    }

    protected override void Start() => UpdateBatch();

    protected override void Update()
    {
        // The inverse comes first and the present matrix second; for a group that hasn't moved
        // they cancel out.
        foreach (var (mesh, material) in mBatches) Graphics.DrawMesh(mesh, mWorldToLocal * Transform.ToWorldMatrix, material, GameObject.Layer);
    }

    protected override void OnDestroy() => ClearBatches();
}

/// <summary>A small thing that its <see cref="BatchGroup"/> draws.</summary>
public abstract class BatchChunk : Component
{
    public Mesh? Mesh;
    public Material? Material;

    /// <summary>
    /// Without a mesh both counts are 0, which matches a FillTriangles that writes nothing.
    /// </summary>
    public virtual int VertexCount => Mesh.OrNull()?.Vertices.Length ?? 0;
    public virtual int IndexCount => Mesh.OrNull()?.GetTriangles().Length ?? 0;

    /// <summary>Writes its corners and triangles behind those of others. Lists that are not wanted may be absent.</summary>
    public abstract void FillTriangles(int baseVertex, Vector3[] positions, Vector3[]? normals, Vector2[]? uvs, Color32[]? colors, Vector3[]? centres, int baseIndex, int[] indices);

    /// <summary>
    /// Switches the chunk itself off as a component; the group still finds it, as its filter looks
    /// at material and parent, not at Enabled.
    /// </summary>
    protected override void Awake() => Enabled = false;
}

/// <summary>A plant, coloured from the ground to its tips.</summary>
public class Foliage : BatchChunk
{
    public Color32 TopColor, BottomColor;

    public override void FillTriangles(int baseVertex, Vector3[] positions, Vector3[]? normals, Vector2[]? uvs, Color32[]? colors, Vector3[]? centres, int baseIndex, int[] indices)
    {
        if (Mesh.OrNull() is not { } mesh) return;
        var place = Transform.ToWorldMatrix;
        for (int i = 0; i < mesh.Vertices.Length; i++)
        {
            positions[baseVertex + i] = Vector3.Transform(mesh.Vertices[i], place);
            // Directions are turned and scaled but not shifted, so the plant's place doesn't
            // distort them.
            if (normals is not null && mesh.Normals.Length > 0) normals[baseVertex + i] = Vector3.TransformNormal(mesh.Normals[i], place);
            if (uvs is not null && mesh.Uv.Length > 0) uvs[baseVertex + i] = mesh.Uv[i];
            if (centres is not null) centres[baseVertex + i] = Transform.Position;
        }
        // Has to follow the loop, since the colours depend on the world positions written there.
        if (colors is not null) Paint(mesh, positions.AsSpan(baseVertex, mesh.Vertices.Length), colors.AsSpan(baseVertex));
        // The mesh counts its corners from 0, so they are moved behind those of earlier chunks:
        // with a baseVertex of 4, corner 2 becomes 6.
        foreach (var (i, corner) in mesh.GetTriangles().Index()) indices[baseIndex + i] = baseVertex + corner;
    }

    private void Paint(Mesh mesh, ReadOnlySpan<Vector3> positions, Span<Color32> colors)
    {
        // Starts with the range inside out, so that the first corner sets both ends.
        var (low, high) = (float.MaxValue, float.MinValue);
        foreach (var position in positions) (low, high) = (Math.Min(low, position.Y), Math.Max(high, position.Y));
        for (int i = 0; i < positions.Length; i++)
        {
            // Blends by height within this plant: between 2 and 4, a corner at 3 gets half of each
            // colour. A flat plant would divide by zero, so it takes the top colour throughout.
            Color color = Color.Lerp(BottomColor, TopColor, high > low ? (positions[i].Y - low) / (high - low) : 1);
            // The mesh's own colours tint the blend only if there is one for each corner.
            colors[i] = mesh.Colors.Length == positions.Length ? color * (Color)mesh.Colors[i] : color;
        }
    }
}
