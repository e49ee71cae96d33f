using Art.Skin;
using SkiaSharp;

namespace Art.Atlas;

/// <summary>The world from above: a mosaic of lands in the sea. Lands that nobody has mended yet are pale.</summary>
internal static class WorldMap
{
    private const int Across = 59, Down = 28, Size = 20, Gap = 2;
    private const uint Sea = 0x58b5e4, DeepSea = 0x4aa5da, Shore = 0xf3e9d0, Missing = 0xeef2fa;

    private readonly record struct Land(float X, float Y, float Radius, uint Even, uint Odd, bool Mended = false);

    private static readonly Land[] lands =
    [
        new(12, 18, 6.6f, 0x93d68b, 0x82ca7c, true),      // Aldina
        new(27, 9, 5.6f, 0xe8b860, 0xdcaa50, true),       // Belgard
        new(42, 18, 6.4f, 0x9a8fd0, 0x8a80c4, true),      // Dormhain
        new(22, 23, 3.6f, 0xf5a9c0, 0xee9ab4), new(31, 19, 3.8f, 0xffd565, 0xf8ca55), new(37, 6, 3.6f, 0xf2b24a, 0xe8a63e),
        new(8, 7, 4.2f, 0xb5dc7a, 0xa8d06c), new(53, 8, 3.4f, 0x7fd0b0, 0x70c4a4), new(52, 22, 4, 0xe8c890, 0xdebc80),
        new(18, 3.5f, 3.6f, 0xe6eefa, 0xd8e4f4),
    ];

    [Makes("WorldMap", "Skin")]
    public static void Make(Output to)
    {
        using var picture = new SKBitmap(Across * Size, Down * Size, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var canvas = new SKCanvas(picture);
        canvas.Clear(new SKColor(0xff3f93c8));
        using var paint = new SKPaint { IsAntialias = true };
        for (int y = 0; y < Down; y++)
        {
            for (int x = 0; x < Across; x++)
            {
                paint.Color = new SKColor(0xff000000 | ColorAt(x, y));
                canvas.DrawPath(Pen.Oct(x * Size + Gap / 2f, y * Size + Gap / 2f, Size - Gap, Size - Gap, 3), paint);
            }
        }
        to.Picture("world", picture);
    }

    private static uint ColorAt(int x, int y)
    {
        bool even = (x + y) % 2 == 0;
        foreach (var land in lands)
        {
            float wide = (x - land.X) * 0.86f, deep = y - land.Y;
            float beyond = MathF.Sqrt(wide * wide + deep * deep) - land.Radius + Rough(x, y);
            if (beyond > 0) continue;
            if (beyond > -1) return Shore;
            uint own = even ? land.Even : land.Odd;
            return land.Mended ? own : Mix(own, Missing, 0.62f);
        }
        return even ? Sea : DeepSea;
    }

    /// <summary>Frays the coasts; the same on every machine.</summary>
    private static float Rough(int x, int y) => ((x * 73856093 ^ y * 19349663) & 1023) / 1023f * 1.7f - 0.6f;

    private static uint Mix(uint a, uint b, float share)
    {
        uint Part(int shift) => (uint)((a >> shift & 255) * (1 - share) + (b >> shift & 255) * share) << shift;
        return Part(0) | Part(8) | Part(16);
    }
}
