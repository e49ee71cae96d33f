/*
 * Paints a room with a kiln and offers its parts, such as Glow, Arch and the picture size, to the
 * other painters. Backgrounds saves five moods, each as two halves, and Near returns a closer
 * view; both go through Draw. Draw lays down wall, floor, light and dusk in the picture's
 * coordinates, then moves the origin to the kiln's foot for Oven. A Mood brings only the wall's
 * and the fire's colours, so the room itself is the same in each.
 */
using Art.Maps;
using Art.Skin;
using SkiaSharp;
using static Art.Skin.Palette;

namespace Art.Kiln;

/// <summary>The kiln room, lit from the kiln's mouth: in several moods behind the summons, and from near by for a firing.</summary>
internal static class KilnRooms
{
    public const int Width = 1334, Height = 750;

    private const float FloorTop = 452;

    private static readonly uint[] Glazes = [0x4A76E0, 0xFFC53D, 0xF58FB0, 0x4CC49A, 0xFDFCF6, 0x8657B4, 0xEE6A48];
    private static readonly Mood Night = new(0x1B2470, 0x3A44A8, 0xFFD27A);
    /// <summary>
    /// Made on first use and then kept. Lazy lets only one thread make it, which matters because
    /// the rooms are drawn in parallel.
    /// </summary>
    private static readonly Lazy<SKImage> Patterns = new(static () => SKImage.FromBitmap(TilePaint.Make()));

    [Makes("GachaImages", "Skin", "Maps")]
    public static void Backgrounds(Output to)
    {
        (string Name, Mood Mood)[] rooms =
        [
            ("night_0", Night), ("rose_0", new(0x33246E, 0x8A4796, 0xFFD0B0)), ("dawn_0", new(0x2C50A8, 0x7C8FD0, 0xFFE6A8)),
            ("ember_0", new(0x341A4E, 0x92384A, 0xFFB04E)), ("ember_1", new(0x421A4A, 0xB4483E, 0xFFC862)),
        ];
        rooms.AsParallel().ForAll(room =>
        {
            using var picture = Draw(room.Mood, 842, 1);
            // The left half covers columns 0 to 667 and the right one 666 to 1333, so two columns
            // are in both.
            foreach (var (side, left) in new[] { ("l", 0), ("r", Width / 2 - 1) })
            {
                using var half = new SKBitmap();
                // The half shares its pixels with the whole picture, which therefore has to stay
                // alive until the half is saved.
                picture.ExtractSubset(half, SKRectI.Create(left, 0, Width / 2 + 1, Height)); // they overlap, so that no seam opens
                to.Picture($"{room.Name}_{side}", half);
            }
        });
    }

    /// <summary>
    /// The kiln stands in the middle and 1.3 times as large; wall and floor tiles keep their size.
    /// The caller disposes of the bitmap.
    /// </summary>
    public static SKBitmap Near() => Draw(Night, Width / 2, 1.3f);

    public static void Glow(SKCanvas canvas, float x, float y, float radius, SKColor color, SKBlendMode blend = SKBlendMode.SrcOver)
    {
        // The last stop is fully clear at the radius, so the circle shows no edge.
        using var shader = SKShader.CreateRadialGradient(new(x, y), radius, [color, color.Part(0.42), color.Part(0.1), color.Part(0)], [0, 0.38f, 0.72f, 1], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = shader, BlendMode = blend, IsDither = true };
        canvas.DrawCircle(x, y, radius, paint);
    }

    /// <summary>An opening with cut shoulders, standing on the point given.</summary>
    public static SKPath Arch(float x, float y, float width, float height) => SKPath.ParseSvgPathData(FormattableString.Invariant(
        $"M{x - width / 2} {y}v{-height * 0.68f}l{width * 0.27f} {-height * 0.32f}h{width * 0.46f}l{width * 0.27f} {height * 0.32f}V{y}z"));

    private static SKBitmap Draw(Mood mood, float middle, float size)
    {
        const float foot = 556;
        var picture = new SKBitmap(Width, Height, SKColorType.Rgba8888, SKAlphaType.Opaque);
        using var canvas = new SKCanvas(picture);
        var pen = new Pen(canvas);
        Wall(pen, mood);
        Floor(pen, mood, middle);
        Glow(canvas, middle, 400, 640, Hex(mood.Fire).Part(0.42), SKBlendMode.Screen);
        // Darkens the room away from the kiln, up to 0.72 at a distance of 900 and beyond. It
        // comes before the oven, which so keeps its full colours.
        using (var dusk = SKShader.CreateRadialGradient(new(middle, 470), 900, [Ink.Part(0), Ink.Part(0.1), Ink.Part(0.72)], [0, 0.4f, 1], SKShaderTileMode.Clamp))
        using (var paint = new SKPaint { Shader = dusk, IsDither = true })
            canvas.DrawPaint(paint);
        // Moving before scaling makes the kiln grow from its foot, which stays on the same spot of
        // the floor at any size.
        canvas.Translate(middle, foot);
        canvas.Scale(size);
        Oven(pen, mood);
        return picture;
    }

    private static void Wall(Pen pen, Mood mood)
    {
        pen.Fill(Pen.Oct(0, 0, Width, FloorTop, 0), Hex(mood.Top), Hex(mood.Low), 0, FloorTop);
        for (int shelf = 0; shelf < 3; shelf++)
        {
            float y = 176 + shelf * 86;
            for (int i = 0; i < 27; i++)
            {
                // Looks irregular but is the same on each run, so all moods show the same shelves.
                // On the top shelf i = 0 gives 0 and leaves a gap; i = 1 gives 8, a tile with side
                // 44 in the second glaze.
                int odd = i * 7 + shelf * 11 + i * i;
                if (odd % 5 == 0) continue;
                // 34, 39 or 44, below the step of 50, so neighbours don't touch.
                float side = 34 + odd % 3 * 5;
                using var tile = Pen.Oct(8 + i * 50, y - side, side, side, side * 0.26f);
                pen.Fill(tile, Hex(Glazes[odd % Glazes.Length]).Part(0.34));
                pen.Stroke(tile, Ink.Part(0.3), 2);
                pen.Fill(Pen.Diamond(8 + i * 50 + side / 2, y - side / 2, side * 0.2f), SKColors.White.Part(0.16));
            }
            pen.Fill(Pen.Oct(0, y, Width, 9, 0), Hex(0x5A3A48).Part(0.9));
            pen.Fill(Pen.Oct(0, y + 9, Width, 7, 0), Ink.Part(0.22));
        }
        for (int i = 0; i * 56 < Width; i++)
        {
            pen.Fill(Pen.Oct(i * 56 + 1, FloorTop - 70, 54, 54, 3), Hex(i % 2 == 0 ? 0x8E8CB8u : 0x34479Cu));
            pen.Fill(Pen.Diamond(i * 56 + 28, FloorTop - 43, 13), Hex(i % 2 == 0 ? 0x34479Cu : 0xC99A4Au));
        }
        pen.Fill(Pen.Oct(0, FloorTop - 16, Width, 16, 0), Hex(0x8A5A58));
    }

    // Drawn in cells, through a matrix that lays them flat: x goes across, y counts the distance from the eye.
    private static void Floor(Pen pen, Mood mood, float middle)
    {
        const float horizon = 90, far = 13, across = 1000;
        var canvas = pen.Canvas;
        pen.Fill(Pen.Oct(0, FloorTop, Width, Height - FloorTop, 0), Hex(0x5A4C80));
        canvas.Save();
        // Puts a point at middle + 1000x / z across and 90 + 4706 / z down. For z = 13 that is
        // 452, just where the wall ends; for z = 7 it is 762, already below the picture. Changing
        // far or horizon alone keeps the back edge on FloorTop.
        canvas.Concat(new SKMatrix(across, middle, 0, 0, horizon, (FloorTop - horizon) * far, 0, 1, 0));
        using var smooth = new SKPaint { IsAntialias = true, Color = SKColors.White.Part(0.8) };
        for (int z = 6; z < far; z++)
        {
            for (int x = -13; x < 13; x++)
            {
                // The 0.02 left free on each side lets the ground colour through as joints.
                var cell = SKRect.Create(x + 0.02f, z + 0.02f, 0.96f, 0.96f);
                pen.Fill(Pen.Oct(cell.Left, cell.Top, cell.Width, cell.Height, 0), Hex(((x + z) & 1) == 0 ? 0xA48CAEu : 0x8878A4u));
                // Patterned tiles form a path four cells wide, x from -2 to 1. Its far end, z =
                // 11, lies at about y 518, behind the kiln's foot at 556.
                if (z > 10 || Abs(x + 0.5f) > 2) continue;
                // The patterns lie side by side in one strip, as squares of the image's height.
                // The sum is at least 50 here, so the remainder is never negative.
                int side = Patterns.Value.Height, pattern = (x + z * 2 + 40) % TilePaint.Ornaments;
                canvas.DrawImage(Patterns.Value, SKRect.Create(pattern * side, 0, side, side), cell, new SKSamplingOptions(SKFilterMode.Linear), smooth);
            }
        }
        // The haze that follows is measured in the picture's coordinates, so the matrix has to go
        // first.
        canvas.Restore();
        pen.Fill(Pen.Oct(0, FloorTop, Width, 120, 0), Hex(mood.Top).Part(0.5), Hex(mood.Top).Part(0), FloorTop, FloorTop + 120);
    }

    /// <summary>The kiln, standing on the origin.</summary>
    private static void Oven(Pen pen, Mood mood)
    {
        var canvas = pen.Canvas;
        // Smoke, drawn before the kiln. The puffs grow as they rise and get fainter: 0.2 + y /
        // 5000 is about 0.114 for the lowest and 0.094 for the highest.
        foreach (var (x, y, radius) in new[] { (4, -432, 26), (-10, -476, 34), (22, -528, 44) })
            pen.Fill(Pen.Oct(x - radius, y - radius, radius * 2, radius * 2, radius * 0.58f), SKColors.White.Part(0.2 + y / 5000.0));
        using (var shade = new SKPaint { Color = Ink.Part(0.35), IsAntialias = true }) canvas.DrawOval(0, -6, 196, 30, shade);

        using var body = SKPath.ParseSvgPathData("M-166-16C-172-120-150-190-104-254C-70-300-48-324-46-380H46C48-324 70-300 104-254C150-190 172-120 166-16Q0 22-166-16z");
        using (var round = SKShader.CreateLinearGradient(new(-170, 0), new(170, 0), [Hex(0xD4522F), Hex(0xF98A54), Hex(0xEE6A3E), Hex(0xB03F34)], [0, 0.3f, 0.62f, 1], SKShaderTileMode.Clamp))
        using (var clay = new SKPaint { Shader = round, IsAntialias = true })
            canvas.DrawPath(body, clay);
        canvas.Save();
        // The brick lines run from -180 to 180, wider than the body, and are cut off here. The
        // outline comes after the clip is lifted, so its full width shows.
        canvas.ClipPath(body, antialias: true);
        for (int row = 0; row < 14; row++) Bricks(pen, row);
        pen.Fill(body, Ink.Part(0.4), Ink.Part(0), -400, -160);
        canvas.Restore();
        pen.Stroke(body, Ink, 4);

        // Each half width is fitted by hand to the body's outline at that height, so a change to
        // the path needs new numbers here.
        foreach (var (y, half) in new[] { (-262, 106), (-164, 157), (-28, 170) }) Hoop(pen, y, half);
        using var crown = Pen.Oct(-60, -404, 120, 30, 6);
        pen.Fill(crown, Hex(0xFFF1DE), Hex(0xE2BBA0), -404, -374);
        pen.Stroke(crown, Ink, 4);
        foreach (var (x, y, color) in new[] { (-140, -96, Cobalt), (-98, -88, Yolk), (98, -88, Yolk), (140, -96, Cobalt), (-62, -204, Cobalt), (0, -200, Yolk), (62, -204, Cobalt) })
            pen.Stud(x, y, 16, color, 3);

        using SKPath frame = Arch(0, 4, 146, 138), mouth = Arch(0, 2, 110, 110);
        pen.Fill(frame, Hex(0xFFF6E4), Hex(0xFFE2B0), -134, 0);
        pen.Stroke(frame, Ink, 4);
        pen.Fill(mouth, Hex(0xFF9A3C), Hex(0xFFF7B8), -110, -10);
        pen.Stroke(mouth, Ink, 3);
        // Comes last, so that the firelight also falls on the frame and the bricks; Screen can
        // only lighten them.
        Glow(canvas, 0, -30, 230, Hex(mood.Fire).Part(0.55), SKBlendMode.Screen);
    }

    private static void Bricks(Pen pen, int row)
    {
        float y = -20 - row * 27;
        using var joint = SKPath.ParseSvgPathData(FormattableString.Invariant($"M-180 {y - 8}Q0 {y + 26} 180 {y - 8}"));
        pen.Stroke(joint, Hex(0x8A3028).Part(0.22), 2);
        // Odd rows shift by 24, half a brick. The joint's curve lies at y + 9 in the middle and y
        // - 8 at x = 180; x * x / 1900 gives the same rise of 17, so each upright spans from one
        // joint to the next.
        for (float x = -168 + row % 2 * 24; x < 180; x += 48) pen.Fill(Pen.Oct(x, y - 18 - x * x / 1900, 2, 27, 0), Hex(0x8A3028).Part(0.18));
    }

    private static void Hoop(Pen pen, float y, float half)
    {
        // The sag grows with the width: for half 170 the curve is pulled 34 down and hangs 17
        // lower in the middle. Invariant formatting keeps decimal commas out of the path.
        using var hoop = SKPath.ParseSvgPathData(FormattableString.Invariant($"M{-half} {y - 9}Q0 {y + half * 0.2f - 9} {half} {y - 9}l6 9l-3 10Q0 {y + half * 0.2f + 12} {-half - 3} {y + 10}l-3-10z"));
        pen.Fill(hoop, Hex(0xFFF1DE), Hex(0xEBC4A4), y - 9, y + 28);
        pen.Stroke(hoop, Ink, 3.5f);
    }

    /// <summary>The wall's colours from the top down, and the fire's.</summary>
    private sealed record Mood(uint Top, uint Low, uint Fire);
}
