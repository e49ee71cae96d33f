using Art.Maps;
using Art.Plans;
using Art.Portraits;
using SkiaSharp;

namespace Art.Story;

/// <summary>The story's battlefields under their skies: from close by and a little out of focus behind actors, and from afar for the film.</summary>
internal static class Scenery
{
    private const int Width = 1334, Height = 750;

    private static readonly string[] Filmed = ["qe_st_01_01", "qe_st_01_03", "qe_st_03_03"];

    // Spare grounds on which later parts of the story play.
    private static readonly string[] Borrowed = ["snowy_pass", "crypt", "keep_courtyard", "river_bridge", "meadow"];

    [Makes("Story/Places", "Maps", "Plans", "Portraits")]
    public static void All(Output to) => Grounds.All.Where(static plan => plan.Name.StartsWith("qe_st_", StringComparison.Ordinal) || Borrowed.Contains(plan.Name)).AsParallel().ForAll(plan =>
    {
        var (tops, cliffs, things) = Diorama.Make(plan);
        var model = new Model(tops.Add(cliffs).Add(things));
        var near = View.Around(model, Width / (float)Height, 20, 24);
        Take(plan.Name, near with { High = near.High * 0.58f, Middle = near.Middle + V(0, near.High * 0.2f, 0) }, 0.8f);
        var far = View.Around(model, Width / (float)Height, 30, 45);
        if (Filmed.Contains(plan.Name)) Take(plan.Name + "_far", far with { High = far.High * 1.15f }, 0);

        void Take(string name, View view, float blur)
        {
            using var picture = Skies.Draw(plan.Weather);
            using var ground = Studio.Draw(model, Width, Height, view);
            using var drawn = SKImage.FromBitmap(ground);
            using var canvas = new SKCanvas(picture);
            using var soft = new SKPaint { ImageFilter = blur > 0 ? SKImageFilter.CreateBlur(blur, blur) : null };
            canvas.DrawImage(drawn, SKRect.Create(-4 * blur, -4 * blur, Width + 8 * blur, Height + 8 * blur), new SKSamplingOptions(SKFilterMode.Linear), soft);
            to.Picture(name, picture);
        }
    });
}
