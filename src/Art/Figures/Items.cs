/*
 * Models the things figures hold, and lists which exist and which are carried together. Make turns
 * an Item into a Draft through one small builder per kind, most of them chaining Forms primitives
 * with Add and placing parts with Move. Sets refers to entries of All by name, so renaming one
 * there means changing it in both tables. Builders keep the grip at the origin, which lets a hand
 * take any of them without an offset of its own.
 */
using static Art.Shape.Forms;

namespace Art.Figures;

/// <summary>
/// Things in hands. The grip is the origin, y runs along the thing, z away from the palm.
/// They are a good deal larger than life: at battle distance a weapon is what names a figure.
/// </summary>
internal static class Items
{
    /// <summary>
    /// Shared by several builders, so a change here recolours many items at once; Gold alone runs
    /// from hilts and wand to shield and kite.
    /// </summary>
    private const uint Steel = 0xdfe8f4, Glaze = 0x8fb4ea, Gold = 0xffc53d, Wood = 0x9a6238, Dark = 0x6b4228;

    /// <summary>All that is made, by name. Some come in several colors.</summary>
    public static readonly (string Name, Item Item, uint Gem)[] All =
    [
        ("trowel", Item.Trowel, 0), ("sword", Item.Sword, 0), ("sabre", Item.Sabre, 0), ("knife", Item.Knife, 0),
            ("bell", Item.Bell, 0),
        ("axe", Item.Axe, 0), ("hatchet", Item.Hatchet, 0), ("bow", Item.Bow, 0), ("lantern", Item.Crook, 0),
            ("crossbow", Item.Crossbow, 0),
        ("gauntlet", Item.Gauntlet, 0), ("broom", Item.Broom, 0), ("ledger", Item.Ledger, 0),
        ("wand", Item.Wand, 0xffb43a), ("wand_violet", Item.Wand, 0xd65af0), ("wand_red", Item.Wand, 0xe2553a),
            ("spear", Item.Spear, 0x2fa37c), ("spear_red", Item.Spear, 0xe2553a),
        ("book", Item.Book, 0xb8324a), ("book_green", Item.Book, 0x2a8a5c), ("gate", Item.Shield, 0xe86a86),
            ("roundel", Item.Roundel, 0x3d84c4),
    ];

    /// <summary>What is carried together: the tools of the jobs, then weapons with names of their own.</summary>
    public static readonly (string Name, string Right, string Left)[] Sets =
    [
        ("trowel", "trowel", ""), ("shield", "sword", "gate"), ("spear", "spear", ""), ("axe", "axe", ""), ("bow", "", "bow"),
            ("lantern", "lantern", ""),
        ("wand", "wand", ""), ("book", "", "book"), ("knives", "knife", "knife"), ("bell", "bell", ""),
            ("crossbow", "crossbow", ""),
        ("gauntlets", "gauntlet", "gauntlet"), ("sabre", "sabre", ""), ("hatchet", "hatchet", "roundel"), ("broom", "broom", ""),
            ("wand_violet", "wand_violet", ""), ("book_green", "", "book_green"),
            ("ledger", "wand_red", "ledger"),
        ("af_second_trowel", "trowel", ""), ("af_tall_story", "spear_red", ""), ("af_bread_knife", "hatchet", ""),
            ("af_long_view", "", "bow"),
        ("af_night_light", "lantern", ""), ("af_hot_sweet", "wand_red", ""), ("af_unfolded_map", "", "book_green"),
            ("af_paperknives", "knife", "knife"),
        ("af_dinner_bell", "bell", ""), ("af_it_started", "crossbow", ""), ("af_warm_mittens", "gauntlet", "gauntlet"),
    ];

    /// <summary>
    /// Only Wand, Spear, Book, Shield and Roundel use gem; the others ignore it, which is why their
    /// rows in All carry 0. Ledger is a Book with fixed cover and its own proportions. An item
    /// without a case gives an empty draft, so an empty hand needs no special treatment.
    /// </summary>
    public static Draft Make(Item item, uint gem = 0xffb43a) => item switch
    {
        Item.Trowel => Trowel(),
        Item.Sword => Blade([new(-.034f, .06f), new(.034f, .06f), new(.034f, .46f), new(0, .56f), new(-.034f, .46f)]),
        Item.Sabre => Sabre(),
        Item.Knife => Blade([new(-.026f, .05f), new(.026f, .05f), new(.030f, .20f), new(0, .31f), new(-.022f, .20f)]),
        Item.Bell => Bell(),
        Item.Axe => Axe(1.25f),
        Item.Hatchet => Axe(.86f),
        Item.Bow => Bow(),
        Item.Crook => Crook(),
        Item.Wand => Wand(gem),
        Item.Spear => Spear(gem),
        Item.Broom => Broom(),
        Item.Crossbow => Crossbow(),
        Item.Gauntlet => Gauntlet(),
        Item.Book => Book(gem, .15f, .20f),
        Item.Ledger => Book(0x56618c, .14f, .23f),
        Item.Shield => Shield(gem),
        Item.Roundel => Roundel(gem),
        Item.Kite => Kite(),
        _ => new Draft(),
    };

    /// <summary>
    /// The profile is (radius, height) from bottom to top. It starts and ends at radius 0, which
    /// closes both ends of the six-sided pole.
    /// </summary>
    private static Draft Pole(float from, float to, float radius, uint color) =>
        Turned([new(0, from), new(radius, from), new(radius, to), new(0, to)], 6, color);

    /// <summary>
    /// The grip runs from -.055 to .06 round the origin, with the guard at its upper end. Blades
    /// therefore start near y = .06, so that the guard hides their root.
    /// </summary>
    private static Draft Hilt(float wide) => Pole(-.055f, .06f, .016f, Dark)
        .Add(Pebble(V(0, -.066f, 0), new(.024f), Gold, 6, FinishKind.Metal))
        .Add(Box(V(0, .062f, 0), V(wide, .028f, .036f), Gold, .008f, FinishKind.Metal));

    /// <summary>
    /// The outline must run round the blade with its right shoulder as the third point:
    /// outline[2].Y is where the coloured stripe ends, .46 for the sword and .20 for the knife. The
    /// stripe is .034 thick against .030 for the steel, so it shows on the faces.
    /// </summary>
    private static Draft Blade(Vector2[] outline) => Hilt(.13f)
        .Add(Board(outline, .030f, Steel, .014f, FinishKind.Metal))
        .Add(Board([new(-.008f, .08f), new(.008f, .08f), new(.006f, outline[2].Y), new(-.006f, outline[2].Y)], .034f, Glaze,
            .003f, FinishKind.Metal));

    /// <summary>
    /// The right edge runs up to the point and the left edge is reversed to run down again;
    /// unreversed, the outline would cross itself.
    /// </summary>
    private static Draft Trowel() => Hilt(.07f)
        .Add(Board([.. Half(1), new(0, .56f), .. Half(-1).Reverse()], .036f, Steel, .016f, FinishKind.Metal))
        .Add(Board([new(0, .14f), new(.055f, .20f), new(0, .43f), new(-.055f, .20f)], .044f, Glaze, .005f, FinishKind.Metal));

    /// <summary>One edge of the trowel, from the neck to below the point.</summary>
    private static Vector2[] Half(int side) => [new(side * .045f, .085f), new(side * .115f, .17f), new(side * .095f, .30f)];

    private static Draft Sabre()
    {
        // The back of the blade, bending further aside with the square of t. Edge adds the width,
        // .060 at the hilt to .080 at the end: at t = .5 the back is at (-.051, .29) and the edge
        // at (.019, .30).
        Vector2 Back(float t) => new(-.030f - .085f * t * t, .06f + .46f * t);
        Vector2 Edge(float t) => Back(t) + new Vector2(Blend(.060f, .080f, t), .02f * t);
        // The outline climbs the edge, turns at the point, which is the back carried on to t =
        // 1.12, and comes down the back. The descending list keeps the points in order round the
        // blade.
        float[] up = [0, .25f, .5f, .75f, .95f], down = [.82f, .6f, .3f, 0];
        return Hilt(.10f).Add(Board([.. up.Select(Edge), Back(1.12f), .. down.Select(Back)], .030f, Steel, .012f,
            FinishKind.Metal));
    }

    /// <summary>
    /// Radius and height from the mouth up to the crown. Both ends lie on the axis, so the bell is
    /// closed, mouth included.
    /// </summary>
    private static readonly Vector2[] bell = [new(0, -.155f), new(.128f, -.150f), new(.134f, -.120f), new(.100f, -.08f),
        new(.088f, .04f), new(.070f, .095f), new(0, .11f)];

    /// <summary>
    /// The quarter turn lays the bell across the pole, crown towards +z and mouth at z = -.135. The
    /// clapper at -.14 therefore shows in front of the closed mouth, and the box sits behind the
    /// crown.
    /// </summary>
    private static Draft Bell() => Pole(-.30f, .44f, .020f, Dark)
        .Add(Turned(bell, 12, 0xf2b134, finish: FinishKind.Metal)
            .Move(Matrix4x4.CreateRotationX(PI / 2) * Matrix4x4.CreateTranslation(0, .45f, .02f)))
        .Add(Pebble(V(0, .45f, -.14f), new(.036f), 0x8a5a1c, 6, FinishKind.Metal))
        .Add(Box(V(0, .45f, .135f), V(.07f, .07f, .05f), 0x28407c));

    /// <summary>
    /// Starts and ends at x = 0, on the pole, and is even above and below y = 0, so scaling keeps
    /// it centred on its mount.
    /// </summary>
    private static readonly Vector2[] axe = [new(0, -.055f), new(.07f, -.050f), new(.185f, -.125f), new(.205f, 0),
        new(.185f, .125f), new(.07f, .050f), new(0, .055f)];

    /// <summary>
    /// Only the upper pole, the head and its height follow size; grip, lower end and socket keep
    /// theirs to suit the same hand. The head is scaled before it is moved, otherwise its height
    /// would be scaled twice. At 1.25 the pole ends at .475 and the head sits at .375.
    /// </summary>
    private static Draft Axe(float size) => Pole(-.20f, .38f * size, .019f, Wood)
        .Add(Board(axe, .040f, Steel, .014f, FinishKind.Metal)
            .Move(Matrix4x4.CreateScale(size) * Matrix4x4.CreateTranslation(0, .30f * size, 0)))
        .Add(Box(V(-.01f, .30f * size, 0), V(.08f, .10f, .055f), 0x56618c, .01f, FinishKind.Metal));

    /// <summary>
    /// One limb is described as height and distance ahead, then mirrored by side. The string ends
    /// at y = .41 and z = -.11, the limb's fifth point, so limb and string must be changed
    /// together.
    /// </summary>
    private static Draft Bow()
    {
        var mesh = Pole(-.05f, .05f, .020f, Dark);
        foreach (int side in new[] { -1, 1 })
        {
            (float Up, float Ahead)[] limb = [(0, 0), (.13f, .025f), (.26f, -.01f), (.37f, -.09f), (.41f, -.11f), (.43f, -.09f)];
            mesh.Add(Bent(limb.Select(p => V(0, side * p.Up, p.Ahead)).ToArray(), t => Blend(.020f, .009f, t), 0xb8733a, 6, .8f,
                V(1, 0, 0)));
            mesh.Add(Pebble(V(0, side * .22f, .01f), V(.021f, .018f, .024f), Gold, 6));
        }
        return mesh.Add(Pole(-.41f, .41f, .0035f, 0xfffdf4).Move(0, 0, -.11f));
    }

    /// <summary>
    /// The hook ends at z = .155, where the three lantern parts hang. The glass is an open tube
    /// whose ends, .43 and .535, reach into floor and roof, so its open ends stay hidden.
    /// </summary>
    private static Draft Crook() => Pole(-.36f, .50f, .016f, Wood)
        .Add(Bent([V(0, .49f, 0), V(0, .58f, .01f), V(0, .645f, .06f), V(0, .635f, .13f), V(0, .585f, .155f)], _ => .016f, Wood,
            6, 1, V(1, 0, 0)))
        .Add(Turned([new(0, .575f), new(.058f, .535f), new(.040f, .53f)], 6, 0x3a5fb0).Move(0, 0, .155f))
        .Add(Turned([new(.038f, .43f), new(.044f, .535f)], 6, 0xffe27a, finish: FinishKind.Glow).Move(0, 0, .155f))
        .Add(Turned([new(0, .405f), new(.048f, .41f), new(.048f, .432f), new(0, .432f)], 6, 0x3a5fb0).Move(0, 0, .155f));

    /// <summary>
    /// The ring's profile repeats its first point and never touches the axis, which leaves a hole
    /// of radius .058. The gem, .056 from centre to tip, just fits, and the ring's foot at .234
    /// overlaps the stick's end at .24.
    /// </summary>
    private static Draft Wand(uint gem) => Pole(-.10f, .24f, .014f, 0xf3ead6)
        .Add(Turned([new(.058f, -.020f), new(.086f, -.020f), new(.086f, .020f), new(.058f, .020f), new(.058f, -.020f)], 8, Gold,
            false,
            FinishKind.Metal).Move(Matrix4x4.CreateRotationX(PI / 2) * Matrix4x4.CreateTranslation(0, .32f, 0)))
        .Add(Board([new(0, -.056f), new(.050f, 0), new(0, .056f), new(-.050f, 0)], .060f, gem, .030f, FinishKind.Glow)
            .Move(0, .32f, 0));

    /// <summary>
    /// Blade and pole overlap between .56 and .58, and the gold collar covers that joint.
    /// </summary>
    private static Draft Spear(uint pennant) => Pole(-.42f, .58f, .015f, Wood)
        .Add(Board([new(0, .56f), new(.048f, .63f), new(0, .80f), new(-.048f, .63f)], .040f, Steel, .018f, FinishKind.Metal))
        .Add(Pole(.55f, .59f, .024f, Gold))
        .Add(Board([new(.01f, .53f), new(.01f, .37f), new(.22f, .45f)], .016f, pennant, .003f));

    /// <summary>
    /// The bristles end at .74 on the axis but .76 at the edge, which hollows the tip. The binding
    /// lies just outside them and turns in at the top to close against them.
    /// </summary>
    private static Draft Broom() => Pole(-.42f, .50f, .015f, 0xb8c2d2)
        .Add(Turned([new(.030f, .48f), new(.075f, .62f), new(.090f, .76f), new(0, .74f)], 8, 0xf0d89a, false))
        .Add(Turned([new(.034f, .47f), new(.052f, .52f), new(.054f, .545f), new(.034f, .555f)], 8, 0x56618c, false));

    /// <summary>
    /// The bow is .022 thick in the middle, where t is .5, and thins to .010 at both tips.
    /// </summary>
    private static Draft Crossbow() => Box(V(0, .09f, 0), V(.050f, .36f, .055f), Dark)
        .Add(Box(V(0, .10f, .034f), V(.022f, .32f, .02f), Gold, .004f, FinishKind.Metal))
        .Add(Bent([V(-.20f, .15f, .01f), V(-.11f, .225f, .01f), V(0, .245f, .01f), V(.11f, .225f, .01f), V(.20f, .15f, .01f)],
            t => .022f - .012f * Abs(t * 2 - 1), 0x9fb2d8, 6, .8f, V(0, 0, 1), FinishKind.Metal))
        .Add(Pebble(V(0, .20f, .055f), V(.036f, .05f, .036f), 0xffe27a, 7, FinishKind.Glow));

    /// <summary>
    /// The fist surrounds the grip, from y = -.035 to .095, instead of extending from it like the
    /// other tools.
    /// </summary>
    private static Draft Gauntlet() => Box(V(0, .030f, .005f), V(.135f, .130f, .120f), 0xe0b04a, .022f, FinishKind.Metal)
        .Add(Box(V(0, -.060f, 0), V(.110f, .045f, .105f), 0x2f56c2, .012f))
        .Add(Box(V(0, .102f, .005f), V(.110f, .022f, .05f), 0xfff0c0, .008f, FinishKind.Metal));

    /// <summary>
    /// Each half has its inner edge at x = 0, so turning it about y opens the book at the spine.
    /// The outer edges swing towards -z, the side the pages are on. Pages are slightly smaller than
    /// the cover, and the gold diamond is thicker than it, so both stay visible. The final move
    /// comes last because the turn needs the spine on the axis.
    /// </summary>
    private static Draft Book(uint cover, float wide, float high)
    {
        var mesh = new Draft();
        foreach (int side in new[] { -1, 1 })
        {
            var half = Box(V(side * wide / 2, 0, 0), V(wide, high, .016f), cover, .005f)
                .Add(Box(V(side * wide / 2, 0, -.017f), V(wide * .90f, high * .92f, .024f), 0xfffbea, .004f))
                .Add(Board([new(0, -.035f), new(.028f, 0), new(0, .035f), new(-.028f, 0)], .024f, Gold, .004f, FinishKind.Metal)
                    .Move(side * wide * .52f, 0, 0));
            mesh.Add(half.Move(Matrix4x4.CreateRotationY(side * .42f)));
        }
        return mesh.Move(0, .085f, .035f);
    }

    /// <summary>
    /// Four layers, each set further from the palm so that it stands clear of the one below. The
    /// second is the same plate at .84, which leaves a metal rim showing.
    /// </summary>
    private static Draft Shield(uint sign)
    {
        Vector2[] plate = [new(-.135f, .19f), new(0, .225f), new(.135f, .19f), new(.135f, -.05f), new(.085f, -.16f),
            new(0, -.235f), new(-.085f, -.16f),
            new(-.135f, -.05f)];
        return Board(plate, .036f, 0xb9c8e2, .012f, FinishKind.Metal).Move(0, .02f, .055f)
            .Add(Board(plate.Select(p => p * .84f).ToArray(), .030f, 0xfdfcf6, .008f).Move(0, .02f, .068f))
            .Add(Board([new(0, -.115f), new(.062f, 0), new(0, .115f), new(-.062f, 0)], .030f, sign, .008f).Move(0, .03f, .078f))
            .Add(Board([new(0, -.05f), new(.027f, 0), new(0, .05f), new(-.027f, 0)], .030f, Gold, .006f, FinishKind.Metal)
                .Move(0, .03f, .088f));
    }

    /// <summary>
    /// The parts are turned about one axis, and a single move at the end faces the whole stack away
    /// from the palm. Neighbouring profiles overlap slightly, the dish starting at radius .156
    /// under a rim that reaches in to .150, so no gap opens between them.
    /// </summary>
    private static Draft Roundel(uint color)
    {
        var facing = Matrix4x4.CreateRotationX(PI / 2) * Matrix4x4.CreateTranslation(0, .02f, .045f);
        return Turned([new(0, -.015f), new(.185f, -.015f), new(.185f, .010f), new(.155f, .022f), new(.150f, .016f)], 12,
            0xdfe8f4, false, FinishKind.Metal)
            .Add(Turned([new(.156f, .016f), new(.06f, .040f)], 12, color, false))
            .Add(Turned([new(.062f, .036f), new(.050f, .065f), new(0, .078f)], 8, Gold, finish: FinishKind.Metal)).Move(facing);
    }

    /// <summary>
    /// The gold diamond is thicker than the cloth, so it shows on both faces. The tail narrows to
    /// .005 at t = 0, .4 and .8 and swells to .027 between, which gives it the look of tied bows.
    /// </summary>
    private static Draft Kite() => Board([new(0, -.30f), new(.20f, .06f), new(0, .26f), new(-.20f, .06f)], .018f, 0x3fae78, .004f)
        .Add(Board([new(0, -.20f), new(.10f, .05f), new(0, .17f), new(-.10f, .05f)], .026f, Gold, .004f))
        .Add(Bent(Arc(V(0, -.29f, 0), V(.10f, -.38f, -.04f), V(-.02f, -.50f, -.08f), 6), t => .022f * Abs(Sin(t * PI * 2.5f))
            + .005f, 0xf7eed4, 5, .4f));
}
