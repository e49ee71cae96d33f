using Art.Figures;
using Art.Maps;
using Art.Monsters;
using Art.Motion;
using Art.Portraits;
using Art.Skin;
using SkiaSharp;

namespace Art.Tips;

/// <summary>What the pages of tips show: small scenes on a strip of tiles, or signs in a row.</summary>
internal static partial class TipPictures
{
    private const int Width = 560, Height = 260;
    private const float ToTheRight = -70, ToTheLeft = 70; // from facing the camera

    private static readonly MapPlan Strip = new("tip_strip", Weather.Day, """
        0000000 ggggggg .f...T.
        0000000 gpppppg .......
        0000000 ggggggg f.....f
        """);

    private static readonly MapPlan Steps = new("tip_steps", Weather.Day, """
        0001233 gggggss .f...T.
        0001233 gppppss .......
        0001233 gggggss f......
        """);

    [Makes("Tips", "Skin", "Figures", "Monsters", "Motion", "Maps", "Portraits")]
    public static void Make(Output to)
    {
        Scene(to, "back_1", Strip, "sword", Person("renn", 4.6f, ToTheLeft, Attacks.Slash, 0.45f), Foe("groutling", 3, ToTheLeft));
        Scene(to, "back_2", Strip, "shield", Person("renn", 4.4f, ToTheLeft, Casting.Guard, 0.6f), Foe("groutling", 2.9f, ToTheRight), Foe("kilnback", 1.8f, ToTheRight));
        Scene(to, "height_1", Steps, "burst", Person("elspeth", 4, ToTheLeft, Attacks.Slash, 0.45f), Foe("groutling", 2.6f, ToTheRight));
        Scene(to, "height_2", Steps, "target", Person("linya", 5.6f, ToTheLeft, Attacks.Bow, 0.5f), Foe("groutling", 0.6f, ToTheRight));
        Scene(to, "wait_1", Strip, "speed", Person("pell", 4.6f, ToTheLeft, Moves.Idle, 0), Foe("snuffer", 1.9f, ToTheRight));
        Scene(to, "jewels_1", Strip, "plus", Person("suzu", 4.4f, ToTheLeft, Attacks.Slash, 0.45f), Foe("puddlejack", 2.8f, ToTheRight));
        Scene(to, "jewels_2", Strip, "spark", Person("zahri", 4.8f, ToTheLeft, Casting.Chant, 0.5f), Foe("puddlejack", 2, ToTheRight));
        Signs(to, "elements_1", static (pen, name, x) => Emblems.Element(pen, name, x, Height / 2f, 40), "next", "water", "fire", "wind", "thunder", "water");
        Signs(to, "elements_2", static (pen, name, x) => Emblems.Element(pen, name, x, Height / 2f, 52), "swap", "shine", "dark");
        Signs(to, "equip_1", Piece, "plus", "sword", "shield", "boot", "bag", "book", "star");
        Signs(to, "equip_2", Piece, "next", "shield", "crown", "shield");
        Scene(to, "tower_1", Steps, "heart", Person("pell", 5.4f, ToTheLeft, Moves.Idle, 0), Person("renn", 4.1f, ToTheLeft, Moves.Idle, 0));
        Scene(to, "tower_2", Steps, "swap", Person("renn", 4.6f, ToTheLeft, Attacks.Slash, 0.45f), Foe("kilnback", 1.4f, ToTheRight));
        Signs(to, "tower_3", Piece, "next", "flag", "check", "crown");
    }

    private static Model Person(string who, float x, float turn, Func<Pose, Clip> act, float moment)
    {
        var look = Cast.All.First(look => look.Id == who);
        var clip = act(Clips.Stand(look) with { Look = new(-10, 0, 3) });
        return At(Model.Of(look, clip, (int)(moment * (clip.Frames.Length - 1))), x, turn);
    }

    private static Model Foe(string who, float x, float turn) => At(Model.Of(Creatures.All.First(creature => creature.Id == who)), x, turn);

    private static Model At(Model model, float x, float turn) =>
        model with { Shape = model.Shape.Move(Matrix4x4.CreateRotationY((180 + turn) * PI / 180) * Matrix4x4.CreateTranslation(x, 0, 1.5f)) };

    private static void Scene(Output to, string name, MapPlan plan, string sign, params Model[] actors)
    {
        var (tops, cliffs, things) = Diorama.Make(plan);
        var ground = new Model(tops.Add(cliffs).Add(things));
        foreach (var actor in actors)
        {
            float middle = actor.Shape.Vertices.Average(static v => v.Position.X);
            actor.Shape.Move(0, plan.Top(Math.Clamp((int)middle, 0, plan.Width - 1), 1), 0);
        }
        var view = View.Around(ground, Width / (float)Height, 24, 0);
        using var scene = Studio.Draw([ground, .. actors], 2 * Width, 2 * Height, view with { Middle = view.Middle + V(0, 0.11f * view.High, 0), High = view.High * 0.74f });
        using var drawn = SKImage.FromBitmap(scene);
        Framed(to, name, new(plan.Weather.SkyHigh | 0xff000000), new(plan.Weather.SkyLow | 0xff000000), pen =>
        {
            pen.Canvas.DrawImage(drawn, SKRect.Create(Width, Height), new SKSamplingOptions(SKFilterMode.Linear));
            pen.Stud(46, 46, 32, Palette.Yolk, 2.5f);
            Icons.Draw(pen, sign, 30, 30, 32, Palette.Ink);
        });
    }

    /// <summary>Signs with the same mark between each two.</summary>
    private static void Signs(Output to, string name, Action<Pen, string, float> draw, string between, params string[] signs) =>
        Framed(to, name, Palette.Mist, Palette.Line, pen =>
        {
            float step = Width / (float)signs.Length, mark = signs.Length > 3 ? 22 : 44;
            foreach (var (i, sign) in signs.Index())
            {
                draw(pen, sign, step * (i + 0.5f));
                if (i > 0) Icons.Draw(pen, between, step * i - mark / 2, (Height - mark) / 2, mark, Palette.Ink);
            }
        });

    private static void Piece(Pen pen, string sign, float x)
    {
        using var face = Pen.Oct(x - 32, Height / 2f - 32, 64, 64, 12);
        pen.Fill(face, sign == "crown" ? Palette.Yolk : Palette.Glaze);
        pen.Stroke(face, Palette.Ink, 2.5f);
        Icons.Draw(pen, sign, x - 20, Height / 2f - 20, 40, sign == "crown" ? Palette.Ink : Palette.Cobalt);
    }

    private static void Framed(Output to, string name, SKColor top, SKColor bottom, Action<Pen> draw) => to.Piece(name, Width, Height, default, 0, pen =>
    {
        using var frame = Pen.Oct(1, 1, Width - 2, Height - 2, 16);
        pen.Fill(frame, top, bottom, 0, Height);
        pen.Canvas.Save();
        pen.Canvas.ClipPath(frame, antialias: true);
        draw(pen);
        pen.Canvas.Restore();
        pen.Stroke(frame, Palette.Ink, 2);
    });
}
