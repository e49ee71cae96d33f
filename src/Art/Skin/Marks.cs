using SkiaSharp;

namespace Art.Skin;

/// <summary>What shows on the battle map whose somebody is, and who is meant.</summary>
internal static class Marks
{
    public static void Make(Output to)
    {
        foreach (var (side, color) in new[] { ("player", 0x4F8DFFu), ("enemy", 0xE2553Au) })
        {
            to.Piece("team_" + side, 26, 26, default, 0, pen =>
            {
                using var rim = Pen.Diamond(13, 13, 12.2f);
                using var face = Pen.Diamond(13, 13, 10.6f);
                pen.Fill(rim, SKColors.White);
                pen.Stroke(rim, Palette.Ink, 1.2f);
                pen.Fill(face, Palette.Hex(color));
            });
        }
        foreach (var (name, color) in new[]
                 {
                     ("ink", Palette.Ink), ("cobalt", Palette.Cobalt), ("copper", Palette.Hex(0x2A9A74)), ("iron", Palette.Iron),
                     ("plum", Palette.Hex(0x8657B4)),
                 })
        {
            to.Piece("Marks/plate_" + name, 26, 26, new Rim(1, 1, 1, 1), 0, pen =>
            {
                using var face = Pen.Oct(0.5f, 0.5f, 25, 25, 7.5f);
                pen.Fill(face, color);
                pen.Stroke(face, SKColors.White, 2);
            });
        }
        foreach (var (name, color) in new[] { ("plain", SKColors.White), ("chosen", Palette.Yolk) })
        {
            to.Piece("Marks/turn_" + name, 64, 64, default, 0, pen =>
            {
                using var arrow = SKPath.ParseSvgPathData("M32 7L57 33H44V56H20V33H7z");
                pen.Fill(arrow, color);
                pen.Stroke(arrow, Palette.Ink, 5);
            });
        }
        for (int speed = 1; speed <= 3; speed++)
        {
            int arrows = speed;
            to.Piece($"Marks/speed_{speed}", 40, 24, default, 0, pen =>
            {
                for (int i = 0; i < arrows; i++)
                {
                    float x = 20 - 6 * arrows + 12 * i;
                    using var arrow = SKPath.ParseSvgPathData(FormattableString.Invariant($"M{x} 4L{x + 12} 12L{x} 20z"));
                    pen.Fill(arrow, Palette.Cobalt);
                }
            });
        }
        to.Piece("Marks/target", 64, 52, default, 0, static pen =>
        {
            using var arrow = SKPath.ParseSvgPathData("M6 6H58L32 46z");
            pen.Fill(arrow, Palette.Yolk);
            pen.Stroke(arrow, Palette.Ink, 6);
        });
        // The sign beside the battle's goal, for whoever the goal is about.
        to.Piece("Marks/chief", 32, 32, default, 0, static pen =>
        {
            pen.Stud(16, 16, 14.5f, Palette.Yolk, 2);
            Icons.Draw(pen, "target", 7, 7, 18, Palette.Ink);
        });
        // White, since the ring takes its side's colour.
        to.Piece("Marks/ring", 128, 128, default, 0, static pen =>
        {
            using var outer = Pen.Oct(4, 4, 120, 120, 36);
            using var inner = Pen.Oct(20, 20, 88, 88, 27);
            using var ring = outer.Op(inner, SKPathOp.Difference);
            pen.Fill(outer, SKColors.White.Part(0.2));
            pen.Fill(ring, SKColors.White);
        });
    }
}
