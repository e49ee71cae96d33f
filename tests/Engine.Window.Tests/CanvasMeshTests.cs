/*
 * Tests how a canvas becomes corners, indices and batches, and how its texts get their places in
 * the atlas. Add puts graphics on the one screen canvas; Draw steps the game loop and updates the
 * CanvasMesh kept with the canvas's list, which the tests then inspect. GameLoop and Fonts hold
 * state for the whole process, so tests must not run in parallel, and each one resets the loop
 * before and after.
 */
[assembly: CollectionBehavior(DisableTestParallelization = true)]

namespace Engine.Window.Tests;

/// <summary>Builds canvases as the window does, without a graphics card.</summary>
public sealed class CanvasMeshTests : IDisposable
{
    private readonly SystemFonts fonts = new();
    private readonly Atlas atlas = new();
    private readonly Glyphs glyphs;
    private readonly Canvas screen;

    public CanvasMeshTests()
    {
        GameLoop.Reset();
        Fonts.Use(fonts);
        // Glyphs and the meshes from Draw must share one atlas, or corners would point to places
        // where nothing was painted.
        glyphs = new Glyphs(fonts, atlas);
        screen = new GameObject("Screen").Add<Canvas>();
    }

    public void Dispose()
    {
        GameLoop.Reset();
        // Fonts keeps what it was given, so without this later tests would measure with the
        // system's fonts.
        Fonts.Use(new FixedShaper());
    }

    /// <summary>
    /// Places a graphic by its lower left corner, counted from that of parent, or of the screen
    /// without one.
    /// </summary>
    private T Add<T>(float x, float y, float width, float height, Component? parent = null) where T : Graphic
    {
        var rect = new GameObject(typeof(T).Name).Add<RectTransform>();
        rect.SetParent((parent ?? screen).Transform, false);
        (rect.AnchorMin, rect.AnchorMax, rect.Pivot) = (Vector2.Zero, Vector2.Zero, Vector2.Zero);
        (rect.AnchoredPosition, rect.SizeDelta) = (new(x, y), new(width, height));
        return rect.GameObject.Add<T>();
    }

    private CanvasMesh Draw(int frames = 1)
    {
        var list = screen.Drawn;
        for (int i = 0; i < frames; i++)
        {
            GameLoop.Step(1 / 60.0);
            list = screen.Drawn!;
            // Made once for a list and then kept, so later frames update the same mesh.
            list.Card ??= new CanvasMesh(glyphs, atlas);
            ((CanvasMesh)list.Card).Update(list);
        }
        return (CanvasMesh)list!.Card!;
    }

    [Fact]
    public void Panels_and_texts_are_drawn_together_until_a_large_picture_or_a_clip()
    {
        var skin = new Sprite(new Texture2D(40, 40), null, new Border(10, 10, 10, 10));
        var large = new Sprite(new Texture2D(400, 400));
        for (int i = 0; i < 3; i++)
        {
            var panel = Add<Image>(i * 100, 0, 90, 50);
            (panel.Sprite, panel.Kind) = (skin, ImageKind.Sliced);
            Add<Label>(0, 0, 90, 50, panel).Text = "Text";
            Add<Image>(0, 0, 10, 10, panel); // a plain rectangle
        }
        // Panels, texts and plain rectangles alternate, yet must end up in one batch.
        Assert.Single(Draw().Batches);
        Add<Image>(0, 100, 50, 50).Sprite = large;
        var list = Add<Image>(0, 200, 50, 50);
        list.GameObject.Add<ClipArea>();
        Add<Image>(0, 0, 80, 80, list);
        var batches = Draw().Batches;
        // The small graphics, the large picture, the list's own rectangle and the child it clips
        // make four. The child is 80 wide, but its clip is the list's 50 by 50.
        Assert.Equal(4, batches.Count);
        Assert.Equal(new Rect(0, 200, 50, 50), batches[3].Clip);
    }

    [Fact]
    public void More_corners_than_the_card_counts_are_cut_into_chunks()
    {
        var label = Add<Label>(0, 0, 1300, 700);
        (label.Size, label.Text) = (4, new string('x', 20_000));
        Add<Image>(0, 0, 10, 10);
        var mesh = Draw();
        // 20,000 letters and one rectangle, with 4 corners each, make 80,004; with 6 indices each
        // they make 120,006.
        Assert.Equal(4 * 20_001, mesh.CornerCount);
        Assert.Equal(2, mesh.Chunks.Count);
        Assert.Equal(6 * 20_001, mesh.Batches.Sum(static b => b.IndexCount));
        foreach (var batch in mesh.Batches)
        {
            // Chunks holds the first corner of each chunk and indices count from there, so room is
            // the number of corners in the batch's chunk. Ending the second one at CornerCount
            // relies on there being just two.
            int room = (batch.Chunk == 0 ? mesh.Chunks[1] : mesh.CornerCount) - mesh.Chunks[batch.Chunk];
            Assert.All(mesh.Indices.Slice(batch.FirstIndex, batch.IndexCount).ToArray(), i => Assert.True(i < room));
        }
    }

    [Fact]
    public void Texts_stretch_while_they_are_scaled_and_are_sharp_again_when_they_rest()
    {
        var label = Add<Label>(10.3f, 20.6f, 300, 50);
        (label.Size, label.Text) = (20, "Hi");
        float height = Height();
        // At rest the corners sit on whole pixels, although the label's place, 10.3 and 20.6, does
        // not.
        Assert.All(Draw().Corners.ToArray(), static c => Assert.Equal(c.Position, new(MathF.Round(c.Position.X), MathF.Round(c.Position.Y))));

        label.Transform.LocalScale = new(1.37f);
        // Just after the change the glyphs are stretched to 1.37 times their height, unrounded.
        // After some frames at rest the height must be whole again.
        Assert.Equal(height * 1.37f, Height(), 0.01f);
        Draw(4);
        Assert.Equal(MathF.Round(Height()), Height());

        // Measures the first glyph. Each call also draws a frame, so calling it moves time on.
        float Height()
        {
            var corners = Draw().Corners;
            return corners[0].Position.Y - corners[3].Position.Y;
        }
    }

    [Fact]
    public void A_cleared_page_has_its_texts_painted_again()
    {
        var label = Add<Label>(0, 0, 300, 50);
        label.Text = "Still here";
        Draw();
        var before = ((TextPicture)label.Mesh.Card!).Corners[3].Uv;
        int version = atlas.Version;
        // Fills the atlas with large areas, one per frame and without drawing the label, until
        // clearing changes Version. The limit of 100 makes the test fail where it would otherwise
        // loop forever.
        for (int i = 0; atlas.Version == version; i++)
        {
            GameLoop.Step(1 / 60.0);
            atlas.Add(1000, 1000, []);
            Assert.True(i < 100);
        }
        atlas.Add(100, 100, []); // takes the place that the text had
        Draw();
        var first = label.Mesh.Glyphs[0];
        var spot = glyphs.Find(first.Face, first.Glyph, first.Size, 0, 0).Spot;
        Assert.NotEqual(before, spot.From);
        // The new place must also have reached the corners stored for the label.
        Assert.Equal(spot.From, ((TextPicture)label.Mesh.Card!).Corners[3].Uv);
    }

    [Fact]
    public void Each_character_has_a_glyph_whichever_font_has_it()
    {
        var label = Add<Label>(0, 0, 300, 50);
        label.Text = "office 日本 AV";
        Draw();
        Assert.Equal(10, label.Mesh.Glyphs.Count); // no ligature, no corners for spaces
        // Kerning pulls the pair together, so it is narrower than both letters measured alone.
        Assert.True(label.Measure("AV", default).Size.X < label.Measure("A", default).Size.X + label.Measure("V", default).Size.X);
    }
}
