/*
 * Paints each entry of moments twice: as a large card and as a small square icon. Take lays the
 * layers from back to front: Sky, then for cards only the hazy map from Place, then the people
 * through Figure, and last the Border, or cut corners for an icon. Place and Figure have Studio
 * draw a model into a bitmap of the card's size, which Lay puts on the canvas with a paint for its
 * effects. Moments are painted in parallel, so each Take has a picture, canvas and random numbers
 * of its own.
 */
using Art.Figures;
using Art.Maps;
using Art.Monsters;
using Art.Motion;
using Art.Plans;
using SkiaSharp;

namespace Art.Portraits;

/// <summary>Pictures of places and moments: somebody close by, the place behind them, and a sky of small tiles that fan out from their heads.</summary>
internal static class CardMaker
{
    private const uint Ink = 0x1b2350, Cream = 0xfdfcf6, Gold = 0xffc53d;

    /// <param name="Light">The sky in the middle; it deepens to <paramref name="Deep"/> at the rim.</param>
    /// <param name="People">From the back to the front, each in a frame of a clip. A creature has none.</param>
    private sealed record Moment(string Name, string Map, uint Light, uint Deep, params (string Who, string Clip, int Frame)[] People);

    /// <summary>
    /// Map must be the name of a plan in Grounds, and Who an id from Cast or Creatures, or the
    /// search for it throws. The last person listed stands in front and is the one on the icon. For
    /// a creature, clip and frame are not read, hence "" and 0. With nobody listed, as in
    /// bg_first_crew, sky and place are left bare.
    /// </summary>
    private static readonly Moment[] moments =
    [
        new("cc_tilers_row", "qe_st_01_01", 0xfff3cf, 0x3f8be8, ("renn", "cheer", 24)),
        new("cc_noon", "qe_st_02_03", 0xfffbe0, 0xf0961e, ("harken", "cheer", 22), ("suzu", "talk", 30)),
        new("cc_dusk_library", "qe_st_03_01", 0xf5c6e0, 0x35276e, ("orin", "book", 20)),
        new("cc_wash_day", "qe_st_01_02", 0xffffff, 0x38a8d8, ("linya", "cheer", 40), ("renn", "talk", 10)),
        new("cc_wind_bells", "harbour", 0xf2ffe8, 0x23a58c, ("suzu", "cheer", 24)),
        new("cc_glass_dunes", "qe_st_02_02", 0xffe9a8, 0xb8407a, ("sabet", "talk", 14), ("zahri", "wand", 24)),
        new("cc_snow_lamps", "snowy_pass", 0xffeab0, 0x24408e, ("ingrit", "talk", 20), ("pell", "wand", 22)),
        new("cc_sheep", "meadow", 0xfffde6, 0x62b0ea, ("fenwick", "cheer", 12), ("linya", "talk", 24)),
        new("cc_floating_bank", "harbour", 0xffe6a0, 0x2f7fa8, ("colm", "cheer", 26)),
        new("cc_duel", "keep_courtyard", 0xfff0f0, 0xe0587e, ("quill", "book", 24), ("elspeth", "cheer", 24)),
        new("cc_sleeping_wood", "qe_st_03_02", 0xc8f5dc, 0x40287c, ("umbrey", "wand", 22)),
        new("cc_kiln", "qe_st_01_03", 0xfff0b0, 0xd8402a, ("wick", "cheer", 12), ("elspeth", "talk", 24)),
        new("cc_first_crew", "qe_st_01_03", 0xfff3cf, 0x2f56c2, ("elspeth", "talk", 0), ("linya", "talk", 0), ("renn", "cheer", 24)),
        new("bg_first_crew", "qe_st_01_03", 0xfff3cf, 0x2f56c2),
        new("cc_sketch", "qe_st_01_01", 0xffffff, 0x86cfae, ("groutling", "", 0)),
        new("cc_study", "qe_st_02_01", 0xfff6d2, 0xb9801a, ("gongbeetle", "", 0)),
        new("cc_oils", "qe_st_03_01", 0xfff0c4, 0x8657b4, ("dazzler", "", 0)),
        new("cc_keepsake", "harbour", 0xffffff, 0xf58fb0, ("puddlejack", "", 0)),
    ];

    [Makes("ConceptCard", "Figures", "Maps", "Plans", "Motion", "Monsters")]
    public static void Large(Output to) => moments.AsParallel().ForAll(moment => Take(to, moment, 512, 720));

    [Makes("ConceptCardIcon", "Figures", "Maps", "Plans", "Motion", "Monsters")]
    public static void Small(Output to) => moments.AsParallel().ForAll(moment => Take(to, moment, 192, 192));

    private static void Take(Output to, Moment moment, int width, int height)
    {
        bool isIcon = width == height;
        // An icon needs see-through pixels for its cut corners; a card is covered to the edge.
        using var picture = new SKBitmap(width, height, SKColorType.Rgba8888, isIcon ? SKAlphaType.Premul : SKAlphaType.Opaque);
        using var canvas = new SKCanvas(picture);
        Sky(canvas, moment, width, height);
        if (!isIcon) Place(canvas, moment, width, height);
        // Index comes before TakeLast, so i still counts within the whole list: the last of three
        // keeps i = 2 on an icon and is known as the front one.
        foreach (var (i, person) in moment.People.Index().TakeLast(isIcon ? 1 : moment.People.Length))
            Figure(canvas, person, width, height, isIcon ? 0 : Aside(i, moment.People.Length), isFront: i == moment.People.Length - 1);
        if (isIcon) PortraitMaker.CutCorners(picture);
        else Border(canvas, moment, width, height);
        to.Picture(moment.Name, picture);
    }

    /// <summary>How far to the right of the middle somebody stands.</summary>
    private static float Aside(int index, int count) => count switch { 1 => 0, 2 => index == 0 ? .3f : -.2f, _ => index switch { 0 => -.38f, 1 => .38f, _ => 0 } };

    private static void Sky(SKCanvas canvas, Moment moment, int width, int height)
    {
        // The seed is the sum of the name's letters, so a moment gets the same sky on each run. A
        // string's hash code would not do, as it changes between runs.
        var (chance, side, middle) = (new Random(moment.Name.Sum(static letter => letter)), width / 26f, new SKPoint(width / 2f, height * .38f));
        using var paint = new SKPaint { IsAntialias = true };
        canvas.Clear(Mix(moment.Deep, moment.Light, .35f));
        // At 512 by 720 a side is 19.7, so the rings end at the 36th, about 709 from the middle
        // and well past the furthest corner at 515.
        for (int ring = 1; ring * side < height; ring++)
        {
            // One tile for each side's length of the circle: 6 in the first ring, 62 in the tenth.
            int count = (int)(2 * PI * ring);
            for (int i = 0; i < count; i++)
            {
                float degrees = 360f * i / count, ray = (int)(degrees / 15) % 2 == 0 ? -.09f : .04f;
                // Depth reaches 1 at .6 of the height, near ring 22 on a large card. Wedges of 15
                // degrees are in turn .09 lighter and .04 deeper, which makes the rays, and chance
                // adds up to .07 either way. Mix clamps what falls outside 0 to 1.
                float depth = ring * side / (height * .6f) + ray + (chance.NextSingle() - .5f) * .14f;
                paint.Color = ring == 10 || chance.Next(70) == 0 ? Mix(Gold, Cream, chance.NextSingle() * .7f) : Mix(moment.Light, moment.Deep, depth);
                canvas.Save();
                canvas.RotateDegrees(degrees, middle.X, middle.Y);
                canvas.DrawRoundRect(middle.X + (ring - .45f) * side, middle.Y - .45f * side, .9f * side, .9f * side, side / 7, side / 7, paint);
                canvas.Restore();
            }
        }
    }

    private static void Place(SKCanvas canvas, Moment moment, int width, int height)
    {
        var plan = Grounds.All.First(ground => ground.Name == moment.Map);
        var (tops, cliffs, things) = Diorama.Make(plan);
        var middle = V(plan.Width / 2f, plan.Top(plan.Width / 2, plan.Depth / 2) + 2.9f, plan.Depth / 2f);
        using var scene = Studio.Draw(new Model(tops.Add(cliffs).Add(things)), width, height, new View(middle, 9, 24, 45));
        // SrcATop tints only where the scene has pixels, by 52 of 255, so the tiles of the sky
        // around it keep their colours.
        using var haze = new SKPaint
        {
            ImageFilter = SKImageFilter.CreateBlur(.8f, .8f),
            ColorFilter = SKColorFilter.CreateBlendMode(Mix(moment.Light, moment.Deep, .6f).WithAlpha(52), SKBlendMode.SrcATop),
        };
        Lay(canvas, scene, haze);
        // The foot of the card darkens from .72 of its height, 518 of 720, downwards. It is
        // painted before the people, who stay bright.
        using var dusk = new SKPaint
        {
            Shader = SKShader.CreateLinearGradient(new(0, height * .72f), new(0, height), [Color(moment.Deep).WithAlpha(0), Color(moment.Deep).WithAlpha(170)], SKShaderTileMode.Clamp),
        };
        canvas.DrawPaint(dusk);
    }

    private static void Figure(SKCanvas canvas, (string Who, string Clip, int Frame) person, int width, int height, float aside, bool isFront)
    {
        bool isIcon = width == height;
        var look = Cast.All.FirstOrDefault(one => one.Id == person.Who);
        var model = look is null ? Model.Of(Creatures.All.First(one => one.Id == person.Who)) : Posed(look, person.Clip, person.Frame);
        var whole = View.Around(model, width / (float)height);
        // A creature's view is fitted to its size, with a quarter more room on a card. An icon of
        // a person aims higher the taller they are: Tall 1.1 lifts the middle from .82 to .882.
        var view = look is null ? whole with { High = whole.High * (isIcon ? 1.05f : 1.25f) }
            : isIcon ? new View(V(0, .82f + .62f * (look.Tall - 1), 0), .98f, 6, 166)
            : new View(V(0, isFront ? .72f : .58f, 0), isFront ? 1.72f : 1.95f, 6, aside < 0 ? 192 : 166);
        using var drawn = Studio.Draw(model, width, height, view);

        // A pale rim lifts the figure from the tiles.
        using var rim = new SKPaint { ImageFilter = SKImageFilter.CreateDropShadow(0, 0, width / 110f, width / 110f, SKColors.White) };
        canvas.Save();
        canvas.Translate(aside * width * .72f, 0);
        Lay(canvas, drawn, rim);
        // Laid on a second time, the soft rim gets denser, half covered becoming three quarters,
        // while the solid figure stays as it is.
        Lay(canvas, drawn, rim);
        canvas.Restore();
    }

    private static Model Posed(Look look, string clip, int frame)
    {
        var stand = Clips.Stand(look) with { Look = new(-4, 0, 3) };
        // A clip without a case here, such as "talk", is shown as Idle.
        var motion = clip switch { "cheer" => Moves.Victory(stand), "wand" => Attacks.Wand(stand), "book" => Attacks.Book(stand), _ => Moves.Idle(stand) };
        // A frame past the end starts over: 30 in a clip of 24 shows frame 6.
        return Model.Of(look, motion, frame % motion.Frames.Length);
    }

    private static void Border(SKCanvas canvas, Moment moment, int width, int height)
    {
        using var paint = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke };
        // Strokes lie half on each side of their line: cream reaches in to 17, ink covers that
        // edge from 15.5 to 18.5, and gold runs from 24 to 26.
        foreach (var (inset, thickness, color) in new[] { (8, 18, Cream), (17, 3, Ink), (25, 2, Gold) })
        {
            (paint.StrokeWidth, paint.Color) = (thickness, Color(color));
            canvas.DrawRect(inset, inset, width - 2 * inset, height - 2 * inset, paint);
        }
        for (int corner = 0; corner < 4; corner++)
        {
            canvas.Save();
            // Bit by bit, corners 0 to 3 are top left, top right, bottom left and bottom right,
            // each centred where the gold lines meet.
            canvas.Translate(corner % 2 == 0 ? 25 : width - 25, corner < 2 ? 25 : height - 25);
            canvas.RotateDegrees(45);
            paint.Style = SKPaintStyle.Fill;
            // From large to small, so that each square leaves a rim of the one before.
            foreach (var (half, color) in new[] { (16, Ink), (13, Gold), (6, moment.Deep) })
            {
                paint.Color = Color(color);
                canvas.DrawRect(-half, -half, 2 * half, 2 * half, paint);
            }
            canvas.Restore();
        }
    }

    private static void Lay(SKCanvas canvas, SKBitmap layer, SKPaint paint)
    {
        using var image = SKImage.FromBitmap(layer);
        canvas.DrawImage(image, 0, 0, new SKSamplingOptions(SKFilterMode.Linear), paint);
    }

    private static SKColor Mix(uint from, uint to, float share)
    {
        var color = Vector3.Lerp(Forms.Hex(from), Forms.Hex(to), Math.Clamp(share, 0, 1)) * 255;
        return new((byte)color.X, (byte)color.Y, (byte)color.Z);
    }

    /// <summary>
    /// The constants hold no alpha; without the added ff the colour would be fully transparent.
    /// </summary>
    private static SKColor Color(uint rgb) => new(rgb | 0xff000000);
}
