using Art.Skin;
using SkiaSharp;

namespace Art.Title;

internal static class Logo
{
    /// <summary>The name of the game. A tile that hasn't landed yet is the dot of its i.</summary>
    [Makes("Title", "Skin")]
    public static void Make(Output to)
    {
        const float size = 312;
        using var picture = BigWord.Draw("Tessar\u0131l", size, static (font, start) =>
        {
            float left = font.MeasureText("Tessar"), width = font.MeasureText("\u0131");
            var tile = Pen.Oct(-0.09f * size, -0.09f * size, 0.18f * size, 0.18f * size, 0.012f * size);
            tile.Transform(SKMatrix.CreateRotationDegrees(-28).PostConcat(SKMatrix.CreateTranslation(start.X + left + width / 2 - 0.02f * size, start.Y - 0.68f * size)));
            return tile;
        });
        to.Picture("logo", picture);
    }
}
