using Art.Figures;
using Art.Maps;
using Art.Motion;
using SkiaSharp;

namespace Art.Portraits;

/// <summary>Pictures of places and moments, staged on the maps with the people who were there.</summary>
internal static class CardMaker
{
    /// <param name="X">The cell in the middle of the picture.</param>
    /// <param name="People">Who stands where, seen from there, and in which clip at which frame.</param>
    private sealed record Moment(string Name, string Map, int X, int Z, float High,
        params (string Who, float X, float Z, string Clip, int Frame)[] People);

    private static readonly Moment[] moments =
    [
        new("cc_tilers_row", "qe_st_01_01", 3, 3, 3.2f, ("renn", 0, 0, "talk", 24)),
        new("cc_noon", "qe_st_02_03", 4, 3, 3.4f, ("harken", 1.2f, .4f, "cheer", 22), ("suzu", .3f, -.9f, "talk", 30)),
        new("cc_dusk_library", "qe_st_03_01", 3, 3, 3.2f, ("orin", 0, 1, "book", 20)),
        new("cc_wash_day", "qe_st_01_02", 4, 3, 3.6f, ("linya", -.42f, -.42f, "cheer", 40), ("renn", .46f, .46f, "talk", 10)),
        new("cc_wind_bells", "harbour", 3, 5, 3.0f, ("suzu", 0, 0, "cheer", 24)),
        new("cc_glass_dunes", "qe_st_02_02", 5, 2, 3.2f, ("sabet", -.42f, -.42f, "slash", 14), ("zahri", .46f, .46f, "wand", 24)),
        new("cc_snow_lamps", "snowy_pass", 3, 2, 3.2f, ("pell", -.42f, -.42f, "wand", 22), ("ingrit", .46f, .46f, "talk", 20)),
        new("cc_sheep", "meadow", 3, 4, 3.0f, ("linya", -.42f, -.42f, "talk", 24), ("fenwick", .46f, .46f, "cheer", 12)),
        new("cc_floating_bank", "harbour", 5, 2, 3.2f, ("colm", 0, 0, "talk", 26)),
        new("cc_duel", "keep_courtyard", 5, 2, 3.2f, ("elspeth", -.5f, -.5f, "slash", 15), ("quill", .6f, .6f, "talk", 24)),
        new("cc_sleeping_wood", "qe_st_03_02", 4, 4, 3.4f, ("umbrey", 0, 0, "book", 30)),
        new("cc_kiln", "qe_st_01_03", 3, 5, 3.4f, ("elspeth", -.42f, -.42f, "cheer", 24), ("wick", .46f, .46f, "cheer", 12)),
    ];

    [Makes("ConceptCard", "Figures", "Maps", "Motion", "Monsters")]
    public static void Large(Output to) => moments.AsParallel().ForAll(moment => Take(to, moment, 512, 720, 1));

    [Makes("ConceptCardIcon", "Figures", "Maps", "Motion", "Monsters")]
    public static void Small(Output to) => moments.AsParallel().ForAll(moment => Take(to, moment, 192, 192, .62f));

    private static void Take(Output to, Moment moment, int width, int height, float near)
    {
        var plan = Grounds.All.First(g => g.Name == moment.Map);
        var (tops, cliffs, things) = Diorama.Make(plan);
        var models = new List<Model> { new(tops.Add(cliffs).Add(things)) };
        foreach (var (who, x, z, clip, frame) in moment.People)
        {
            var look = Cast.All.First(l => l.Id == who);
            var stand = Clips.Stand(look);
            Clip motion = clip switch
            {
                "cheer" => Moves.Victory(stand), "slash" => Attacks.Slash(stand), "wand" => Attacks.Wand(stand), "book" =>
                    Attacks.Book(stand), _ => Moves.Idle(stand),
            };
            var model = Model.Of(look, motion, frame % motion.Frames.Length);
            Vector2 place = new(moment.X + .5f + x, moment.Z + .5f + z);
            model.Shape.Move(Matrix4x4.CreateScale(1.2f) * Matrix4x4.CreateRotationY(135 * PI / 180) * Matrix4x4.CreateTranslation(place.X, plan.Top((int)place.X, (int)place.Y), place.Y));
            models.Add(model);
        }

        var middle = V(moment.X + .5f, plan.Top(moment.X, moment.Z) + .55f, moment.Z + .5f);
        using var scene = Studio.Draw([.. models], width, height, new View(middle, moment.High * near, 34, 45));
        using var picture = new SKBitmap(width, height, SKColorType.Rgba8888, SKAlphaType.Opaque);
        using var canvas = new SKCanvas(picture);
        using var sky = new SKPaint { Shader = SKShader.CreateLinearGradient(new(0, 0), new(0, height),
            [Color(plan.Weather.SkyHigh), Color(plan.Weather.SkyLow)], SKShaderTileMode.Clamp) };
        canvas.DrawRect(0, 0, width, height, sky);
        using var drawn = SKImage.FromBitmap(scene);
        canvas.DrawImage(drawn, 0, 0, new SKSamplingOptions(SKFilterMode.Nearest));
        to.Picture(moment.Name, picture);
    }

    private static SKColor Color(uint rgb) => new(rgb | 0xff000000);
}
