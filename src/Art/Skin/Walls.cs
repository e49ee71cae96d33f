using SkiaSharp;

namespace Art.Skin;

/// <summary>Pictures that fill the screen behind everything.</summary>
internal static class Walls
{
    private const int Width = 1334, Height = 750;

    public static void Make(Output to)
    {
        Full(to, "wall", 0x4A72D6, 0x2B45A0, static pen => Tiles(pen, 0.05));
        Full(to, "sky", 0x8FC6F2, 0xDFF0FB, static pen =>
        {
            foreach (var (x, y, length, size, strength) in new[]
                     {
                         (380, 150, 9, 20, 0.62), (690, 92, 7, 15, 0.5), (1010, 150, 10, 19, 0.6), (1170, 250, 7, 22, 0.55), (-40, 300, 9, 22, 0.5),
                     }) Cloud(pen, x, y, length, size, strength);
        });
    }

    private static void Full(Output to, string name, uint top, uint bottom, Action<Pen> draw)
    {
        using var bitmap = new SKBitmap(Width, Height, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var canvas = new SKCanvas(bitmap);
        var pen = new Pen(canvas);
        using var all = Pen.Oct(0, 0, Width, Height, 0);
        pen.Fill(all, Palette.Hex(top), Palette.Hex(bottom), 0, Height);
        draw(pen);
        to.Picture(name, bitmap);
    }

    public static void Tiles(Pen pen, double strength)
    {
        for (int y = 0; y < Height; y += 64)
        {
            for (int x = 0; x < Width; x += 64)
            {
                using var tile = Pen.Oct(x + 2, y + 2, 60, 60, 17);
                pen.Fill(tile, SKColors.White.Part(strength));
                using var dot = Pen.Diamond(x, y, 13);
                pen.Fill(dot, SKColors.White.Part(strength * 1.7));
            }
        }
    }

    // Rows of small tiles, each shorter than the one below.
    private static void Cloud(Pen pen, int left, int bottom, int length, int size, double strength)
    {
        var rows = new[] { (0.0, length), (0.6, length - 1.6), (length * 0.18, length * 0.56), (length * 0.3, length * 0.28) };
        for (int row = 0; row < rows.Length; row++)
        {
            var (start, count) = rows[row];
            for (int i = 0; i < Math.Round(count); i++)
            {
                double shade = (i * 7 + row * 11 + length) % 5 / 4.0;
                float x = left + (float)(Math.Round(start * 2) / 2 + i) * size;
                using var tile = Pen.Oct(x, bottom - row * size, size - 2, size - 2, size * 0.2f);
                pen.Fill(tile, SKColors.White.Part(strength * (0.7 + 0.3 * shade)));
            }
        }
    }
}
