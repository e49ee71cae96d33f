/*
 * Draws the home posters and a set of small framed faces, both from figures posed and rendered on
 * the spot. Make walks the poster table, then a list of names from the cast, then two looks of the
 * market. Poster and Face each get their figure from Shot at twice the size it is shown, and hand
 * a drawing to Output.Piece. A poster's figure is rendered once and reused for each wording.
 */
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

    /// <summary>
    /// Who has to be the Id of a look in Cast.All, since the lookup with First throws when none
    /// matches. Small is the yellow line above, Large the white ones below.
    /// </summary>
    private static readonly (string Name, uint Colour, string Who, Wording Small, Wording Large)[] Posters =
    [
        ("storm", 0xB9772A, "sabet", new("Now in the kiln", "Au four en ce moment", "Jetzt im Ofen", "Ahora en el horno"),
            new("Even storms|wait for her", "Même l’orage|attend son tour", "Sogar Stürme|warten auf sie", "Hasta la tormenta|la espera")),
        ("street", 0x2F86C8, "renn", new("Menders wanted", "On cherche des raccommodeurs", "Flicker gesucht", "Se buscan remendones"),
            new("How hard|can it be?", "Ça ne doit pas|être bien dur", "Wie schwer kann|das schon sein?", "¿Tan difícil|va a ser?")),
        ("festival", 0xC8582C, "wick", new("The Setters’ Week", "La Semaine des Carreleurs", "Die Setzerwoche", "La Semana de los Azulejeros"),
            new("Bunting up,|tools down", "Fanions en l’air,|outils par terre", "Wimpel rauf,|Werkzeug runter", "Banderines arriba,|herramientas abajo")),
        ("bargains", 0x6A4FB0, "harken", new("Traders in town", "Marchands de passage", "Händler in der Stadt", "Mercaderes de paso"),
            new("Bargains, while|they last", "Bonnes affaires,|tant qu’il y en a", "Schnäppchen,|solange sie reichen", "Gangas, hasta|que se acaben")),
        ("quarry", 0x4B63C6, "orin", new("Open every day", "Ouverte tous les jours", "Jeden Tag geöffnet", "Abierta todos los días"),
            new("The Humming|Quarry", "La carrière|qui fredonne", "Der summende|Steinbruch", "La cantera|que zumba")),
        ("errands", 0x238A72, "suzu", new("Expeditions", "Expéditions", "Expeditionen", "Expediciones"),
            new("Send them out,|put your feet up", "À eux la route,|à vous le fauteuil", "Schick sie los,|leg die Füße hoch", "Ellos, al camino;|tú, al sillón")),
    ];

    [Makes("Posters", "Skin", "Figures", "Motion", "Portraits", "Market")]
    public static void Make(Output to)
    {
        foreach (var (name, colour, who, small, large) in Posters) Poster(to, name, Hex(colour), who, small, large);
        // This list is separate from the table above: a new person on a poster gets no face
        // picture until the name is added here too.
        foreach (string who in (string[])["sabet", "renn", "harken", "orin", "suzu", "wick"]) Face(to, who, Cast.All.First(look => look.Id == who));
        Face(to, "bix", MarketPieces.Bix);
        Face(to, "nearly", MarketPieces.Nearly);
    }

    private static SKImage Shot(Look look, int side, float height, float reach)
    {
        // The middle follows the body's height: a look with Tall 1.1 is framed .062 higher than
        // one with Tall 1. Round 196 lies on the other side of 180 from View's usual 166, so the
        // figure is turned the other way.
        var view = new View(V(0, height + .62f * (look.Tall - 1), 0), reach, 6, 196);
        using var drawn = Studio.Draw(Model.Of(look, Moves.Idle(Clips.Stand(look)), 0, armed: false), side, side, view);
        // The bitmap ends with this method, while the image goes on to the caller, who has to
        // dispose of it.
        return SKImage.FromBitmap(drawn);
    }

    private static void Poster(Output to, string name, SKColor colour, string who, Wording small, Wording large)
    {
        using var figure = Shot(Cast.All.First(look => look.Id == who), 2 * Height, 0.74f, 1.08f);
        using var face = Lettering.Open();
        // The two wordings are paired by position, so both must yield the same places in the same
        // order; the place itself is taken from the small one.
        foreach (var (above, below) in small.In(to).Zip(large.In(to))) Print(above.To, above.Lines, below.Lines);

        // The drawing uses figure and face, which are disposed of when Poster returns, so it has
        // to run before then.
        void Print(Output to, string[] small, string[] large) => to.Piece(name, Width, Height, default, 0, pen =>
        {
            using var frame = Pen.Oct(1, 1, Width - 2, Height - 2, 20);
            pen.Fill(frame, colour.Lighter(0.18), colour, 0, Height);
            pen.Canvas.Save();
            pen.Canvas.ClipPath(frame, antialias: true);
            Walls.Tiles(pen, 0.06);
            pen.Fill(Pen.Diamond(Width - 170, Height / 2f, 230), SKColors.White.Part(0.24));
            // The figure fills a square from 410 to 750 and sits 4 lower than the poster's top, so
            // its last 4 rows fall outside the lower edge and no gap shows there.
            pen.Canvas.DrawImage(figure, SKRect.Create(Width - Height - 10, 4, Height, Height), new SKSamplingOptions(SKFilterMode.Linear));
            pen.Canvas.Restore();
            pen.Stroke(frame, Ink, 2);
            Words(small, 28, 104, Yolk);
            Words(large, 50, 172, SKColors.White);

            void Words(string[] lines, float size, float top, SKColor ink)
            {
                // Lines start at 40 and may be 760 - 340 - 20 = 400 wide, so they can reach 440,
                // which is 30 into the figure's square. That is why the words are drawn after the
                // figure.
                using var font = Lettering.Fitting(face, size, Width - Height - 20, lines);
                foreach (var (i, line) in lines.Index())
                {
                    // Baselines are 60 apart, which puts two large lines at 172 and 232.
                    using var path = font.GetTextPath(line, new SKPoint(40, top + 60 * i));
                    pen.Stroke(path, Ink, 6);
                    pen.Fill(path, ink);
                }
            }
        });
    }

    private static void Face(Output to, string who, Look look)
    {
        // A smaller reach than on the posters, .7 against 1.08, and a higher middle bring the
        // camera close to the head.
        using var head = Shot(look, 2 * FaceSide, 0.9f, 0.7f);
        to.Piece("face_" + who, FaceSide, FaceSide, default, 0, pen =>
        {
            using var frame = Pen.Oct(2, 2, FaceSide - 4, FaceSide - 4, 24);
            pen.Fill(frame, Glaze, Line, 0, FaceSide);
            pen.Canvas.Save();
            pen.Canvas.ClipPath(frame, antialias: true);
            pen.Canvas.DrawImage(head, SKRect.Create(FaceSide, FaceSide), new SKSamplingOptions(SKFilterMode.Linear));
            // Lifts the clip so that the frame's line keeps its full width over the edge of the
            // picture.
            pen.Canvas.Restore();
            pen.Stroke(frame, Ink, 3);
        });
    }
}
