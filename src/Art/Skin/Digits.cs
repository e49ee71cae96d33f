using SkiaSharp;

namespace Art.Skin;

/// <summary>Digits that rise from units: thick glazed tiles, so that they read over any ground.</summary>
internal static class Digits
{
    private const float Height = 58, Width = 43;

    private static readonly (string Name, uint Top, uint Bottom, uint Side)[] Kinds =
    [
        ("damage", 0xFFFFFF, 0xFFE3B8, 0xD98D60), ("heal", 0xF2FFF6, 0x86E6B4, 0x27916D), ("gems", 0xF4F9FF, 0x9CC8FF, 0x2F56C2),
    ];

    public static void Make(Output to)
    {
        using var face = Lettering.Open();
        using var font = new SKFont(face, Height);
        foreach (var kind in Kinds)
            foreach (char digit in "0123456789") Tile($"{kind.Name}_{digit}", digit.ToString(), Width, kind);
        Tile("billion", "bn", Width * 2, Kinds[0]);
        Tile("trillion", "tn", Width * 2, Kinds[0]);

        void Tile(string name, string text, float width, (string Name, uint Top, uint Bottom, uint Side) look)
        {
            using var path = font.GetTextPath(text, new SKPoint((width - font.MeasureText(text)) / 2, Height * 0.82f));
            to.Piece("Digits/" + name, width, Height, new Rim(6, 10, 6, 6), 0,
                pen => Draw(pen, path, Palette.Hex(look.Top), Palette.Hex(look.Bottom), Palette.Hex(look.Side)));
        }
    }

    private static void Draw(Pen pen, SKPath path, SKColor top, SKColor bottom, SKColor side)
    {
        foreach (float down in new[] { 4.5f, 3, 1.5f })
        {
            pen.Canvas.Save();
            pen.Canvas.Translate(0, down);
            if (down > 4) pen.Stroke(path, Palette.Ink, 8);
            pen.Stroke(path, side, 3.5f);
            pen.Canvas.Restore();
        }
        pen.Stroke(path, Palette.Ink, 5.5f);
        pen.Fill(path, top, bottom, path.Bounds.Top + path.Bounds.Height * 0.35f, path.Bounds.Bottom);
    }
}
