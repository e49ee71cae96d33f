/*
 * Paints one banner for each bill and each place that its wording yields for the output. A single
 * typeface is opened for the whole run and shared by all prints. Each print goes from back to
 * front: coloured octagon, clipped tile pattern and diamond, frame line, then the words.
 */
using Art.Skin;
using SkiaSharp;
using static Art.Skin.Palette;

namespace Art.Posters;

/// <summary>Small bills for chapters beside the story, which hang on the notice board one after the other.</summary>
internal static class ChapterBanners
{
    private const int Width = 524, Height = 200;

    private static readonly (string Name, uint Colour, Wording Words)[] Bills =
    [
        ("quarry", 0x4B63C6, new("The Humming|Quarry", "La carrière|qui fredonne", "Der summende|Steinbruch", "La cantera|que zumba")),
        ("bank", 0xD99A1C, new("The Bank|That Floats", "La banque|qui flotte", "Die Bank,|die schwimmt", "El banco|que flota")),
        ("post", 0xC2503F, new("The Dead|Letter Box", "Les lettres|mortes", "Der tote|Briefkasten", "El buzón de las|cartas perdidas")),
        ("ward", 0x238A72, new("The Sick|Room", "L’infirmerie", "Das|Krankenzimmer", "La enfermería")),
    ];

    [Makes("Banners/Chapters", "Skin")]
    public static void Make(Output to)
    {
        using var face = Lettering.Open();
        foreach (var (name, colour, words) in Bills)
            foreach (var (place, lines) in words.In(to)) Print(place, name, colour, lines);

        void Print(Output to, string name, uint colour, string[] words)
        {
            // The width leaves the left margin of 34 free on the right as well: 524 - 68 = 456.
            using var font = Lettering.Fitting(face, 54, Width - 68, words);
            using var picture = new SKBitmap(Width, Height);
            using var canvas = new SKCanvas(picture);
            canvas.Clear(SKColors.Transparent);
            var pen = new Pen(canvas);
            using var frame = Pen.Oct(2, 2, Width - 4, Height - 4, 22);
            pen.Fill(frame, Hex(colour).Lighter(0.16), Hex(colour), 0, Height);
            canvas.Save();
            canvas.ClipPath(frame, antialias: true);
            Walls.Tiles(pen, 0.06);
            pen.Fill(Pen.Diamond(Width - 60, Height / 2f, 110), SKColors.White.Part(0.22));
            // The clip ends before the frame is stroked, or the outer half of its line would be
            // cut away.
            canvas.Restore();
            pen.Stroke(frame, Ink, 4);
            foreach (var (i, line) in words.Index())
            {
                // Keeps the block centred for any number of lines: one has its baseline at 119,
                // two have theirs at 88 and 150.
                using var path = font.GetTextPath(line, new SKPoint(34, 150 - 31 * words.Length + 62 * i));
                // The fill comes second and covers the inner half of this stroke, leaving 4.5 of
                // ink around the letters.
                pen.Stroke(path, Ink, 9);
                pen.Fill(path, SKColors.White);
            }
            to.Picture(name, picture);
        }
    }
}
