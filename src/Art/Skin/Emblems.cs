using SkiaSharp;

namespace Art.Skin;

/// <summary>Signs with colours of their own: elements, rarity, stars, money, badges, and the tiles behind portraits.</summary>
internal static class Emblems
{
    private const int Awakenings = 5; // in a group

    private static readonly (string Name, uint Fill, uint Sign)[] Elements =
    [
        ("fire", 0xEE6A48, 0xFFFFFF), ("water", 0x3F8BE8, 0xFFFFFF), ("wind", 0x35AD83, 0xFFFFFF), ("thunder", 0xFFC23A, 0x5A3A00),
        ("shine", 0xFFF6D2, 0xB9801A), ("dark", 0x8657B4, 0xFFFFFF), ("none", 0xC3CCDE, 0x1B2350),
    ];

    private static readonly SKColor Unlit = Palette.Hex(0xC9D3E8), Awake = Palette.Hex(0x35AD83);

    private static readonly (uint Top, uint Bottom)[] Grounds =
    [
        (0xD7DFEC, 0xB4C1D8), (0xC6ECD9, 0x86CFAE), (0xBCD9FB, 0x7DB0EE), (0xE0C8F4, 0xB48BDD), (0xFFE6A0, 0xFFC04A), (0xFFC9D6, 0xF98AA8),
    ];

    public static void Make(Output to)
    {
        foreach (string name in Elements.Select(static one => one.Name)) to.Piece("element_" + name, 32, 32, default, 0, pen => Element(pen, name, 16, 16, 14.5f));
        to.Piece("pip", 14, 14, default, 0, static pen => pen.Stud(7, 7, 5.9f, Palette.Yolk, 1.4f));
        to.Piece("pip_empty", 14, 14, default, 0, static pen => pen.Stud(7, 7, 5.9f, Unlit, 1.4f));
        for (int lit = 0; lit <= Awakenings; lit++) Awakened(to, lit);
        Star(to, "star", Palette.Yolk, Palette.Ink);
        Star(to, "star_empty", Palette.Hex(0xD6DFF0), Palette.Line);
        to.Piece("badge", 26, 26, new Rim(2, 2, 2, 2), 10, static pen =>
        {
            using var face = Pen.Oct(0, 0, 26, 26, 26 * 0.29f);
            pen.Fill(face, Palette.Iron);
            pen.Stroke(face, SKColors.White, 2.5f);
        });
        for (int i = 0; i < Grounds.Length; i++) Portrait(to, i + 1, Grounds[i].Top, Grounds[i].Bottom);
        Money(to);
    }

    /// <summary>Draws an element's sign around a place.</summary>
    public static void Element(Pen pen, string name, float x, float y, float radius)
    {
        var (_, fill, sign) = Array.Find(Elements, one => one.Name == name);
        float half = radius * 0.531f;
        pen.Stud(x, y, radius, Palette.Hex(fill), radius * 0.138f);
        Icons.Draw(pen, name == "none" ? "link" : name, x - half, y - half, 2 * half, Palette.Hex(sign));
    }

    private static void Awakened(Output to, int lit) => to.Piece($"awake_{lit}", 14 + 11 * (Awakenings - 1), 14, default, 0, pen =>
    {
        for (int i = 0; i < Awakenings; i++) pen.Stud(7 + 11 * i, 7, 5.2f, i < lit ? Awake : Unlit, 1.4f);
    });

    private static void Star(Output to, string name, SKColor fill, SKColor line) => to.Piece(name, 28, 28, default, 0, pen =>
    {
        using var path = Icons.Path("star");
        path.Transform(SKMatrix.CreateTranslation(2, 2.5f));
        pen.Fill(path, fill);
        pen.Stroke(path, line, 2);
    });

    // The tile under a head, and the outline over it. Both are used at many sizes, so they scale as a whole.
    private static void Portrait(Output to, int rarity, uint top, uint bottom)
    {
        const float size = 72, cut = size * 0.16f;
        to.Piece($"portrait_{rarity}", size, size, new Rim(0, 4, 0, 0), 0, pen =>
        {
            using var body = Pen.Oct(1, 5, size - 2, size - 2, cut);
            using var face = Pen.Oct(1, 1, size - 2, size - 2, cut);
            using var light = SKPath.ParseSvgPathData("M0 14L58 -43V-22L0 36z");
            pen.Fill(body, Palette.Clay);
            pen.Stroke(body, Palette.Ink, 2);
            pen.Fill(face, Palette.Hex(top), Palette.Hex(bottom), 0, size);
            pen.Canvas.Save();
            pen.Canvas.ClipPath(face, antialias: true);
            pen.Fill(light, SKColors.White.Part(0.35));
            pen.Canvas.Restore();
            pen.Stroke(face, Palette.Ink, 2);
        });
        if (rarity > 1) return;
        to.Piece("portrait_level", size, size, default, 0, static pen =>
        {
            using var face = Pen.Oct(1, 1, size - 2, size - 2, cut);
            using var strip = Pen.Oct(0, size * 0.74f, size, size, 0);
            using var low = face.Op(strip, SKPathOp.Intersect);
            pen.Fill(low, Palette.Ink.Part(0.82));
        });
        Rim(to, "portrait_line", Palette.Ink, 2);
        Rim(to, "portrait_chosen", Palette.Yolk, 4);
        Rim(to, "portrait_silver", Palette.Ink, 2, Palette.Hex(0xF4F7FF));
        Rim(to, "portrait_gold", Palette.Ink, 2, Palette.Yolk);

        static void Rim(Output to, string name, SKColor color, float width, SKColor? inner = null) => to.Piece(name, size, size, new Rim(1, 1, 1, 1), 0, pen =>
        {
            using var face = Pen.Oct(1, 1, size - 2, size - 2, cut);
            using var inside = Pen.Oct(3, 3, size - 6, size - 6, cut - 1);
            if (inner is { } second) pen.Stroke(inside, second, 3);
            pen.Stroke(face, color, width);
        });
    }

    private static void Money(Output to)
    {
        to.Piece("coin", 28, 28, default, 0, static pen =>
        {
            using var under = SKPath.ParseSvgPathData("M2 15a12 12 0 0124 0a12 12 0 01-24 0z");
            using var disc = SKPath.ParseSvgPathData("M2 13.5a12 12 0 0124 0a12 12 0 01-24 0z");
            pen.Fill(under, Palette.Hex(0xB96F12));
            using var middle = Pen.Oct(8.5f, 8, 11, 11, 3.2f);
            pen.Fill(disc, Palette.Hex(0xF7AD22));
            pen.Stroke(disc, Palette.Ink, 2);
            pen.Fill(middle, Palette.Hex(0xFFEFB8));
            pen.Stroke(middle, Palette.Hex(0xB9740C), 1.8f);
        });
        to.Piece("gem", 28, 28, default, 0, static pen =>
        {
            pen.Stud(14, 14, 12.5f, Palette.Hex(0xF58FB0), 2);
            foreach (var (facet, color) in new[]
                     {
                         ("M14 3.5L24 14H14z", 0xFFD0DFu), ("M14 3.5L4 14h10z", 0xFFB0C8u), ("M14 24.5L24 14H14z", 0xE0648Eu),
                     })
            {
                using var path = SKPath.ParseSvgPathData(facet);
                pen.Fill(path, Palette.Hex(color));
            }
            using var shine = SKPath.ParseSvgPathData("M8 8.5l3-3");
            pen.Stroke(shine, SKColors.White, 2.2f);
        });
        to.Piece("cup", 28, 28, default, 0, static pen =>
        {
            using var path = Icons.Path("cup");
            path.Transform(SKMatrix.CreateTranslation(2, 2));
            pen.Fill(path, Palette.Glaze);
            pen.Stroke(path, Palette.Ink, 2);
            using var band = Pen.Oct(4.6f, 13.5f, 13.8f, 3.4f, 0);
            pen.Fill(band, Palette.Cobalt);
        });
    }
}
