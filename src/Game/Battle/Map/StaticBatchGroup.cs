/*
 * Merges the meshes of a map by material to save draw calls. Awake enters each part in a shared
 * list, and the Start of the last one calls GenerateBatch for all of them. That splits the parts
 * into sections, one for each material of a renderer, and lets the first section not yet taken
 * lead: TakeAll collects the sections that share its renderer's materials, and MergeMeshes joins
 * them. The leader's renderer gets the result and is switched on again, while the others stay off.
 */
namespace VIDA;

/// <summary>
/// A part of a map that never moves. When the map starts, everything with the same material becomes one mesh, which the first of them draws
/// for all.
/// </summary>
public class StaticBatchGroup : Component
{
    /// <summary>
    /// In the order in which they awoke; Start relies on that to find the last.
    /// </summary>
    private static readonly List<StaticBatchGroup> mInstances = [];
    private static readonly Vector4 Whole = new(1, 1, 0, 0);

    private MeshRenderer? mMeshRenderer;
    private MeshFilter? mMeshFilter;

    /// <summary>Makes the shared meshes, of which the caller takes care.</summary>
    public static Mesh[] GenerateBatch()
    {
        // Made into a list at once, because Merged is noted on these very objects; a lazy query
        // would create new ones on each pass.
        var sections = mInstances.SelectMany(static part => part.Sections()).ToList();
        // Must not destroy at once: OnDestroy takes the part out of the list that is being walked
        // here.
        foreach (var part in mInstances) Objects.Destroy(part);
        var made = new List<Mesh>();
        foreach (var leader in sections)
        {
            if (leader.Merged) continue;
            // Takes all materials of the leader's renderer in one go. If it has A and B, every
            // free section with A or B joins, in two groups. None of its own sections is left
            // over, so its mesh can be replaced below without a later merge reading it.
            var groups = leader.MeshRenderer.SharedMaterials.Where(static material => material).Distinct().Select(material => TakeAll(sections, material!)).Where(static group => group.Length > 0).ToArray();
            // In the leader's own space, since its transform goes on placing the mesh.
            var mesh = MergeMeshes(groups, leader.MeshFilter.Transform);
            mesh.Upload(dropData: true);
            made.Add(leader.MeshFilter.Mesh = mesh);
            // One material for each part of the mesh, in the same order as the groups.
            leader.MeshRenderer.SharedMaterials = [.. groups.Select(static group => group[0].Material)];
            if (leader.MeshRenderer.Get<LightmapLayout>() is { } layout)
            {
                // MergeMeshes has already worked the old scale and offset into the second
                // coordinates; left here, they would count twice.
                layout.Position = Whole;
                layout.ApplyLayout();
            }
            (leader.MeshRenderer.LightmapScaleOffset, leader.MeshRenderer.Enabled) = (Whole, true);
        }
        return [.. made];
    }

    /// <summary>-1 for what is mirrored.</summary>
    public static int GetScaleSign(Transform transform) => transform.WorldScale is var scale && scale.X * scale.Y * scale.Z < 0 ? -1 : 1;

    /// <summary>One mesh with a part for each group, in the space of <paramref name="place"/>. The looks of a map live in the corners, so these bring all they have.</summary>
    internal static Mesh MergeMeshes(Section[][] groups, Transform place)
    {
        var (positions, normals, colors, finishes, outlines) = (new List<Vector3>(), new List<Vector3>(), new List<Color32>(), new List<Finish>(), new List<Vector3>());
        var (first, second) = (new List<Vector2>(), new List<Vector2>());
        var merged = new Mesh { SubMeshCount = groups.Length };
        Matrix4x4.Invert(place.ToWorldMatrix, out var fromWorld);
        foreach (var (part, group) in groups.Index())
        {
            var corners = new List<int>();
            foreach (var section in group)
            {
                // From the section's space to the world, and from there to that of the leader.
                var (mesh, move) = (section.MeshFilter.Mesh!, section.MeshFilter.Transform.ToWorldMatrix * fromWorld);
                var tiling = section.MeshRenderer.Get<LightmapLayout>()?.Position ?? Whole;
                // Old corner to new one. It is kept per section, so corners shared by triangles
                // stay shared, and those that this sub mesh doesn't use are left out.
                var places = new Dictionary<int, int>();
                int[] triangles = mesh.GetTriangles(section.SubMesh);
                // Only a difference counts: if the section and the leader are both mirrored, the
                // signs give 1 and the order stays.
                bool isMirrored = GetScaleSign(place) * GetScaleSign(section.MeshFilter.Transform) < 0;
                // Reversing the whole list turns 0, 1, 2 into 2, 1, 0, so the triangles face the
                // right way again; threes stay together.
                foreach (int corner in isMirrored ? triangles.Reverse() : triangles)
                {
                    if (!places.TryGetValue(corner, out int at))
                    {
                        places[corner] = at = positions.Count;
                        // Each list gets one entry for each corner, with a stand-by value where a
                        // mesh has none, because one index serves them all.
                        positions.Add(Vector3.Transform(mesh.Vertices[corner], move));
                        normals.Add(Turned(mesh.Normals));
                        outlines.Add(mesh.Outlines.Length > 0 ? Turned(mesh.Outlines) : Turned(mesh.Normals));
                        colors.Add(mesh.Colors.Length > 0 ? mesh.Colors[corner] : Color.White);
                        finishes.Add(mesh.Finishes.Length > 0 ? mesh.Finishes[corner] : new(FinishKind.Cloth));
                        first.Add(mesh.Uv.Length > 0 ? mesh.Uv[corner] : default);
                        // With scale 0.5 and offset 0.25, a coordinate of 1 becomes 0.75, the
                        // place on the shared light picture.
                        second.Add(mesh.Uv2.Length > 0 ? new Vector2(tiling.X, tiling.Y) * mesh.Uv2[corner] + new Vector2(tiling.Z, tiling.W) : default);
                    }
                    corners.Add(at);

                    Vector3 Turned(Vector3[] directions) => directions.Length > 0 ? Vector3.Normalize(Vector3.TransformNormal(directions[corner], move)) : Vector3.UnitY;
                }
            }
            merged.SetTriangles([.. corners], part);
        }
        merged.Vertices = [.. positions];
        merged.Normals = [.. normals];
        merged.Colors = [.. colors];
        merged.Finishes = [.. finishes];
        merged.Outlines = [.. outlines];
        (merged.Uv, merged.Uv2) = ([.. first], [.. second]);
        return merged;
    }

    protected override void Awake()
    {
        mInstances.Add(this);
        (mMeshRenderer, mMeshFilter) = (this.Get<MeshRenderer>(), this.Get<MeshFilter>());
    }

    protected override void OnDestroy() => mInstances.Remove(this);

    // All parts of a map are there before any starts; the last one works for all.
    protected override void Start()
    {
        // Parts that started earlier return here, so the work is done once.
        if (mInstances[^1] != this) return;
        var made = GenerateBatch();
        // GenerateBatch has marked this component for destruction too, so the clean-up hangs on
        // the object: the meshes last as long as it does.
        GameObject.RequireComponent<DestroyEventListener>().Listeners += _ =>
        {
            foreach (var mesh in made) Objects.DestroyNow(mesh);
        };
    }

    private static Section[] TakeAll(List<Section> sections, Material material)
    {
        // Fixed as an array before the loop sets Merged, which the filter reads.
        Section[] same = [.. sections.Where(section => !section.Merged && section.Material == material)];
        // Switches the renderer off and, as that assignment yields false, sets Merged to true.
        foreach (var section in same) section.Merged = !(section.MeshRenderer.Enabled = false);
        return same;
    }

    /// <summary>
    /// Slots are numbered before empty ones are dropped, so the number still names the sub mesh: A,
    /// none, B gives 0 and 2. A part without renderer, filter or mesh gives no sections.
    /// </summary>
    private IEnumerable<Section> Sections() => mMeshRenderer && mMeshFilter.OrNull()?.Mesh
        ? mMeshRenderer!.SharedMaterials.Index().Where(static slot => slot.Item).Select(slot => new Section(slot.Item!, mMeshRenderer, mMeshFilter!, slot.Index)) : [];

    /// <summary>What one material of one renderer draws.</summary>
    internal sealed record Section(Material Material, MeshRenderer MeshRenderer, MeshFilter MeshFilter, int SubMesh)
    {
        public bool Merged { get; set; }
    }
}
