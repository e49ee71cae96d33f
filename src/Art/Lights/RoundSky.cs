/*
 * Makes skies that can repeat sideways. The strip beyond the shortened right side fades into the
 * left, so the last column runs on into the first. Each weather gets a picture and a material that
 * names it.
 */
using Art.Maps;
using Engine;
using SkiaSharp;

namespace Art.Lights;

/// <summary>Skies whose sides fit each other, since they drift.</summary>
internal static class RoundSky
{
    /// <summary>So many points of one side fade into the other.</summary>
    private const int Seam = 160;

    [Makes("Skies/Round", "Maps")]
    public static void Make(Output to)
    {
        foreach (var weather in new[] { Weather.Day, Weather.Snow }) Make(to, weather);
    }

    private static void Make(Output to, Weather weather)
    {
        using var sky = Skies.Draw(weather);
        using var round = new SKBitmap(sky.Width - Seam, sky.Height, SKColorType.Rgba8888, SKAlphaType.Opaque);
        // At x = 0 only the strip's first column shows, which in the drawn sky follows the last
        // column kept; from x = Seam on the sky is itself again.
        for (int y = 0; y < round.Height; y++)
            for (int x = 0; x < round.Width; x++) round.SetPixel(x, y, x < Seam ? Between(sky.GetPixel(x + round.Width, y), sky.GetPixel(x, y), x / (float)Seam) : sky.GetPixel(x, y));
        to.Picture(weather.Sky, round);
        var material = new Material(Shader.Find(Shader.Names.Sky)!);
        // Over 1, so the shortened picture repeats a little instead of being stretched.
        material.SetTextureScale("_MainTex", new(sky.Width / (float)round.Width, 1), default);
        to.Write(weather.Sky + ".material", MaterialFile.Write(material, ("_MainTex", "Skies/Round/" + weather.Sky)));
    }

    private static SKColor Between(SKColor from, SKColor to, float share)
    {
        return new(Mixed(from.Red, to.Red), Mixed(from.Green, to.Green), Mixed(from.Blue, to.Blue));

        byte Mixed(byte a, byte b) => (byte)(a + (b - a) * share);
    }
}
