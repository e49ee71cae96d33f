/*
 * Draws guild flags, league badges with their backgrounds, and two building pictures, each handed
 * to Output as a named piece with a drawing callback. Outlines are SVG path texts that Shape fills
 * with a vertical gradient and outlines in ink. Within a callback the order of calls is the order
 * of layers, so later shapes cover earlier ones. The tables at the top drive the flags and badges;
 * a new row gives a new piece.
 */
using SkiaSharp;

namespace Art.Skin;

/// <summary>What guilds hang out, and pictures of what they build.</summary>
internal static class Banners
{
    /// <summary>
    /// Name goes into the name of the piece and Sign picks the icon; they may differ, as trowel
    /// shows a sword.
    /// </summary>
    private static readonly (string Name, string Sign, uint Top, uint Bottom)[] All =
    [
        ("trowel", "sword", 0x4A76E0, 0x2C50B8), ("bell", "thunder", 0xF0A51E, 0xC97812), ("kite", "wind", 0x4CC49A, 0x27916D),
        ("kiln", "kiln", 0xF27A5C, 0xD94A2F), ("cup", "cup", 0x62C0EA, 0x3F8BE8), ("book", "book", 0x9A6FC8, 0x6E43A0),
        ("heart", "heart", 0xF9A0BC, 0xE0648E), ("crown", "crown", 0x3A4478, 0x1B2350), ("tower", "tower", 0xD98D60, 0xA9603C),
        ("star", "star", 0xB03A5A, 0x7A1F3E),
    ];

    // Clay, glaze and gold leaf.
    private static readonly (uint Top, uint Bottom)[] Leagues = [(0xE9B48F, 0xC98257), (0x8FD6EE, 0x4FA3D9), (0xFFDD7C, 0xF3B02A)];

    public static void Make(Output to)
    {
        foreach (var (name, sign, top, bottom) in All)
        {
            to.Piece("Guild/ge_" + name, 96, 96, default, 0, pen =>
            {
                Shape(pen, "M16 10h64v64L48 92 16 74z", top, bottom);
                using var hem = SKPath.ParseSvgPathData("M22 18h52v52L48 85 22 70z");
                pen.Stroke(hem, SKColors.White.Part(0.55), 1.5f);
                // Painted after the cloth, so that the bar from y 5 to 13 covers the cloth's upper
                // edge at 10.
                Shape(pen, "M8 5h80v8H8z", 0xFFDA7A, 0xFFBD2E);
                Icons.Draw(pen, sign, 28, 27, 40, Palette.Glaze);
            });
        }
        // The index starts at 0 but the names at 1, so the order of Leagues decides which colours
        // class_1 gets.
        foreach (var (i, (top, bottom)) in Leagues.Index())
        {
            to.Piece($"Guild/class_{i + 1}", 96, 96, default, 0, pen =>
            {
                // The two ribbon ends come first, so the badge hides their tops.
                Shape(pen, "M22 52h20v38L32 82l-10 8zM54 52h20v38l-10-8-10 8z", 0x4A76E0, 0x2C50B8);
                // Twenty corners alternate between 37 and 31 from the middle, giving ten teeth;
                // the first lies at 48 3, straight above the middle.
                Shape(pen, $"M{string.Join('L', Enumerable.Range(0, 20).Select(static corner => Around(48, 40, corner % 2 == 0 ? 37 : 31, corner / 20f)))}z", top, bottom);
                pen.Stud(48, 40, 19, Palette.Glaze, 2);
                // Draws one stud more than the index, 11 apart and centred on 48: the third league
                // has them at 37, 48 and 59.
                for (int star = 0; star <= i; star++) pen.Stud(48 + 11 * (star - i / 2f), 40, 5, Palette.Hex(bottom), 1.5f);
            });
            to.Piece($"Guild/classbg_{i + 1}", 96, 64, default, 0, pen =>
            {
                Shape(pen, "M12 4h72q8 0 8 8v40q0 8-8 8H12q-8 0-8-8V12q0-8 8-8z", top, bottom);
            });
        }
        to.Piece("Guild/gf_yard", 160, 130, default, 0, static pen =>
        {
            Shape(pen, "M6 112h148v12H6z", 0x93D68B, 0x85CB80);
            Shape(pen, "M108 30h32v82h-32z", 0xFDFCF6, 0xE3EBF8);
            Shape(pen, "M102 34l22-30 22 30z", 0xF27A5C, 0xD94A2F);
            Shape(pen, "M20 62h92v50H20z", 0xFDFCF6, 0xE3EBF8);
            Shape(pen, "M10 66l22-38h68l22 38z", 0x4A76E0, 0x2C50B8);
            Shape(pen, "M54 112V88l6-8h12l6 8v24z", 0xD98D60, 0xA9603C);
            foreach (var (x, y) in new[] { (36, 86), (96, 86), (126, 52), (66, 47) }) pen.Stud(x, y, 8, Palette.Yolk, 2);
        });
        to.Piece("Guild/gf_stall", 160, 130, default, 0, static pen =>
        {
            Shape(pen, "M6 112h148v12H6z", 0x93D68B, 0x85CB80);
            Shape(pen, "M28 44h7v50h-7zM125 44h7v50h-7z", 0xD98D60, 0xA9603C);
            foreach (var (x, color) in new[] { (54, 0xF58FB0u), (80, 0xFFC53Du), (106, 0x62C0EAu) }) pen.Stud(x, 76, 11, Palette.Hex(color), 2);
            // Comes after the three studs, so it covers whatever of them reaches below y 86.
            Shape(pen, "M22 86h116v26H22z", 0xD98D60, 0xA9603C);
            // Each strip is 18 wide at the top and 22 at the bottom, so the awning spreads from
            // 26–134 to 14–146, evenly around 80.
            for (int i = 0; i < 6; i++)
                Shape(pen, $"M{26 + i * 18} 12h18L{36 + i * 22} 44l-11 10-11-10z", i % 2 == 0 ? 0xF27A5Cu : 0xFDFCF6u, i % 2 == 0 ? 0xD94A2Fu : 0xE3EBF8u);
        });
    }

    /// <summary>
    /// A point on a circle as path text; turn counts full turns clockwise from the top, as y grows
    /// downwards. The invariant format keeps a decimal point in every locale, since a comma would
    /// split the number in the path.
    /// </summary>
    private static string Around(float x, float y, float far, float turn) =>
        FormattableString.Invariant($"{x + far * MathF.Sin(turn * MathF.Tau):0.#} {y - far * MathF.Cos(turn * MathF.Tau):0.#}");

    private static void Shape(Pen pen, string outline, uint top, uint bottom)
    {
        using var path = SKPath.ParseSvgPathData(outline);
        // The gradient spans the shape's own bounds, so each shape runs through both colours
        // whatever its height.
        pen.Fill(path, Palette.Hex(top), Palette.Hex(bottom), path.Bounds.Top, path.Bounds.Bottom);
        pen.Stroke(path, Palette.Ink, 2.5f);
    }
}
