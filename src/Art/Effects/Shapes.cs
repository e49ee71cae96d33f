/*
 * Draws the small white pictures that effects are made of. All pairs a name with a drawing, and
 * Draw runs such a drawing on a fresh canvas whose units go from -1 to 1 with y pointing down. The
 * helpers below make the paints and paths in those units. EffectMaker goes through All, and writes
 * each picture and two materials under its name, so a new name here also changes the files.
 */
using System.Globalization;
using SkiaSharp;

namespace Art.Effects;

/// <summary>What flies through the air, each drawn in white on a field from -1 to 1, so that any color suits it.</summary>
internal static class Shapes
{
    private const int Size = 128;

    public static readonly (string Name, Action<SKCanvas> Draw)[] All =
    [
        ("glow", static c => c.DrawCircle(0, 0, 1, Radial((0, 255), (.35f, 130), (1, 0)))),
        ("ring", static c => c.DrawCircle(0, 0, .84f, Line(.11f))),
        ("halo", static c => c.DrawCircle(0, 0, 1, Radial((.55f, 0), (.78f, 190), (.84f, 255), (1, 0)))),
        ("star", static c => c.DrawPath(Star(4, .95f, .15f), Fill())),
        ("ray", static c => c.DrawPath(Path(0, .98f, .13f, 0, 0, -.98f, -.13f, 0), Fill())),
        ("shard", static c =>
        {
            // A larger octagon at 205 of 255 lies under a full one, which leaves a fainter rim
            // between 0.68 and 0.86.
            c.DrawPath(Octagon(.86f), Fill(255, 205));
            c.DrawPath(Octagon(.68f), Fill());
        }),
        ("flame", static c =>
        {
            c.DrawPath(SKPath.ParseSvgPathData("M0,.95C-.75,.95 -.75,.25 -.42,-.12C-.36,.08 -.24,.14 -.16,.10C-.34,-.36 -.06,-.72 .20,-.95C.16,-.52 .68,-.22 .68,.36C.68,.78 .38,.95 0,.95Z"), Fill(255, 215));
            c.DrawPath(SKPath.ParseSvgPathData("M0,.88C-.40,.88 -.40,.45 -.05,.05C.05,.28 .38,.32 .36,.60C.35,.80 .18,.88 0,.88Z"), Fill());
        }),
        ("drop", static c =>
            c.DrawPath(SKPath.ParseSvgPathData("M0,-.95C.25,-.35 .58,0 .58,.38C.58,.72 .32,.95 0,.95C-.32,.95 -.58,.72 -.58,.38C-.58,0 -.25,-.35 0,-.95Z"), Fill())),
        ("gust", static c =>
        {
            c.DrawArc(new(-.85f, -.85f, .85f, .85f), 200, 190, false, Line(.15f));
            c.DrawArc(new(-.45f, -.45f, .45f, .45f), 40, 170, false, Line(.10f));
        }),
        ("leaf", static c =>
            c.DrawPath(SKPath.ParseSvgPathData("M-.85,.55C-.65,-.45 .15,-.85 .88,-.70C.85,.10 .25,.78 -.55,.66L-.78,.88Z"),
            Fill())),
        ("bolt", static c => c.DrawPath(Path(.12f, -1, -.42f, .05f, -.05f, .05f, -.25f, 1, .44f, -.18f, .06f, -.18f, .38f, -1),
            Fill())),
        ("puff", static c =>
        {
            // The circles are slightly see-through, so they add up where they overlap: two at 235
            // cover about 253 of 255, and the lobes stay faintly visible.
            foreach (var (x, y, r) in new[] { (-.32f, .18f, .50f), (.34f, .22f, .46f), (.02f, -.24f, .56f) }) c.DrawCircle(x, y,
                r, Fill(235, 235));
        }),
        ("slash", static c =>
        {
            // Two curves between the same tips. Halfway, the outer one is at -0.475 and the inner
            // one at -0.16, so the moon is thickest there and runs out to nothing at both ends.
            using var moon = SKPath.ParseSvgPathData("M-.95,.30Q0,-1.25 .95,.30Q0,-.62 -.95,.30Z");
            c.DrawPath(moon, Fill());
        }),
        ("plus", static c =>
            c.DrawPath(Path(-.28f, -.85f, .28f, -.85f, .28f, -.28f, .85f, -.28f, .85f, .28f, .28f, .28f, .28f, .85f, -.28f, .85f,
            -.28f, .28f, -.85f, .28f, -.85f, -.28f, -.28f, -.28f), Fill())),
        ("up", static c =>
        {
            c.DrawPath(Path(0, -.85f, .80f, -.05f, .80f, .30f, 0, -.45f, -.80f, .30f, -.80f, -.05f), Fill());
            // The lower arrow covers just 170 of 255, so it looks like a trail of the upper one.
            c.DrawPath(Path(0, -.10f, .80f, .65f, .80f, .95f, 0, .25f, -.80f, .95f, -.80f, .65f), Fill(255, 170));
        }),
        ("heart", static c =>
            c.DrawPath(SKPath.ParseSvgPathData("M0,.85C-1.1,.05 -.95,-.75 -.45,-.75C-.18,-.75 -.05,-.55 0,-.40C.05,-.55 .18,-.75 .45,-.75C.95,-.75 1.1,.05 0,.85Z"), Fill())),
        ("sleep", static c =>
            c.DrawPath(Path(-.62f, -.75f, .66f, -.75f, .66f, -.42f, -.10f, .42f, .66f, .42f, .66f, .75f, -.66f, .75f, -.66f,
            .42f, .10f, -.42f, -.62f, -.42f), Fill())),
        ("bubble", static c =>
        {
            c.DrawCircle(0, 0, .80f, Line(.13f));
            c.DrawCircle(-.30f, -.30f, .16f, Fill());
        }),
        ("flake", static c =>
        {
            // Three full lines, turned by 60 degrees each time, make six arms. The turns stay on
            // the canvas, which serves for one shape only.
            for (int i = 0; i < 3; i++)
            {
                c.DrawLine(0, -.88f, 0, .88f, Line(.15f));
                c.RotateDegrees(60);
            }
        }),
        ("note", static c =>
        {
            c.DrawOval(-.30f, .60f, .34f, .26f, Fill());
            c.DrawPath(Path(-.08f, .60f, -.08f, -.90f, .60f, -.62f, .60f, -.25f, .06f, -.46f, .06f, .60f), Fill());
        }),
    ];

    /// <summary>
    /// The caller owns the bitmap and has to dispose of it.
    /// </summary>
    public static SKBitmap Draw(Action<SKCanvas> draw)
    {
        var picture = new SKBitmap(Size, Size, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var canvas = new SKCanvas(picture);
        canvas.Clear(SKColors.Transparent);
        canvas.Translate(Size / 2f, Size / 2f);
        // With the middle moved to 64 and a scale of 60, the field from -1 to 1 covers pixels 4 to
        // 124 and leaves a margin of 4. Line widths grow too: 0.11 becomes 6.6 pixels.
        canvas.Scale(Size / 2f - 4);
        draw(canvas);
        return picture;
    }

    /// <summary>
    /// Tone is the grey value and cover the alpha; below 255, tone darkens the shape and cover lets
    /// the ground show through.
    /// </summary>
    private static SKPaint Fill(byte tone = 255, byte cover = 255) =>
        new() { Color = new(tone, tone, tone, cover), IsAntialias = true };

    private static SKPaint Line(float width) =>
        new() { Color = SKColors.White, IsAntialias = true, IsStroke = true, StrokeWidth = width, StrokeCap = SKStrokeCap.Round };

    /// <summary>
    /// White throughout, with just the alpha changing from the middle (0) to the rim (1). Stops
    /// must be in rising order. Clamp carries the end values on, so halo stays empty from 0 up to
    /// its first stop at 0.55.
    /// </summary>
    private static SKPaint Radial(params (float At, byte Cover)[] stops) => new()
    {
        IsAntialias = true,
        Shader = SKShader.CreateRadialGradient(new(0, 0), 1, [.. stops.Select(static s => new SKColor(255, 255, 255, s.Cover))],
            [.. stops.Select(static s => s.At)], SKShaderTileMode.Clamp),
    };

    /// <summary>
    /// Takes x and y in turn and closes the outline: 0, 1, 0.5, 0 becomes "M0,1L0.5,0Z". The count
    /// must be even, or the last pair has no y. The invariant culture keeps the decimal point; a
    /// comma would be read as a break between numbers.
    /// </summary>
    private static SKPath Path(params float[] corners) => SKPath.ParseSvgPathData(
        "M" + string.Join('L', corners.Chunk(2).Select(static c =>
            string.Create(CultureInfo.InvariantCulture, $"{c[0]},{c[1]}"))) + "Z");

    private static SKPath Octagon(float r) => Path(-r, -r * .55f, -r * .55f, -r, r * .55f, -r, r, -r * .55f, r, r * .55f,
        r * .55f, r, -r * .55f, r, -r, r * .55f);

    /// <summary>
    /// Goes round in half steps, with far corners at even and near ones at odd numbers. Minus the
    /// cosine puts the first tip at the top, as y points down: Star(4, .95f, .15f) starts at (0,
    /// -0.95), and its next corner, at 45 degrees, is about (0.106, -0.106).
    /// </summary>
    private static SKPath Star(int points, float far, float near) => Path([.. Enumerable.Range(0, points * 2).SelectMany(i =>
    {
        float r = i % 2 == 0 ? far : near, turn = i * PI / points;
        return new[] { Sin(turn) * r, -Cos(turn) * r };
    })]);
}
