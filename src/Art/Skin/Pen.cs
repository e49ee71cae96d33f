using SkiaSharp;

namespace Art.Skin;

/// <summary>Draws the few shapes of which everything is made: octagons, diamonds and lines.</summary>
internal sealed class Pen(SKCanvas canvas)
{
    public SKCanvas Canvas { get; } = canvas;

    /// <summary>A rectangle with its corners cut.</summary>
    public static SKPath Oct(float x, float y, float w, float h, float cut) => Polygon(
    [
        new(x + cut, y), new(x + w - cut, y), new(x + w, y + cut), new(x + w, y + h - cut),
        new(x + w - cut, y + h), new(x + cut, y + h), new(x, y + h - cut), new(x, y + cut),
    ]);

    public static SKPath Diamond(float x, float y, float radius) =>
        Polygon([new(x, y - radius), new(x + radius, y), new(x, y + radius), new(x - radius, y)]);

    private static SKPath Polygon(ReadOnlySpan<SKPoint> corners)
    {
        using var builder = new SKPathBuilder();
        builder.AddPoly(corners, true);
        return builder.Detach();
    }

    public void Fill(SKPath path, SKColor color)
    {
        using var paint = new SKPaint { Color = color, IsAntialias = true };
        Canvas.DrawPath(path, paint);
    }

    /// <summary>Fills from one colour above to another below.</summary>
    public void Fill(SKPath path, SKColor top, SKColor bottom, float from, float to)
    {
        using var shader = SKShader.CreateLinearGradient(new(0, from), new(0, to), [top, bottom], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = shader, IsAntialias = true };
        Canvas.DrawPath(path, paint);
    }

    public void Stroke(SKPath path, SKColor color, float width)
    {
        using var paint = new SKPaint
        {
            Color = color, IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = width, StrokeJoin = SKStrokeJoin.Round,
        };
        Canvas.DrawPath(path, paint);
    }

    public void Line(float x1, float x2, float y, SKColor color, float width, bool round = false)
    {
        using var paint = new SKPaint
        {
            Color = color, IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = width,
            StrokeCap = round ? SKStrokeCap.Round : SKStrokeCap.Butt,
        };
        Canvas.DrawLine(x1, y, x2, y, paint);
    }

    public void Stud(float x, float y, float radius, SKColor color, float outline = 1.5f)
    {
        using var path = Diamond(x, y, radius);
        Fill(path, color);
        Stroke(path, Palette.Ink, outline);
    }
}
