using Art.Figures;
using Art.Market;
using Art.Motion;
using Art.Portraits;
using Art.Skin;
using SkiaSharp;
using static Art.Skin.Palette;

namespace Art.Posters;

/// <summary>The posters that greet a player at home, and the faces that look over its doors.</summary>
internal static class PosterMaker
{
    private const int Width = 760, Height = 340, FaceSide = 96;

    private static readonly (string Name, uint Colour, string Who, string Small, string[] Large)[] Posters =
    [
        ("roses", 0xD9557A, "elspeth", "Now in the kiln", ["Forty duels,", "forty apologies"]),
        ("street", 0x2F86C8, "renn", "Menders wanted", ["How hard", "can it be?"]),
        ("festival", 0xE0A21B, "wick", "The Setters’ Week", ["Bunting up,", "tools down"]),
        ("bargains", 0x6A4FB0, "harken", "Traders in town", ["Bargains, while", "they last"]),
        ("quarry", 0x4B63C6, "orin", "Open every day", ["The Humming", "Quarry"]),
        ("errands", 0x238A72, "suzu", "Expeditions", ["Send them out,", "put your feet up"]),
    ];

    [Makes("Posters", "Skin", "Figures", "Motion", "Portraits", "Market")]
    public static void Make(Output to)
    {
        foreach (var (name, colour, who, small, large) in Posters) Poster(to, name, Hex(colour), who, small, large);
        foreach (string who in (string[])["elspeth", "renn", "harken", "orin", "suzu", "wick"]) Face(to, who, Cast.All.First(look => look.Id == who));
        Face(to, "bix", MarketPieces.Bix);
        Face(to, "nearly", MarketPieces.Nearly);
    }

    private static SKImage Shot(Look look, int side, float height, float reach)
    {
        var view = new View(V(0, height + .62f * (look.Tall - 1), 0), reach, 6, 196);
        using var drawn = Studio.Draw(Model.Of(look, Moves.Idle(Clips.Stand(look)), 0, armed: false), side, side, view);
        return SKImage.FromBitmap(drawn);
    }

    private static void Poster(Output to, string name, SKColor colour, string who, string small, string[] large)
    {
        using var figure = Shot(Cast.All.First(look => look.Id == who), 2 * Height, 0.74f, 1.08f);
        using var face = Lettering.Open();
        to.Piece(name, Width, Height, default, 0, pen =>
        {
            using var frame = Pen.Oct(1, 1, Width - 2, Height - 2, 20);
            pen.Fill(frame, colour.Lighter(0.18), colour, 0, Height);
            pen.Canvas.Save();
            pen.Canvas.ClipPath(frame, antialias: true);
            Walls.Tiles(pen, 0.06);
            pen.Fill(Pen.Diamond(Width - 170, Height / 2f, 230), SKColors.White.Part(0.24));
            pen.Canvas.DrawImage(figure, SKRect.Create(Width - Height - 10, 4, Height, Height), new SKSamplingOptions(SKFilterMode.Linear));
            pen.Canvas.Restore();
            pen.Stroke(frame, Ink, 2);
            Words(small, 28, 104, Yolk);
            foreach (var (i, line) in large.Index()) Words(line, 50, 172 + 60 * i, SKColors.White);

            void Words(string text, float size, float line, SKColor ink)
            {
                using var font = new SKFont(face, size);
                using var path = font.GetTextPath(text, new SKPoint(40, line));
                pen.Stroke(path, Ink, 6);
                pen.Fill(path, ink);
            }
        });
    }

    private static void Face(Output to, string who, Look look)
    {
        using var head = Shot(look, 2 * FaceSide, 0.9f, 0.7f);
        to.Piece("face_" + who, FaceSide, FaceSide, default, 0, pen =>
        {
            using var frame = Pen.Oct(2, 2, FaceSide - 4, FaceSide - 4, 24);
            pen.Fill(frame, Glaze, Line, 0, FaceSide);
            pen.Canvas.Save();
            pen.Canvas.ClipPath(frame, antialias: true);
            pen.Canvas.DrawImage(head, SKRect.Create(FaceSide, FaceSide), new SKSamplingOptions(SKFilterMode.Linear));
            pen.Canvas.Restore();
            pen.Stroke(frame, Ink, 3);
        });
    }
}
