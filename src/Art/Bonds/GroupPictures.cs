/*
 * Paints one picture for each group of friends, in two sizes: a plain one and a banner with its
 * left part kept free. Both entry points call Draw, which works on the groups in parallel. Each
 * group has its own bitmap and canvas, but to.Picture is called from several threads at once and
 * has to allow that.
 */
using Art.Figures;
using Art.Motion;
using Art.Portraits;
using Art.Skin;
using SkiaSharp;
using static Art.Skin.Palette;

namespace Art.Bonds;

/// <summary>Friends who belong together, side by side before a wall in their colour.</summary>
internal static class GroupPictures
{
    private const int Person = 210;

    private static readonly (string Name, uint Colour, string[] Friends)[] Groups =
    [
        ("first_crew", 0x2F56C2, ["elspeth", "linya", "pell", "renn"]), ("night_owls", 0x4A3A86, ["orin", "suzu", "umbrey"]),
        ("loud", 0xC2503F, ["wick", "bramm", "quill", "harken"]), ("travellers", 0x238A72, ["sabet", "colm", "zahri", "fenwick", "ingrit"]),
    ];

    [Makes("UI/Bond/BondGroupImage", "Skin", "Figures", "Motion", "Portraits")]
    public static void Make(Output to) => Draw(to, 560, 230, from: 0);

    /// <summary>For the list: wider, with room for words at the left.</summary>
    [Makes("UI/Bond/Banners", "Skin", "Figures", "Motion", "Portraits")]
    public static void Banners(Output to) => Draw(to, 824, 206, from: 370);

    private static void Draw(Output to, int width, int height, int from) => Groups.AsParallel().ForAll(group =>
    {
        using var picture = new SKBitmap(width, height);
        using var canvas = new SKCanvas(picture);
        canvas.Clear(SKColors.Transparent);
        var pen = new Pen(canvas);
        using var frame = Pen.Oct(2, 2, width - 4, height - 4, 22);
        pen.Fill(frame, Hex(group.Colour).Lighter(0.35), Hex(group.Colour), 0, height);
        canvas.Save();
        // Cuts wall and friends to the frame's shape: figures are 230 high and start at 10, so
        // they reach below the picture. Restore lifts the clip before the outline is drawn, or its
        // outer half would be cut off.
        canvas.ClipPath(frame, antialias: true);
        Walls.Tiles(pen, 0.07);
        using var rim = new SKPaint { ImageFilter = SKImageFilter.CreateDropShadow(0, 0, 4, 4, SKColors.White) };
        foreach (var (i, friend) in group.Friends.Index())
        {
            var look = Cast.All.First(one => one.Id == friend);
            // Whole-number division: of five friends the first two count as left, of three just
            // the first. The two halves get views turned by 16 to either side of 180.
            bool isLeft = i < group.Friends.Length / 2;
            var model = Model.Of(look, Moves.Idle(Clips.Stand(look) with { Look = new(-4, 0, 3) }), 0, armed: false);
            using var drawn = Studio.Draw(model, Person, 230, new View(V(0, .78f + .62f * (look.Tall - 1), 0), .92f, 4, isLeft ? 196 : 164));
            using var image = SKImage.FromBitmap(drawn);
            // Spreads the friends so that the last one ends at the right edge: three on a banner
            // stand at 370, 492 and 614, and 614 + 210 = 824. They overlap, later ones in front. A
            // group needs at least two friends, since the division is by their number less one.
            canvas.DrawImage(image, from + (width - from - Person) * i / (group.Friends.Length - 1f), 10, new SKSamplingOptions(SKFilterMode.Linear), rim);
        }
        canvas.Restore();
        pen.Stroke(frame, Ink, 4);
        to.Picture(group.Name, picture);
    });
}
