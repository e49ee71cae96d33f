using SkiaSharp;

namespace Engine.Window;

/// <summary>Many pictures on one, small and with their names, so that all can be judged at a glance.</summary>
public static class ContactSheet
{
    private const int Across = 8, Width = 300, Gap = 8, Caption = 20, Quality = 80;

    /// <param name="pictures">Files of one shape, each with what is written below it.</param>
    public static void Save(IReadOnlyList<(string Name, string File)> pictures, string file)
    {
        int height = Width * Viewport.Height / Viewport.Width, rows = (pictures.Count + Across - 1) / Across;
        using var sheet = new SKBitmap(Across * (Width + Gap) + Gap, rows * (height + Caption + Gap) + Gap);
        using var canvas = new SKCanvas(sheet);
        using var paint = new SKPaint { Color = SKColors.White, IsAntialias = true };
        using var font = new SKFont(SKTypeface.Default, 13);
        canvas.Clear(new SKColor(0x1B, 0x23, 0x50));
        for (int i = 0; i < pictures.Count; i++)
        {
            float x = Gap + i % Across * (Width + Gap), y = Gap + i / Across * (height + Caption + Gap);
            using var picture = SKImage.FromEncodedData(pictures[i].File);
            canvas.DrawImage(picture, SKRect.Create(x, y, Width, height), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear), paint);
            canvas.DrawText(pictures[i].Name, x + 2, y + height + 14, SKTextAlign.Left, font, paint);
        }
        canvas.Flush();
        using var stream = File.Create(file);
        sheet.Encode(stream, SKEncodedImageFormat.Jpeg, Quality);
    }
}
