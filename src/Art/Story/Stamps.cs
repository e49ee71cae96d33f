using Art.Figures;
using Art.Portraits;
using SkiaSharp;

namespace Art.Story;

/// <summary>Pictures to post in chat: somebody pulls a face and says a word. They are numbered from 1.</summary>
internal static class Stamps
{
    private const int Side = 224;

    private static readonly (string Who, string Emotion, string Words)[] Table =
    [
        ("renn", "joy", "Hello!"), ("pell", "joy", "Thank you!"), ("elspeth", "anger", "Onward!"), ("linya", "dry", "Hm."),
        ("suzu", "surprise", "What?!"), ("renn", "sorrow", "Sorry…"), ("harken", "joy", "Well done!"), ("pell", "sorrow", "Help!"),
        ("orin", "dry", "As planned."), ("elspeth", "surprise", "Oh dear."), ("suzu", "joy", "Got it!"), ("linya", "normal", "Good night."),
    ];

    [Makes("Stamps", "Figures", "Motion", "Portraits")]
    public static void All(Output to) => Table.Index().AsParallel().ForAll(entry =>
    {
        var (who, emotion, words) = entry.Item;
        var look = Cast.All.Single(look => look.Id == who);
        using var picture = Studio.Draw(Actors.Feeling(look, emotion), Side, Side, new(V(0, .86f + .62f * (look.Tall - 1), 0), .86f, 6, 162));
        using var canvas = new SKCanvas(picture);
        using var face = Lettering.Open();
        using var font = new SKFont(face, 38);
        using var plate = new SKPaint { Color = new(0xFF1B2350), IsAntialias = true };
        using var ink = new SKPaint { Color = new(0xFFFFC53D), IsAntialias = true };
        canvas.DrawRoundRect(SKRect.Create(0, Side - 52, Side, 52), 16, 16, plate);
        canvas.DrawText(words, Side / 2f, Side - 14, SKTextAlign.Center, font, ink);
        to.Picture($"{entry.Index + 1}", picture);
        to.Write($"{entry.Index + 1}.sprite", "{ \"ppu\": 200 }\n");
    });
}
