/*
 * Checks that StaticBatchGroup joins parts with the same material into one mesh drawn by the first
 * of them, and that merged triangles keep their facing. Part makes a single triangle for each test
 * to build on.
 */
namespace VIDA.Tests;

public class BatchTests : GameTest
{
    private readonly Material stone = new(Shader.Find(Shader.Names.Map)!);

    [Fact]
    public void The_first_part_draws_for_all_with_its_material()
    {
        var (first, same, other) = (Part(stone), Part(stone), Part(new Material(Shader.Find(Shader.Names.Map)!)));
        foreach (var part in new[] { first, same, other }) part.Add<StaticBatchGroup>();
        Frame(2);
        // The second part shares the first one's material and stops drawing. The third has the
        // same shader but a material of its own, so it goes on by itself.
        Assert.Equal([true, false, true], new[] { first, same, other }.Select(static part => part.Get<MeshRenderer>()!.Enabled));
        Assert.Null(first.Get<StaticBatchGroup>());
    }

    /// <summary>What is mirrored would else be seen from within.</summary>
    [Fact]
    public void Merged_triangles_face_as_they_did()
    {
        var (leader, mirrored) = (Part(stone), Part(stone));
        (mirrored.Transform.Position, mirrored.Transform.LocalScale) = (new(5, 0, 0), new(-1, 1, 1));
        // At x = 5 with a scale of -1 the corners (0,0), (0,1), (1,0) land on (5,0), (5,1), (4,0),
        // which turns the triangle round. The merge must swap its corners back, hence (4,0),
        // (5,1), (5,0).
        var mesh = StaticBatchGroup.MergeMeshes([[Section(leader), Section(mirrored)]], leader.Transform);
        int[] corners = mesh.GetTriangles();
        Assert.Equal([new(0, 0, 0), new(0, 1, 0), new(1, 0, 0), new(4, 0, 0), new(5, 1, 0), new(5, 0, 0)], corners.Select(corner => mesh.Vertices[corner]));

        StaticBatchGroup.Section Section(GameObject part) => new(stone, part.Get<MeshRenderer>()!, part.Get<MeshFilter>()!, 0);
    }

    private static GameObject Part(Material material)
    {
        var part = new GameObject("Part");
        var mesh = new Mesh { Vertices = [new(0, 0, 0), new(0, 1, 0), new(1, 0, 0)] };
        mesh.SetTriangles([0, 1, 2]);
        part.Add<MeshFilter>().Mesh = mesh;
        part.Add<MeshRenderer>().SharedMaterial = material;
        return part;
    }
}
