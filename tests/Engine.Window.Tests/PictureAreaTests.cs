/*
 * Checks where PictureArea.Fit puts the picture on screens of many sizes. Fit leaves its result in
 * static state, so Dispose fits the viewport's own size again after each case.
 */
namespace Engine.Window.Tests;

public sealed class PictureAreaTests : IDisposable
{
    public void Dispose() => PictureArea.Fit(Viewport.Width, Viewport.Height);

    [Theory]
    [InlineData(1334, 750)]
    [InlineData(1366, 768)]
    [InlineData(1920, 1080)]
    [InlineData(2560, 1440)]
    [InlineData(3840, 2160)]
    public void Usual_screens_have_no_line_beside_the_picture(int wide, int high)
    {
        PictureArea.Fit(wide, high);
        Assert.Equal((0, 0, wide, high), (PictureArea.X, PictureArea.Y, PictureArea.Width, PictureArea.Height));
        Assert.True(Viewport.Width * Viewport.Scaling > wide - 0.01f && Viewport.Height * Viewport.Scaling > high - 0.01f, "What is drawn must reach the edge");
    }

    /// <summary>
    /// The tall screen has 1920 - 607 = 1313 rows left over and the picture starts at 656; the wide
    /// one has 3440 - 2561 = 879 columns left and starts at 439. The odd pixel goes to the far
    /// side.
    /// </summary>
    [Theory]
    [InlineData(1080, 1920, 0, 656, 1080, 607)]
    [InlineData(3440, 1440, 439, 0, 2561, 1440)]
    public void Other_shapes_have_bands(int wide, int high, int x, int y, int width, int height)
    {
        PictureArea.Fit(wide, high);
        Assert.Equal((x, y, width, height), (PictureArea.X, PictureArea.Y, PictureArea.Width, PictureArea.Height));
    }
}
