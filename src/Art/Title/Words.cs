using SkiaSharp;

namespace Art.Title;

/// <summary>What a battle ends with.</summary>
internal static class Words
{
    private const float Size = 208;

    // The same for all words, so that screens show none of them stretched.
    private const int Width = 960, Height = 300;

    [Makes("Words")]
    public static void Make(Output to)
    {
        (string Name, Wording Word)[] results =
        [
            ("victory", new("Victory!", "Victoire\u00A0!", "Sieg!", "¡Victoria!")), ("defeat", new("Beaten", "Défaite", "Geschlagen", "Derrota")),
            ("struck", new("Well struck!", "Bien tapé\u00A0!", "Gut getroffen!", "¡Buen golpe!")),
        ];
        foreach (var (name, word) in results)
        {
            foreach (var (place, lines) in word.In(to))
            {
                using var drawn = BigWord.Draw(lines[0], Size);
                using var picture = new SKBitmap(Width, Height, SKColorType.Rgba8888, SKAlphaType.Premul);
                using var canvas = new SKCanvas(picture);
                using var image = SKImage.FromBitmap(drawn);
                float scale = Math.Min(1, Math.Min((float)Width / drawn.Width, (float)Height / drawn.Height)), width = drawn.Width * scale, height = drawn.Height * scale;
                canvas.Clear(SKColors.Transparent);
                canvas.DrawImage(image, SKRect.Create((Width - width) / 2, (Height - height) / 2, width, height), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
                place.Picture(name, picture);
            }
        }
    }
}
