using Art.Maps;
using Art.Plans;
using SkiaSharp;

namespace Art.Portraits;

/// <summary>Battlefields as the player sees them before setting out: under their own sky, fading towards the words beside them.</summary>
internal static class MapPictures
{
    // As large as the screen that shows them while a quest loads.
    private const int Width = 1368, Height = 800, Corner = 34;

    // Those without a sky stand on cards and maps.
    private const int Small = 800, Low = 468;

    [Makes("MapPictures", "Maps", "Plans")]
    public static void All(Output to) => Grounds.All.AsParallel().ForAll(plan =>
    {
        var (tops, cliffs, things) = Diorama.Make(plan);
        var model = new Model(tops.Add(cliffs).Add(things));
        var view = View.Around(model, Width / (float)Height, 36, 45);
        using (var whole = Studio.Draw(model, Small, Low, view)) to.Picture("Alone/" + plan.Name, whole); // for the world's map
        using var scene = Studio.Draw(model, Width, Height, view with { High = view.High * 0.86f });
        using var picture = new SKBitmap(Width, Height, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var canvas = new SKCanvas(picture);
        canvas.Clear();
        using var frame = SKPath.ParseSvgPathData($"M0 0H{Width - Corner}L{Width} {Corner}V{Height - Corner}L{Width - Corner} {Height}H0z");
        canvas.ClipPath(frame, antialias: true);
        using var sky = new SKPaint
        {
            Shader = SKShader.CreateLinearGradient(new(0, 0), new(0, Height),
            [new(plan.Weather.SkyHigh | 0xff000000), new(plan.Weather.SkyLow | 0xff000000)], SKShaderTileMode.Clamp)
        };
        canvas.DrawRect(0, 0, Width, Height, sky);
        using var drawn = SKImage.FromBitmap(scene);
        canvas.DrawImage(drawn, Width * 0.06f, 0, new SKSamplingOptions(SKFilterMode.Nearest));
        using var fade = new SKPaint
        {
            BlendMode = SKBlendMode.DstIn, Shader = SKShader.CreateLinearGradient(new(0, 0), new(Width * 0.34f, 0),
            [SKColors.Transparent, SKColors.White], SKShaderTileMode.Clamp)
        };
        canvas.DrawRect(0, 0, Width, Height, fade);
        to.Picture(plan.Name, picture);
    });
}
