using static Art.Figures.Skeleton;

namespace Art.Figures;

/// <summary>
/// A cap and some thirty flattened, pointed strands that start on the skull and lift off towards their tips.
/// Angles are in degrees: down counts from the crown, round from the brow.
/// </summary>
internal static class Hair
{
    private const float Degree = PI / 180;

    // Hair is dyed when it is put on: corners only say how far they are from the tips.
    private const uint Root = 0xffffff;

    /// <summary>The color of a head's tips.</summary>
    public static uint Tips(uint hair) => Forms.Mixed(hair, V(1, .97f, .86f), .26f);

    public static Draft Make(Look look)
    {
        var hair = new Strands();
        if (look.Cut == Cut.Bald) return hair.Mesh;
        if (look.Cut == Cut.Cloud) return Cloud(look);
        if (look.Hat == Hat.Hood)
        {
            Front(hair, look.Fringe, 42);
            return hair.Mesh;
        }
        hair.Mesh.Add(Cap(look));
        bool covered = look.Hat is Hat.Cap or Hat.Bobble or Hat.Turban or Hat.Witch;
        switch (look.Cut)    // rows: how many, round from and to, down from and to, lift of the tips, width, flick
        {
            case Cut.Spiky:
                hair.Row(9, 84, 276, 48, 140, .12f, .078f);
                hair.Row(9, 70, 290, 22, 116, .42f, .090f, .08f);
                hair.Row(8, 40, 320, -16, 80, .44f, .094f, .12f);
                break;
            case Cut.Long:
                hair.Falls(11, 78, 282, 34, .35f, .072f);
                hair.Falls(8, 72, 288, 8, .50f, .086f);
                break;
            case Cut.Bob:
                hair.Row(13, 70, 290, 20, 141, .17f, .076f, -.015f);
                hair.Row(9, 60, 300, 4, 112, .10f, .092f, -.01f);
                break;
            case Cut.Pony or Cut.Twin or Cut.Crown or Cut.Braids:
                hair.Row(11, 80, 280, 14, 122, .03f, .080f);
                hair.Row(8, 66, 294, 2, 96, .05f, .088f);
                break;
            default:
                hair.Row(10, 78, 282, 34, 132, .08f, .076f);
                hair.Row(8, 66, 294, 4, 100, .14f, .090f, .02f);
                break;
        }
        foreach (int side in new[] { -1, 1 })
            hair.Sweep(38, look.Cut == Cut.Bob ? 140 : 134, side * 66, side * 58, .03f, .06f, 0, .048f);
        Front(hair, look.Fringe, -18);
        if (!covered && look.Cut == Cut.Spiky) hair.Sweep(-4, 30, 15, 50, .02f, .60f, .05f, .040f);
        Tied(hair, look);
        return covered ? Tuck(hair.Mesh, look) : hair.Mesh;
    }

    /// <param name="root">Where the strands start; behind the crown, so that no gap shows there.</param>
    private static void Front(Strands hair, Fringe fringe, float root)
    {
        // Each strand's direction at its root, at its tip, and how low it hangs.
        (float Start, float End, float Low)[] strands = fringe switch
        {
            Fringe.Wild => [(-40, -62, 108), (-26, -43, 100), (-14, -22, 94), (-2, -3, 87), (12, 18, 94), (24, 38, 92),
                (36, 60, 106)],
            Fringe.Parted => [(4, -20, 80), (2, -42, 92), (0, -62, 106), (4, 24, 80), (8, 45, 92), (10, 63, 106)],
            Fringe.Swept => [(46, 62, 108), (44, 42, 96), (40, 20, 92), (34, -2, 93), (28, -24, 96), (22, -44, 102),
                (16, -62, 110)],
            Fringe.Blunt => [(-50, -60, 102), (-34, -43, 94), (-20, -26, 92), (-7, -9, 91), (7, 9, 91), (20, 26, 92),
                (34, 43, 94), (50, 60, 102)],
            _ => [],
        };
        foreach (var (start, end, low) in strands) hair.Sweep(root, low, start, end, .05f, .12f, 0, .062f);
    }

    private static void Tied(Strands hair, Look look)
    {
        Draft mesh = hair.Mesh;
        switch (look.Cut)
        {
            case Cut.Pony:
                // Tied high and to the right, so that it shows from the front too.
                Vector3 knot = V(.10f, 1.04f, -.195f);
                mesh.Add(Forms.Pebble(knot, V(.058f, .050f, .040f), look.Ribbon).Hang(Tail));
                foreach (var (x, low, thick) in new[] { (0f, .52f, .084f), (.055f, .60f, .058f), (-.055f, .62f, .058f) })
                {
                    Vector3[] path = Forms.Arc(knot, V(.34f + x, 1.20f, -.40f), V(.33f + x * 1.5f, low, -.25f - x), 9);
                    float Drop(float t) => thick * (t < .45f ? Blend(.4f, 1, Step(0, .45f, t)) : Pow((1 - t) / .55f, .7f));
                    mesh.Add(Forms.Bent(path, Drop, Root, 7, .85f, finish: FinishKind.Hair).Hang(Tail));
                }
                break;
            case Cut.Twin:
                foreach (int side in new[] { -1, 1 })
                {
                    Vector3 start = V(side * .215f, .985f, -.06f);
                    mesh.Add(Forms.Pebble(start, V(.042f, .046f, .046f), look.Ribbon).Hang(Tail));
                    foreach (var (z, low, wide) in new[] { (0f, .56f, .075f), (-.06f, .64f, .055f) })
                        hair.Lock(Forms.Arc(start, V(side * .47f, 1.12f, -.08f + z), V(side * .37f, low, -.10f + z), 8), wide,
                            .055f, Tail);
                }
                break;
            case Cut.Crown:
                for (int i = 0; i < 16; i++)
                {
                    float turn = i * Tau / 16;
                    Vector3 bead = Head.Centre + V(.246f * Sin(turn), .112f + .040f * Cos(turn), .240f * Cos(turn) - .010f);
                    mesh.Add(Bead(bead, V(.048f, .034f, .036f), look, i).Hang(Skeleton.Head));
                }
                Braid(mesh, look, V(-.215f, .76f, .04f), V(-.235f, .52f, .11f), 6);
                break;
            case Cut.Braids:
                foreach (int side in new[] { -1, 1 }) Braid(mesh, look, V(side * .215f, .78f, .05f), V(side * .225f, .47f, .13f),
                    7);
                break;
        }
    }

    private static Draft Bead(Vector3 at, Vector3 radii, Look look, int i) => Forms.Pebble(at, radii, Root, 5, FinishKind.Hair)
        .Change(v =>
    {
        v.Color *= i % 2 == 0 ? 1 : .7f;
        return v;
    });

    private static void Braid(Draft mesh, Look look, Vector3 from, Vector3 to, int beads)
    {
        for (int i = 0; i < beads; i++)
            mesh.Add(Bead(Vector3.Lerp(from, to, i / (float)beads) + V(i % 2 * .010f - .005f, 0, 0),
                V(.044f, .033f, .040f) * (1 - .05f * i), look,
                i).Hang(Tail));
        mesh.Add(Forms.Pebble(to, V(.026f, .022f, .026f), look.Ribbon, 6).Hang(Tail));
        mesh.Add(Forms.Turned([new(.010f, to.Y - .07f), new(.030f, to.Y - .055f), new(.012f, to.Y - .015f)], 6, Root,
            finish: FinishKind.Hair).Move(to.X,
            0, to.Z).Hang(Tail));
    }

    private static Draft Cap(Look look) => Mesher.Build(p =>
    {
        float skull = Egg(p, Head.Centre + V(0, .012f, -.012f), V(.234f, .233f, .228f));
        float face = Egg(p, V(0, .84f, .25f), V(.208f, .205f, .20f));
        return Meet(Meet(skull, -face, .015f), .700f - p.Y + .45f * Max(0, p.Z + .04f), .02f);
    }, .018f, (p, n) => Surface(look, p, n, .6f) with { Open = .86f }).Hang(Skeleton.Head);

    private static Vertex Surface(Look look, Vector3 p, Vector3 n, float ball) => new()
    {
        Normal = Vector3.Normalize(Vector3.Lerp(n, Vector3.Normalize(p - Head.Centre), ball)), Color = Vector3.One, Open = 1,
        Finish = FinishKind.Hair, Trim = -1,
    };

    private static Draft Cloud(Look look)
    {
        var puffs = new List<Vector3>();
        for (int i = 0; i < 34; i++)
        {
            float round = i * 2.4f, up = 1 - 1.45f * (i + .5f) / 34, flat = Sqrt(1 - up * up);
            Vector3 way = V(flat * Sin(round), up, flat * Cos(round));
            if (way.Z < .45f || way.Y > .48f) puffs.Add(Head.Centre + way * V(.265f, .25f, .25f) + V(0, .03f, -.03f));
        }
        return Mesher.Build(p =>
        {
            float d = 9;
            foreach (var puff in puffs) d = Join(d, Ball(p, puff, .098f), .02f);
            return d;
        }, .022f, (p, n) => Surface(look, p, n, .25f) with
        {
            Open = Step(.27f, .345f, (p - Head.Centre - V(0, .03f, -.03f))
                .Length())
        }).Hang(Skeleton.Head);
    }

    /// <summary>Draws in what a hat covers.</summary>
    private static Draft Tuck(Draft mesh, Look look) => mesh.Change(v =>
    {
        Vector3 from = v.Position - Head.Centre;
        float hidden = Step(-.02f, .03f, from.Y - Hats.Rim(look.Hat, from));
        if (v.Bones.X == Skeleton.Head) v.Position = Head.Centre + from * Blend(1, Min(1, .205f / from.Length()), hidden);
        return v;
    });

    /// <summary>Collects strands of one head.</summary>
    private sealed class Strands
    {
        private const int Sides = 6, Length = 7;
        public readonly Draft Mesh = new();
        private int count;

        /// <summary>Strands side by side, each a little different.</summary>
        public void Row(int strands, float from, float to, float start, float end, float lift, float wide, float flick = 0)
        {
            for (int i = 0; i < strands; i++)
            {
                float round = Blend(from, to, i / (strands - 1f)), jitter = Chance(count, 3) - .5f;
                Sweep(start, end + 8 * Sin((i + .5f) / strands * PI) + jitter * 9, round, round + jitter * 18, .02f,
                    lift * (1 + .5f * jitter), flick, wide);
            }
        }

        /// <summary>One strand over the skull; lift is how far its tip stands off, as a share of the radius.</summary>
        public void Sweep(float start, float end, float startRound, float endRound, float rootLift, float lift, float flick,
            float wide)
        {
            var path = new Vector3[Length];
            for (int i = 0; i < Length; i++)
            {
                float t = i / (Length - 1f), down = Blend(start, end, t) * Degree,
                    round = Blend(startRound, endRound, (t + t * t) / 2) * Degree;
                float off = Blend(-.075f, rootLift, Step(0, .2f, t)) + (lift - rootLift) * Pow(t, 1.7f);
                path[i] = OnSkull(Min(down, 1.62f), round, 1 + off) + V(0, flick * t * t * t - Max(0, down - 1.62f) * .235f, 0);
            }
            Lock(path, wide, wide * .48f, Skeleton.Head);
        }

        /// <summary>Long hair: over the skull to ear height, then straight down. Its lower half swings.</summary>
        public void Falls(int strands, float from, float to, float start, float low, float wide)
        {
            for (int i = 0; i < strands; i++)
            {
                float share = i / (strands - 1f), round = Blend(from, to, share) * Degree, jitter = Chance(count, 5) - .5f;
                float bottom = low + .16f * (1 - Sin(share * PI)) + jitter * .05f;
                var path = new Vector3[Length + 2];
                for (int k = 0; k < path.Length; k++)
                {
                    float t = k / (path.Length - 1f) * 2;
                    if (t < 1)
                    {
                        path[k] = OnSkull(Blend(start * Degree, 1.6f, t), round, 1
                            + Blend(-.07f, .06f, Step(0, .3f, t))); continue;
                    }
                    Vector3 ear = OnSkull(1.6f, round, 1.06f);
                    float fall = t - 1;
                    path[k] = V(ear.X * (1 - .16f * fall * (1 - fall) + .22f * fall * fall), Blend(ear.Y, bottom, fall),
                        ear.Z * (1 + .18f * fall * fall));
                }
                Lock(path, wide, wide * .45f, Skeleton.Head, true);
            }
        }

        private static Vector3 OnSkull(float down, float round, float radius) =>
            Head.Centre + V(0, .012f, -.012f) + V(Sin(down) * Sin(round) * .238f, Cos(down) * .236f,
                Sin(down) * Cos(round) * .232f) * radius;

        public void Lock(Vector3[] path, float wide, float thick, int bone, bool swings = false)
        {
            const float widest = .4f;
            int first = Mesh.Vertices.Count;
            count++;
            for (int i = 0; i < path.Length; i++)
            {
                float t = i / (path.Length - 1f);
                Vector3 along = Vector3.Normalize(path[Math.Min(i + 1, path.Length - 1)] - path[Math.Max(i - 1, 0)]);
                Vector3 ball = Vector3.Normalize(path[i] - Head.Centre);
                Vector3 off = Vector3.Normalize(ball - along * Vector3.Dot(ball, along)), across = Vector3.Cross(along, off);
                float width = t < widest ? Blend(.55f, 1, Step(0, widest, t)) : Pow(Max(0, (1 - t) / (1 - widest)), .72f);
                for (int s = 0; s < Sides; s++)
                {
                    float x = Cos(s * Tau / Sides), y = Sin(s * Tau / Sides);
                    Vector3 normal = Vector3.Normalize(across * x * .8f + off * y);
                    float swing = bone == Tail ? 1 : swings ? Step(.86f, .62f, path[i].Y) * .85f : 0;
                    Mesh.Vertices.Add(new()
                    {
                        Position = path[i] + across * (x * (wide * width + .0006f))
                            + off * (y * (y > 0 ? 1 : .6f) * (thick * width + .0004f)),
                        Normal = normal,
                        Color = Vector3.One * Step(1, .35f, t), Open = Blend(.88f, 1, Step(0, .3f, t)) * (y < -.2f ? .55f : 1),
                        Finish = FinishKind.Hair, Trim = -1, Bones = new(Skeleton.Head, Tail, 0, 0),
                        Weights = new(1 - swing, swing, 0, 0),
                    });
                }
            }
            for (int i = 0; i < path.Length - 1; i++)
                for (int s = 0; s < Sides; s++)
                {
                    int a = first + i * Sides + s, b = first + i * Sides + (s + 1) % Sides;
                    Mesh.Face(a, b, b + Sides, a + Sides);
                }
            // Only now: triangles face where their normals point, and light should see one round head.
            for (int i = first; i < Mesh.Vertices.Count; i++)
            {
                Vertex v = Mesh.Vertices[i];
                v.Normal = Vector3.Normalize(Vector3.Lerp(v.Normal, Vector3.Normalize(path[(i - first) / Sides] - Head.Centre), .5f));
                Mesh.Vertices[i] = v;
            }
        }
    }
}
