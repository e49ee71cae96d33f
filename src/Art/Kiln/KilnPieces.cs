/*
 * Makes the pieces of the kiln's screens: walls, banners, tiles, lights, digits and a strip that
 * shows the three fires. Make runs through them all; most are drawn by an action passed to
 * Output.Piece, the larger ones on a bitmap of their own. Shapes such as the glow and the arch
 * come from KilnRooms, so the pieces match the painted room. Posed and Wall also serve other
 * classes that paint keepers and backgrounds.
 */
using Art.Figures;
using Art.Motion;
using Art.Portraits;
using Art.Skin;
using SkiaSharp;
using static Art.Skin.Palette;

namespace Art.Kiln;

/// <summary>What the kiln's screens are made of: banners, tiles, light, and Dorrit.</summary>
internal static class KilnPieces
{
    private const float TabWidth = 298, TabHeight = 102;

    private static readonly Look Dorrit = new("Dorrit")
    {
        Wide = 1.2f, Skin = 0xf0be98, Cut = Cut.Pony, Fringe = Fringe.None, Hair = 0xb9b4c8, Brow = 0x1b2350, Mood = Mood.Bold, Eyes = 0xb9601a,
        Lashes = true, Freckles = true, Hat = Hat.Goggles, HatColor = 0x8a5a34, HatTrim = 0xffc53d, Hem = Hem.Dress, Coat = 0xc9482f, Sleeves = 0xf7f3e6,
        Apron = 0x9a6238, Scarf = 0x3a62c0, Gloves = 0x6b4630,
    };

    // Each shows somebody of the cast, or a thing.
    private static readonly (string Name, uint Colour, string Shows)[] Banners =
    [
        ("rose", 0xD9557A, "elspeth"), ("first", 0x7A4CB0, "umbrey"), ("fire", 0xD9502E, "zahri"), ("wish", 0x238A72, "orin"),
        ("morning", 0x2F86C8, "pell"), ("cards", 0x5560B8, "it_coin_card"), ("frame", 0x8C4A7C, "it_picture_frame"), ("ferrule", 0x9A5A38, "it_whetstone"), ("promise", 0xB8761A, "sabet"),
        ("coin", 0x2F56C2, "suzu"), ("ticket", 0x3E7A8C, "it_kiln_ticket"), ("gold", 0x66709A, "it_gold"),
    ];

    /// <summary>
    /// The blank one has to stay first: Fires skips the first entry and takes the rest as its three
    /// colours. The names become tile_blank, tile_1 and so on.
    /// </summary>
    private static readonly (string Name, uint Top, uint Low)[] Glazes =
        [("blank", 0xF6DDC0, 0xE2B48C), ("1", 0x7DB8FF, 0x2F62D8), ("2", 0xFFE08A, 0xF0A01E), ("3", 0xFF9A86, 0xDC3A40)];

    [Makes("Kiln", "Skin", "Maps", "Figures", "Motion", "Monsters", "Portraits")]
    public static void Make(Output to)
    {
        using (var near = KilnRooms.Near()) to.Picture("firing", near);
        var keeper = Posed(Dorrit);
        using (var picture = Studio.Draw(keeper, 640, 720, View.Around(keeper, 640 / 720f, round: 196))) to.Picture("dorrit", picture);
        Wall(to, "wall_warm", 0x363C94, 0x7E4470, 0.8);
        Wall(to, "wall_night", 0x1B2360, 0x3E3080, 0.3);
        // The banners are drawn on several threads at once, so Output has to bear calls in
        // parallel. Each call makes and disposes of its own pictures.
        Banners.AsParallel().ForAll(banner => Banner(to, banner.Name, Hex(banner.Colour), banner.Shows));
        // As large as a banner, so it fits over one. The yellow line covers 2 to 8 from the edge
        // and the dark one 0 to 2, so they meet without a gap.
        to.Piece("tab_cursor", TabWidth, TabHeight + 6, default, 0, static pen =>
        {
            pen.Stroke(Pen.Oct(5, 5, TabWidth - 10, TabHeight - 10, 11), Yolk, 6);
            pen.Stroke(Pen.Oct(1, 1, TabWidth - 2, TabHeight - 2, 13), Ink, 2);
        });
        foreach (var (name, top, low) in Glazes) Tile(to, "tile_" + name, 160, top, low);
        foreach (var (i, (top, low)) in new[] { (0xBCD9FBu, 0x7DB0EEu), (0xE0C8F4u, 0xB48BDDu), (0xFFE6A0u, 0xFFC04Au) }.Index()) Tile(to, $"tablet_{i}", 400, top, low);
        Lights(to);
        Digits(to);
        Fires(to);
    }

    /// <summary>
    /// Shared by the portraits and the banners, so that they all show the same idle stance with
    /// empty hands.
    /// </summary>
    public static Model Posed(Look look) => Model.Of(look, Moves.Idle(Clips.Stand(look)), 0, armed: false);

    public static void Wall(Output to, string name, uint top, uint low, double warmth)
    {
        using var picture = new SKBitmap(KilnRooms.Width, KilnRooms.Height, SKColorType.Rgba8888, SKAlphaType.Opaque);
        using var canvas = new SKCanvas(picture);
        var pen = new Pen(canvas);
        pen.Fill(Pen.Oct(0, 0, picture.Width, picture.Height, 0), Hex(top), Hex(low), 0, picture.Height);
        // The centre lies 60 below the lower edge. With a radius of 700 the light ends at y 110,
        // and above that the plain gradient remains.
        KilnRooms.Glow(canvas, picture.Width / 2f, picture.Height + 60, 700, Hex(0xFF9A3C).Part(warmth));
        Walls.Tiles(pen, 0.035);
        to.Picture(name, picture);
    }

    private static void Banner(Output to, string name, SKColor colour, string shows)
    {
        // A name that is nobody's Id in the cast is taken for an icon. A misspelt person therefore
        // ends up at IconMaker.
        var look = Cast.All.FirstOrDefault(look => look.Id == shows);
        // The view is raised by the same .62 * (Tall - 1) by which Skeleton.Fit lifts a head, so
        // that faces sit at one height: for Tall 1.1 it aims at .942 instead of .88.
        using var drawn = look is null ? IconMaker.Draw(shows, 224)
            : Studio.Draw(Posed(look), 224, 224, new View(V(0, .88f + .62f * (look.Tall - 1), 0), .72f, 6, 196));
        // Disposed of when the method ends, so Piece has to run the action before it returns.
        using var image = SKImage.FromBitmap(drawn);
        to.Piece("tab_" + name, TabWidth, TabHeight + 6, default, 0, pen =>
        {
            using SKPath body = Pen.Oct(1, 6, TabWidth - 2, TabHeight - 1, 13), face = Pen.Oct(1, 1, TabWidth - 2, TabHeight - 2, 13);
            pen.Fill(body, Clay);
            pen.Stroke(body, Ink, 2);
            pen.Fill(face, colour.Lighter(0.08), colour, 0, TabHeight);
            pen.Canvas.Save();
            // Keeps the slanted panel and the picture inside the cut corners. A figure's square
            // runs from y -4 to 108, past the face at both ends. The clip is lifted again before
            // the rim is drawn.
            pen.Canvas.ClipPath(face, antialias: true);
            pen.Fill(SKPath.ParseSvgPathData("M204 0H300V110H166z"), SKColors.White.Part(0.24));
            pen.Canvas.DrawImage(image, look is null ? SKRect.Create(198, 10, 82, 82) : SKRect.Create(186, -4, 112, 112), new SKSamplingOptions(SKFilterMode.Linear));
            pen.Canvas.Restore();
            pen.Stroke(Pen.Oct(4, 4, TabWidth - 8, TabHeight - 8, 11.5f), SKColors.White, 3.5f);
            pen.Stroke(face, Ink, 2);
        });
    }

    private static void Tile(Output to, string name, float side, uint top, uint low) => to.Piece(name, side, side, default, 0, pen =>
    {
        // Measures are hundredths of the side, so one drawing serves tiles and tablets. For side
        // 160 a unit is 1.6, thick 8 and high 148.8; the body then ends at 158.4, one unit from
        // the edge. The line widths do not grow with the side.
        float unit = side / 100, thick = 5 * unit, high = side - thick - 2 * unit;
        using SKPath body = Pen.Oct(unit, unit + thick, side - 2 * unit, high, 22 * unit), face = Pen.Oct(unit, unit, side - 2 * unit, high, 22 * unit);
        pen.Fill(body, Clay);
        pen.Stroke(body, Ink, 4);
        pen.Fill(face, Hex(top), Hex(low), 0, side);
        pen.Stroke(face, Ink, 4);
        pen.Stroke(Pen.Oct(7 * unit, 7 * unit, side - 14 * unit, high - 12 * unit, 18.5f * unit), SKColors.White.Part(0.7), 3);
        pen.Fill(Pen.Diamond(side / 2, unit + high / 2, 34 * unit), SKColors.White.Part(0.22));
        pen.Stroke(Pen.Diamond(side / 2, unit + high / 2, 34 * unit), SKColors.White.Part(0.5), 2);
    });

    /// <summary>What each colour of the fire promises.</summary>
    private static void Fires(Output to)
    {
        const int width = 600, height = 172, each = width / 3;
        using var picture = new SKBitmap(width, height, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var canvas = new SKCanvas(picture);
        var pen = new Pen(canvas);
        pen.Fill(Pen.Oct(0, 0, width, height, 14), Hex(0x1B2360), Hex(0x3E3080), 0, height);
        // Leaves out the blank glaze; i counts from 0 for the glaze named 1.
        foreach (var (i, (_, top, low)) in Glazes[1..].Index())
        {
            float x = (i + 0.5f) * each;
            // The middles are at x 100, 300 and 500, and a radius of 92 keeps each glow within its
            // own third.
            KilnRooms.Glow(canvas, x, 78, 92, Hex(top).Part(0.8));
            using var mouth = KilnRooms.Arch(x, 122, 90, 90);
            pen.Fill(mouth, Hex(low), Hex(top), 32, 122);
            pen.Stroke(mouth, Ink, 3);
            // Three, four and five studs, 20 apart and centred: for i = 1 they lie at -30, -10, 10
            // and 30 from the middle.
            for (int pip = 0; pip < 3 + i; pip++) pen.Stud(x + (pip - (2 + i) / 2f) * 20, 148, 9, Yolk);
        }
        to.Picture("fires", picture);
    }

    private static void Lights(Output to)
    {
        to.Piece("glow", 128, 128, default, 0, static pen => KilnRooms.Glow(pen.Canvas, 64, 64, 64, SKColors.White));
        to.Piece("shadow", 64, 64, default, 0, static pen => pen.Canvas.DrawCircle(32, 32, 31, new SKPaint { Color = Ink.Part(0.35), IsAntialias = true }));
        to.Piece("spark", 24, 24, default, 0, static pen => Icons.Draw(pen, "spark", 0, 0, 24, Hex(0xFFF0C4)));
        // The same arch and size as the mouth that KilnRooms.Oven draws at scale 1.
        to.Piece("mouth", 110, 110, default, 0, static pen => pen.Fill(KilnRooms.Arch(55, 110, 110, 110), SKColors.White));
        to.Piece("rays", 400, 400, default, 0, static pen =>
        {
            // Centred on the origin, which is why the canvas is moved to the middle first. It has
            // faded out at 200, so the rays end without an edge.
            using var fading = SKShader.CreateRadialGradient(default, 200, [Hex(0xFFE08A).Part(0.95), Yolk.Part(0)], SKShaderTileMode.Clamp);
            using var paint = new SKPaint { Shader = fading, IsAntialias = true };
            using var ray = SKPath.ParseSvgPathData("M0 0L200-28V28z");
            pen.Canvas.Translate(200, 200);
            // Twelve turns of 30 degrees add up to a full circle. A ray is about 16 degrees wide,
            // which leaves gaps of about 14.
            for (int i = 0; i < 12; i++)
            {
                pen.Canvas.DrawPath(ray, paint);
                pen.Canvas.RotateDegrees(30);
            }
        });
    }

    private static void Digits(Output to)
    {
        using var face = Lettering.Open();
        foreach (int n in Enumerable.Range(0, 10)) Write("digit_", n, 18, 11, 20, 16);
        foreach (int n in Enumerable.Range(1, 3)) Write("place_", n, 46, 42, 50, 40); // for the first three of a ranking

        void Write(string name, int n, float size, int width, int height, float line)
        {
            using var font = new SKFont(face, size);
            // Centres the digit by its measured width; line is the height of the baseline.
            using var path = font.GetTextPath($"{n}", new SKPoint((width - font.MeasureText($"{n}")) / 2, line));
            to.Piece($"{name}{n}", width, height, default, 0, pen => pen.Fill(path, SKColors.White));
        }
    }
}
