/*
 * Tests Physics.Raycast against mesh colliders: which one is hit, where, and from which side.
 * Ground lays unit squares that face upwards, and Down makes the rays that fall on them. For a
 * large mesh no result is known beforehand, so Meet tries each triangle in turn and the ray cast
 * must agree with the nearest distance found.
 */
namespace Engine.Tests;

public class RaycastTests : EngineTest
{
    [Fact]
    public void The_nearest_front_face_is_hit()
    {
        Ground("low", new(0, 0, 0));
        var high = Ground("high", new(0, 2, 0));
        Ground("off", new(0, 3, 0)).Owner.Active = false;
        Ground("other layer", new(0, 4, 0)).Owner.Layer = 5;

        // Mask 1 has only bit 0 set, which leaves out layer 5. With the inactive square gone too,
        // the ray from y = 10 meets "high" at 2 after 8.
        Assert.True(Physics.Raycast(Down(0.3f, 10, 0.4f), out var hit, mask: 1));

        Assert.Same(high, hit.Collider);
        Assert.Equal(8, hit.Distance, 4);
        Assert.Equal(2, hit.Point.Y, 4);
        Assert.Equal(1, hit.Normal.Y, 4);
        Assert.False(Physics.Raycast(Down(0.3f, 10, 0.4f), out _, distance: 7.9f, mask: 1));
        Assert.False(Physics.Raycast(new(new(0.3f, -5, 0.4f), Vector3.UnitY), out _, mask: 1)); // from below
    }

    /// <summary>
    /// (0.5, 0.5) lies on the diagonal where the two triangles of one cell meet, (1, 1) on the
    /// corner shared by four cells.
    /// </summary>
    [Theory]
    [InlineData(0.5f, 0.5f)]
    [InlineData(1, 0.25f)] // on the border of two cells
    [InlineData(1, 1)]
    public void There_is_no_gap_between_cells(float x, float z)
    {
        for (int i = 0; i < 4; i++) Ground("cell", new(i % 2, 0, i / 2));
        Assert.True(Physics.Raycast(Down(x, 5, z), out _));
    }

    [Fact]
    public void Colliders_may_move_turn_mirror_and_drop_the_data_of_their_mesh()
    {
        var ground = Ground("ground", default);
        GraphicsCard.Present = new LoggingCard(); // without one, the data stay
        // From here on the collider must do without the vertices in the mesh.
        ground.Mesh!.Upload(dropData: true);
        ground.Transform.Position = new(10, 1, 0);
        ground.Transform.LocalScale = new(-2, 3, 2);
        ground.Transform.Rotation = Angles.Euler(0, 90, 0);

        // Mirrored and turned, the square spreads from 0 to 2 along x and z.
        Assert.True(Physics.Raycast(Down(11.5f, 5, 1.5f), out var hit));
        // The square now covers x from 10 to 12 at height 1, so 11.5 is hit after 5 - 1 = 4 and
        // 9.5 misses. The negative scale flips the order of the corners, yet the upper side must
        // stay the front.
        Assert.Equal(4, hit.Distance, 4);
        Assert.Equal(1, hit.Normal.Y, 4);
        Assert.False(Physics.Raycast(Down(9.5f, 5, 1.5f), out _));
    }

    [Fact]
    public void Large_meshes_are_searched_as_exactly_as_by_hand()
    {
        // A fixed seed gives the same thousand triangles and 300 rays in each run.
        var random = new Random(4);
        var mesh = new Mesh { Vertices = new Vector3[3000] };
        for (int i = 0; i < 3000; i += 3)
        {
            var at = Somewhere() * 10;
            for (int c = 0; c < 3; c++) mesh.Vertices[i + c] = at + Somewhere();
        }
        mesh.SetTriangles([.. Enumerable.Range(0, 3000)]);
        new GameObject("rocks").Add<MeshCollider>().Mesh = mesh;

        int hits = 0;
        for (int n = 0; n < 300; n++)
        {
            var from = Somewhere() * 30;
            var ray = new Ray(from, Vector3.Normalize(Somewhere() * 4 - from));
            float nearest = float.MaxValue;
            for (int i = 0; i < 3000; i += 3) nearest = MathF.Min(nearest, Meet(ray, mesh.Vertices.AsSpan(i, 3)));
            Assert.Equal(nearest < float.MaxValue, Physics.Raycast(ray, out var hit));
            if (nearest == float.MaxValue) continue;
            hits++;
            Assert.Equal(nearest, hit.Distance, 0.01f);
        }
        // Guards the test itself: with hardly any hits or hardly any misses the comparison would
        // prove little.
        Assert.InRange(hits, 50, 290);

        Vector3 Somewhere() => new(random.NextSingle() - 0.5f, random.NextSingle() - 0.5f, random.NextSingle() - 0.5f);
    }

    // Where the ray crosses the plane, if that lies inside all three edges.
    private static float Meet(Ray ray, ReadOnlySpan<Vector3> corners)
    {
        var normal = Vector3.Cross(corners[1] - corners[0], corners[2] - corners[0]);
        float along = Vector3.Dot(ray.Direction, normal);
        // Zero means parallel to the plane, where the division below has no result; above zero the
        // ray comes from behind, which is no hit.
        if (along >= 0) return float.MaxValue;
        float distance = Vector3.Dot(corners[0] - ray.Origin, normal) / along;
        if (distance < 0) return float.MaxValue;
        // The point is inside if each cross product points to the normal's side; 0 lies on an edge
        // and counts as inside.
        for (int i = 0; i < 3; i++)
            if (Vector3.Dot(Vector3.Cross(corners[(i + 1) % 3] - corners[i], ray.At(distance) - corners[i]), normal) < 0) return float.MaxValue;
        return distance;
    }

    private static Ray Down(float x, float y, float z) => new(new(x, y, z), -Vector3.UnitY);

    /// <summary>
    /// The square spreads from at towards +x and +z. Its corner order makes the normal point up, as
    /// (0, 0, 1) x (1, 0, 1) = (0, 1, 0); reversed, rays from Down would meet its back.
    /// </summary>
    private static MeshCollider Ground(string name, Vector3 at)
    {
        var mesh = new Mesh { Vertices = [new(0, 0, 0), new(0, 0, 1), new(1, 0, 1), new(1, 0, 0)] };
        mesh.SetTriangles([0, 1, 2, 0, 2, 3]);
        var o = new GameObject(name);
        o.Transform.Position = at;
        var collider = o.Add<MeshCollider>();
        collider.Mesh = mesh;
        return collider;
    }
}
