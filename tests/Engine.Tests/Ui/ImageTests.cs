/*
 * Checks the meshes that images build for sliced borders and for radial filling. Picture sets up
 * an image on its own canvas and runs a frame, and the tests then read corners and triangles from
 * its mesh.
 */
namespace Engine.Tests.Ui;

public class ImageTests : UiTest
{
    private static Image Picture(float width, float height, ImageKind kind)
    {
        var image = Box(Screen(), "image", 0, 0, width, height);
        image.Kind = kind;
        image.Sprite = new Sprite(new Texture2D(40, 40), null, new Border(10, 10, 10, 20)) { PixelsPerUnit = 200 };
        Frame();
        return image;
    }

    private static float[] Edges(Image image, Func<Vector2, float> axis) =>
        [.. Enumerable.Range(0, image.Mesh.Count).Select(i => axis(image.Mesh[i].Position)).Distinct().Order()];

    [Fact]
    public void Borders_keep_their_size_and_shrink_together_where_there_is_no_room()
    {
        var image = Picture(100, 12, ImageKind.Sliced);
        // At 200 PixelsPerUnit a border of 10 pixels is 5 wide. Upwards, 10 and 20 pixels need 5 +
        // 10 = 15 where only 12 is there, so both shrink by 0.8 to 4 and 8 and nothing is left
        // between them. The texture coordinates don't shrink: 10 of 40 pixels stays 0.25.
        Assert.Equal([0, 5, 95, 100], Edges(image, static p => p.X));
        Assert.Equal([0, 4, 12], Edges(image, static p => p.Y).Select(static y => MathF.Round(y, 3)).Distinct());
        Assert.Equal(new Vector2(0, 1), Uv(image, new(0, 12)));
        Assert.Equal(new Vector2(0.25f, 0.25f), Uv(image, new(5, 4)));

        static Vector2 Uv(Image image, Vector2 at) => Enumerable.Range(0, image.Mesh.Count)
            .Select(i => image.Mesh[i]).First(v => Vector2.Distance(v.Position, at) < 0.01f).Uv;
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(0.125f, 0.125f)] // to the upper right corner: half of a quarter
    [InlineData(0.5f, 0.5f)]
    [InlineData(0.75f, 0.75f)]
    [InlineData(1, 1)]
    public void A_dial_covers_its_share(float amount, float area)
    {
        // In a square the covered area equals the share of the turn at multiples of an eighth, but
        // not in between, so other amounts would need another expected value.
        var image = Picture(10, 10, ImageKind.Filled);
        (image.Fill, image.FillAmount) = (FillKind.Radial, amount);
        image.Rebuild();
        float sum = 0;
        var mesh = image.Mesh;
        for (int i = 0; i < mesh.Triangles.Count; i += 3)
        {
            var (a, b, c) = (mesh[mesh.Triangles[i]].Position, mesh[mesh.Triangles[i + 1]].Position, mesh[mesh.Triangles[i + 2]].Position);
            // Half the cross product is a triangle's area; Abs makes the winding irrelevant, and
            // overlapping triangles would count twice.
            sum += Math.Abs((b.X - a.X) * (c.Y - a.Y) - (c.X - a.X) * (b.Y - a.Y)) / 2;
        }
        Assert.Equal(area * 100, sum, 0.01f);
    }
}
