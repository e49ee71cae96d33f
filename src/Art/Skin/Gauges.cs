using SkiaSharp;

namespace Art.Skin;

/// <summary>Bars that fill: an ink frame over a track and its glaze.</summary>
internal static class Gauges
{
    private static readonly (string Name, uint Top, uint Bottom)[] Fills =
    [
        ("health", 0x6FDCA8, 0x27A077), ("half", 0xFFD86A, 0xF0A51E), ("low", 0xFF9A7C, 0xDF4A2E),
        ("jewel", 0x9CC8FF, 0x3F7FE6), ("experience", 0xFFE08A, 0xFFB72A),
        ("plain", 0xFFFFFF, 0xD3D8E6), // takes any colour
    ];

    public static void Make(Output to)
    {
        foreach (var (name, top, bottom) in Fills)
        {
            to.Piece("gauge_" + name, 4, 16, default, 0, pen =>
            {
                using var all = Pen.Oct(0, 0, 4, 16, 0);
                pen.Fill(all, Palette.Hex(top), Palette.Hex(bottom), 0, 16);
            });
        }
        foreach (int height in new[] { 14, 22 }) Frame(to, height);
    }

    // The frame lies above the glaze: ink outside the octagon hides the glaze's square ends.
    private static void Frame(Output to, float h)
    {
        float cut = h * 0.35f, border = cut + 4, w = border * 2 + 2;
        to.Piece($"gauge_{h}", w, h, default, border, pen =>
        {
            using var outer = Pen.Oct(0, 0, w, h, cut);
            using var inner = Pen.Oct(3, 3, w - 6, h - 6, Math.Max(1, cut - 2));
            using var ring = outer.Op(inner, SKPathOp.Difference);
            using var upper = Pen.Oct(3, 3, w - 6, (h - 6) * 0.32f, 0);
            using var gloss = inner.Op(upper, SKPathOp.Intersect);
            pen.Fill(gloss, SKColors.White.Part(0.35));
            pen.Fill(ring, Palette.Ink);
        });
        to.Piece($"track_{h}", w, h, default, border, pen =>
        {
            using var inner = Pen.Oct(1, 1, w - 2, h - 2, cut);
            pen.Fill(inner, Palette.Track);
        });
    }
}
