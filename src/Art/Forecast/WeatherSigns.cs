/*
 * Paints four small weather pictures and hands each to the output under a name that begins with
 * sign_. Make gives Sign a name and a drawing action; Sign sets up a scaled canvas, runs the
 * action and saves the bitmap. The actions for rain, snow and ash first lay down the same cloud
 * through Under, then put what falls on top.
 */
using Art.Skin;
using SkiaSharp;

namespace Art.Forecast;

/// <summary>A sign for each weather, in its own colours: they are shown on dark plates.</summary>
internal static class WeatherSigns
{
    private const int Pixels = 56;
    /// <summary>
    /// In grid units. The flat underside lies at y 14, so the rain starts below it, at 16.5.
    /// </summary>
    private const string Cloud = "M6.5 14a4.3 4.3 0 01-.3-8.6A6.2 6.2 0 0118 5.9a4.1 4.1 0 01-.3 8.1z";

    [Makes("Weathers", "Skin")]
    public static void Make(Output to)
    {
        Sign(to, "rain", static pen =>
        {
            Under(pen, Palette.Mist);
            using var drops = SKPath.ParseSvgPathData("M7.5 16.5L6 21M12.5 16.5L11 21M17.5 16.5L16 21");
            pen.Stroke(drops, Palette.Hex(0x7DB0EE), 2.4f);
        });
        Sign(to, "gale", static pen => Icons.Draw(pen, "wind", 0, 0, Icons.Grid, Palette.Hex(0x86CFAE)));
        Sign(to, "snow", static pen => Flakes(pen, Palette.Mist, SKColors.White));
        Sign(to, "ash", static pen => Flakes(pen, Palette.Slate, Palette.Hex(0xEE6A48)));
    }

    private static void Flakes(Pen pen, SKColor cloud, SKColor flake)
    {
        Under(pen, cloud);
        foreach (var (x, y) in new[] { (6.5f, 17.5f), (12, 20.5f), (17.5f, 17.5f) })
        {
            using var path = Pen.Diamond(x, y, 2.3f);
            pen.Fill(path, flake);
        }
    }

    private static void Under(Pen pen, SKColor color)
    {
        using var cloud = SKPath.ParseSvgPathData(Cloud);
        pen.Fill(cloud, color);
    }

    private static void Sign(Output to, string name, Action<Pen> draw)
    {
        using var bitmap = new SKBitmap(Pixels, Pixels, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear(SKColors.Transparent);
        // Paths and icons are given in grid units, so the scale has to be set before draw runs.
        canvas.Scale(Pixels / Icons.Grid);
        draw(new Pen(canvas));
        to.Picture("sign_" + name, bitmap);
    }
}
