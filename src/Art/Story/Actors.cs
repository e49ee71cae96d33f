/*
 * Draws each listed speaker found in the cast once per emotion, as a whole figure and as a
 * close-up of the head, both from one model. Feeling poses that model and Wear changes its face.
 * As Wear paints over the first tile, All builds a new model for each emotion.
 */
using Art.Figures;
using Art.Motion;
using Art.Portraits;
using SkiaSharp;

namespace Art.Story;

/// <summary>Those who have lines in the story, standing, in each of their emotions.</summary>
internal static class Actors
{
    private static readonly string[] Speakers = ["renn", "elspeth", "linya", "pell", "harken", "suzu", "orin", "sweeper", "clerk"];

    /// <summary>With the number of the painted face, and how head and chest go with it.</summary>
    private static readonly (string Name, int Face, Vector3 Head, Vector3 Chest)[] Emotions =
    [
        ("normal", 0, new(-4, 0, 3), default), ("joy", 3, new(-4, -5, 8), new(0, -3, 2)), ("anger", 4, new(-8, 5, 0), new(0, 6, 0)),
        ("sorrow", 5, new(4, 9, -5), new(0, 5, 0)), ("surprise", 6, new(0, -6, -3), new(0, -7, 0)), ("dry", 9, new(8, -3, -5), new(4, -3, 0)),
    ];

    [Makes("Story/Actors", "Figures", "Motion", "Portraits")]
    public static void All(Output to) => Cast.All.Where(static look => Speakers.Contains(look.Id)).AsParallel().ForAll(look =>
    {
        foreach (string name in Emotions.Select(static emotion => emotion.Name))
        {
            var model = Feeling(look, name);
            using var whole = Studio.Draw(model, 620, 640, new(V(0, .73f, 0), 1.52f, 4, 160));
            to.Picture($"{look.Id}_{name}", whole);
            using var close = Studio.Draw(model, 144, 144, PortraitMaker.Head(look.Tall, false));
            to.Picture($"{look.Id}_{name}_face", close);
        }
    });

    /// <summary>
    /// An unknown emotion throws nothing: Find then returns a default entry, which means face 0, a
    /// head that isn't turned and the plain stance. The head's turn replaces the stance's Look,
    /// while the chest's is added to what the stance has.
    /// </summary>
    public static Model Feeling(Look look, string emotion)
    {
        var (_, face, head, chest) = Array.Find(Emotions, known => known.Name == emotion);
        var stand = Clips.Stand(look);
        var model = Model.Of(look, Moves.Idle(stand with { Look = head, Chest = stand.Chest + chest }), 0);
        Wear(model.Face!, face);
        return model;
    }

    /// <summary>Paints one expression over the first, which is the one that a model shows.</summary>
    private static void Wear(SKBitmap faces, int number)
    {
        const int tile = FacePaint.Tile;
        // The canvas paints into the very bitmap that holds the tiles, so they are read from a
        // copy.
        using var all = SKImage.FromBitmap(faces.Copy());
        using var canvas = new SKCanvas(faces);
        // Tiles are numbered row by row: if Across were 4, face 5 would lie in column 1 of row 1,
        // both counted from 0.
        var from = SKRect.Create(number % FacePaint.Across * tile, number / FacePaint.Across * tile, tile, tile);
        canvas.DrawImage(all, from, SKRect.Create(tile, tile), new SKSamplingOptions(SKFilterMode.Nearest));
    }
}
