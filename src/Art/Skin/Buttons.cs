/*
 * Draws each button shape in each glaze as a named piece, such as button_yolk, with hover and down
 * pictures beside the resting one. Make picks the states and Draw paints them all with the same
 * steps; only sink, which shifts the face downwards, and light differ.
 */
using SkiaSharp;

namespace Art.Skin;

/// <summary>Glazed tiles to press: a face with a gloss line on a clay body. Pressed, the face sinks into the body.</summary>
internal static class Buttons
{
    private readonly record struct Glaze(string Name, uint Top, uint Bottom, uint Gloss);

    private readonly record struct Shape(string Name, float Height, float Cut, float Side);

    private static readonly Glaze[] Glazes =
    [
        new("yolk", 0xFFDA7A, 0xFFBD2E, 0xFFF0C4), new("cobalt", 0x4A76E0, 0x2C50B8, 0x8FB0F6),
        new("plain", 0xFFFFFF, 0xE9EEF8, 0xFFFFFF), new("danger", 0xF27A5C, 0xD94A2F, 0xFFB39C),
        new("good", 0x4CC49A, 0x27916D, 0xA5ECD0), new("disabled", 0xD5DBE8, 0xC3CCDE, 0xE6EAF3),
    ];

    private static readonly Shape[] Shapes = [new("button", 50, 10, 5), new("main", 66, 18, 7), new("small", 34, 7, 3)];

    public static void Make(Output to)
    {
        foreach (var shape in Shapes)
        {
            foreach (var glaze in Glazes)
            {
                string name = $"{shape.Name}_{glaze.Name}";
                Draw(to, name, shape, glaze, 0, 0);
                // A disabled button does not react, so it has only the resting picture.
                if (glaze.Name == "disabled") continue;
                Draw(to, name + "_hover", shape, glaze, -1, 0.25);
                // With a side of 5 the face sinks by 4 and starts at 1 + 4 = 5, level with the top
                // of the body.
                Draw(to, name + "_down", shape, glaze, shape.Side - 1, 0);
            }
        }
    }

    private static void Draw(Output to, string name, Shape shape, Glaze glaze, float sink, double light)
    {
        var (h, cut, side) = (shape.Height, shape.Cut, shape.Side);
        // Just wide enough for two borders and 6 between them: a cut of 10 gives a border of 16
        // and a width of 38.
        float border = cut + 6, w = border * 2 + 6;
        bool dull = glaze.Name == "disabled";
        to.Piece(name, w, h, new Rim(2, side + 5, 2, 2), border, pen =>
        {
            using var shadow = Pen.Oct(0, side + 4, w, h, cut);
            using var body = Pen.Oct(1, side, w - 2, h - 1, cut);
            using var face = Pen.Oct(1, 1 + sink, w - 2, h - 2, cut);
            pen.Fill(shadow, Palette.Ink.Part(0.18));
            pen.Fill(body, dull ? Palette.Slate : Palette.Clay);
            pen.Stroke(body, Palette.Ink, 2);
            pen.Line(cut + 2, w - cut - 2, h + side - 3.5f, dull ? Palette.DeepSlate : Palette.DeepClay, 2.5f);
            // The gradient's ends move with sink, so the face keeps its shading when pressed.
            pen.Fill(face, Palette.Hex(glaze.Top).Lighter(light), Palette.Hex(glaze.Bottom).Lighter(light), sink, h + sink);
            pen.Stroke(face, Palette.Ink, 2);
            pen.Line(cut + 3, w - cut - 3, 4 + sink, Palette.Hex(glaze.Gloss).Part(0.9), 3, round: true);
        });
    }
}
