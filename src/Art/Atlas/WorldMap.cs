/*
 * Paints the world map as tiles, once as a whole and once more from near for each mended land.
 * Make chooses the corner and the step of each picture; Draw walks over its tiles and asks ColorAt
 * what lies at each place. Pictures share one size, 59 * 20 by 28 * 20 = 1180 x 560 pixels, so a
 * smaller step means a closer view.
 */
using Art.Skin;
using SkiaSharp;

namespace Art.Atlas;

/// <summary>The world from above: a mosaic of lands in the sea. Lands that nobody has mended yet are pale.</summary>
internal static class WorldMap
{
    private const int Across = 59, Down = 28, Size = 20, Gap = 2;
    private const uint Sea = 0x58b5e4, DeepSea = 0x4aa5da, Shore = 0xf3e9d0, Missing = 0xeef2fa;

    /// <summary>
    /// Place and radius are in tiles of the whole map. The name is also the name of the near
    /// picture.
    /// </summary>
    private readonly record struct Land(float X, float Y, float Radius, uint Even, uint Odd, string Name = "")
    {
        /// <summary>The story goes there.</summary>
        public bool Mended => Name != "";
    }

    private static readonly Land[] lands =
    [
        new(12, 18, 6.6f, 0x93d68b, 0x82ca7c, "aldina"),
        new(27, 9, 5.6f, 0xe8b860, 0xdcaa50, "belgard"),
        new(42, 18, 6.4f, 0x9a8fd0, 0x8a80c4, "dormhain"),
        new(31, 19, 4.1f, 0xffd565, 0xf8ca55, "granford"),
        new(18, 4.5f, 4.4f, 0xe6eefa, 0xd8e4f4, "nordrein"),
        new(22, 23, 3.6f, 0xf5a9c0, 0xee9ab4), new(37, 6, 3.6f, 0xf2b24a, 0xe8a63e),
        new(8, 7, 4.2f, 0xb5dc7a, 0xa8d06c), new(53, 8, 3.4f, 0x7fd0b0, 0x70c4a4), new(52, 22, 4, 0xe8c890, 0xdebc80),
    ];

    [Makes("WorldMap", "Skin")]
    public static void Make(Output to)
    {
        Draw(to, "world", Vector2.Zero, 1);
        // From near, each tile turns out to be four.
        foreach (var land in lands.Where(static land => land.Mended))
            Draw(to, land.Name, new Vector2(land.X, land.Y) + new Vector2(0.25f) - new Vector2(Across, Down) / 4, 0.5f);
    }

    private static void Draw(Output to, string name, Vector2 corner, float step)
    {
        using var picture = new SKBitmap(Across * Size, Down * Size, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var canvas = new SKCanvas(picture);
        using var paint = new SKPaint { IsAntialias = true };
        for (int y = 0; y < Down; y++)
        {
            for (int x = 0; x < Across; x++)
            {
                uint color = ColorAt(corner + new Vector2(x, y) * step, (x + y) % 2 == 0, Rough(x, y) * step);
                // The whole square is painted darker first, and the smaller tile on top leaves its
                // edge as the joint. The colours carry no alpha, so it is added here.
                paint.Color = new SKColor(0xff000000 | Mix(color, 0, 0.14f));
                canvas.DrawRect(x * Size, y * Size, Size, Size, paint);
                paint.Color = new SKColor(0xff000000 | color);
                using var tile = Pen.Oct(x * Size + Gap / 2f, y * Size + Gap / 2f, Size - Gap, Size - Gap, 3);
                canvas.DrawPath(tile, paint);
            }
        }
        to.Picture(name, picture);
    }

    /// <summary>
    /// The first land in the list that reaches a place wins, so order matters where lands touch. A
    /// positive fray draws the coast in, a negative one pushes it out. At 6 tiles beside aldina's
    /// centre, 6 * 0.86 - 6.6 = -1.44: land without fray, but shore with a fray of 0.5, as -0.94 is
    /// above -1.
    /// </summary>
    private static uint ColorAt(Vector2 at, bool even, float fray)
    {
        foreach (var land in lands)
        {
            float wide = (at.X - land.X) * 0.86f, deep = at.Y - land.Y;
            float beyond = MathF.Sqrt(wide * wide + deep * deep) - land.Radius + fray;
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
        // Blends one channel and cuts off the fraction: 0xf5 and 0xee at 0.62 give 245 * 0.38 +
        // 238 * 0.62 = 240.
        uint Part(int shift) => (uint)((a >> shift & 255) * (1 - share) + (b >> shift & 255) * share) << shift;
        return Part(0) | Part(8) | Part(16);
    }
}
