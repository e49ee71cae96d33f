using SkiaSharp;

namespace Art.Maps;

/// <summary>What lies behind maps: two colors, and clouds built like stairs of small white tiles.</summary>
internal static class Skies
{
    private const int Width = 1334, Height = 750;

    /// <summary>The left lower corner of a cloud, the size of its tiles and its rows.</summary>
    private static readonly (int X, int Y, int Tile, int Rows)[] clouds =
        [(115, 210, 19, 4), (990, 110, 14, 3), (1180, 230, 20, 4), (95, 545, 20, 4), (1265, 450, 18, 4), (420, 80, 12, 3)];

    /// <summary>What corners of a picture are darkened by; white leaves it as it is.</summary>
    public static SKBitmap Corners()
    {
        const int width = Width / 4, height = Height / 4;
        var picture = new SKBitmap(width, height, SKColorType.Rgba8888, SKAlphaType.Opaque);
        using var canvas = new SKCanvas(picture);
        SKColor[] colors = [SKColors.White, SKColors.White, new(206, 204, 226)];
        using var shade = new SKPaint { Shader = SKShader.CreateRadialGradient(new(width / 2f, height / 2f), width * .62f, colors, [0, .62f, 1], SKShaderTileMode.Clamp) };
        canvas.DrawRect(0, 0, width, height, shade);
        return picture;
    }

    public static SKBitmap Draw(Weather weather)
    {
        var picture = new SKBitmap(Width, Height, SKColorType.Rgba8888, SKAlphaType.Opaque);
        using var canvas = new SKCanvas(picture);
        SKColor[] colors = [new(weather.SkyHigh | 0xff000000), new(weather.SkyLow | 0xff000000)];
        using var air = new SKPaint { Shader = SKShader.CreateLinearGradient(new(0, 0), new(0, Height), colors, SKShaderTileMode.Clamp) };
        canvas.DrawRect(0, 0, Width, Height, air);

        // Below ground there is nothing to build clouds from.
        if (weather == Weather.Below) return picture;
        using var tile = new SKPaint { Color = new(255, 255, 255, 132), IsAntialias = true };
        foreach (var (x, y, size, rows) in clouds)
        {
            for (int row = 0; row < rows; row++)
            {
                int half = rows - row + (row == 0 ? 2 : 0);
                for (int i = -half; i < half; i++)
                    canvas.DrawRoundRect(x + i * size + 1, y - row * size + 1, size - 2, size - 2, size * .2f, size * .2f, tile);
            }
        }
        return picture;
    }
}
