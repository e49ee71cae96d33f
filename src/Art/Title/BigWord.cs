using Art.Skin;
using SkiaSharp;

namespace Art.Title;

/// <summary>Letters like glazed tiles: a white face on a thick body of clay, all outlined in ink.</summary>
internal static class BigWord
{
    private const int Margin = 28;

    /// <summary>Draws a word; the caller frees the picture.</summary>
    /// <param name="extra">Adds more in the same layers, given the font and where the letters stand.</param>
    public static SKBitmap Draw(string word, float size, Func<SKFont, SKPoint, SKPath?>? extra = null)
    {
        using var face = Lettering.Open();
        using var font = new SKFont(face, size);
        float unit = size / 156; // the look was drawn at this size
        var start = new SKPoint(Margin * unit, Margin * unit + size * 0.82f);
        using var letters = font.GetTextPath(word, start);
        var bounds = letters.Bounds;
        var bitmap = new SKBitmap((int)(bounds.Right + Margin * unit), (int)(bounds.Bottom + (Margin + 16) * unit), SKColorType.Rgba8888, SKAlphaType.Premul);
        using var canvas = new SKCanvas(bitmap);
        var pen = new Pen(canvas);
        void Layer(float down, Action draw)
        {
            canvas.Save();
            canvas.Translate(0, down * unit);
            draw();
            canvas.Restore();
        }
        Layer(22, () => pen.Stroke(letters, Palette.Ink.Part(0.2), 24 * unit));
        Layer(16, () => pen.Stroke(letters, Palette.Ink, 24 * unit));
        Layer(12, () => pen.Stroke(letters, Palette.Clay, 15 * unit));
        Layer(8, () => pen.Stroke(letters, Palette.Clay, 15 * unit));
        pen.Stroke(letters, Palette.Ink, 17 * unit);
        pen.Fill(letters, SKColors.White, Palette.Hex(0xDDE8FA), bounds.Top + bounds.Height * 0.45f, bounds.Bottom);
        using var more = extra?.Invoke(font, start);
        if (more is null) return bitmap;
        pen.Stroke(more, Palette.Ink, 9 * unit);
        pen.Fill(more, Palette.Yolk);
        return bitmap;
    }
}
