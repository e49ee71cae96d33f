/*
 * Builds everything a figure wears on its head as one Draft. Make picks a builder by hat, adds
 * feather and monocle, and hangs the result on the head bone. Cloth shapes are distance functions,
 * negative inside, which Mesher.Build turns into a mesh and Felt colours; hard parts such as gems
 * and lenses come from Forms. Positions are measured from Head.Centre, and Rim ties the lower edge
 * of a hat to the line where hair stops.
 */
namespace Art.Figures;

/// <summary>Everything worn on the head. All of it hangs rigidly on the head bone.</summary>
internal static class Hats
{
    /// <summary>Height above the head's centre from which hair disappears under the hat; it rises towards the front.</summary>
    public static float Rim(Hat hat, Vector3 fromCentre) => hat switch
    {
        Hat.Witch => .137f + .266f * fromCentre.Z,
        _ => .090f + .25f * fromCentre.Z,
    };

    /// <summary>
    /// Feather and monocle don't depend on the hat, so a bare head can wear them too. A hat without
    /// a case starts from an empty draft.
    /// </summary>
    public static Draft Make(Look look)
    {
        var mesh = look.Hat switch
        {
            Hat.Cap => Dome(look, .262f, .030f),
            Hat.Bobble => Dome(look, .266f, .038f)
                .Add(Forms.Pebble(Head.Centre + V(0, .305f, -.06f), new(.078f), look.HatTrim, 9)),
            Hat.Turban => Turban(look),
            Hat.Hood => Hood(look),
            Hat.Witch => Witch(look),
            Hat.Band => Headband(look.HatColor, .234f, .026f),
            Hat.Goggles => Goggles(),
            Hat.Ribbon => Ribbon(look),
            _ => new Draft(),
        };
        if (look.Feather is { } feather) mesh.Add(Feather(feather));
        if (look.Monocle) mesh.Add(Monocle());
        return mesh.Hang(Skeleton.Head);
    }

    /// <summary>
    /// Trim is a signed amount, positive inside the trimmed part; without a trim function it is -1
    /// throughout. Surfaces facing down, with n.Y below -.3, count as less open.
    /// </summary>
    private static Func<Vector3, Vector3, Vertex> Felt(uint color, Func<Vector3, float>? trim = null, uint trimColor = 0) =>
        (p, n) => new()
        {
            Color = Forms.Hex(color), Open = n.Y < -.3f ? .4f : 1, Trim = trim?.Invoke(p) ?? -1, TrimColor = Forms.Hex(trimColor),
        };

    /// <summary>A slice of a slightly larger head, tilted like the brim of a cap.</summary>
    private static Draft Headband(uint color, float radius, float thick) => Mesher.Build(p =>
    {
        // Meet keeps only what lies in both shapes: the egg, and a slab reaching thick above and
        // below the rim. A thick of .030 gives a band .060 high.
        Vector3 from = p - Head.Centre;
        return Meet(Egg(from, V(0, .004f, -.006f), V(radius, radius, radius * .965f)), Abs(from.Y - Rim(Hat.Cap, from)) - thick,
            .012f);
    }, .015f, Felt(color));

    /// <summary>
    /// Keeps the egg above Rim and covers the cut with a wider band, for the cap about .276 against
    /// .262. Cap and Bobble share Rim's general case with Headband, so cut and band follow one
    /// line.
    /// </summary>
    private static Draft Dome(Look look, float radius, float band) => Mesher.Build(p =>
    {
        Vector3 from = p - Head.Centre;
        return Meet(Egg(from, V(0, .015f, -.014f), V(radius, radius, radius * .97f)), Rim(look.Hat, from) - from.Y, .01f);
    }, .016f, Felt(look.HatColor)).Add(Headband(look.HatTrim, radius * 1.055f, band));

    private static Draft Turban(Look look)
    {
        var cloth = Mesher.Build(p =>
        {
            Vector3 q = p - Head.Centre - V(0, .125f, -.02f);
            // Makes the rolls rise .25 per unit towards the front, the slope of Rim's general
            // case. The shear steepens the distance field; the factor .9 below eases that without
            // moving the surface, as zero stays zero.
            q.Y -= q.Z * .25f;
            float low = Ring(q, Vector3.Zero, .205f, .200f, .066f), fold = Ring(q, V(.02f, .075f, -.01f), .150f, .150f, .062f);
            return Join(Join(low, fold, .012f), Egg(q, V(0, .06f, 0), V(.19f, .115f, .19f)), .02f) * .9f;
        }, .018f, Felt(look.HatColor));
        float gem = .052f;
        Vector2[] diamond = [new(0, -gem), new(gem * .8f, 0), new(0, gem), new(-gem * .8f, 0)];
        return cloth.Add(Forms.Board(diamond, .04f, look.HatTrim, .015f, FinishKind.Metal).Move(0, Head.Centre.Y + .20f, .250f));
    }

    private static Draft Hood(Look look)
    {
        var hood = Mesher.Build(p =>
        {
            Vector3 from = p - Head.Centre;
            float cloth = Join(Egg(from, V(0, .022f, -.03f), V(.276f, .274f, .262f)),
                Rod(from, V(0, .15f, -.12f), V(0, .27f, -.24f), .12f, .03f), .09f);
            cloth = Meet(cloth, -.245f - from.Y, .03f);
            return Meet(cloth, -Egg(from, V(0, -.045f, .25f), V(.200f, .200f, .235f)), .02f);
        }, .019f, Felt(look.HatColor), .04f);
        for (int i = 0; i < 15; i++)
        {
            // Fur follows the opening's edge over the round hood.
            float turn = i * Tau / 15, x = .205f * Sin(turn), y = -.045f + .205f * Cos(turn);
            // Solves the hood's egg for z: .076 and .075 are its squared half-width and
            // half-height. The top bead, at y .16, lands at z .206. The lowest beads leave about
            // .022 under the root, so the floor of .02 guards it if the opening grows.
            float z = .262f * Sqrt(Max(.02f, 1 - x * x / .076f - (y - .022f) * (y - .022f) / .075f)) - .02f;
            hood.Add(Forms.Pebble(Head.Centre + V(x, y, z), new(.046f), look.HatTrim, 6));
        }
        return hood;
    }

    /// <summary>A wide bent brim and a tall cone that has given up halfway.</summary>
    private static Draft Witch(Look look)
    {
        // Takes a point into the hat's own tilted frame, for both shape and trim. Its plane y = 0
        // is Rim's witch line: tan(.26) is .266, and .128 + .035 * .266 gives .137. Change the
        // tilt or offset here and Rim must follow.
        static Vector3 Worn(Vector3 p)
        {
            p -= Head.Centre + V(0, .128f, -.035f);
            return V(p.X, p.Y * Cos(.26f) - p.Z * Sin(.26f), p.Y * Sin(.26f) + p.Z * Cos(.26f));
        }
        return Mesher.Build(world =>
        {
            Vector3 p = Worn(world);
            float turn = Atan2(p.X, p.Z), radius = new Vector2(p.X, p.Z).Length();
            // Two waves round the brim plus a droop that starts at radius .2 and reaches .088 at
            // .4. Step fades both out towards the head, where the cone joins.
            float dip = -.028f * Sin(turn * 2 + .6f) - 2.2f * Max(0, radius - .2f) * Max(0, radius - .2f);
            float brim = Meet(Abs(p.Y - dip * Step(.15f, .34f, radius)) - .0185f, radius - .400f, .012f);
            float up = Math.Clamp(p.Y / .44f, 0, 1);
            // The shift grows with the square of the height, so the foot stays put while the tip
            // ends .17 aside and .15 back.
            Vector3 bent = p - V(.17f * up * up, 0, -.15f * up * up);
            float cone = Meet((new Vector2(bent.X, bent.Z).Length() - Blend(.262f, .016f, Pow(up, .66f))) * .72f,
                Max(-p.Y, p.Y - .45f), .01f);
            return Join(brim, cone, .05f);
        }, .018f, (world, n) =>
        {
            Vector3 p = Worn(world);
            return Felt(look.HatColor, _ => Max(.034f - Abs(p.Y - .058f), new Vector2(p.X, p.Z).Length() - .378f),
                look.HatTrim)(world, n);
        });
    }

    private static Draft Goggles()
    {
        var mesh = Headband(0x6b4a30, .254f, .018f);
        foreach (int side in new[] { -1, 1 })
        {
            // Matrices apply from left to right: the turned form's axis is tipped forward and
            // somewhat up, then swung outwards, and only then moved to the eye.
            var turn = Matrix4x4.CreateRotationX(PI / 2 - .45f) * Matrix4x4.CreateRotationY(side * .36f)
                * Matrix4x4.CreateTranslation(Head.Centre + V(side * .082f, .150f, .205f));
            mesh.Add(Forms.Turned([new(.076f, 0), new(.076f, .040f), new(.056f, .050f), new(.054f, .040f)], 12, 0xf5b93a,
                finish: FinishKind.Metal).Move(turn));
            mesh.Add(Forms.Turned([new(.056f, .036f), new(.035f, .050f), new(0, .054f)], 12, 0x8fe0ff, finish: FinishKind.Metal)
                .Move(turn));
        }
        return mesh;
    }

    private static Draft Ribbon(Look look)
    {
        var mesh = new Draft();
        Vector3 knot = Head.Centre + V(-.075f, .262f, .015f);
        foreach (int side in new[] { -1, 1 })
        {
            // Adding to the distance shrinks the loop, here round x = -side * .06, the end that
            // faces the knot.
            float Loop(Vector3 p) => Egg(p, Vector3.Zero, V(.105f, .080f, .044f))
                + .018f * Step(.045f, 0, Abs(p.X + side * .06f));
            var place = Matrix4x4.CreateRotationZ(side * .35f + .30f) * Matrix4x4.CreateTranslation(knot
                + V(side * .102f, .034f - side * .034f, 0));
            mesh.Add(Mesher.Build(Loop, .014f, Felt(look.HatColor)).Move(place));
        }
        return mesh.Add(Forms.Pebble(knot + V(0, .02f, .012f), V(.030f, .032f, .034f), 0xffc53d, 7));
    }

    /// <summary>
    /// The width starts at about .019, peaks near t = .45 and ends at .004, so neither end closes
    /// to nothing.
    /// </summary>
    private static Draft Feather(uint color) =>
        Forms.Bent(Forms.Arc(Head.Centre + V(.225f, .10f, -.06f), Head.Centre + V(.36f, .36f, -.10f), Head.Centre
            + V(.17f, .50f, -.30f), 7),
            t => .062f * Sin(PI * Min(1, t * .88f + .1f)), color, 6, .25f, V(.4f, 0, 1));

    private static Draft Monocle()
    {
        // Fifteen points over fourteen steps: the last repeats the first and closes the ring.
        var ring = Enumerable.Range(0, 15).Select(i => i * Tau / 14)
            .Select(turn => Head.Centre + V(.087f + .064f * Cos(turn), -.045f + .066f * Sin(turn), .205f - .020f * Cos(turn)))
                .ToArray();
        return Forms.Bent(ring, _ => .0085f, 0xf5b93a, 5, finish: FinishKind.Metal);
    }
}
