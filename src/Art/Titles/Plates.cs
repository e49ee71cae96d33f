using Art.Skin;
using SkiaSharp;
using static Art.Skin.Palette;

namespace Art.Titles;

/// <summary>Plates of their own: the titles beyond the grades, with their name on them, and the grounds of some groups of missions.</summary>
internal static class Plates
{
    private const float TitleWidth = 248, TitleHeight = 48, GroupWidth = 248, GroupHeight = 56;

    [Makes("Plates", "Skin")]
    public static void Make(Output to)
    {
        foreach (var (place, lines) in new Wording("Spare Key", "Clé de secours", "Ersatzschlüssel", "Llave de repuesto").In(to)) Title(place, "key", lines[0]);
        Group(to, "days", 0xFFE3A1, 0xFFC463);
        Group(to, "company", 0xD5E7FF, 0xA3C7F7);
    }

    private static void Title(Output to, string name, string words) => to.Piece("title_" + name, TitleWidth, TitleHeight, default, 0, pen =>
    {
        using var plate = Pen.Oct(1, 1, TitleWidth - 2, TitleHeight - 2, 12);
        pen.Fill(plate, Hex(0x8657B4), Hex(0x2F3C9A), 0, TitleHeight);
        pen.Stroke(Pen.Oct(5, 5, TitleWidth - 10, TitleHeight - 10, 9), Yolk, 2.5f);
        pen.Stroke(plate, Ink, 2);
        foreach (float x in (float[])[24, TitleWidth - 24]) pen.Fill(Pen.Diamond(x, TitleHeight / 2, 7), Yolk);
        using var face = Lettering.Open();
        using var font = Lettering.Fitting(face, 27, TitleWidth - 76, words);
        using var path = font.GetTextPath(words, new SKPoint((TitleWidth - font.MeasureText(words)) / 2, TitleHeight / 2 + 9));
        pen.Stroke(path, Ink, 5);
        pen.Fill(path, SKColors.White);
    });

    private static void Group(Output to, string name, uint top, uint low) => to.Piece("group_" + name, GroupWidth, GroupHeight, default, 0, pen =>
    {
        using var plate = Pen.Oct(1, 1, GroupWidth - 2, GroupHeight - 2, 11);
        pen.Fill(plate, Hex(top), Hex(low), 0, GroupHeight);
        pen.Canvas.Save();
        pen.Canvas.ClipPath(plate, antialias: true);
        for (int i = 0; i < 3; i++) pen.Fill(Pen.Diamond(GroupWidth - 30 - 46 * i, GroupHeight / 2, 40 - 9 * i), SKColors.White.Part(0.3));
        pen.Canvas.Restore();
    });
}
