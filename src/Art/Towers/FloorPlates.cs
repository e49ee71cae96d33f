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
        Pair(to, "stairs", Hex(0xDCE7FB));
        Pair(to, "cellar", Hex(0xF1D9C2));
        Pair(to, "back", Hex(0xD3EBD9));
    }

    private static void Pair(Output to, string name, SKColor stone)
    {
        Plate(to, name + "_open", stone);
        Plate(to, name + "_shut", Shut);
    }

    private static void Plate(Output to, string name, SKColor stone) => to.Piece(name, Size, Size, default, Border, pen =>
    {
        using var plate = Pen.Oct(1, 1, Size - 2, Size - 2, 9);
        pen.Fill(plate, SKColors.White, stone, 0, Size);
        pen.Stroke(plate, Line, 2);
    });
}
