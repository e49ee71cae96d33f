using System.Globalization;
using SkiaSharp;

namespace Art.Skin;

/// <summary>Room around a piece that its rectangle doesn't count, in canvas units.</summary>
internal readonly record struct Rim(float Left, float Bottom, float Right, float Top);

/// <summary>Writes drawn pieces at twice their size, with the borders at which they stretch.</summary>
internal static class Pieces
{
    private const int Density = 2;

    /// <summary>Draws a piece of a size; what lies in the rim, such as a shadow, reaches beyond the rectangle it is used for.</summary>
    public static void Piece(this Output to, string name, float width, float height, Rim rim, float border, Action<Pen> draw)
    {
        int across = (int)MathF.Ceiling((width + rim.Left + rim.Right) * Density);
        int down = (int)MathF.Ceiling((height + rim.Top + rim.Bottom) * Density);
        using var bitmap = new SKBitmap(across, down, SKColorType.Rgba8888, SKAlphaType.Premul);
        using (var canvas = new SKCanvas(bitmap))
        {
            canvas.Clear(SKColors.Transparent);
            canvas.Scale(Density);
            canvas.Translate(rim.Left, rim.Top);
            draw(new Pen(canvas));
        }
        to.Picture(name, bitmap);
        string facts = border > 0 ? $", \"border\": {Pixels(rim, border)}" : "";
        if (rim != default) facts += $", \"outside\": {Pixels(rim, 0)}";
        to.Write(name + ".sprite", $"{{ \"ppu\": {100 * Density}{facts} }}\n");
    }

    private static string Pixels(Rim rim, float more) => string.Create(CultureInfo.InvariantCulture,
        $"[{(rim.Left + more) * Density}, {(rim.Bottom + more) * Density}, {(rim.Right + more) * Density}, {(rim.Top + more) * Density}]");
}
