using System.Runtime.InteropServices;
using SkiaSharp;

namespace Art.Figures;

/// <summary>
/// Paints a face with distance functions: large irises dark above and light below, two lights, a thick upper lash, a small
/// mouth. Ten expressions lie in one picture, five by two; eyes and mouth may come from different ones.
/// </summary>
internal static class FacePaint
{
    public const int Across = 5, Tile = 256;
    private const int Down = 2;
    private const float Left = -.235f, Bottom = .655f, Size = .47f;    // the piece of the head that the picture covers
    private const float EyeX = .087f, EyeY = .838f, EyeWide = .0505f, EyeHigh = .112f;

    private enum Lid { Open, Arch, Rest, Wince }
    private enum Mouth { Smile, Laugh, Smirk, Flat, Small, Cry, Frown, Round }

    /// <param name="Drop">How far the upper lid hangs, as a share of the eye.</param>
    /// <param name="Brow">Tilt of the brows: above 0 fierce, below 0 worried.</param>
    private readonly record struct Expression(Lid Right, Lid Left, float Drop, float Brow, Mouth Mouth);

    private static Expression Of(Mood mood) => mood switch
    {
        Mood.Grin => new(Lid.Open, Lid.Open, 0, .18f, Mouth.Laugh),
        Mood.Dry => new(Lid.Open, Lid.Open, .24f, .05f, Mouth.Smirk),
        Mood.Stern => new(Lid.Open, Lid.Open, .17f, .34f, Mouth.Flat),
        Mood.Shy => new(Lid.Open, Lid.Open, 0, -.26f, Mouth.Small),
        Mood.Wink => new(Lid.Open, Lid.Arch, 0, .05f, Mouth.Smile),
        Mood.Closed => new(Lid.Arch, Lid.Arch, 0, 0, Mouth.Smile),
        Mood.Bold => new(Lid.Open, Lid.Open, .07f, .34f, Mouth.Laugh),
        _ => new(Lid.Open, Lid.Open, 0, .04f, Mouth.Smile),
    };

    /// <summary>
    /// Where a point of the head lies on the first expression. The back keeps to the lowest row, which is bare skin: the
    /// cylinder's seam must not cross the face.
    /// </summary>
    public static Vector2 Place(Vector3 p)
    {
        Vector2 at = new((Atan2(p.X, p.Z + .055f) * .232f - Left) / Size, p.Z < -.15f ? 0 : (p.Y - Bottom) / Size);
        at = Vector2.Clamp(at, new(.01f), new(.99f));
        return new(at.X / Across, (Down - 1 + at.Y) / Down);
    }

    private static Expression[] All(Expression rest) =>
    [
        rest,
        rest with { Right = Lid.Rest, Left = Lid.Rest },                        // blink
        new(Lid.Wince, Lid.Wince, 0, -.2f, Mouth.Cry),                          // pain
        new(Lid.Arch, Lid.Arch, 0, 0, Mouth.Laugh),                             // joy
        new(Lid.Open, Lid.Open, .18f, .42f, Mouth.Cry),                         // anger
        new(Lid.Open, Lid.Open, .12f, -.42f, Mouth.Frown),                      // sorrow
        new(Lid.Open, Lid.Open, 0, -.12f, Mouth.Round),                         // surprise
        new(Lid.Rest, Lid.Rest, 0, 0, Mouth.Small),                             // sleep
        rest with { Right = Lid.Open, Left = Lid.Open, Mouth = Mouth.Laugh },   // speech
        new(Lid.Open, Lid.Open, .26f, .2f, Mouth.Smirk),                        // pride
    ];

    public static SKBitmap Make(Look look)
    {
        var all = All(Of(look.Mood));
        var picture = new SKBitmap(Tile * Across, Tile * Down, SKColorType.Rgba8888, SKAlphaType.Opaque);
        Vector3 skin = Forms.Hex(look.Skin);
        uint bare = Pixel(skin);
        Parallel.For(0, picture.Height, row =>
        {
            var pixels = MemoryMarshal.Cast<byte, uint>(picture.GetPixelSpan()).Slice(row * picture.Width, picture.Width);
            pixels.Fill(bare);
            for (int column = 0; column < picture.Width; column++)
            {
                int number = column / Tile + row / Tile * Across;
                Vector2 at = new(Left + (column % Tile + .5f) * Size / Tile, Bottom + (Tile - .5f - row % Tile) * Size / Tile);
                if (Abs(at.X) > .19f || at.Y is < .69f or > .98f) continue;     // nothing is painted there
                var paint = Color(at, look, all[number]);
                if (paint.W > 0) pixels[column] = Pixel(new Vector3(paint.X, paint.Y, paint.Z) + skin * (1 - paint.W));
            }
        });
        return picture;
    }

    private static uint Pixel(Vector3 c)
    {
        c = Vector3.Clamp(c, default, Vector3.One) * 255 + new Vector3(.5f);
        return (uint)c.X | (uint)c.Y << 8 | (uint)c.Z << 16 | 0xff000000;
    }

    /// <summary>Lays a colour over what is there; alpha-weighted, so that edges keep no dark fringe.</summary>
    private static void Over(ref Vector4 below, Vector3 color, float cover) => below = below * (1 - cover)
        + new Vector4(color, 1) * cover;

    private static float Inside(float distance) => Math.Clamp(.5f - distance * Tile / Size, 0, 1);

    private static float Stroke(Vector2 p, Vector2 a, Vector2 b, float thickA, float thickB)
    {
        float t = Math.Clamp(Vector2.Dot(p - a, b - a) / (b - a).LengthSquared(), 0, 1);
        return (p - a - (b - a) * t).Length() - Blend(thickA, thickB, t);
    }

    private static float Spot(Vector2 p, float x, float y, float wide, float high) =>
        (new Vector2((p.X - x) / wide, (p.Y - y) / high).Length() - 1) * Min(wide, high);

    private static Vector4 Color(Vector2 p, Look look, Expression e)
    {
        Vector4 paint = default;
        bool right = p.X >= 0;
        Vector2 half = new(Abs(p.X), p.Y);    // both eyes are painted as one, mirrored
        bool dark = Forms.Hex(look.Skin).X < .8f;

        Over(ref paint, Forms.Hex(dark ? 0xd0583cu : 0xff9484u),
            .55f * Step(1, .1f, new Vector2((half.X - .138f) / .044f, (p.Y - .768f) / .023f).Length()));
        if (look.Freckles)
            foreach (var (x, y) in new[] { (.112f, .783f), (.130f, .788f), (.148f, .783f), (.122f, .772f), (.140f, .771f) })
                Over(ref paint, Forms.Hex(0xc9764f), .8f * Inside(Spot(half, x, y, .0036f, .0036f)));
        if (look.Scar && right) Over(ref paint, Forms.Hex(0xb4604a),
            Inside(Stroke(p, new(.128f, .792f), new(.160f, .748f), .0028f, .0012f)));

        Lid lid = right ? e.Right : e.Left;
        Vector3 lash = look.Lashes ? Forms.Hex(0x2a1a2c) : Forms.Hex(0x3a2420);
        if (lid == Lid.Open) Eye(ref paint, p, half, look, e.Drop, lash);
        else ClosedEye(ref paint, half, lid, lash);

        Brow(ref paint, half, look, e.Brow);
        Over(ref paint, Forms.Hex(dark ? 0x74402cu : 0xd9866cu), .8f * Inside(Spot(p, .002f, .779f, .0055f, .0036f)));
        Lips(ref paint, p, e.Mouth);
        return paint;
    }

    private static void Eye(ref Vector4 paint, Vector2 p, Vector2 half, Look look, float drop, Vector3 lash)
    {
        float across = (half.X - EyeX) / EyeWide, side = p.X < 0 ? -1 : 1;
        float Upper(float q) => Min(EyeY + EyeHigh * .5f * Pow(Max(0, 1 - Pow(Abs(q), 2.8f)), .55f)
            + .010f * q - (q < 0 ? .012f * q * q : 0),
            EyeY + EyeHigh * (.52f - drop) + .004f * q);
        float Lower(float q) => EyeY - EyeHigh * .5f * Pow(Max(0, 1 - Pow(Abs(q), 2.4f)), .62f) + .008f * q;

        if (Abs(across) < 1)
        {
            float top = Upper(across), inside = Min(top - p.Y, p.Y - Lower(across));
            Vector3 white = Vector3.Lerp(Vector3.One, Forms.Hex(0xb9c3e2), Step(.030f, .004f, top - p.Y));
            Over(ref paint, Iris(white, p, new(half.X - EyeX + .0025f, p.Y - EyeY + .001f), side, look), Inside(-inside * .8f));
        }

        // Upper lash: one stroke along the lid, thicker outwards, ending in a wing.
        if (across is > -.97f and < 1.1f)
        {
            float thick = Blend(.0040f, .0120f, Step(-1, .35f, across)) * Blend(1, .3f, Step(.9f, 1.1f, across));
            Over(ref paint, lash, Inside((Abs(p.Y - Upper(Min(across, .985f)) - thick * .15f) - thick) * .75f));
        }
        float wing = look.Lashes ? 1.34f : 1.16f;
        Over(ref paint, lash, Inside(Stroke(half, new(EyeX + EyeWide * .6f, Upper(.6f)),
            new(EyeX + EyeWide * wing, Min(EyeY + EyeHigh * .32f, Upper(.6f) + .002f)), .0100f, .0005f)));
        if (across is > -.35f and < .98f)
            Over(ref paint, Vector3.Lerp(lash, Forms.Hex(0xc06a50), .35f),
                .9f * Inside(Abs(p.Y - Lower(across)) - Blend(.0006f, .0026f, Step(-.3f, .8f, across))));
    }

    private static Vector3 Iris(Vector3 white, Vector2 p, Vector2 from, float side, Look look)
    {
        Vector3 main = Forms.Hex(look.Eyes), light = Vector3.Lerp(main, new(.85f, 1, 1), .6f), dark = main * .22f
            + new Vector3(.02f, .01f, .06f);
        Vector2 q = new(from.X / .0385f, from.Y / .055f);
        float radius = q.Length();
        Vector3 iris = Vector3.Lerp(light, main, Step(-.9f, .10f, q.Y));
        iris = Vector3.Lerp(iris, dark, Step(.04f, .90f, q.Y));
        iris = Vector3.Lerp(iris, Vector3.Lerp(light, Vector3.One, .35f),
            .75f * Step(1, .35f, new Vector2(q.X / .62f, (q.Y + .55f) / .42f).Length()));
        iris = Vector3.Lerp(iris, dark, .85f * Step(.80f, .97f, radius));
        iris = Vector3.Lerp(iris, dark * .55f, Inside((new Vector2(q.X / .40f, (q.Y - .05f) / .44f).Length() - 1) * .016f));
        Vector3 eye = Vector3.Lerp(white, iris, Inside((radius - 1) * .035f));

        // The lights sit on the same side in both eyes, as one sun would make them.
        Vector2 light0 = new(p.X - side * (EyeX - .0025f), p.Y - EyeY);
        eye = Vector3.Lerp(eye, Vector3.One, Inside(Spot(light0, -.0135f, .0245f, .0120f, .0145f)));
        return Vector3.Lerp(eye, Vector3.One, .95f * Inside(Spot(light0, .0135f, -.022f, .0062f, .0072f)));
    }

    private static void ClosedEye(ref Vector4 paint, Vector2 half, Lid lid, Vector3 lash)
    {
        float across = (half.X - EyeX) / .046f;
        if (lid == Lid.Wince)
        {
            Vector2 tip = new(EyeX - .030f, EyeY - .004f);
            Over(ref paint, lash, Inside(Min(Stroke(half, tip, new(EyeX + .036f, EyeY + .028f), .0068f, .0045f),
                Stroke(half, tip, new(EyeX + .036f, EyeY - .030f), .0068f, .0045f))));
        }
        else if (Abs(across) < 1.05f)
        {
            float bow = lid == Lid.Arch ? .026f : -.020f;
            float line = EyeY - .012f + bow * (1 - across * across) - (lid == Lid.Arch ? .008f : 0);
            Over(ref paint, lash, Inside((Abs(half.Y - line) - Blend(.0078f, .0030f, across * across)) * .8f));
        }
    }

    private static void Brow(ref Vector4 paint, Vector2 half, Look look, float tilt)
    {
        float along = (half.X - .043f) / .092f;
        if (along is <= 0 or >= 1) return;
        float line = .929f + .016f * Sin(along * 2.6f) + tilt * .13f * (along - .4f);
        float thick = Blend(.0088f, .0030f, along * along) * Step(0, .08f, along) * (look.Beard == Beard.None ? 1 : 1.6f);
        Over(ref paint, Forms.Hex(look.Brow ?? look.Hair), Inside(Abs(half.Y - line) - thick));
    }

    private static void Lips(ref Vector4 paint, Vector2 p, Mouth mouth)
    {
        Vector3 line = Forms.Hex(0x8f3b34);
        float t = p.X / .030f;
        switch (mouth)
        {
            case Mouth.Laugh or Mouth.Cry:
                if (Abs(t) >= 1) break;
                float bow = Sqrt(1 - t * t), flip = mouth == Mouth.Cry ? -1 : 1;
                float top = flip > 0 ? .7485f + .004f * t * t : .7230f + .024f * bow, bottom = flip > 0 ? .7485f - .030f * bow
                    : .7230f - .003f * bow;
                float inside = Min(top - p.Y, p.Y - bottom);
                Vector3 color = Vector3.Lerp(Forms.Hex(0x8a2f35), Forms.Hex(0xf0817c),
                    Inside(Spot(p, 0, bottom + .004f, .018f, .010f)));
                if (flip > 0 && p.Y > top - .0070f) color = Vector3.One;
                Over(ref paint, color, Inside(-inside));
                Over(ref paint, line * .8f, Inside(Abs(inside) - .0018f));
                break;
            case Mouth.Small:
                Over(ref paint, line, Inside(Abs(Spot(p, 0, .736f, .0095f, .0075f)) - .0018f));
                break;
            case Mouth.Round:
                Over(ref paint, Forms.Hex(0x8a2f35), Inside(Spot(p, 0, .733f, .0105f, .0135f)));
                break;
            default:
                if (Abs(t) > 1) break;
                float curve = mouth switch
                {
                    Mouth.Frown => -.0085f * t * t + .006f,
                    Mouth.Flat => -.0015f * t * t,
                    Mouth.Smirk => .0045f * t + .003f * t * t,
                    _ => .0085f * t * t
                };
                Over(ref paint, line, Inside(Abs(p.Y - .7355f - curve) - Blend(.0030f, .0014f, Abs(t))));
                break;
        }
    }
}
