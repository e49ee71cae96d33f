/*
 * Checks the mesh that darkens a rectangle except for given holes, by sampling points instead of
 * comparing vertices. At each point the triangles covering it are counted: none are allowed inside
 * a hole and exactly one elsewhere, so both gaps and overlaps, which would look too dark, are
 * caught.
 */
namespace VIDA.Tests.Guide;

public class SpotlightTests : GameTest
{
    public static TheoryData<string, Vector2[][]> Holes => new()
    {
        { "none", [] },
        { "an octagon", [[new(-20, -20), new(20, -20), new(30, -10), new(30, 10), new(20, 20), new(-20, 20), new(-30, 10), new(-30, -10)]] },
        { "a tile, beside a plate that reaches over the edge", [[new(0, -40), new(40, 0), new(0, 40), new(-40, 0)], [new(50, -10), new(120, -10), new(120, 30), new(50, 30)]] },
        { "two that touch", [[new(-50, 0), new(0, 0), new(0, 20), new(-50, 20)], [new(0, -10), new(50, -10), new(50, 20), new(0, 20)]] },
        { "everything", [[new(-300, -300), new(300, -300), new(300, 300), new(-300, 300)]] },
    };

    [Theory]
    [MemberData(nameof(Holes))]
    public void Everything_but_the_holes_is_darkened_once(string name, Vector2[][] holes)
    {
        var light = new GameObject(name, typeof(RectTransform)).Add<Spotlight>();
        ((RectTransform)light.Transform).SizeDelta = new(200, 100);
        light.Light(holes);
        var mesh = new UiMesh();
        light.BuildMesh(mesh);
        // The rectangle spans -100 to 100 by -50 to 50; the uneven start and steps keep the
        // samples off its border and off the straight edges of the holes.
        for (float x = -99.3f; x < 100; x += 3.1f)
        {
            for (float y = -49.6f; y < 50; y += 3.7f)
            {
                var point = new Vector2(x, y);
                int layers = mesh.Triangles.Chunk(3).Count(corners => IsIn(point, [.. corners.Select(corner => mesh[corner].Position)]));
                // The point stands on both sides so that a failure names it.
                Assert.Equal((point, holes.Any(hole => IsIn(point, hole)) ? 0 : 1), (point, layers));
            }
        }
    }

    private static bool IsIn(Vector2 point, Vector2[] shape)
    {
        // One cross product for each edge tells on which side of it the point lies. Equal signs
        // mean inside, whichever way the corners run; this holds for convex shapes only, and a
        // point on an edge counts as outside.
        float[] sides = [.. shape.Zip([.. shape[1..], shape[0]], (a, b) => (b.X - a.X) * (point.Y - a.Y) - (b.Y - a.Y) * (point.X - a.X))];
        return sides.All(static side => side > 0) || sides.All(static side => side < 0);
    }
}
