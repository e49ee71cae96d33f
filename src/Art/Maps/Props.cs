/*
 * Builds the models that stand on a map's cells. Make picks a builder by the plan's letter, and
 * the builder joins simple forms into one Draft around its own origin: y = 0 is the ground, the
 * cell reaches .5 to each side and -z is the front. Diorama then moves the result to the middle of
 * its cell. The seed, which Diorama takes from the cell's place, varies some of the models. Puff,
 * Tuft and Small belong to no letter.
 */
using static Art.Shape.Forms;

namespace Art.Maps;

/// <summary>Things that stand on a map, each named by a letter in the plan. Doors face south, where the camera is.</summary>
internal static class Props
{
    /// <summary>
    /// Capitals and small letters are different things: 'L' is candles, 'l' a lamp. LampMaker reads
    /// the same letters for its lights and trees, so a changed letter may need a change there. An
    /// unlisted letter, '.' among them, gives an empty Draft, so Diorama can add a prop for each
    /// cell without asking.
    /// </summary>
    public static Draft Make(char letter, int seed) => letter switch
    {
        'T' => Tree(seed),
        'P' => Pine(),
        'B' => House(0x3a62c0, seed),
        'R' => House(0xee6240, seed),
        'l' => Lamp(),
        'C' => Crate(seed),
        'f' => Flowers(seed),
        'K' => Kiln(),
        'F' => Fountain(),
        'N' => Snowy(),
        'V' => Tree(seed, 0x5a4a9c, 0xa88ad8),
        'O' => Rock(seed),
        'Z' => Tower(),
        'U' => Barrel(),
        'W' => Battlement(),
        'I' => Pillar(seed),
        'X' => Tomb(),
        'L' => Candles(),
        'H' => Shelf(seed),
        'G' => GreatBell(),
        'Y' => Stall(),
        'S' => Boat(),
        'k' => Bollard(),
        'n' => SnowLamp(),
        'm' => Mushrooms(seed),
        'r' => Reeds(seed),
        _ => new Draft(),
    };

    /// <summary>Whether nobody can stand there. Flowers, mushrooms and reeds don't mind.</summary>
    public static bool Blocks(char letter) => letter is not ('.' or 'f' or 'm' or 'r');

    /// <summary>A ball of smoke, for scenes to move.</summary>
    public static Draft Puff() => Pebble(Vector3.Zero, V(.34f, .28f, .30f), 0xffffff, 10).Add(Pebble(V(.2f, -.07f, -.06f), new(.2f), 0xffffff, 8));

    /// <summary>A few blades, white, since their ground colours them.</summary>
    public static Draft Tuft()
    {
        var mesh = new Draft();
        // Each blade starts .01 under the ground and leans outwards as it rises, from .3 to 1.5
        // times its x and z. Its width falls from .024 at the foot to .0024 at the tip.
        foreach (var (x, z, high) in new[] { (-.045f, .01f, .10f), (.04f, -.02f, .12f), (.0f, .045f, .085f), (.01f, -.005f, .14f) })
            mesh.Add(Bent([V(x * .3f, -.01f, z * .3f), V(x * .6f, high * .55f, z * .6f), V(x * 1.5f, high, z * 1.5f)], static t => .024f * (1 - t * .9f), 0xffffff, 4, finish: FinishKind.Leaf));
        return mesh;
    }

    public static Draft Small() => Pebble(V(0, .012f, 0), V(.035f, .022f, .028f), 0xb9bccb, 6);

    /// <summary>
    /// Turns by radians about the upright axis through the origin, so the model must still be
    /// centred there; once moved to its cell it would swing round the map's corner.
    /// </summary>
    private static Draft Spun(Draft mesh, float turn) => mesh.Move(Matrix4x4.CreateRotationY(turn));

    private static Draft Tree(int seed, uint low = 0x459c58, uint high = 0x8ed06c)
    {
        (Vector3 At, float Radius)[] crown = [(V(0, .74f, 0), .33f), (V(.17f, .98f, .05f), .24f), (V(-.20f, .80f, .12f), .21f),
            (V(.05f, .78f, -.22f), .21f)];
        // The crown is one skin around four balls: the function gives the distance to the nearest,
        // rounded where they meet. d starts at 9, far beyond them, so the first ball replaces it.
        // Colour goes from low to high between heights .55 and 1.15. Trim -1 means no ornament, as
        // in Diorama.
        var leaves = Mesher.Build(p =>
        {
            float d = 9;
            foreach (var (at, radius) in crown) d = Join(d, Ball(p, at, radius), .03f);
            return d;
        }, .045f, (p, n) => new()
        {
            Color = Vector3.Lerp(Hex(low), Hex(high), Step(.55f, 1.15f, p.Y)), Open = Blend(.7f, 1, Step(.45f, .75f, p.Y)),
            Finish = FinishKind.Leaf, Trim = -1,
        }, .16f);
        // 2.1 radians are about 120 degrees, so neighbours along z, whose seeds differ by 1, show
        // different sides. Seeds three apart look almost alike: 6.3 against a full turn of 6.28.
        return Spun(Turned([new(0, -.02f), new(.10f, 0), new(.062f, .18f), new(.058f, .50f)], 7, 0x8a5a34).Add(leaves),
            seed * 2.1f);
    }

    private static Draft Pine()
    {
        var mesh = Turned([new(.07f, 0), new(.05f, .28f)], 6, 0x7a4f34);
        // The first point, at half the radius, tucks each cone's rim in below. The cones overlap,
        // the second starting at .48 and the first ending at .68, so no trunk shows between them.
        foreach (var (radius, from, to) in new[] { (.38f, .20f, .68f), (.30f, .48f, .92f), (.21f, .76f, 1.22f) })
            mesh.Add(Turned([new(radius * .5f, from + .03f), new(radius, from), new(0, to)], 8, 0x2f8f70, false,
                FinishKind.Leaf));
        return mesh;
    }

    private static Draft House(uint roof, int seed)
    {
        // The roof reaches .64 * .92 = .59 to each side, past the wall at .46. It is 1.22 times as
        // deep as the house, so the diamond at .61 sits on its front end; change those two
        // together. The lit panes are as thick as their frames and stand .01 further out, or the
        // two faces would coincide.
        const float wide = .92f, deep = .84f, high = .72f;
        var house = Box(V(0, high / 2, 0), V(wide, high, deep), 0xfdf7e8, .012f)
            .Add(Box(V(0, .05f, 0), V(wide * 1.04f, .10f, deep * 1.04f), 0xdba77c, .01f))
            .Add(Board([new(-wide * .64f, 0), new(wide * .64f, 0), new(0, wide * .66f)], deep * 1.22f, roof, .02f)
                .Move(0, high, 0))
            .Add(Box(V(.24f, high + .40f, .18f), V(.13f, .34f, .13f), 0xf3ead6))
            .Add(Box(V(.24f, high + .58f, .18f), V(.17f, .05f, .17f), 0xd99460));
        // The front: an arched door, a lit window, a diamond on the gable.
        house.Add(Board([new(-.10f, 0), new(.10f, 0), new(.10f, .23f), new(0, .33f), new(-.10f, .23f)], .04f, 0x8a5a34, .008f)
            .Move(-.18f, .06f, -deep / 2))
            .Add(Box(V(.22f, .42f, -deep / 2), V(.20f, .20f, .05f), 0xf3ead6))
            .Add(Box(V(.22f, .42f, -deep / 2 - .01f), V(.14f, .14f, .05f), 0xffdf7e, .004f, FinishKind.Glow))
            .Add(Box(V(wide / 2, .42f, 0), V(.05f, .20f, .20f), 0xf3ead6))
            .Add(Box(V(wide / 2 + .01f, .42f, 0), V(.05f, .14f, .14f), 0xffdf7e, .004f, FinishKind.Glow))
            .Add(Board([new(0, -.09f), new(.075f, 0), new(0, .09f), new(-.075f, 0)], .05f, 0xffc53d, .01f)
                .Move(0, high + .20f, -deep * .61f));
        // Stretched last and from the ground up, so walls, roof and windows grow together and the
        // foot stays at 0. A Chance of .5 makes the walls .72 * 1.06 = .76 high.
        return house.Move(Matrix4x4.CreateScale(1, 1 + .12f * Chance(seed), 1));
    }

    private static Draft Tower()
    {
        const float wide = .96f, high = 2.5f;
        var tower = Box(V(0, high / 2, 0), V(wide, high, wide), 0xfdf7e8, .012f)
            .Add(Box(V(0, .06f, 0), V(wide * 1.06f, .12f, wide * 1.06f), 0xdba77c, .01f))
            .Add(Board([new(-wide * .66f, 0), new(wide * .66f, 0), new(0, wide * .74f)], wide * 1.24f, 0x7a4c9c, .02f).Move(0, high, 0))
            .Add(Board([new(-.12f, 0), new(.12f, 0), new(.12f, .30f), new(0, .42f), new(-.12f, .30f)], .04f, 0x8a5a34, .008f).Move(0, .06f, -wide / 2))
            .Add(Board([new(0, -.09f), new(.075f, 0), new(0, .09f), new(-.075f, 0)], .05f, 0xffc53d, .01f).Move(0, high + .24f, -wide * .63f));
        foreach (float up in new[] { 1.15f, 1.85f })
            tower.Add(Box(V(0, up, -wide / 2 - .01f), V(.16f, .22f, .05f), 0xffdf7e, .004f, FinishKind.Glow))
                .Add(Box(V(wide / 2 + .01f, up, 0), V(.05f, .22f, .16f), 0xffdf7e, .004f, FinishKind.Glow));
        return tower;
    }

    /// <summary>
    /// The glowing glass runs from .76 to .90, and LampMaker sets the light of an 'l' at .85, so
    /// move both together.
    /// </summary>
    private static Draft Lamp() => Turned([new(0, 0), new(.075f, 0), new(.055f, .05f), new(.026f, .09f), new(.022f, .78f)], 8,
        0x35406e)
        .Add(Turned([new(.045f, .76f), new(.075f, .90f)], 6, 0xffe79a, false, FinishKind.Glow))
        .Add(Turned([new(0, .755f), new(.055f, .765f)], 6, 0x35406e, false))
        .Add(Turned([new(.055f, .895f), new(.105f, .895f), new(0, 1.0f)], 6, 0x35406e, false));

    private static Draft Crate(int seed)
    {
        var crate = Box(V(0, .23f, 0), V(.42f, .42f, .42f), 0xd9a05e, .01f);
        // Four pairs of signs with three bars each make the twelve edges. The same two signs serve
        // as x and y, then as x and z, then as y and z.
        foreach (int x in new[] { -1, 1 })
            foreach (int y in new[] { -1, 1 })
                crate.Add(Box(V(x * .205f, .23f + y * .205f, 0), V(.055f, .055f, .47f), 0xa8703c))
                    .Add(Box(V(x * .205f, .23f, y * .205f), V(.055f, .47f, .055f), 0xa8703c))
                    .Add(Box(V(0, .23f + x * .205f, y * .205f), V(.47f, .055f, .055f), 0xa8703c));
        return Spun(crate, Chance(seed) * .6f - .3f);
    }

    private static Draft Flowers(int seed)
    {
        var mesh = new Draft();
        uint[] colors = [0xffffff, 0xffc53d, 0xf58fb0];
        // The last number in each Chance call keeps the draws for x, z and colour apart. The
        // colour index relies on Chance staying below 1: .99 * 3 gives 2, the last colour.
        for (int i = 0; i < 6; i++)
            mesh.Add(Pebble(V(Chance(seed, i, 1) * .7f - .35f, .035f, Chance(seed, i, 2) * .7f - .35f), V(.040f, .034f, .040f),
                colors[(int)(Chance(seed, i, 3) * 3)], 5));
        return mesh;
    }

    /// <summary>Larger than its cell: leave the neighbours free.</summary>
    private static Draft Kiln()
    {
        var kiln = Turned([new(.84f, 0), new(.80f, .14f), new(.74f, .58f), new(.52f, 1.02f), new(.28f, 1.34f), new(.22f, 1.62f)],
            14, 0xee8558);
        // A band's inner edge must lie inside the wall and its outer edge beyond it, so each
        // radius follows the profile at that height: at .60 the wall is about .73 and the band
        // .765.
        foreach (var (y, radius) in new[] { (.10f, .84f), (.60f, .765f), (1.04f, .535f), (1.60f, .27f) })
            kiln.Add(Turned([new(radius - .06f, y - .05f), new(radius, y - .05f), new(radius, y + .05f),
                new(radius - .08f, y + .05f)], 14, 0xfaf4e4, false));
        Vector2[] arch = [new(-.34f, 0), new(.34f, 0), new(.34f, .36f), new(.18f, .56f), new(-.18f, .56f), new(-.34f, .36f)];
        kiln.Add(Board(arch, .20f, 0xfaf4e4, .02f).Move(0, 0, -.78f))
            .Add(Board(arch.Select(p => p * .70f).ToArray(), .24f, 0xffd35c, .01f,
            FinishKind.Glow).Move(0, .02f, -.78f));
        // 0 is left out because the mouth is there. The diamond is moved to the front and then
        // turned about the kiln, about 36 degrees for each i; the other order would turn it on the
        // spot.
        foreach (int i in new[] { -2, -1, 1, 2 })
            kiln.Add(Board([new(0, -.09f), new(.07f, 0), new(0, .09f), new(-.07f, 0)], .05f, i % 2 == 0 ? 0xffc53du : 0x3a62c0u,
                .01f)
                .Move(Matrix4x4.CreateTranslation(0, .38f, -.79f) * Matrix4x4.CreateRotationY(i * .62f)));
        return kiln.Add(Turned([new(0, 1.60f), new(.18f, 1.62f)], 10, 0x5a3020));
    }

    private static Draft Fountain() => Turned([new(.48f, 0), new(.48f, .20f), new(.40f, .20f), new(.38f, .13f)], 8, 0xf6efe0,
        false)
        .Add(Turned([new(.39f, .15f), new(0, .15f)], 8, 0x62c4f0, false))
        .Add(Turned([new(.12f, .13f), new(.075f, .22f), new(.06f, .56f), new(.10f, .62f), new(0, .62f)], 8, 0xf6efe0))
        .Add(Board([new(0, -.13f), new(.11f, 0), new(0, .13f), new(-.11f, 0)], .16f, 0xffc53d, .07f, FinishKind.Metal)
            .Move(0, .76f, 0));

    /// <summary>A pine that winter sat down on.</summary>
    private static Draft Snowy()
    {
        var mesh = Turned([new(.07f, 0), new(.05f, .28f)], 6, 0x7a4f34);
        // The tiers are Pine's, cut at .35 of their slope, green below and snow above. The first
        // is cut at radius .247 and height .368; its snow starts .02 further out and .02 lower, so
        // it overhangs the green.
        foreach (var (radius, from, to) in new[] { (.38f, .20f, .68f), (.30f, .48f, .92f), (.21f, .76f, 1.22f) })
        {
            Vector2 Slope(float t) => new(radius * (1 - t), Blend(from, to, t));
            mesh.Add(Turned([new(radius * .5f, from + .03f), Slope(0), Slope(.35f)], 8, 0x2f8f86, false, FinishKind.Leaf))
                .Add(Turned([Slope(.35f) + new Vector2(.02f, -.02f), Slope(.45f) + new Vector2(.02f, .02f), new(0, to + .03f)],
                    8, 0xfafdff, false));
        }
        return mesh;
    }

    /// <summary>
    /// The ripple, at most .03, is added before the cut at the ground, so the underside stays flat.
    /// Meet keeps what lies within both shapes, and -p.Y is negative only above the ground.
    /// </summary>
    private static Draft Rock(int seed) => Spun(Mesher.Build(p =>
        Meet(Join(Egg(p, V(-.05f, .14f, 0), V(.30f, .30f, .26f)), Egg(p, V(.17f, .08f, .08f), V(.18f, .20f, .17f)), .04f)
            + .03f * Sin(p.X * 17) * Sin(p.Y * 13 + 1) * Sin(p.Z * 15), -p.Y, .01f),
        .045f, (p, n) => new() { Color = Hex(0xb4b2c4) * Blend(.86f, 1.06f, Step(0, .4f, p.Y)), Open = 1, Trim = -1 }, .2f),
            seed * 1.7f);

    private static Draft Barrel()
    {
        var mesh = Turned([new(.17f, 0), new(.22f, .16f), new(.22f, .34f), new(.17f, .50f), new(0, .50f)], 10, 0xc08a50);
        foreach (float y in new[] { .10f, .40f }) mesh.Add(Turned([new(.20f, y - .025f), new(.222f, y - .025f),
            new(.222f, y + .025f), new(.20f, y + .025f)], 10, 0x56618c, false, FinishKind.Metal));
        return mesh;
    }

    /// <summary>A piece of castle wall with a cobalt tile in it.</summary>
    private static Draft Battlement()
    {
        var mesh = Box(V(0, .30f, 0), V(.96f, .60f, .96f), 0xdfe3ee, .02f)
            .Add(Box(V(0, .62f, 0), V(1, .08f, 1), 0xc3cade, .012f));
        foreach (int x in new[] { -1, 1 })
            foreach (int z in new[] { -1, 1 }) mesh.Add(Box(V(x * .34f, .78f, z * .34f), V(.28f, .26f, .28f), 0xdfe3ee, .02f));
        // One diamond faces the front. The other is turned first and then moved to the +x side;
        // moving it first would swing it round to the front as well.
        return mesh.Add(Diamond(.16f, 0x3a62c0).Move(0, .32f, -.49f))
            .Add(Diamond(.16f, 0x3a62c0).Move(Matrix4x4.CreateRotationY(PI / 2) * Matrix4x4.CreateTranslation(.49f, .32f, 0)));
    }

    /// <summary>
    /// Stands upright round the origin, with size as half its height and .8 of that as half its
    /// width: .16 gives .32 by .256. Callers turn it before they move it.
    /// </summary>
    private static Draft Diamond(float size, uint color, FinishKind finish = FinishKind.Cloth) =>
        Board([new(0, -size), new(size * .8f, 0), new(0, size), new(-size * .8f, 0)], .05f, color, .01f, finish);

    /// <summary>Every third one is broken.</summary>
    private static Draft Pillar(int seed)
    {
        // Diorama's seed is x * 31 + z, and 31 leaves 1 when divided by 3, so the broken ones
        // stand where x + z is divisible by 3, for instance at x = 1, z = 2.
        float high = seed % 3 == 0 ? .66f : 1.30f;
        var mesh = Box(V(0, .07f, 0), V(.52f, .14f, .52f), 0xc3cade, .016f)
            .Add(Turned([new(.18f, .13f), new(.155f, .30f), new(.15f, high), new(0, high)], 10, 0xe4e9f2));
        return seed % 3 == 0 ? mesh.Add(Pebble(V(.28f, .10f, -.20f), V(.15f, .10f, .12f), 0xe4e9f2, 6))
            : mesh.Add(Box(V(0, high + .07f, 0), V(.46f, .14f, .46f), 0xc3cade, .016f));
    }

    private static Draft Tomb() => Box(V(0, .15f, 0), V(.62f, .30f, .92f), 0x9aa2cc, .02f)
        .Add(Box(V(0, .35f, 0), V(.70f, .10f, 1), 0xc3cade, .02f))
        .Add(Diamond(.18f, 0xffc53d, FinishKind.Metal)
            .Move(Matrix4x4.CreateRotationX(PI / 2) * Matrix4x4.CreateTranslation(0, .40f, .1f)));

    private static Draft Candles()
    {
        var mesh = Turned([new(.13f, 0), new(.11f, .04f), new(.025f, .08f), new(.022f, .62f), new(.05f, .66f)], 8, 0x35406e);
        foreach (var (x, y) in new[] { (-.17f, .66f), (0f, .76f), (.17f, .66f) })
            mesh.Add(Bent([V(0, .52f, 0), V(x, .56f, 0), V(x, y, 0)], _ => .016f, 0x35406e))
                .Add(Turned([new(.036f, y), new(.036f, y + .12f), new(0, y + .12f)], 7, 0xfbf8ec).Move(x, 0, 0))
                .Add(Turned([new(0, y + .11f), new(.030f, y + .15f), new(0, y + .24f)], 6, 0xffb02e, finish: FinishKind.Glow)
                    .Move(x, 0, 0));
        return mesh;
    }

    private static Draft Shelf(int seed)
    {
        var mesh = Box(V(0, .62f, .10f), V(.94f, 1.24f, .30f), 0x7a4f34, .012f);
        uint[] bindings = [0xb8324a, 0x3a62c0, 0x2a8a5c, 0xf5b93a, 0x8a62d6, 0xfbf8ec];
        for (int row = 0; row < 3; row++)
        {
            mesh.Add(Box(V(0, .10f + row * .39f, -.08f), V(.94f, .045f, .12f), 0x9a6a44, .006f));
            // The body moves x on by each book's width, .055 to .105. The last book starts before
            // .36 and so ends before .465, within the case's .47. Width, height and colour scale x
            // differently to get draws of their own.
            for (float x = -.40f; x < .36f;)
            {
                float wide = .055f + .05f * Chance(seed, row, (int)(x * 50)), high = .22f
                    + .09f * Chance(seed, row, (int)(x * 70) + 9);
                mesh.Add(Box(V(x + wide / 2, .125f + row * .39f + high / 2, -.075f), V(wide * .92f, high, .10f),
                    bindings[(int)(Chance(seed, row, (int)(x * 90) + 5) * bindings.Length)], .006f));
                x += wide;
            }
        }
        return mesh;
    }

    /// <summary>Hangs in its own gate, and is as loud as it looks.</summary>
    private static Draft GreatBell()
    {
        var mesh = Box(V(0, 1.42f, 0), V(1.06f, .13f, .20f), 0x8a5a34, .012f);
        foreach (int side in new[] { -1, 1 }) mesh.Add(Box(V(side * .44f, .70f, 0), V(.13f, 1.40f, .16f), 0x9a6a44, .012f))
            .Add(Box(V(side * .44f, .05f, 0), V(.22f, .10f, .44f), 0xc3cade, .012f));
        return mesh.Add(Turned([new(0, .42f), new(.33f, .40f), new(.35f, .48f), new(.27f, .62f), new(.22f, .98f),
            new(.12f, 1.16f), new(.05f, 1.24f), new(.05f, 1.38f)], 14, 0xf2b134, finish: FinishKind.Metal))
            .Add(Pebble(V(0, .38f, 0), new(.07f), 0x8a5a1c, 7, FinishKind.Metal));
    }

    private static Draft Stall()
    {
        var mesh = Box(V(0, .22f, 0), V(.90f, .36f, .56f), 0xc08a50, .012f)
            .Add(Box(V(0, .43f, 0), V(.98f, .05f, .64f), 0x9a6a44, .01f));
        // Strips as wide as their spacing close up into one awning. Each is tilted about its own
        // middle before it is moved, and falls towards the front, where the posts end at .93
        // against 1.12 at the back.
        for (int i = 0; i < 6; i++)
            mesh.Add(Box(Vector3.Zero, V(.163f, .03f, .80f), i % 2 == 0 ? 0xe2553au : 0xfbf8ecu, .006f)
                .Move(Matrix4x4.CreateRotationX(-.28f) * Matrix4x4.CreateTranslation(-.41f + i * .163f, 1.06f, -.02f)));
        foreach (int x in new[] { -1, 1 }) mesh.Add(Box(V(x * .43f, .72f, .26f), V(.05f, .80f, .05f), 0x9a6a44))
            .Add(Box(V(x * .43f, .62f, -.26f), V(.05f, .62f, .05f), 0x9a6a44));
        uint[] fruit = [0xff9f2e, 0xe2553a, 0x93d68b];
        // Whole-number division makes two rows of six and gives each pair of columns one colour: i
        // = 9 is column 3, row 1, colour 1.
        for (int i = 0; i < 12; i++) mesh.Add(Pebble(V(-.36f + i % 6 * .145f, .50f, -.14f + i / 6 * .16f), new(.062f),
            fruit[i % 6 / 2], 6));
        return mesh;
    }

    /// <summary>Smaller than it says on the side.</summary>
    private static Draft Boat()
    {
        // An egg cut off level at .26, less a smaller egg set .06 higher. The hollow goes down to
        // .08 and the hull to -.02, so the mast's foot at .05 stands in solid floor.
        var hull = Mesher.Build(p =>
        {
            float outside = Egg(p, V(0, .24f, 0), V(.26f, .26f, .50f)), inside = Egg(p, V(0, .30f, 0), V(.20f, .22f, .42f));
            return Meet(Meet(outside, p.Y - .26f, .01f), -inside, .01f);
        }, .03f, (p, n) => new() { Color = Hex(p.Y > .19f ? 0xfbf8ecu : 0x3a62c0u), Open = 1, Trim = -1 }, .12f);
        return hull.Add(Turned([new(.022f, .05f), new(.018f, 1.20f), new(0, 1.20f)], 6, 0x9a6a44))
            .Add(Board([new(.03f, .34f), new(.46f, .42f), new(.03f, 1.12f)], .02f, 0xfff6e0, .004f)
            .Move(Matrix4x4.CreateRotationY(-1.1f)))
                .Add(Board([new(0, 1.18f), new(.17f, 1.24f), new(0, 1.30f)], .015f, 0xe2553a, .003f));
    }

    private static Draft Bollard() =>
        Turned([new(.11f, 0), new(.09f, .06f), new(.075f, .30f), new(.12f, .34f), new(.12f, .40f), new(0, .44f)], 8, 0x35406e,
        finish: FinishKind.Metal)
        .Add(Turned([new(.080f, .12f), new(.112f, .14f), new(.112f, .19f), new(.080f, .21f)], 8, 0xe8d0a0));

    /// <summary>A lamp in a heap of snow lights the way from below.</summary>
    private static Draft SnowLamp()
    {
        var mesh = new Draft();
        // Nine steps of .7 radians come to 6.3, a hair over a full turn, so the ring closes
        // evenly; change count and angle together. The same holds for the six steps of 1.05 in the
        // next ring.
        for (int i = 0; i < 9; i++) mesh.Add(Pebble(V(.17f * Sin(i * .7f), .07f + i / 9f * .04f, .17f * Cos(i * .7f)),
            new(.085f), 0xfafdff, 7));
        for (int i = 0; i < 6; i++) mesh.Add(Pebble(V(.10f * Sin(i * 1.05f), .20f, .10f * Cos(i * 1.05f)), new(.070f), 0xfafdff,
            7));
        return mesh.Add(Pebble(V(0, .30f, 0), new(.08f), 0xfafdff, 7))
            .Add(Pebble(V(0, .12f, 0), new(.12f), 0xffd35c, 8, FinishKind.Glow));
    }

    private static Draft Mushrooms(int seed)
    {
        var mesh = new Draft();
        for (int i = 0; i < 4; i++)
        {
            // Places lie within .35 of the middle along x and z, and size runs from .6 to 1.2.
            // Scaling comes before moving, or it would scale the place too.
            float x = Chance(seed, i, 1) * .7f - .35f, z = Chance(seed, i, 2) * .7f - .35f, size = .6f + .6f * Chance(seed, i, 3);
            mesh.Add(Turned([new(.024f, 0), new(.018f, .10f)], 6, 0xfbf8ec)
                .Add(Turned([new(.075f, .085f), new(.06f, .125f), new(0, .15f)], 8, i % 2 == 0 ? 0xe88ad0u : 0x7fe0f0u,
                finish: FinishKind.Glow))
                .Move(Matrix4x4.CreateScale(size) * Matrix4x4.CreateTranslation(x, 0, z)));
        }
        return mesh;
    }

    private static Draft Reeds(int seed)
    {
        var mesh = new Draft();
        for (int i = 0; i < 7; i++)
        {
            // A foot stays within .25 of the middle along x and z, and its tip is .26 to .40
            // higher. The width shrinks from .0154 to .0014 and so never reaches 0.
            Vector3 foot = V(Chance(seed, i, 1) * .5f - .25f, 0, Chance(seed, i, 2) * .5f - .25f), tip = foot
                + V(Chance(seed, i, 3) * .16f - .08f, .26f + .14f * Chance(seed, i, 4), .04f);
            mesh.Add(Bent([foot, Vector3.Lerp(foot, tip, .6f), tip], t => .014f * (1.1f - t), 0x5aa868, 4));
            if (i % 3 == 0) mesh.Add(Pebble(tip, V(.022f, .055f, .022f), 0x9a6238, 6));
        }
        return mesh;
    }
}
