/*
 * Models the small things that are shown as icons, and lists them by name. All and Keepsakes pair
 * a name with a function, so a mesh is only built when a caller runs Make; the tables of makes,
 * elements and runes are multiplied out into further names there. The builders put together turned
 * profiles, boxes, flat boards and blended solids, and share Diamond, Stub, Shard and Coat.
 * Heirloom and Tools instead fetch finished things from Items by name, and Piece takes any draft
 * and sets it before a shard. The class keeps no state that changes.
 */
using Art.Figures;
using Art.Maps;
using static Art.Shape.Forms;

namespace Art.Portraits;

/// <summary>Small things that lie in bags, made to be looked at once from the front. All stand around the origin.</summary>
internal static partial class Goods
{
    /// <summary>
    /// These give a color and nothing more; the look of metal comes from FinishKind. Iron is a warm
    /// red, used for seals and enamel as well.
    /// </summary>
    private const uint Cream = 0xfbf8ec, Cobalt = 0x3a62c0, Yolk = 0xffc53d, Clay = 0xd98d60, Wood = 0x9a6238, Iron = 0xe2553a;

    /// <summary>
    /// A row here becomes seven items in All, from it_material_ to it_boots_, so six rows make 42
    /// names.
    /// </summary>
    private static readonly (string Name, uint Color, FinishKind Finish)[] makes =
    [
        ("clay", 0xe0936a, FinishKind.Cloth), ("brass", 0xf2b134, FinishKind.Metal), ("glass", 0x8fdcf0, FinishKind.Jelly),
            ("amber", 0xff9a2a, FinishKind.Jelly),
        ("lamp", 0xf4f2ff, FinishKind.Metal), ("setter", 0x3a62c0, FinishKind.Metal),
    ];

    /// <summary>
    /// Bright becomes the glaze of the shard and Deep the sign on it. The names share the prefix
    /// it_shard_ with the tiles of units, so none may equal a unit's Id.
    /// </summary>
    private static readonly (string Name, uint Bright, uint Deep)[] elements =
    [
        ("fire", 0xffa070, 0xee6a48), ("water", 0x8fc4ff, 0x3f8be8), ("wind", 0x8fe0b8, 0x35ad83),
            ("thunder", 0xffe890, 0xffc23a), ("shine", 0xffffff, 0xffe8a8),
        ("dark", 0xc8a0ec, 0x8657b4), ("all", 0xaeb9cf, 0xffffff),
    ];

    /// <summary>
    /// Four runes with places 1 to 6 make 24 names, such as it_rune_ember_1.
    /// </summary>
    private static readonly (string Name, uint Glaze, uint Sign)[] runes =
        [("ember", 0xee6a48, Yolk), ("feather", 0x35ad83, Cream), ("lantern", 0xffd565, Cobalt), ("tide", 0x3f8be8, Cream)];

    /// <summary>
    /// The list is put together anew at each reading, but no mesh is built until Make is called.
    /// IconMaker finds an entry by the first name that matches, so a name used twice would show the
    /// earlier thing both times.
    /// </summary>
    public static IEnumerable<(string Name, Func<Draft> Make)> All =>
    [
        ("it_soup", Soup), ("it_bread", Bread), ("it_postcard", () => Card(Cobalt)), ("it_postcard_week", () => Card(Iron)), ("it_letter", Letter),
            ("it_memoir", () => Items.Make(Item.Book, 0x8a62d6)), ("it_whetstone", Whetstone),
        ("it_picnic_pie", Pie), ("it_smelling_salts", Salts), ("it_hot_ginger", Ginger),
        ("it_polish", Polish), ("it_goldtooth", Tooth), ("it_kiln_ticket", () => Ticket(Iron, Yolk)),
            ("it_skip_ticket", () => Ticket(Cobalt, Cream)), ("it_doorstep", Doorstep),
        ("it_coin_card", () => Coin(0xdfe8f4, Iron)), ("it_coin_shard", () => Coin(0x8fb4ea, Cream)),
            ("it_coin_event", () => Coin(0x4cc49a, Cream)), ("it_coin_kiln", () => Coin(0xd97a4a, Yolk)),
        ("it_skin_fair", () => Ticket(0xf58fb0, Coat(Cream, FinishKind.Cloth))),
        .. elements.Select(static e => ("it_shard_" + e.Name, (Func<Draft>)(() => Shard(e.Bright, e.Deep)))),
        ("it_master_key", () => Key(0xf2b134, Iron)), ("it_attic_key", () => Key(0x8a93aa, Yolk)),
            ("it_spare_key", () => Key(0xd98d60, Cream)),
        ("it_picture_frame", Frame), ("it_emery", Emery), ("it_grindstone", Grindstone), ("it_rivets", Rivets), ("it_writ", Writ),
        ("it_oddments", () => Lump(FinishKind.Metal, 0xe0936a, 0x8fdcf0, 0xf2b134, 0x35ad83)), ("it_hand_me_downs", HandMeDowns),
        ("it_filings_copper", () => Heap(0xd97a4a, 0xb85c34)), ("it_filings_brass", () => Heap(0xf2b134, 0xc8862a)),
            ("it_filings_silver", () => Heap(0xe8eef8, 0xa9b4cc)),
        ("it_sa_ferrule", () => Ticket(0x9a5a38, Hammer(Yolk, FinishKind.Metal))), ("it_su_invitation", () => Ticket(0x8657b4, Letter())),
        ("it_rune_dust", () => Heap(0xee6a48, 0x35ad83, 0xffd565, 0x3f8be8, Cream)), ("it_gem", Gem), ("it_gold", () => Coin(Yolk, 0xf0a51e)),
        ("it_sts_album", () => Ticket(0x5aa9e6, Frame())), ("it_si_pantry", () => Ticket(0x35ad83, Bread())),
        ("it_kiln_voucher", () => Ticket(Yolk, Iron)), ("it_readers_ticket", () => Ticket(0x6b6f80, Items.Make(Item.Book, 0xe8dbbb))),
        .. runes.SelectMany(static rune => Enumerable.Range(1, 6)
            .Select(slot => ($"it_rune_{rune.Name}_{slot}", (Func<Draft>)(() => Rune(rune.Glaze, rune.Sign, slot))))),
        .. makes.SelectMany(static m => new (string, Func<Draft>)[]
        {
            ("it_material_" + m.Name, () => Lump(m.Finish, m.Color)), ("it_tool_" + m.Name, () => Hammer(m.Color, m.Finish)),
                ("it_wand_" + m.Name, () => Bead(m.Color, m.Finish)),
            ("it_coat_" + m.Name, () => Coat(m.Color, m.Finish)), ("it_cap_" + m.Name, () => Cap(m.Color, m.Finish)),
                ("it_gloves_" + m.Name, () => Glove(m.Color, m.Finish)),
            ("it_boots_" + m.Name, () => Boot(m.Color, m.Finish)),
        }),
    ];

    /// <summary>What units carry that is no weapon.</summary>
    public static IEnumerable<(string Name, Func<Draft> Make)> Keepsakes =>
    [
        ("af_front_door", Door), ("af_apron", Apron), ("af_lucky_tile", () => Shard(Cream, Cobalt)), ("af_wind_bell", WindBell),
            ("af_yellow_scarf", Scarf),
    ];

    /// <summary>A thing that is still in pieces lies before a shard.</summary>
    public static Draft Piece(Draft thing)
    {
        // The vertex farthest from the origin sets the scale, so the thing fits a ball of radius
        // .42 whichever way it points: a reach of .60 gives a factor of .7. Max throws if there
        // are no vertices. Nothing is centred here, unlike on a ticket, so the thing should
        // already stand around the origin.
        float size = thing.Vertices.Max(static v => v.Position.Length());
        return thing.Move(Matrix4x4.CreateScale(.42f / size))
            .Add(Shard(0xdfe8f4, 0xdfe8f4).Move(Matrix4x4.CreateScale(1.25f) * Matrix4x4.CreateTranslation(0, 0, -.4f)));
    }

    private static Draft Gem() => Turned([new(0, -.4f), new(.42f, .1f), new(.26f, .3f), new(0, .3f)], 6, 0xf58fb0, false, FinishKind.Metal);

    /// <summary>An eight-sided stone with a bead for each step of its place.</summary>
    private static Draft Rune(uint glaze, uint sign, int slot)
    {
        // Only the stone is turned to face the front. The diamond is added after that, because it
        // already faces that way.
        var stone = Turned([new(0, -.06f), new(.36f, -.06f), new(.38f, 0), new(.33f, .06f), new(0, .06f)], 8, glaze, false,
            FinishKind.Metal)
            .Move(Matrix4x4.CreateRotationX(PI / 2)).Add(Diamond(.15f, sign).Move(0, 0, .05f));
        // Beads go round in steps of 60 degrees from the top, so slot 3 has them at 0, 60 and 120.
        // Six fill the ring; a seventh would land on the first.
        for (int i = 0; i < slot; i++)
            stone.Add(Pebble(V(.25f * Sin(i * Tau / 6), .25f * Cos(i * Tau / 6), .07f), new(.038f), Cream, 7));
        return stone;
    }

    /// <summary>
    /// Needs at least one color, since the pick below indexes into them.
    /// </summary>
    private static Draft Heap(params uint[] colors)
    {
        var mesh = new Draft();
        for (int i = 0; i < 90; i++)
        {
            // The root spreads the grains evenly over the round floor instead of crowding the
            // middle, and height falls as they go outwards, which makes a cone. Turning by 2.4,
            // about 137.5 degrees, keeps them from lining up in spokes. For i = 40, wide is .253
            // and up is .333, so the grain lies at height .14.
            float wide = .38f * Sqrt(i / 90f), up = 1 - wide / .38f, turn = i * 2.4f;
            // Chance has to stay below 1, or the index would run past the last color.
            mesh.Add(Pebble(V(wide * Sin(turn), .04f + .30f * up, wide * Cos(turn)), new(.05f), colors[(int)(Chance(i) * colors.Length)], 5));
        }
        return mesh;
    }

    /// <summary>
    /// The diamond is built standing, so it is laid on its back before it is lifted to the glaze,
    /// whose top is at .06.
    /// </summary>
    public static Draft Panel(uint glaze, uint sign) => Box(V(0, -.08f, 0), V(.90f, .14f, .90f), Clay, .02f)
        .Add(Box(V(0, .02f, 0), V(.94f, .08f, .94f), glaze, .02f))
        .Add(Diamond(.28f, sign).Move(Matrix4x4.CreateRotationX(PI / 2) * Matrix4x4.CreateTranslation(0, .05f, 0)));

    /// <summary>
    /// Size is half the height, and the width is .8 of the height: .15 gives a sign .30 tall and
    /// .24 wide. It stands upright facing the front, so things that lie flat have to turn it.
    /// </summary>
    private static Draft Diamond(float size, uint color, FinishKind finish = FinishKind.Metal) =>
        Board([new(0, -size), new(size * .8f, 0), new(0, size), new(-size * .8f, 0)], .06f, color, .012f, finish);

    /// <summary>
    /// The profile climbs the outside, crosses the rim and comes back down inside to .26. The soup
    /// is a separate disc at .28 to .29, above that inner edge, so no gap shows.
    /// </summary>
    private static Draft Soup() =>
        Turned([new(.10f, 0), new(.16f, .03f), new(.33f, .20f), new(.36f, .32f), new(.32f, .32f), new(.30f, .26f)], 16, Cobalt)
        .Add(Turned([new(.345f, .25f), new(.375f, .29f), new(.37f, .33f)], 16, Cream))
            .Add(Turned([new(.32f, .28f), new(0, .29f)], 14, 0xf59a4a))
        .Add(Pebble(V(.10f, .30f, .06f), V(.06f, .03f, .06f), 0x93d68b, 6))
            .Add(Pebble(V(-.12f, .30f, -.05f), V(.07f, .03f, .06f), Cream, 6))
        .Add(Bent([V(.12f, .28f, -.10f), V(.28f, .44f, -.12f), V(.42f, .62f, -.14f)], t => .018f + .012f * t, Wood));

    private static Draft Bread()
    {
        // Meeting the egg with -p.Y keeps only what is above zero. The egg alone would reach down
        // to -.06; the cut gives the loaf a flat base. The crust goes from dark to light between
        // heights .05 and .32.
        var mesh = Mesher.Build(p => Meet(Egg(p, V(0, .16f, 0), V(.40f, .22f, .24f)), -p.Y, .03f), .04f, (p, n) =>
            new() { Color = Vector3.Lerp(Hex(0xb8743a), Hex(0xe8a85a), Step(.05f, .32f, p.Y)), Open = 1, Trim = -1 }, .2f);
        // Three slashes, thickest in the middle. The clamp holds the sine away from zero, so the
        // ends are about .0075 thick instead of vanishing.
        for (int i = -1; i <= 1; i++) mesh.Add(Bent(Arc(V(i * .19f - .07f, .30f, .16f), V(i * .19f, .45f, .02f),
            V(i * .19f + .07f, .30f, -.14f)), t => .03f * Sin(PI * Math.Clamp(t, .08f, .92f)), 0xfbe6bc));
        return mesh;
    }

    private static Draft Pie() =>
        Turned([new(0, 0), new(.30f, 0), new(.40f, .13f), new(.43f, .17f), new(.38f, .21f), new(0, .27f)], 18, 0xe8a85a)
        .Add(Turned([new(.29f, -.01f), new(.36f, .10f)], 18, Cream))
        .Add(Bent([V(-.30f, .23f, .08f), V(0, .29f, .10f), V(.30f, .23f, .08f)], static _ => .025f, Cream))
        .Add(Bent([V(-.08f, .23f, -.30f), V(-.06f, .29f, 0), V(-.08f, .23f, .30f)], static _ => .025f, Cream));

    /// <summary>
    /// The glass is left open at the neck, at .46; the stopper starts lower, at .45, and closes it.
    /// </summary>
    private static Draft Salts() =>
        Turned([new(0, 0), new(.17f, 0), new(.21f, .06f), new(.20f, .28f), new(.09f, .38f), new(.09f, .46f)], 10, 0x8fdcf0, false, FinishKind.Jelly)
        .Add(Turned([new(.08f, .45f), new(.11f, .49f), new(.08f, .57f), new(0, .58f)], 10, Wood));

    /// <summary>
    /// The handle starts and ends at x .22, inside the wall of .23 to .24, so it joins the mug
    /// without a gap.
    /// </summary>
    private static Draft Ginger() =>
        Turned([new(0, 0), new(.20f, 0), new(.23f, .04f), new(.24f, .40f), new(.20f, .40f), new(.19f, .34f)], 16, Iron)
        .Add(Turned([new(.20f, .35f), new(0, .36f)], 14, Yolk))
        .Add(Bent([V(.22f, .32f, 0), V(.36f, .28f, 0), V(.36f, .14f, 0), V(.22f, .10f, 0)], static _ => .03f, Iron));

    /// <summary>
    /// Card, sky, sea and hill lie in the same plane, and only their growing thickness, .03, .036,
    /// .042 and .048, brings one before the other. Two of equal thickness would share a face and
    /// flicker into each other.
    /// </summary>
    private static Draft Card(uint sea) => Board([new(-.36f, -.24f), new(.36f, -.24f), new(.36f, .24f), new(-.36f, .24f)], .03f,
        Cream, .006f)
        .Add(Board([new(-.30f, -.18f), new(.30f, -.18f), new(.30f, .18f), new(-.30f, .18f)], .036f, 0x8fc6f2, .002f))
            .Add(Board([new(-.30f, -.18f), new(.30f, -.18f), new(.30f, -.04f), new(-.30f, -.02f)], .042f, sea, .002f))
        .Add(Board([new(-.18f, -.05f), new(.10f, -.05f), new(-.04f, .12f)], .048f, 0x93d68b, .002f))
            .Add(Pebble(V(.19f, .09f, .02f), V(.055f, .055f, .02f), Yolk, 8)).Move(Matrix4x4.CreateRotationZ(.14f));

    /// <summary>
    /// The flap is thicker than the sheet so that it shows in front. The seal is turned to the
    /// front and covers the flap's tip: it reaches from y -.11 to .05, and the tip is at -.05.
    /// </summary>
    private static Draft Letter() => Board([new(-.36f, -.24f), new(.36f, -.24f), new(.36f, .24f), new(-.36f, .24f)], .05f, Cream,
        .01f)
        .Add(Board([new(-.35f, .235f), new(.35f, .235f), new(0, -.05f)], .07f, 0xe8dbbb, .01f))
            .Add(Turned([new(0, .03f), new(.08f, .03f), new(.06f, .06f), new(0, .06f)], 9, Iron)
            .Move(Matrix4x4.CreateRotationX(PI / 2) * Matrix4x4.CreateTranslation(0, -.03f, 0)))
        .Move(Matrix4x4.CreateRotationZ(-.12f));

    private static Draft Whetstone() => Box(V(0, .06f, 0), V(.70f, .12f, .26f), Wood, .02f)
        .Add(Box(V(0, .18f, 0), V(.58f, .14f, .20f), 0x9fb2d8, .02f)).Move(Matrix4x4.CreateRotationY(.5f));

    /// <summary>
    /// The label is moved to z .20, close to the wall's radius of .22, so that it comes out through
    /// the front of the round bottle.
    /// </summary>
    private static Draft Polish() =>
        Turned([new(.20f, 0), new(.22f, .03f), new(.22f, .30f), new(.12f, .40f), new(.09f, .42f), new(.09f, .50f), new(0, .50f)],
        12, 0x2a9a74, finish: FinishKind.Jelly)
        .Add(Turned([new(.10f, .49f), new(.11f, .52f), new(.10f, .58f), new(0, .58f)], 8, Wood))
            .Add(Diamond(.10f, Yolk).Move(0, .18f, .20f));

    private static Draft Tooth() => Mesher.Build(p =>
    {
        // Folding X at zero measures both halves against one root, so a point at x -.15 counts as
        // .15 and the tooth gets two roots from a single rod. The crown is already even on both
        // sides and takes p as it is.
        Vector3 side = V(Abs(p.X), p.Y, p.Z);
        return Join(Egg(p, V(0, .36f, 0), V(.24f, .19f, .19f)), Rod(side, V(.12f, .30f, 0), V(.15f, .04f, 0), .11f, .035f), .06f);
    }, .035f, (p, n) => new() { Color = Hex(0xf7b92e), Open = 1, Trim = -1, Finish = FinishKind.Metal }, .2f);

    /// <summary>
    /// The sign goes on before the turn, so it tilts with the ticket. The second argument chooses
    /// between this and the Ticket that shrinks a whole thing onto the stub.
    /// </summary>
    private static Draft Ticket(uint color, uint sign) => Stub(color).Add(Diamond(.13f, sign).Move(.10f, 0, 0)).Move(Matrix4x4.CreateRotationZ(.22f));

    /// <summary>
    /// Both short ends are notched from .40 in to .34. The strip at x -.20 parts off the left end,
    /// which is why print is placed at x .10. It is returned unturned, so that callers can add to
    /// it first.
    /// </summary>
    private static Draft Stub(uint color) =>
        Board([new(-.40f, -.20f), new(.40f, -.20f), new(.40f, -.07f), new(.34f, 0), new(.40f, .07f), new(.40f, .20f),
        new(-.40f, .20f), new(-.40f, .07f), new(-.34f, 0), new(-.40f, -.07f)], .04f, color, .008f)
        .Add(Box(V(-.20f, 0, 0), V(.02f, .32f, .05f), Cream, .004f));

    private static Draft Doorstep() => Box(V(0, .08f, 0), V(.72f, .14f, .40f), Clay, .014f)
        .Add(Box(V(0, .19f, 0), V(.76f, .08f, .44f), Cream, .014f))
        .Add(Diamond(.12f, Cobalt).Move(Matrix4x4.CreateRotationX(PI / 2) * Matrix4x4.CreateTranslation(0, .21f, 0)));

    /// <summary>
    /// The profile steps down from .035 at the rim to .02 inside, which leaves a sunken field for
    /// the sign. Only the metal needs turning to the front.
    /// </summary>
    private static Draft Coin(uint metal, uint sign) =>
        Turned([new(0, -.035f), new(.34f, -.035f), new(.36f, 0), new(.34f, .035f), new(.28f, .035f), new(.27f, .02f),
        new(0, .02f)], 8, metal, false, FinishKind.Metal)
        .Move(Matrix4x4.CreateRotationX(PI / 2)).Add(Diamond(.15f, sign));

    /// <summary>A corner of somebody's tile.</summary>
    public static Draft Shard(uint glaze, uint sign)
    {
        // The left side is nearly straight and the right one zigzags between x .12 and .34, so the
        // break is on the right.
        Vector2[] broken = [new(-.30f, -.34f), new(.20f, -.36f), new(.12f, -.12f), new(.34f, .02f), new(.16f, .18f),
            new(.26f, .36f), new(-.28f, .34f)];
        // The clay body reuses the outline at .98 and is pushed back by .06. It stays within the
        // glaze seen from the front and shows behind it at the edge.
        return Board(broken, .10f, glaze, .022f, FinishKind.Metal)
            .Add(Board([.. broken.Select(static p => p * .98f)], .14f, Clay, .01f).Move(0, 0, -.06f))
            .Add(Diamond(.15f, sign).Move(-.06f, 0, .04f)).Move(Matrix4x4.CreateRotationZ(-.2f));
    }

    /// <summary>
    /// Colors go round by index: one color paints the whole lump, four give each piece its own, and
    /// further ones are not reached. An empty list would fail on the division by its length.
    /// </summary>
    private static Draft Lump(FinishKind finish, params uint[] colors)
    {
        var mesh = new Draft();
        // Three pieces below and one on top. Their turns are taken from their own x, so that they
        // don't lie alike: -.15 turns by -1.35, .17 by 1.53 and 0 not at all.
        foreach (var (i, (at, size)) in new[] { (V(-.15f, .14f, .05f), .20f), (V(.17f, .13f, .02f), .19f), (V(0, .15f, -.16f), .19f),
            (V(.01f, .34f, 0), .19f) }.Index())
            mesh.Add(Box(Vector3.Zero, new(size * 1.35f, size * 1.1f, size * 1.3f), colors[i % colors.Length], size * .25f, finish)
                .Move(Matrix4x4.CreateRotationY(at.X * 9) * Matrix4x4.CreateRotationZ(at.X) * Matrix4x4.CreateTranslation(at)));
        return mesh;
    }

    private static Draft Hammer(uint color, FinishKind finish) =>
        Turned([new(0, -.38f), new(.045f, -.38f), new(.035f, .30f), new(0, .30f)], 8, Wood)
        .Add(Box(V(0, .28f, 0), V(.46f, .18f, .18f), color, .03f, finish))
            .Add(Box(V(0, .28f, 0), V(.08f, .20f, .20f), Cream, .01f)).Move(Matrix4x4.CreateRotationZ(-.6f));

    /// <summary>
    /// A ring of thirteen, begun at the bottom. The first is the large one and takes the place a
    /// small bead would have there; the rest alternate between Cream and the color. All uses it for
    /// the it_wand_ names.
    /// </summary>
    private static Draft Bead(uint color, FinishKind finish)
    {
        var mesh = new Draft();
        for (int i = 0; i < 13; i++)
        {
            float turn = i * Tau / 13;
            mesh.Add(i == 0 ? Pebble(V(0, -.30f, .02f), new(.13f), color, 10, finish)
                : Pebble(V(.28f * Sin(turn), -.02f - .28f * Cos(turn), 0), new(.058f), i % 2 == 0 ? Cream : color, 7, finish));
        }
        return mesh;
    }

    /// <summary>
    /// The trimmings are deeper than the cloth's .14, or they would vanish inside it. The belt is
    /// .44 wide where the coat is about .42, so it stands out a little on both sides.
    /// </summary>
    private static Draft Coat(uint color, FinishKind finish) =>
        Board([new(-.24f, -.38f), new(.24f, -.38f), new(.20f, .04f), new(.25f, .02f), new(.40f, -.16f), new(.48f, -.08f),
        new(.26f, .32f), new(.08f, .36f), new(0, .28f), new(-.08f, .36f),
            new(-.26f, .32f), new(-.48f, -.08f), new(-.40f, -.16f), new(-.25f, .02f), new(-.20f, .04f)], .14f, color, .03f,
                finish)
        .Add(Box(V(0, -.06f, 0), V(.44f, .06f, .17f), 0x7a4a2c, .01f))
            .Add(Box(V(0, -.06f, .06f), V(.08f, .09f, .08f), Yolk, .01f, FinishKind.Metal))
            .Add(Box(V(0, -.24f, 0), V(.025f, .26f, .16f), Cream, .004f));

    private static Draft Cap(uint color, FinishKind finish) =>
        Turned([new(.33f, 0), new(.34f, .10f), new(.27f, .26f), new(.13f, .36f), new(0, .38f)], 14, color, finish: finish)
        .Add(Turned([new(.32f, -.06f), new(.37f, -.05f), new(.37f, .06f), new(.33f, .07f)], 14, Cream))
            .Add(Pebble(V(0, .41f, 0), new(.075f), Cream, 8));

    /// <summary>
    /// Palm and thumb are blended first, then the wrist, so the seams are rounded. The cuff is a
    /// separate ring whose radius of .17 to .20 clears the wrist's .15.
    /// </summary>
    private static Draft Glove(uint color, FinishKind finish) =>
        Mesher.Build(p => Join(Join(Egg(p, V(0, .10f, 0), V(.20f, .25f, .11f)),
        Rod(p, V(-.14f, -.02f, 0), V(-.27f, .12f, .02f), .085f, .065f), .04f),
        Rod(p, V(0, -.14f, 0), V(0, -.20f, 0), .15f, .15f), .05f),
        .035f, (p, n) => new() { Color = Hex(color), Open = 1, Trim = -1, Finish = finish }, .2f)
            .Add(Turned([new(.17f, -.36f), new(.20f, -.34f), new(.20f, -.22f), new(.17f, -.20f)], 12, Cream));

    private static Draft Boot(uint color, FinishKind finish)
    {
        var mesh = new Draft();
        // The cut at -p.Y flattens the sole. Trim rises above zero only below height .045, where
        // TrimColor marks the sole; Glove and Bread hold it at -1. Both boots get the same turn,
        // then part to x ±.17 and z ±.10, so that one stands a little before the other.
        foreach (int side in new[] { -1, 1 })
            mesh.Add(Mesher.Build(p =>
                Meet(Join(Rod(p, V(0, .40f, -.06f), V(0, .10f, -.05f), .13f, .11f),
                Egg(p, V(0, .08f, .08f), V(.125f, .11f, .22f)), .08f), -p.Y, .01f), .035f, (p, n) =>
                new() { Color = Hex(color), Open = 1, Trim = .045f - p.Y, TrimColor = Hex(0x4a3430), Finish = finish }, .2f)
                .Add(Turned([new(.13f, .40f), new(.165f, .41f), new(.165f, .51f), new(.13f, .52f)], 12, Cream).Move(0, 0, -.06f))
                    .Move(Matrix4x4.CreateRotationY(.9f) * Matrix4x4.CreateTranslation(side * .17f, 0, side * .10f)));
        return mesh;
    }

    /// <summary>
    /// The two panels leave a gap from .38 to .47, and the brass bar at .42 sits in it.
    /// </summary>
    private static Draft Door() => Box(V(0, .40f, 0), V(.50f, .80f, .08f), 0x2a9a74, .02f)
        .Add(Box(V(0, .60f, .03f), V(.34f, .26f, .06f), 0x35b98a, .012f))
        .Add(Box(V(0, .24f, .03f), V(.34f, .28f, .06f), 0x35b98a, .012f))
        .Add(Box(V(0, .42f, .05f), V(.20f, .05f, .05f), Yolk, .008f, FinishKind.Metal))
            .Add(Pebble(V(.18f, .40f, .07f), new(.035f), Yolk, 7, FinishKind.Metal));

    /// <summary>
    /// The strap begins at y .33 and x ±.10, just inside the bib's upper corners, so its ends are
    /// hidden in the cloth.
    /// </summary>
    private static Draft Apron() =>
        Board([new(-.26f, -.36f), new(.26f, -.36f), new(.24f, .02f), new(.13f, .10f), new(.11f, .34f), new(-.11f, .34f),
        new(-.13f, .10f), new(-.24f, .02f)], .05f, Cream, .012f)
        .Add(Box(V(0, -.14f, .01f), V(.28f, .16f, .06f), 0xe8dbbb, .01f)).Add(Diamond(.07f, Cobalt).Move(0, .20f, .02f))
            .Add(Bent(Arc(V(-.10f, .33f, 0), V(0, .58f, -.04f), V(.10f, .33f, 0), 9), _ => .018f, Wood));

    /// <summary>
    /// The inner cord runs from .30 under the bell down to .02, exactly where the paper strip
    /// begins, so the parts hang together.
    /// </summary>
    private static Draft WindBell() =>
        Turned([new(.02f, .44f), new(.10f, .42f), new(.20f, .28f), new(.22f, .14f), new(.19f, .14f)], 14, 0x9fe0f0,
        finish: FinishKind.Jelly).Add(Turned([new(.008f, .02f), new(.008f, .30f)], 5, Wood))
        .Add(Pebble(V(0, .13f, 0), new(.045f), Yolk, 7, FinishKind.Metal))
            .Add(Board([new(-.075f, -.36f), new(.075f, -.36f), new(.075f, .02f), new(-.075f, .02f)], .015f, Iron, .003f))
            .Add(Bent([V(0, .43f, 0), V(.02f, .52f, 0), V(0, .60f, 0)], _ => .01f, Wood));

    // Wound twice and standing upright, so that the hole shows.
    private static Draft Scarf()
    {
        // Y and Z are swapped before measuring, which stands up a ring that would otherwise lie
        // flat. The centers are in swapped order too: V(0, -.03f, .19f) means height .19 and depth
        // -.03. The egg takes p unswapped and forms the knot near the bottom.
        var mesh = Mesher.Build(p => Join(Join(
            Ring(V(p.X, p.Z, p.Y), V(0, -.03f, .19f), .25f, .20f, .062f),
            Ring(V(p.X, p.Z, p.Y), V(.02f, .08f, .14f), .23f, .17f, .058f), .012f),
            Egg(p, V(.02f, -.04f, .12f), V(.09f, .09f, .09f)), .012f), .03f, (p, n) => new() { Color = Hex(Yolk), Open = 1, Trim = -1 }, .2f);
        Tail(V(-.02f, -.08f, .13f), V(-.17f, -.42f, .10f));
        Tail(V(.05f, -.08f, .13f), V(.13f, -.50f, .14f));
        return mesh;

        // Adds one hanging end to the mesh of the enclosing method, so it can only be called once
        // that mesh is built.
        void Tail(Vector3 from, Vector3 to)
        {
            var at = (float t) => Vector3.Lerp(from, to, t);
            // The end widens from .07 to .105, and the stripes at .11 and .115 are wider still, so
            // they wrap around it instead of sinking in.
            mesh.Add(Bent([at(0), at(.5f), at(1)], static t => .07f + .035f * t, Yolk, 8, .3f, V(0, 0, 1)))
                .Add(Bent([at(.62f), at(.72f)], static _ => .11f, Cobalt, 8, .34f, V(0, 0, 1)))
                .Add(Bent([at(.82f), at(.92f)], static _ => .115f, Cobalt, 8, .34f, V(0, 0, 1)));
            // Lerp does not stop at 1, so at(1.18) lies beyond the end: for the first tail y goes
            // on from -.42 to about -.48, and the fringe hangs free there.
            for (int i = -1; i <= 1; i++) mesh.Add(Bent([at(.98f) + V(i * .06f, 0, 0), at(1.18f) + V(i * .07f, 0, 0)], static _ => .022f, Cream));
        }
    }

    /// <summary>What somebody finds behind the last door: what is in hand in the first job, unless its name says otherwise.</summary>
    public static Draft Heirloom(Look unit) => unit.Id switch
    {
        "elspeth" => Glove(0xdbe4f2, FinishKind.Metal),
        "ingrit" => Tools("", "roundel"),
        _ => Tools(unit.Tool != "" ? unit.Tool : Jobs.Find(unit.Jobs[0]).Tool),
    };

    /// <summary>One of the <see cref="Items.Sets"/>.</summary>
    public static Draft Tools(string set)
    {
        // First throws when no set has this name, so a job's Tool has to be one of the sets.
        var (_, right, left) = Items.Sets.First(one => one.Name == set);
        return Tools(right, left);
    }

    /// <summary>A set of things in hand, crossed if there are two.</summary>
    public static Draft Tools(string right, string left)
    {
        // An empty name means an empty hand; two of them give a mesh with nothing in it. Other
        // names must be known to Items.All, or First throws.
        var mesh = new Draft();
        foreach (var (name, side) in new[] { (right, 1), (left, -1) })
        {
            if (name == "") continue;
            var (_, item, gem) = Items.All.First(i => i.Name == name);
            // Broad things stay upright; the rest lean by .62, about 36 degrees, in opposite
            // directions for the two hands, and so they cross.
            float lean = item is Item.Shield or Item.Roundel or Item.Book or Item.Ledger or Item.Gauntlet ? 0 : -.62f * side;
            // Something upright makes room only if the other hand is full too: a shield in the
            // left goes to x .10 and, by the move below, to z -.04, behind what the right holds at
            // .04.
            float aside = right != "" && left != "" && lean == 0 ? -.10f * side : 0;
            mesh.Add(Items.Make(item, gem)
                .Move(Matrix4x4.CreateRotationZ(lean) * Matrix4x4.CreateTranslation(aside, 0, side * .04f)));
        }
        return mesh;
    }
}
