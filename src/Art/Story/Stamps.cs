using Art.Figures;
using Art.Portraits;
using SkiaSharp;

namespace Art.Story;

/// <summary>Pictures to post in chat: somebody pulls a face and says a word. They are numbered from 1.</summary>
internal static class Stamps
{
    private const int Side = 224;

    private static readonly (string Who, string Emotion, Wording Words)[] Table =
    [
        ("renn", "joy", new("Hello!", "Salut\u00A0!", "Hallo!", "¡Hola!")),
        ("pell", "joy", new("Thank you!", "Merci\u00A0!", "Danke!", "¡Gracias!")),
        ("elspeth", "anger", new("Onward!", "En avant\u00A0!", "Vorwärts!", "¡Adelante!")),
        ("linya", "dry", new("Hm.", "Hum.", "Hm.", "Mmm.")),
        ("suzu", "surprise", new("What?!", "Quoi\u00A0?!", "Was?!", "¡¿Qué?!")),
        ("renn", "sorrow", new("Sorry…", "Pardon…", "Tut mir leid…", "Perdón…")),
        ("harken", "joy", new("Well done!", "Bien joué\u00A0!", "Gut gemacht!", "¡Bien hecho!")),
        ("pell", "sorrow", new("Help!", "À l’aide\u00A0!", "Hilfe!", "¡Ayuda!")),
        ("orin", "dry", new("As planned.", "Comme prévu.", "Wie geplant.", "Según el plan.")),
        ("elspeth", "surprise", new("Oh dear.", "Oh, mon Dieu.", "Ach je.", "Ay, señor.")),
        ("suzu", "joy", new("Got it!", "Compris\u00A0!", "Alles klar!", "¡Entendido!")),
        ("linya", "normal", new("Good night.", "Bonne nuit.", "Gute Nacht.", "Buenas noches.")),
    ];

    [Makes("Stamps", "Figures", "Motion", "Portraits")]
    public static void All(Output to) => Table.Index().AsParallel().ForAll(entry =>
    {
        var (who, emotion, words) = entry.Item;
        var look = Cast.All.Single(look => look.Id == who);
        using var drawn = Studio.Draw(Actors.Feeling(look, emotion), Side, Side, new(V(0, .86f + .62f * (look.Tall - 1), 0), .86f, 6, 162));
        using var face = Lettering.Open();
        using var plate = new SKPaint { Color = new(0xFF1B2350), IsAntialias = true };
        using var ink = new SKPaint { Color = new(0xFFFFC53D), IsAntialias = true };
        foreach (var (place, lines) in words.In(to))
        {
            using var picture = drawn.Copy();
            using var canvas = new SKCanvas(picture);
            using var font = Lettering.Fitting(face, 38, Side - 20, lines);
            canvas.DrawRoundRect(SKRect.Create(0, Side - 52, Side, 52), 16, 16, plate);
            canvas.DrawText(lines[0], Side / 2f, Side - 14, SKTextAlign.Center, font, ink);
            place.Picture($"{entry.Index + 1}", picture);
            place.Write($"{entry.Index + 1}.sprite", "{ \"ppu\": 200 }\n");
        }
    });
}
