using Art.Skin;
using SkiaSharp;

namespace Art.Title;

internal static class Logo
{
    [Makes("Title", "Skin")]
    public static void Make(Output to)
    {
        using var picture = Draw(312);
        to.Picture("logo", picture);
    }

    /// <summary>Lies in the corner of pictures that players share.</summary>
    [Makes("Twitter", "Skin")]
    public static void MakeStamp(Output to)
    {
        using var picture = Draw(64);
        to.Picture("twitter_logo", picture);
    }

    /// <summary>The name of the game. A tile that hasn't landed yet is the dot of its i.</summary>
    private static SKBitmap Draw(float size) => Draw("Tessar", "l", size);

    public static SKBitmap DrawIcon(float size) => Draw("", "", size);

    private static SKBitmap Draw(string before, string after, float size) => BigWord.Draw(before + "\u0131" + after, size, (font, start) =>
    {
        float left = font.MeasureText(before), width = font.MeasureText("\u0131");
        var tile = Pen.Oct(-0.09f * size, -0.09f * size, 0.18f * size, 0.18f * size, 0.012f * size);
        tile.Transform(SKMatrix.CreateRotationDegrees(-28).PostConcat(SKMatrix.CreateTranslation(start.X + left + width / 2 - 0.02f * size, start.Y - 0.68f * size)));
        return tile;
    });
}
