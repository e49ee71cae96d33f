using SkiaSharp;

namespace Engine.Window;

/// <summary>A painted glyph: its pixels, bottom row first, and where their lower left corner lies from its place on the line.</summary>
internal readonly record struct GlyphPicture(int Left, int Bottom, int Width, int Height, Color32[] Pixels);

/// <summary>Fills glyph outlines. The system's own text drawing is too bold at small sizes.</summary>
internal static class GlyphPainter
{
    // Edges are mixed without regard to how screens brighten, which makes thin stems look pale; this darkens them.
    private static readonly byte[] Cover = [.. Enumerable.Range(0, 256).Select(static i => (byte)MathF.Round(255 * MathF.Pow(i / 255f, 0.8f)))];

    private static readonly SKPaint Paint = new() { IsAntialias = true, Color = SKColors.White, StrokeJoin = SKStrokeJoin.Round };

    /// <param name="shift">Part of a pixel that the glyph stands further right.</param>
    /// <param name="line">Width of a line around it, in pixels outside its edge; 0 fills the glyph itself.</param>
    public static unsafe GlyphPicture Draw(Face face, int glyph, float size, float shift, float line)
    {
        using var path = face.Outline(glyph, size);
        if (path is null || path.IsEmpty) return new(0, 0, 0, 0, []);
        path.Transform(SKMatrix.CreateTranslation(shift, 0));
        var box = path.TightBounds;
        int left = (int)MathF.Floor(box.Left - line), top = (int)MathF.Floor(box.Top - line);
        int width = (int)MathF.Ceiling(box.Right + line) - left, height = (int)MathF.Ceiling(box.Bottom + line) - top;
        using var picture = new SKBitmap(new SKImageInfo(width, height, SKColorType.Alpha8, SKAlphaType.Premul));
        using (var canvas = new SKCanvas(picture))
        {
            canvas.Clear(SKColors.Transparent);
            canvas.Translate(-left, -top);
            Paint.Style = line > 0 ? SKPaintStyle.StrokeAndFill : SKPaintStyle.Fill;
            Paint.StrokeWidth = line * 2;
            canvas.DrawPath(path, Paint);
        }
        var pixels = new Color32[width * height];
        byte* from = (byte*)picture.GetPixels();
        for (int y = 0; y < height; y++)
        {
            byte* row = from + (height - 1 - y) * picture.RowBytes;
            for (int x = 0; x < width; x++)
            {
                byte cover = Cover[row[x]];
                pixels[y * width + x] = new(cover, cover, cover, cover);
            }
        }
        return new(left, -(top + height), width, height, pixels);
    }
}
