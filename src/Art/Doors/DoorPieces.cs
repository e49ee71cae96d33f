/*
 * Draws each door as two pieces of the same size, closed and open, the second named with "_open".
 * Both begin with Frame, which paints the wall and the step, and then lay their own parts over it.
 * Later strokes cover earlier ones, so the order of the calls is part of the picture.
 */
using Art.Skin;
using SkiaSharp;
using static Art.Skin.Palette;

namespace Art.Doors;

/// <summary>The doors that units open, each closed and open.</summary>
internal static class DoorPieces
{
    private const float Width = 118, Height = 166;

    private static readonly (string Name, uint Color, string Sign)[] Doors =
    [
        ("garden", 0x3FA873, "wind"), ("oven", 0xD9573A, "fire"), ("bedroom", 0x5B55B5, "dark"), ("stage", 0xD65B8C, "star"),
        ("pantry", 0xC98744, "cup"), ("strongroom", 0x6C7BA4, "lock"), ("trapdoor", 0x3A6BD0, "crown"),
    ];

    [Makes("Doors", "Skin")]
    public static void Make(Output to)
    {
        foreach (var (name, color, sign) in Doors)
        {
            to.Piece(name, Width, Height, default, 0, pen => Closed(pen, Hex(color), sign));
            to.Piece(name + "_open", Width, Height, default, 0, pen => Open(pen, Hex(color), sign));
        }
    }

    private static void Closed(Pen pen, SKColor color, string sign)
    {
        Frame(pen);
        // The same outline as the way in Open, so that the two pieces fit when one takes the
        // other's place. Change both together.
        using var leaf = Pen.Oct(17, 15, 84, 142, 18);
        pen.Fill(leaf, color.Lighter(0.22), color, 15, 157);
        // Three joints at 37, 58 and 79, each 2 wide, split the leaf of 84 into four boards of 21.
        // They come before the outline, which then lies over their ends.
        for (int i = 1; i < 4; i++) pen.Fill(Pen.Oct(17 + i * 21 - 1, 17, 2, 138, 0), Ink.Part(0.16));
        pen.Stroke(leaf, Ink, 2.5f);
        foreach (float y in new[] { 40f, 126f }) // hinges
        {
            using var hinge = Pen.Oct(15, y, 30, 9, 3);
            pen.Fill(hinge, Track);
            pen.Stroke(hinge, Ink, 1.5f);
        }
        using var plate = Pen.Diamond(59, 78, 27);
        pen.Fill(plate, Glaze);
        pen.Stroke(plate, Ink, 2);
        // The numbers go with the plate: 44 + 30 / 2 = 59 and 63 + 30 / 2 = 78 are its middle, so
        // move both together.
        Icons.Draw(pen, sign, 44, 63, 30, color);
        pen.Stud(90, 96, 6, Yolk);
    }

    private static void Open(Pen pen, SKColor color, string sign)
    {
        Frame(pen);
        using var way = Pen.Oct(17, 15, 84, 142, 18);
        pen.Fill(way, Hex(0xFFF6D8), Yolk, 15, 157);
        using (var shaft = SKPath.ParseSvgPathData("M42 157L60 15H86L101 60V157z")) pen.Fill(shaft, SKColors.White.Part(0.45));
        Icons.Draw(pen, sign, 56, 60, 36, color);
        pen.Stroke(way, Ink, 2.5f);
        // The leaf swung aside, seen nearly edge on: 18 wide instead of 84. Its free edge reaches
        // down to 165, past the way's 157, and so looks nearer. It is drawn last to cover the
        // way's left side.
        using var leaf = SKPath.ParseSvgPathData("M17 33L35 24V165L17 157z");
        pen.Fill(leaf, color.Lighter(0.1), color, 20, 165);
        pen.Stroke(leaf, Ink, 2.5f);
        pen.Stud(30, 98, 4, Yolk);
    }

    /// <summary>Tiles around the way through, and a step of clay below it.</summary>
    private static void Frame(Pen pen)
    {
        using SKPath wall = Pen.Oct(3, 2, 112, 160, 26), step = Pen.Oct(1, 152, 116, 13, 4);
        // The wall ends at 162 and the step begins at 152, so the step has to be painted after the
        // wall to lie in front of it.
        pen.Fill(wall, Glaze, Mist, 0, 160);
        pen.Stroke(wall, Ink, 2.5f);
        foreach (var (x, y) in new[] { (10f, 60f), (10f, 108f), (108f, 60f), (108f, 108f), (59f, 8.5f) }) pen.Stud(x, y, 4.5f, Cobalt, 1);
        pen.Fill(step, Clay);
        pen.Stroke(step, Ink, 2);
    }
}
