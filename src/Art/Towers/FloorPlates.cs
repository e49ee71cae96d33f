using Art.Skin;
using SkiaSharp;
using static Art.Skin.Palette;

namespace Art.Towers;

/// <summary>What the floors of each tower are written on: one plate for those that are open, one for the others.</summary>
internal static class FloorPlates
{
    private const float Border = 30, Size = 2 * Border + 4;
    private static readonly SKColor Shut = Hex(0xC3CAD9);

    [Makes("Tower", "Skin")]
    public static void Make(Output to)
    {
        Pair(to, "stairs", Hex(0xDCE7FB), leadsDown: false);
        Pair(to, "cellar", Hex(0xF1D9C2), leadsDown: true);
        Pair(to, "back", Hex(0xD3EBD9), leadsDown: false);
    }

    private static void Pair(Output to, string name, SKColor stone, bool leadsDown)
    {
        Plate(to, name + "_open", stone, leadsDown);
        Plate(to, name + "_shut", Shut, leadsDown);
    }

    // Steps lie in the corner to which the way leads; the rest of the plate stretches.
    private static void Plate(Output to, string name, SKColor stone, bool leadsDown) => to.Piece(name, Size, Size, default, Border, pen =>
    {
        using var plate = Pen.Oct(1, 1, Size - 2, Size - 2, 9);
        pen.Fill(plate, SKColors.White, stone, 0, Size);
        pen.Canvas.Save();
        pen.Canvas.ClipPath(plate, antialias: true);
        for (int step = 0; step < 3; step++)
        {
            float height = 8 * (step + 1), left = Size - Border + 2 + 9 * step;
            using var riser = Pen.Oct(left, leadsDown ? 0 : Size - height, 12, height, 0);
            pen.Fill(riser, Ink.Part(0.1 + 0.04 * step));
        }
        pen.Canvas.Restore();
        pen.Stroke(plate, Line, 2);
    });
}
