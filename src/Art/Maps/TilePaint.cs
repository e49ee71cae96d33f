using System.Runtime.InteropServices;
using SkiaSharp;

namespace Art.Maps;

/// <summary>
/// What is painted on tiles, side by side in one picture: four ornaments in cobalt, yolk, clay and copper on cream,
/// then what lets the glaze show through: waves, sprigs, the joints of planks and treads, flakes of snow.
/// </summary>
internal static class TilePaint
{
    // Waves drift, so both neighbours of their picture must be clear at the edges.
    public const int Ornaments = 4, Sprigs = 4, Waves = 5, Flakes = 6, Planks = 7, Treads = 8, Count = 9;
    private const int Size = 256;
    private static readonly Vector3 cream = Forms.Hex(0xfbf8ec), cobalt = Forms.Hex(0x3a62c0), yolk = Forms.Hex(0xffc53d),
        clay = Forms.Hex(0xe2603f),
        copper = Forms.Hex(0x2fa37c);

    public static SKBitmap Make()
    {
        var picture = new SKBitmap(Size * Count, Size, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        Parallel.For(0, Size, y =>
        {
            var row = MemoryMarshal.Cast<byte, uint>(picture.GetPixelSpan()).Slice((Size - 1 - y) * Size * Count, Size * Count);
            for (int x = 0; x < row.Length; x++)
            {
                Vector4 sum = default;
                for (int s = 0; s < 4; s++)
                    sum += Color(x / Size, new((x % Size + .25f + .5f * (s & 1)) / Size * 2 - 1,
                        (y + .25f + .5f * (s >> 1)) / Size * 2 - 1));
                sum = Vector4.Clamp(sum / 4, default, Vector4.One) * 255 + new Vector4(.5f);
                row[x] = (uint)sum.X | (uint)sum.Y << 8 | (uint)sum.Z << 16 | (uint)sum.W << 24;
            }
        });
        return picture;
    }

    private static Vector4 Color(int pattern, Vector2 p)
    {
        Vector2 upright = new Vector2(p.X + p.Y, p.Y - p.X) * .7f;    // as the battle camera sees a tile: standing on its corner
        return pattern switch
        {
            Waves => new(.80f, .95f, 1, Wave(upright, -.24f) || Wave(upright, .20f) ? .75f : 0),
            Sprigs => new(.72f, .90f, .58f, Sprig(upright, -.45f, .02f) || Sprig(upright, .38f, .14f)
                || Sprig(upright, .05f, -.50f) ? .8f : 0),
            Planks => new(.42f, .26f, .16f, Plank(p)),
            Treads => new(.62f, .46f, .34f, Abs(p.Y % .5f) is < .030f ? .8f : Abs(p.Y % .5f) is < .07f ? .25f : 0),
            Flakes => new(1, 1, 1, Flake(p) ? .85f : 0),
            _ => new(Ornament(pattern, p), 1),
        };
    }

    /// <summary>Joints between four boards, a nail at each end, and a little grain.</summary>
    private static float Plank(Vector2 p)
    {
        float across = (p.Y + 1) * 2, board = Floor(across), inside = across - board;
        if (Min(inside, 1 - inside) < .07f) return .75f;
        if (new Vector2((Abs(p.X) - .80f) * 2, inside - .5f).Length() < .11f) return .65f;
        return Abs(Sin(p.X * 3 + board * 2.1f + inside * 9)) < .10f && Abs(p.X) < .7f ? .16f : 0;
    }

    /// <summary>Six-pointed, and no two of a size.</summary>
    private static bool Flake(Vector2 p) => new[] { (-.42f, .30f, .20f), (.38f, .46f, .13f), (.25f, -.36f, .24f),
        (-.34f, -.48f, .12f) }.Any(flake =>
    {
        Vector2 at = p - new Vector2(flake.Item1, flake.Item2);
        float arm = at.Length(), turn = (Atan2(at.Y, at.X) + Tau) % (PI / 3), aside = Min(turn, PI / 3 - turn) * arm;
        return arm < flake.Item3 && aside < .028f || arm < flake.Item3 * .32f;
    });

    private static bool Wave(Vector2 p, float height) => Abs(p.X) < .60f
        && Abs(p.Y - height - .07f * Sin(p.X * 10)) < .050f * (1 - p.X * p.X / .42f);

    /// <summary>Three small leaves on one stalk.</summary>
    private static bool Sprig(Vector2 p, float x, float y) => new[] { -.9f, 0, .9f }.Any(lean =>
    {
        Vector2 leaf = new((p.X - x) * Cos(lean) - (p.Y - y) * Sin(lean), (p.X - x) * Sin(lean) + (p.Y - y) * Cos(lean));
        return new Vector2(leaf.X / .045f, (leaf.Y - .11f) / .10f).Length() < 1;
    });

    private static Vector3 Ornament(int pattern, Vector2 p)
    {
        Vector2 q = Vector2.Abs(p);
        float edge = Max(q.X, q.Y), diamond = q.X + q.Y;
        if (edge is > .80f and < .88f) return cobalt;
        if (edge >= .80f) return cream;
        float corner = Abs(q.X - .56f) + Abs(q.Y - .56f);
        switch (pattern)
        {
            case 0:    // four petals
                Vector2 along = q.X > q.Y ? q : new(q.Y, q.X);
                if (diamond < .15f || corner < .15f) return yolk;
                return new Vector2(along.X - .43f, (Abs(along.Y) + .30f) * 1.0f).Length() < .43f ? cobalt : cream;
            case 1:    // quarter rings
                float ring = (q - new Vector2(.80f)).Length();
                if (ring is < .62f and > .34f) return cobalt;
                return diamond < .20f ? yolk : diamond < .36f ? cobalt : ring < .18f ? yolk : cream;
            case 2:    // nested diamonds
                if (corner < .14f) return copper;
                return diamond < .32f ? clay : diamond < .52f ? cream : diamond < .74f ? cobalt : cream;
            default:   // a star of eight
                float star = Min(diamond / 1.25f, edge);
                return star < .16f ? cream : star < .26f ? clay : star < .46f ? cobalt : star < .53f ? yolk : corner < .12f
                    ? copper : cream;
        }
    }
}
