/*
 * Models the monsters in code and lists them with their joints and gaits. Each entry of Young
 * names a method that puts together a new Draft, either from a distance function given to
 * Mesher.Build or from turned, bent and boxed pieces. Soft and Hang tie vertices to joints, and
 * what neither has touched goes to the body when Creature.Build makes the final mesh. All is Young
 * followed by the elders, which call the Make of a young creature and recolour the result. Joints
 * and meshes share one space, so a change to a model's size or position usually calls for new
 * joints too.
 */
using static Art.Monsters.Creature;
using static Art.Shape.Forms;

namespace Art.Monsters;

/// <summary>The monsters and the things that lie on maps.</summary>
internal static class Creatures
{
    private const uint Gold = 0xffc53d, Cream = 0xfbf8ec, Cobalt = 0x3a62c0, Terracotta = 0xe0683c;

    /// <summary>
    /// Must stay above All, because static fields are initialised in the order they are written and
    /// Elder searches this array. Shoulder and Hip give the right side only; Joints negates X for
    /// the left, so .26 becomes -.26. Where a Hip has X 0, as on the kilnback, both step joints
    /// share one point and the two sets of legs swing about the same place.
    /// </summary>
    private static readonly Creature[] Young =
    [
        new("groutling", V(0, .34f, 0), Groutling, Gait.Hops) { Shoulder = V(.26f, .40f, .04f), Hip = V(.15f, .12f, .04f),
            Crown = V(0, .55f, 0) },
        new("kilnback", V(0, .26f, 0), Kilnback, Gait.Scuttles) { Shoulder = V(.22f, .15f, .34f), Hip = V(0, .16f, 0) },
        new("puddlejack", V(0, .45f, 0), Puddlejack, Gait.Hops) { Shoulder = V(.24f, .46f, .04f), Hip = V(.13f, .32f, 0),
            Crown = V(0, .58f, 0) },
        new("thistlehog", V(0, .31f, -.02f), Thistlehog, Gait.Rolls),
        new("gongbeetle", V(0, .26f, 0), GongBeetle, Gait.Scuttles) { Crown = V(0, .32f, -.10f), Hip = V(0, .2f, 0) },
        new("dazzler", V(0, .60f, 0), Dazzler, Gait.Floats) { Crown = V(0, .52f, 0) },
        new("snuffer", V(0, .40f, 0), Snuffer, Gait.Floats) { Shoulder = V(.30f, .34f, .16f), Crown = V(0, .5f, 0) },
        new("leftover", V(0, .60f, 0), Leftover, Gait.Stomps) { Shoulder = V(.48f, 1.04f, .02f), Hip = V(.22f, .48f, 0),
            Crown = V(0, 1.26f, .04f) },
        new("sheep", V(0, .40f, 0), Sheep, Gait.Hops) { Hip = V(.13f, .20f, 0) },
    ];

    /// <summary>
    /// Each elder takes its new Id, the Id of its kind in Young and a tint.
    /// </summary>
    public static readonly Creature[] All =
    [
        .. Young, Elder("oldgrout", "groutling", 0x7fa860), Elder("hothead", "kilnback", 0xb03a5a), Elder("coldfoot", "puddlejack", 0xbfeaff),
        Elder("stickler", "thistlehog", 0xe0a03a), Elder("noonbeetle", "gongbeetle", 0xa85ad0), Elder("prima", "dazzler", 0xff8fc0),
        Elder("nightcap", "snuffer", 0x3f7ad0),
    ];

    /// <summary>Some have been about for longer than others of their kind, and it shows in their colour.</summary>
    private static Creature Elder(string id, string kind, uint tint)
    {
        // The kind has to match an Id in Young exactly. With no match this gives null, and the
        // copy below fails while All is being initialised.
        var young = Array.Find(Young, one => one.Id == kind)!;
        // The copy keeps joints, gait and the other settings, so only Id and Make differ. The new
        // Make calls the young one each time and recolours that result.
        return young with
        {
            Id = id,
            Make = () => young.Make().Change(v =>
            {
                // The plain mean of the three channels serves as brightness, and it carries the
                // light and dark parts of the old colour over into the tint.
                float light = (v.Color.X + v.Color.Y + v.Color.Z) / 3;
                // The test goes by finish and brightness, not by place, so other glowing, very
                // dark or very bright parts keep their colour as well.
                bool isEye = v.Finish == FinishKind.Glow || light is < .16f or > .93f;
                // Takes 30% of the old colour and 70% of the tint scaled by brightness. A grey of
                // .5 under a tint channel of 1 gives .3 * .5 + .7 * .95 = .815. At brightness .9
                // the same channel would reach 1.215, so Min caps it at 1. TrimColor is left
                // alone, so the thistlehog's elder keeps that one.
                return isEye ? v : v with { Color = Vector3.Min(Vector3.Lerp(v.Color, Hex(tint) * (.45f + light), .7f), Vector3.One) };
            }),
        };
    }

    /// <summary>Hangs soft flesh on a joint the more, the farther the given distance goes from 0 to 1.</summary>
    private static Draft Soft(Draft mesh, params (int Joint, Func<Vector3, float> Share)[] limbs) => mesh.Change(v =>
    {
        // The first limb with a share above 0 takes the vertex and the rest are not asked, so the
        // order of limbs matters where their regions overlap. A share of .25 gives .75 to the body
        // and .25 to the joint. Shares must not exceed 1, or the body's weight turns negative.
        foreach (var (joint, share) in limbs)
            if (share(v.Position) is > 0 and var taken) return v with
            {
                Bones = new(Creature.Body, joint, 0, 0),
                Weights = new(1 - taken, taken, 0, 0)
            };
        // Left without weights here, the vertex is given wholly to the body in Creature.Build.
        return v;
    });

    /// <summary>
    /// Returns a painter that goes by height alone and ignores the normal. Heights are those of the
    /// shape before any later Move, which is why the kilnback's claw, modelled round the origin,
    /// passes -.1 to .1. Open rises from .72 at height 0 to 1 at .16.
    /// </summary>
    private static Func<Vector3, Vector3, Vertex> Dye(uint low, uint high, float from, float to,
        FinishKind finish = FinishKind.Cloth) => (p, n) => new()
        {
            Color = Vector3.Lerp(Hex(low), Hex(high), Step(from, to, p.Y)), Open = Blend(.72f, 1, Step(0, .16f, p.Y)),
            Finish = finish, Trim = -1,
        };

    /// <summary>Two round eyes that look slightly past each other.</summary>
    private static Draft Eyes(Vector3 middle, float apart, float size, uint white = 0xffffff)
    {
        var mesh = new Draft();
        // Side is -1 for the left eye and 1 for the right, and it mirrors whatever it multiplies.
        foreach (int side in new[] { -1, 1 })
        {
            Vector3 eye = middle + V(side * apart, 0, 0);
            // White, pupil and glint are nested, each reaching further forward than the last: .80,
            // then .52 + .40 = .92, then .84 + .17 = 1.01 times the size. A smaller offset would
            // sink a layer into the one behind it. The pupil moves towards the middle of the face
            // by .16 of the size, while the glint has no side in its offset and so sits on the
            // same side of both eyes.
            mesh.Add(Pebble(eye, V(size, size * 1.12f, size * .8f), white, 10, FinishKind.Glow))
                .Add(Pebble(eye + V(-side * size * .16f, -size * .08f, size * .52f), V(size * .52f, size * .64f, size * .40f),
                    0x1b2350, 8))
                .Add(Pebble(eye + V(-size * .22f, size * .30f, size * .84f), new(size * .17f), 0xffffff, 6, FinishKind.Glow));
        }
        return mesh;
    }

    /// <summary>
    /// Makes a square tile with a diamond on it, its face turned along outwards and its centre at
    /// the given place. Outwards must not be zero, since it is normalised.
    /// </summary>
    private static Draft Scrap(Vector3 at, Vector3 outwards, uint color, float size, float spin)
    {
        // Builds three axes at right angles with z along outwards. The helper axis is tilted a
        // little off vertical, so the cross product does not vanish for a tile that faces straight
        // up.
        Vector3 z = Vector3.Normalize(outwards), x = Vector3.Normalize(Vector3.Cross(V(.1f, 1, .05f), z)),
            y = Vector3.Cross(z, x);
        // The diamond is .062 thick against .05 for the tile, so it shows on the face, and it
        // changes to Cobalt on a Cream tile to stay visible. The spin comes first in the product,
        // so the tile turns about its own normal before it is aimed and placed.
        return Box(Vector3.Zero, V(size, size, .05f), color,
            .010f).Add(Board([new(0, -size * .26f), new(size * .26f, 0), new(0, size * .26f), new(-size * .26f, 0)], .062f,
                color == Cream ? Cobalt : Cream, .004f))
            .Move(Matrix4x4.CreateRotationZ(spin) * new Matrix4x4(x.X, x.Y, x.Z, 0, y.X, y.Y, y.Z, 0, z.X, z.Y, z.Z, 0, at.X,
                at.Y, at.Z, 1));
    }

    private static Draft Groutling()
    {
        // The function gives a distance that is negative inside the body. Join melts parts
        // together over the width in its last argument.
        var mesh = Mesher.Build(p =>
        {
            // Folding X onto its positive half lets one arm and one foot stand for both sides.
            // Parts measured from p instead of side are not mirrored.
            Vector3 side = V(Abs(p.X), p.Y, p.Z);
            // The product of sines moves the surface by at most .012, which makes it lumpy.
            float lump = Egg(p, V(0, .36f, 0), V(.34f, .31f, .31f))
                + .012f * Sin(p.X * 19 + p.Y * 7) * Sin(p.Z * 17 + 1) * Sin(p.Y * 15);
            lump = Join(lump, Ball(p, V(.07f, .60f, -.03f), .15f), .12f);
            lump = Join(lump, Rod(side, V(.28f, .36f, .06f), V(.40f, .20f, .14f), .085f, .095f), .06f);
            // Meeting the shape with -p.Y cuts it off at the ground. The feet would otherwise
            // reach .06 - .08 = -.02.
            return Meet(Join(lump, Egg(side, V(.15f, .06f, .07f), V(.12f, .08f, .15f)), .06f), -p.Y, .02f);
        }, .024f, Dye(0x9a968e, 0xcfcbc0, .05f, .65f));
        // The result is not used, so this call depends on Change altering the draft it is given.
        // Arms fade in from .29 to .37 sideways, so a vertex at .33 is shared half and half. The
        // foot ranges run backwards, which makes the share grow as the height falls from .16 to
        // .07. The tiles and the face are added later and stay with the body.
        Soft(mesh, (RightArm, p => Step(.29f, .37f, p.X)), (LeftArm, p => Step(.29f, .37f, -p.X)),
            (RightStep, p => p.X > 0 ? Step(.16f, .07f, p.Y) : 0), (LeftStep, p => p.X < 0 ? Step(.16f, .07f, p.Y) : 0));
        // Each tile faces away from a point .38 up inside the body. The one at (.02, .74, -.02)
        // gets (.02, .36, -.02), which is nearly straight up.
        foreach (var (at, color, size, spin) in new[]
        {
            (V(.20f, .60f, .14f), Cobalt, .19f, .3f), (V(-.20f, .58f, .10f), Cream, .17f, -.4f),
                (V(.02f, .74f, -.02f), Gold, .16f, .5f),
            (V(.33f, .42f, -.03f), Cream, .16f, .2f),
            (V(-.33f, .36f, .04f), Terracotta, .16f, .6f), (V(.02f, .50f, -.30f), Cobalt, .20f, .1f),
                (V(-.22f, .20f, .25f), Gold, .12f, -.3f),
        }) mesh.Add(Scrap(at, at - V(0, .38f, 0), color, size, spin));
        return mesh.Add(Eyes(V(0, .50f, .265f), .105f, .080f))
            .Add(Box(V(.01f, .375f, .312f), V(.11f, .022f, .03f), 0x6b4038, .006f));
    }

    /// <summary>
    /// Built larger than it ends up: the last step scales everything by .80, while the joints in
    /// Young are in the final size. The arm's root at (.24, .18, .40) ends at (.192, .144, .32),
    /// close to the shoulder given there.
    /// </summary>
    private static Draft Kilnback()
    {
        var mesh = Turned([new(.50f, .20f), new(.52f, .28f), new(.47f, .46f), new(.34f, .64f), new(.17f, .74f), new(.14f, .92f)],
            14, 0xd8603a)
                .Add(Turned([new(.40f, .17f), new(.50f, .20f)], 14, 0xa8452a));
        // Each band is a little wider than the wall at its height, .53 against about .52 for the
        // lowest, and its edges run back into the wall so that no gap shows.
        foreach (var (y, radius) in new[] { (.27f, .53f), (.50f, .455f), (.92f, .165f) })
            mesh.Add(Turned([new(radius - .06f, y - .03f), new(radius, y - .03f), new(radius, y + .03f),
                new(radius - .07f, y + .03f)], 14, Cream, false));
        mesh.Add(Turned([new(.13f, .90f), new(0, .92f)], 10, 0xffa030, finish: FinishKind.Glow));
        // The oven door, behind; sparks of it show through three holes in front.
        Vector2[] arch = [new(-.20f, 0), new(.20f, 0), new(.20f, .17f), new(.10f, .29f), new(-.10f, .29f), new(-.20f, .17f)];
        // Leans the door first and then moves it to the back; the other order would swing it about
        // the origin.
        var tilt = Matrix4x4.CreateRotationX(.30f) * Matrix4x4.CreateTranslation(0, .28f, -.49f);
        Vector2[] fire = arch.Select(p => p * .72f + new Vector2(0, .02f)).ToArray();
        // The fire is smaller than the door but thicker, .11 against .08, so it shows through the
        // face instead of being buried. Both use the same matrix and stay aligned.
        mesh.Add(Board(arch, .08f, Cream, .012f).Move(tilt)).Add(Board(fire, .11f, 0xffc04a, .008f, FinishKind.Glow).Move(tilt));
        // The outer two sit .035 further back, to follow the round wall.
        foreach (int i in new[] { -1, 0, 1 }) mesh.Add(Pebble(V(i * .17f, .50f, .43f - Abs(i) * .035f), V(.045f, .055f, .05f),
            0xffc04a, 8, FinishKind.Glow));
        mesh.Add(Pebble(V(0, .20f, .40f), V(.26f, .14f, .20f), 0xee7a4a, 10));
        foreach (int side in new[] { -1, 1 })
        {
            foreach (float z in new[] { -.32f, -.06f, .20f })
            {
                Vector3[] leg = Arc(V(side * .36f, .22f, z), V(side * .68f, .46f, z * 1.35f), V(side * .74f, 0, z * 1.55f));
                // Reads as (z == -.06f) == (side > 0). On the right the middle leg goes to
                // LeftStep and the outer two to RightStep; on the left it is the other way round.
                // Each joint thus moves two legs of one side and one of the other. The exact
                // comparison holds because z comes from the same literal, so both must be changed
                // together.
                mesh.Add(Bent(leg, t => .068f - .048f * t, 0xee7a4a).Hang(z == -.06f == side > 0 ? LeftStep : RightStep));
            }
            mesh.Add(Bent(Arc(V(side * .24f, .18f, .40f), V(side * .56f, .22f, .46f), V(side * .46f, .30f, .70f), 5), _ => .062f,
                0xee7a4a).Hang(side > 0 ? RightArm : LeftArm));
            float Claw(Vector3 p) => Meet(Egg(p, Vector3.Zero, V(.13f, .15f, .17f)), .028f - new Vector2(Max(0, -p.Z), p.X)
                .Length() + Max(0, .02f - p.Z) * 2, .02f);
            // The claw is modelled round the origin, then moved to the end of its arm and hung on
            // the same joint, so that the two swing as one.
            mesh.Add(Mesher.Build(Claw, .018f, Dye(0xee7a4a, 0xf59a68, -.1f, .1f)).Move(side * .44f, .36f, .80f)
                .Hang(side > 0 ? RightArm : LeftArm));
            mesh.Add(Bent([V(side * .10f, .28f, .50f), V(side * .12f, .40f, .55f)], _ => .026f, 0xee7a4a));
        }
        // The scaling must come after the last Add, or later parts would keep their larger size.
        return mesh.Add(Eyes(V(0, .50f, .54f), .125f, .080f)).Move(Matrix4x4.CreateScale(.80f));
    }

    /// <summary>
    /// The step limbs come first and stop at .31 sideways and .34 up. A hand at (.37, .30)
    /// therefore falls through to the arm, while the foot, which reaches .18 + .125 = .305, stays
    /// with its step. The arms stop at .52 up, so the side points that rise to .74 remain with the
    /// body. Eyes and mouth are added after Soft and follow the body too.
    /// </summary>
    private static Draft Puddlejack() => Soft(Mesher.Build(p =>
    {
        Vector3 side = V(Abs(p.X), p.Y, p.Z);
        float d = Join(Egg(p, V(0, .47f, 0), V(.27f, .22f, .24f)), Rod(p, V(0, .58f, 0), V(.07f, .84f, -.06f), .12f, .012f),
            .16f);
        d = Join(d, Rod(side, V(.20f, .58f, 0), V(.31f, .74f, -.02f), .06f, .012f), .07f);
        d = Join(d, Rod(side, V(.13f, .34f, 0), V(.17f, .07f, .02f), .065f, .055f), .07f);
        d = Join(d, Rod(side, V(.24f, .46f, .04f), V(.37f, .30f, .12f), .055f, .060f), .06f);
        return Meet(Join(d, Egg(side, V(.18f, .03f, .07f), V(.125f, .05f, .17f)), .05f), -p.Y, .015f);
    }, .022f, Dye(0x2f74d0, 0x6fd0f5, .05f, .70f, FinishKind.Jelly)),
            (RightStep, p => p.X > 0 && p.Y < .34f && p.X < .31f ? Step(.34f, .24f, p.Y) : 0),
                (LeftStep, p => p.X < 0 && p.Y < .34f && p.X > -.31f ? Step(.34f, .24f, p.Y) : 0),
            (RightArm, p => p.Y < .52f ? Step(.25f, .32f, p.X) : 0), (LeftArm, p => p.Y < .52f ? Step(.25f, .32f, -p.X) : 0))
                .Add(Eyes(V(0, .51f, .215f), .095f, .064f))
        .Add(Bent([V(-.05f, .405f, .232f), V(0, .385f, .240f), V(.05f, .405f, .232f)], _ => .011f, 0x1f3f80));

    /// <summary>
    /// Nothing here is hung on a limb, so the whole animal turns with the body when it rolls.
    /// </summary>
    private static Draft Thistlehog()
    {
        // The painter starts from Dye and replaces its constant Trim of -1 by a value that grows
        // upwards and backwards. At the snout, (.25 up, .42 forward), it is .15 + .10 - .42 =
        // -.17; on the back it is above 0.
        var mesh = Mesher.Build(p =>
        {
            Vector3 side = V(Abs(p.X), p.Y, p.Z);
            float d = Join(Egg(p, V(0, .33f, -.02f), V(.31f, .28f, .32f)),
                Rod(p, V(0, .27f, .24f), V(0, .25f, .42f), .12f, .045f), .10f);
            return Join(d, Egg(side, V(.15f, .05f, .10f), V(.07f, .06f, .10f)), .04f);
        }, .026f, (p, n) => Dye(0xe8c89a, 0xf2dab0, 0, .3f)(p, n) with
        {
            Trim = p.Y * .6f + .10f - p.Z,
            TrimColor = Hex(0x4f9a62)
        });
        for (int i = 0; i < 46; i++)
        {
            // Spreads the spines in a spiral of 2.4 radians a step, about the golden angle, so
            // they do not line up in rows. Up falls from about .99 to -.24, which leaves the belly
            // bare and keeps the square root real.
            float up = 1 - (i + .5f) / 46 * 1.25f, round = i * 2.4f, flat = Sqrt(1 - up * up);
            Vector3 way = V(flat * Sin(round), up, flat * Cos(round));
            // Leaves the face free. At up 0 directions with Z above .38 are skipped, and higher up
            // the limit falls, so fewer than 46 spines are made.
            if (way.Z > .38f - .3f * up) continue;
            // Roots lie on an egg .02 smaller than the body, which buries their ends. The added
            // vector bends the tips backwards and slightly up.
            Vector3 root = V(0, .33f, -.02f) + way * V(.29f, .26f, .30f), tip = root
                + Vector3.Normalize(way + V(0, .15f, -.35f)) * (.17f + .05f * Chance(i));
            mesh.Add(Bent([root, Vector3.Lerp(root, tip, .5f), tip], t => .048f * (1 - t), i % 3 == 0 ? 0xc46ad8u : 0x3f8a58u,
                5));
        }
        // The thistle in flower on top.
        for (int i = 0; i < 9; i++) mesh.Add(Bent([V(0, .60f, -.04f),
            V(.11f * Sin(i * .7f), .78f + .03f * (i % 2), -.04f + .11f * Cos(i * .7f))],
            t => .040f - .018f * t, i % 2 == 0 ? 0xd67ae8u : 0xb050c8u, 5));
        return mesh.Add(Pebble(V(0, .265f, .465f), V(.045f, .038f, .035f), 0x4a2c3c, 8))
            .Add(Eyes(V(0, .37f, .270f), .110f, .052f));
    }

    private static Draft Sheep()
    {
        const uint Face = 0x544450;
        var mesh = Mesher.Build(p =>
        {
            // The same ripple is added to the body and the tuft, so the wool runs on across the
            // join.
            float curls = .020f * Sin(p.X * 27 + 1) * Sin(p.Y * 25) * Sin(p.Z * 26 + 2);
            float d = Egg(p, V(0, .40f, -.05f), V(.26f, .23f, .33f)) + curls;
            return Join(d, Egg(p, V(0, .63f, .25f), V(.12f, .08f, .10f)) + curls, .05f);
        }, .024f, Dye(0xd8d0c0, Cream, .18f, .60f))
            .Add(Pebble(V(0, .50f, .34f), V(.115f, .135f, .135f), Face, 12))
            .Add(Pebble(V(0, .44f, .45f), V(.075f, .065f, .06f), 0x7a6672, 10))
            .Add(Pebble(V(0, .42f, -.39f), V(.06f, .06f, .06f), Cream, 8));
        foreach (int side in new[] { -1, 1 })
        {
            mesh.Add(Bent([V(side * .09f, .55f, .30f), V(side * .17f, .54f, .29f), V(side * .23f, .49f, .29f)], t => .042f - .014f * t, Face));
            // Front right and rear left legs share RightStep, and the other diagonal pair shares
            // LeftStep.
            foreach (float z in new[] { -.22f, .14f })
                mesh.Add(Bent([V(side * .13f, .24f, z), V(side * .13f, .10f, z), V(side * .13f, 0, z)], _ => .040f, Face).Hang(z > 0 == side > 0 ? RightStep : LeftStep));
        }
        return mesh.Add(Eyes(V(0, .54f, .435f), .062f, .040f));
    }

    private static Draft GongBeetle()
    {
        var mesh = Pebble(V(0, .26f, 0), V(.27f, .18f, .34f), 0x2f4a96, 12)
            .Add(Pebble(V(0, .27f, .33f), V(.16f, .13f, .13f), 0x263c7c, 10));
        // Gong and ring must use the same tilt and joint, or they come apart when Top turns.
        var facing = Matrix4x4.CreateRotationX(.62f) * Matrix4x4.CreateTranslation(0, .52f, -.14f);
        mesh.Add(Turned([new(0, -.05f), new(.40f, -.05f), new(.43f, -.02f), new(.43f, .03f), new(.37f, .05f), new(.35f, .03f),
            new(.13f, .03f),
            new(.10f, .08f), new(0, .10f)], 18, 0xf2b134, finish: FinishKind.Metal).Move(facing).Hang(Top));
        // The ring starts at .034, just above the gong's flat face at .03, so that the two
        // surfaces do not coincide.
        mesh.Add(Turned([new(.235f, .034f), new(.255f, .034f), new(.255f, .040f), new(.235f, .040f)], 18, 0xb87a1c).Move(facing)
            .Hang(Top));
        foreach (int side in new[] { -1, 1 })
        {
            // Legs are shared out as on the kilnback, here with .04 as the middle one.
            foreach (float z in new[] { -.18f, .04f, .24f })
                mesh.Add(Bent(Arc(V(side * .20f, .22f, z), V(side * .46f, .36f, z * 1.3f), V(side * .46f, 0, z * 1.5f), 5), t =>
                    .042f - .022f * t, 0x1f2f66).Hang(z == .04f == side > 0 ? LeftStep : RightStep));
            mesh.Add(Bent(Arc(V(side * .06f, .36f, .38f), V(side * .10f, .62f, .44f), V(side * .26f, .60f, .58f), 6), _ => .017f,
                0x1f2f66)).Add(Pebble(V(side * .27f, .60f, .59f), new(.05f), 0xf58f4a, 8));
        }
        return mesh.Add(Eyes(V(0, .31f, .425f), .085f, .055f));
    }

    /// <summary>Hangs in the air with nothing to hang from.</summary>
    private static Draft Dazzler()
    {
        var mesh = Pebble(V(0, .68f, 0), V(.19f, .19f, .18f), 0xffe9a0, 12, FinishKind.Glow)
            .Add(Turned([new(.02f, .84f), new(.11f, .87f), new(.06f, .96f), new(.02f, 1.0f), new(.05f, 1.05f), new(0, 1.10f)],
                10, Gold, finish: FinishKind.Metal))
            .Add(Turned([new(.33f, .41f), new(.38f, .43f), new(.38f, .48f), new(.33f, .50f), new(.33f, .41f)], 16, Gold, false,
                FinishKind.Metal));
        for (int i = 0; i < 8; i++)
        {
            // The half step puts the first candle at 22.5 degrees, so none stands straight in
            // front of the face. The drop is turned by the same angle and ends up under its
            // candle.
            float turn = (i + .5f) * Tau / 8;
            Vector3 at = V(.36f * Sin(turn), .48f, .36f * Cos(turn));
            mesh.Add(Turned([new(.05f, 0), new(.05f, .025f), new(.030f, .03f), new(.030f, .15f), new(0, .15f)], 7, Cream)
                .Move(at.X, at.Y, at.Z))
                .Add(Turned([new(0, .14f), new(.034f, .18f), new(0, .28f)], 6, 0xffb02e, finish: FinishKind.Glow)
                    .Move(at.X, at.Y, at.Z))
                .Add(Board([new(0, -.085f), new(.034f, 0), new(0, .05f), new(-.034f, 0)], .05f, i % 2 == 0 ? 0xbfe6ffu
                    : 0xffd0e4u, .02f,
                    FinishKind.Metal).Move(Matrix4x4.CreateTranslation(0, .33f, .36f) * Matrix4x4.CreateRotationY(turn)));
        }
        // The last Move lifts the finished mesh by .06, so the joints in Young refer to the raised
        // position.
        return mesh.Add(Board([new(0, -.14f), new(.06f, 0), new(0, .08f), new(-.06f, 0)], .09f, 0xbfe6ff, .04f, FinishKind.Metal)
            .Move(0, .28f,
            0)).Add(Eyes(V(0, .72f, .150f), .080f, .056f)).Move(0, .06f, 0);
    }

    private static Draft Snuffer() => Mesher.Build(p =>
    {
        // Shifts each height sideways by up to .05, so the body winds like a flame. The fold for
        // the side points uses the shifted place and they bend along.
        float sway = .05f * Sin(p.Y * 7);
        Vector3 q = p - V(sway, 0, 0), side = V(Abs(q.X), q.Y, q.Z);
        float d = Join(Egg(q, V(0, .38f, 0), V(.27f, .26f, .24f)), Rod(q, V(0, .52f, 0), V(.05f, .86f, -.05f), .17f, .02f), .12f);
        d = Join(d, Rod(side, V(.20f, .42f, 0), V(.31f, .70f, -.02f), .085f, .012f), .07f);
        return Join(d, Rod(q, V(0, .20f, 0), V(-.04f, .05f, -.02f), .14f, .02f), .10f);
    }, .024f, Dye(0x5a3490, 0xc07af0, .15f, .80f, FinishKind.Jelly))
        .Add(Pebble(V(0, .33f, .13f), V(.15f, .15f, .13f), 0x3a1f66, 10)).Add(Eyes(V(.02f, .42f, .215f), .092f, .056f, 0xffe27a))
        // Its pride: a brass cap on a stick, for other flames.
        .Add(Bent([V(.30f, .34f, .16f), V(.42f, .62f, .20f), V(.44f, .92f, .20f)], _ => .016f, 0xb87a1c, 6,
            finish: FinishKind.Metal))
        .Add(Turned([new(.105f, -.10f), new(.085f, -.02f), new(.02f, .10f), new(0, .11f)], 10, 0xf2b134, finish: FinishKind.Metal)
            .Move(.44f, .92f, .20f));

    /// <summary>A giant of stolen tiles, stacked neatly and standing up anyway.</summary>
    private static Draft Leftover()
    {
        var mesh = new Draft();
        uint[] glazes = [0x93d68b, Cream, Cobalt, Terracotta, Gold, 0xd4dce9, 0x6a5a9c, 0x8a78b8];
        // Runs on through all stacks, so each tile gets its own draws from Chance. Adding a tile
        // or reordering the stacks changes the look of those after it.
        int count = 0;
        void Stack(Vector3 from, Vector3 to, float size, int tiles, int joint = Body)
        {
            for (int i = 0; i < tiles; i++, count++)
            {
                // Spreads the centres from one end to the other: four tiles sit at 0, 1/3, 2/3 and
                // 1. Max keeps a single tile from dividing by zero.
                Vector3 at = Vector3.Lerp(from, to, i / Max(1, tiles - 1f));
                float jitter = Chance(count, 2) - .5f, wide = size * (.92f + .18f * Chance(count, 3)), high = .115f;
                // The glaze and the clay below it overlap slightly and together are about .115
                // high, close to the .12 between tiles in the legs and the trunk. Chance must stay
                // below 1 here, or the index would run past the glazes.
                var tile = Box(V(0, high * .28f, 0), V(wide, high * .45f, wide), glazes[(int)(Chance(count, 4) * glazes.Length)],
                    .012f).Add(Box(V(0, -high * .22f, 0), V(wide * .97f, high * .56f, wide * .97f), 0xc8814f, .008f));
                mesh.Add(tile.Move(Matrix4x4.CreateRotationY(jitter * .7f) * Matrix4x4.CreateRotationZ(jitter * .14f) * Matrix4x4.CreateTranslation(at + V(jitter * .05f, 0, 0))).Hang(joint));
            }
        }
        foreach (int side in new[] { -1, 1 })
        {
            int arm = side > 0 ? RightArm : LeftArm;
            Stack(V(side * .24f, .06f, .02f), V(side * .22f, .42f, 0), .30f, 4, side > 0 ? RightStep : LeftStep);
            Stack(V(side * .64f, .34f, .20f), V(side * .50f, .98f, .02f), .25f, 6, arm);
            mesh.Add(Box(V(side * .66f, .24f, .24f), V(.34f, .22f, .34f), side < 0 ? 0x6a5a9cu : Cobalt, .03f).Hang(arm));
            Stack(V(side * .46f, 1.08f, 0), V(side * .40f, 1.18f, 0), .34f, 2);
        }
        Stack(V(0, .54f, 0), V(0, 1.14f, -.02f), .62f, 6);
        // The head is a draft of its own so that Hang ties it, eyes included, to Top without
        // touching the tiles.
        var head = new Draft().Add(Box(V(0, 1.40f, .06f), V(.40f, .32f, .36f), 0x51447e, .04f))
            .Add(Box(V(0, 1.59f, .05f), V(.46f, .07f, .42f), Cream,
            .014f)).Add(Box(V(.03f, 1.66f, .04f), V(.34f, .07f, .32f), Terracotta, .014f));
        foreach (int side in new[] { -1, 1 }) head.Add(Box(Vector3.Zero, V(.115f, .058f, .04f), 0xffe27a, .006f,
            FinishKind.Glow).Move(Matrix4x4.CreateRotationZ(side * .28f) * Matrix4x4.CreateTranslation(side * .095f, 1.42f,
                .245f)));
        mesh.Add(head.Hang(Top));
        // The missing doorstep at its heart.
        return mesh.Add(Board([new(0, -.17f), new(.17f, 0), new(0, .17f), new(-.17f, 0)], .10f, 0x2a1f4c, .02f).Move(0, .86f,
            .325f)).Add(Board([new(0, -.11f), new(.11f, 0), new(0, .11f), new(-.11f, 0)], .13f, 0xe08aff, .03f, FinishKind.Glow)
                .Move(0, .86f, .325f));
    }
}
