using System.Collections.Concurrent;
using Art.Effects;
using Art.Figures;
using Art.Monsters;
using Art.Motion;
using Art.Skin;
using SkiaSharp;

namespace Art.Portraits;

/// <summary>Pictures of everybody, taken from the figures themselves.</summary>
internal static class PortraitMaker
{
    /// <summary>The part of a frame's side that its corners take.</summary>
    private const float Corner = 0.15f;

    private static readonly ConcurrentDictionary<(string, bool), Lazy<Model>> posed = [];

    /// <summary>Heads for lists and slots.</summary>
    [Makes("Portraits", "Figures", "Monsters", "Motion", "Maps")]
    public static void Small(Output to) => Everybody(to, 144, 144, Head);

    [Makes("PortraitsM", "Figures", "Monsters", "Motion", "Maps")]
    public static void Medium(Output to)
    {
        Everybody(to, 256, 256, Head);
        // Traps show themselves as tiles.
        foreach (var (name, glaze, sign) in Traps.All.Select(static trap => ("panel_" + trap.Id, trap.Glaze, trap.Sign)).Prepend(("panel", 0xdfe8f4u, 0x3a62c0u)))
        {
            using var picture = IconMaker.Draw(Goods.Panel(glaze, sign), 256);
            to.Picture(name, picture);
        }
    }

    /// <summary>From head to foot.</summary>
    [Makes("UnitImages", "Figures", "Monsters", "Motion", "Maps")]
    public static void Whole(Output to) => Everybody(to, 640, 720, null);

    /// <summary>As far as the belt.</summary>
    [Makes("UnitImages2", "Figures", "Monsters", "Motion", "Maps")]
    public static void Half(Output to) => Everybody(to, 640, 640, static (tall, large) =>
        new(V(0, large ? 1.2f : .80f + .62f * (tall - 1), 0), large ? 1.3f : .86f), toTop: true);

    /// <summary>A strip with the eyes, for moments that need a look.</summary>
    [Makes("UnitEyeImages", "Figures", "Monsters", "Motion", "Maps")]
    public static void Eyes(Output to) => Everybody(to, 640, 160, static (tall, large) =>
        new(V(0, large ? 1.42f : .84f + .62f * (tall - 1), 0), large ? .4f : .17f, 2, 176));

    public static SKBitmap HeadOf(Look look, int size) => Studio.Draw(Posed(look.Id, look, armed: false), size, size, Head(look.Tall, false));

    private static Model Posed(string name, Look look, bool armed) => posed.GetOrAdd((name, armed), _ =>
        new(() => Model.Of(look, Moves.Idle(Clips.Stand(look) with { Look = new(-4, 0, 3) }), 0, armed))).Value;

    internal static View Head(float tall, bool large) => new(V(0, large ? 1.40f : .80f + .62f * (tall - 1), 0), large ? .95f
        : .66f, 6, 162);

    // Frames are octagons, and nothing may look out at their corners.
    internal static void CutCorners(SKBitmap picture)
    {
        int size = picture.Width;
        using var canvas = new SKCanvas(picture);
        using var frame = Pen.Oct(0, 0, size, size, size * Corner);
        canvas.ClipPath(frame, SKClipOperation.Difference, antialias: true);
        canvas.Clear();
    }

    private static void Everybody(Output to, int width, int height, Func<float, bool, View>? view, bool toTop = false)
    {
        bool inFrame = view == Head;
        var people = Cast.All.SelectMany(static look => look.Costumes.Select(costume => ($"{look.Id}_{costume.Name}", costume.Look)).Prepend((look.Id, look)));
        foreach (var (name, look) in people)
        {
            // Close by, things in hand would only be in the way.
            Take(name, Posed(name, look, armed: view is null), view?.Invoke(look.Tall, false));
        }
        foreach (var creature in Creatures.All.Concat(Things.All))
        {
            var model = posed.GetOrAdd((creature.Id, false), _ => new(() => Model.Of(creature))).Value;
            // Only the giant has a head worth a picture of its own.
            Take(creature.Id, model, creature.Id == "leftover" ? view?.Invoke(1, true) : null);
        }

        void Take(string name, Model model, View? from)
        {
            if (toTop) from = from?.UpToTop(model);
            using var picture = Studio.Draw(model, width, height, from ?? View.Around(model, width / (float)height));
            if (inFrame) CutCorners(picture);
            to.Picture(name, picture);
        }
    }
}
