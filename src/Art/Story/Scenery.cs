using Art.Maps;
using Art.Plans;
using Art.Portraits;
using SkiaSharp;

namespace Art.Story;

/// <summary>
/// The story's battlefields under their skies. Behind actors they are out of focus, and small, since softness needs no pixels. What is looked at itself is sharp:
/// the film's lands from afar, and where hunts lead.
/// </summary>
internal static class Scenery
{
    private const int Width = 2000, Height = 1124, Smaller = 3;

    private static readonly string[] Filmed = ["qe_st_01_01", "qe_st_01_03", "qe_st_03_03"], Hunted = ["meadow", "river_bridge", "crypt", "snowy_pass"];

    // Spare grounds on which later parts of the story play.
    private static readonly string[] Borrowed = [.. Hunted, "keep_courtyard"];

    [Makes("Story/Places", "Maps", "Plans", "Portraits")]
    public static void All(Output to) => Grounds.All.Where(static plan => plan.Name.StartsWith("qe_st_", StringComparison.Ordinal) || Borrowed.Contains(plan.Name)).AsParallel().ForAll(plan =>
    {
        var (tops, cliffs, things) = Diorama.Make(plan);
        var model = new Model(tops.Add(cliffs).Add(things));
        var near = View.Around(model, Width / (float)Height, 20, 24);
        near = near with { High = near.High * 0.58f, Middle = near.Middle + V(0, near.High * 0.2f, 0) };
        using var soft = Soft(plan.Weather, model, near);
        to.Picture(plan.Name, soft);
        if (Hunted.Contains(plan.Name)) Keep("_clear", near);
        var far = View.Around(model, Width / (float)Height, 30, 45);
        if (Filmed.Contains(plan.Name)) Keep("_far", far with { High = far.High * 1.15f });

        void Keep(string kind, View view)
        {
            using var sharp = Sharp(plan.Weather, model, view);
            to.Picture(plan.Name + kind, sharp);
        }
    });

    private static SKBitmap Soft(Weather weather, Model model, View view)
    {
        const int width = Width / Smaller, height = Height / Smaller;
        using var ground = Studio.Draw(model, width, height, view);
        using var whole = UnderSky(weather, width, height);
        Lay(whole, ground, default);
        var picture = new SKBitmap(whole.Info);
        using var blur = new SKPaint { ImageFilter = SKImageFilter.CreateBlur(2.2f, 2.2f, SKShaderTileMode.Clamp) };
        Lay(picture, whole, default, blur);
        return picture;
    }

    /// <summary>Drawn in quarters, whose lines are half as thick.</summary>
    private static SKBitmap Sharp(Weather weather, Model model, View view)
    {
        const int width = Width / 2, height = Height / 2;
        var picture = UnderSky(weather, Width, Height);
        var turned = Matrix4x4.CreateRotationX(view.Down * PI / 180) * Matrix4x4.CreateRotationY(-view.Round * PI / 180);
        foreach (var (x, y) in new[] { (0, 0), (1, 0), (0, 1), (1, 1) })
        {
            var aside = V((x - 0.5f) * width / height, 0.5f - y, 0) * view.High / 2;
            using var part = Studio.Draw(model, width, height, view with { High = view.High / 2, Middle = view.Middle + Vector3.Transform(aside, turned) });
            Lay(picture, part, new(x * width, y * height));
        }
        return picture;
    }

    private static void Lay(SKBitmap on, SKBitmap what, SKPoint at, SKPaint? how = null)
    {
        using var canvas = new SKCanvas(on);
        using var image = SKImage.FromBitmap(what);
        canvas.DrawImage(image, at, new SKSamplingOptions(SKFilterMode.Linear), how);
    }

    private static SKBitmap UnderSky(Weather weather, int width, int height)
    {
        using var sky = Skies.Draw(weather);
        return sky.Resize(new SKSizeI(width, height), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
    }
}
