using SkiaSharp;

namespace Art.Skin;

/// <summary>Plates that hold other things.</summary>
internal static class Frames
{
    public static void Make(Output to)
    {
        Slab(to, "window", 18, 7, 0xF1F4F8, inner: true);
        Slab(to, "card", 11, 4, 0xF4F6FA, inner: false);
        Plate(to, "flat", 10, Palette.Glaze, Palette.Line);
        Plate(to, "inset", 8, Palette.Mist, null);
        Plate(to, "row", 12, SKColors.White, Palette.Line);
        Plate(to, "bar", 3, SKColors.White, null);
        Chosen(to);
        Plate(to, "tinted", 11, SKColors.White, Palette.Ink);
        Dark(to, "dark", 0.86);
        Dark(to, "dark_light", 0.55);
        Title(to, "title", 0x4169D2, 0x2A4BB0);
        Title(to, "title_iron", 0xF0755A, 0xC9442B);
        Title(to, "title_slate", 0x8793B4, 0x626E92);
        Bubble(to);
    }

    private static void Slab(Output to, string name, float cut, float side, uint bottom, bool inner)
    {
        float border = cut + 8, size = border * 2 + 6;
        to.Piece(name, size, size, new Rim(3, side + 7, 3, 3), border, pen =>
        {
            using var shadow = Pen.Oct(0, side + 6, size, size, cut);
            using var body = Pen.Oct(1, side, size - 2, size - 1, cut);
            using var face = Pen.Oct(1, 1, size - 2, size - 2, cut);
            pen.Fill(shadow, Palette.Ink.Part(0.2));
            pen.Fill(body, Palette.Clay);
            pen.Stroke(body, Palette.Ink, 2);
            pen.Line(cut + 2, size - cut - 2, size + side - 3.5f, Palette.DeepClay, 2.5f);
            // The whole gradient lies in the part that stretches: high windows shade evenly.
            pen.Fill(face, Palette.Hex(0xFFFEFA), Palette.Hex(bottom), border, size - border);
            pen.Stroke(face, Palette.Ink, 2);
            if (!inner) return;
            using var line = Pen.Oct(7, 7, size - 14, size - 14, cut - 3);
            pen.Stroke(line, Palette.Cobalt.Part(0.38), 1.5f);
            foreach (float x in new[] { 5, size - 5 })
                foreach (float y in new[] { 5, size - 5 }) pen.Stud(x, y, 6.5f, Palette.Yolk);
        });
    }

    private static void Plate(Output to, string name, float cut, SKColor color, SKColor? line)
    {
        float border = cut + 4, size = border * 2 + 4;
        to.Piece(name, size, size, default, border, pen =>
        {
            using var face = Pen.Oct(1, 1, size - 2, size - 2, cut);
            pen.Fill(face, color);
            if (line is { } edge) pen.Stroke(face, edge, 1.5f);
        });
    }

    private static void Chosen(Output to)
    {
        const float cut = 12, border = cut + 4, size = border * 2 + 4;
        to.Piece("row_chosen", size, size, new Rim(0, 4, 0, 0), border, static pen =>
        {
            using var body = Pen.Oct(1, 4, size - 2, size - 2, cut);
            using var face = Pen.Oct(1, 1, size - 2, size - 2, cut);
            pen.Fill(body, Palette.Clay);
            pen.Stroke(body, Palette.Ink, 2);
            pen.Fill(face, Palette.Hex(0xFFFEFA), Palette.Hex(0xE4EDFF), border, size - border);
            pen.Stroke(face, Palette.Cobalt, 4);
        });
    }

    private static void Dark(Output to, string name, double strength)
    {
        const float cut = 9, border = cut + 6, size = border * 2 + 4;
        to.Piece(name, size, size, default, border, pen =>
        {
            using var face = Pen.Oct(0, 0, size, size, cut);
            using var line = Pen.Oct(3, 3, size - 6, size - 6, cut - 2);
            pen.Fill(face, Palette.Ink.Part(strength));
            pen.Stroke(line, Palette.Hex(0x9FB6EE).Part(0.45), 1);
        });
    }

    private static void Title(Output to, string name, uint top, uint bottom)
    {
        const float cut = 10, border = cut + 6, w = border * 2 + 4, h = 50;
        to.Piece(name, w, h, new Rim(8, 5, 8, 0), border, pen =>
        {
            using var shadow = Pen.Oct(0, 4, w, h, cut);
            using var face = Pen.Oct(1, 1, w - 2, h - 2, cut);
            using var line = Pen.Oct(5, 5, w - 10, h - 10, cut - 3);
            pen.Fill(shadow, Palette.Ink.Part(0.25));
            pen.Fill(face, Palette.Hex(top), Palette.Hex(bottom), 0, h);
            pen.Stroke(face, Palette.Ink, 2);
            pen.Stroke(line, SKColors.White.Part(0.5), 1.2f);
            pen.Stud(1, h / 2, 6.5f, Palette.Yolk);
            pen.Stud(w - 1, h / 2, 6.5f, Palette.Yolk);
        });
    }

    private static void Bubble(Output to)
    {
        const float cut = 14, border = cut + 4, size = border * 2 + 4;
        to.Piece("bubble", size, size, new Rim(0, 6, 0, 0), border, static pen =>
        {
            using var shadow = Pen.Oct(0, 6, size, size, cut);
            using var face = Pen.Oct(1, 1, size - 2, size - 2, cut);
            pen.Fill(shadow, Palette.Ink.Part(0.18));
            pen.Fill(face, Palette.Hex(0xFFFEFA));
            pen.Stroke(face, Palette.Ink, 2);
        });
        to.Piece("bubble_tail", 24, 24, default, 0, static pen =>
        {
            using var tail = SKPath.ParseSvgPathData("M23 2L1 17L23 23");
            pen.Fill(tail, Palette.Hex(0xFFFEFA));
            pen.Stroke(tail, Palette.Ink, 2);
        });
    }
}
