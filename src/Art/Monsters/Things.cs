/*
 * Describes the objects on maps as creatures, so that they share the joints and mesh building of
 * the monsters. Each entry names a method for its whole form, three of them through Props.Make,
 * and the breakable ones add a second for their remains. Chest and Parcel hang their lids on Top,
 * which turns about the entry's Crown. The rest hang nothing here.
 */
using Art.Maps;
using static Art.Monsters.Creature;
using static Art.Shape.Forms;

namespace Art.Monsters;

/// <summary>What lies on maps and can be opened, taken or broken.</summary>
internal static class Things
{
    /// <summary>
    /// A Crown is the hinge of its lid and has to follow the box. The chest is .44 deep and ends at
    /// .18 + .16 = .34, so the hinge lies at its upper back edge, (.34, -.22). The parcel's, at
    /// (.22, -.15), follows from its lower box in the same way.
    /// </summary>
    public static readonly Creature[] All =
    [
        new("treasure", V(0, .2f, 0), Chest, Gait.Hops) { Crown = V(0, .34f, -.22f), Stays = true },
        new("parcel", V(0, .12f, 0), Parcel, Gait.Hops) { Crown = V(0, .22f, -.15f), Stays = true },
        new("gem", V(0, .45f, 0), Gem, Gait.Floats) { Stays = true },
        new("crate", V(0, .2f, 0), static () => Props.Make('C', 0), Gait.Hops) { Stays = true, Broken = static () =>
            Planks(0xd9a05e) },
        new("barrel", V(0, .2f, 0), static () => Props.Make('U', 0), Gait.Hops) { Stays = true, Broken = static () =>
            Planks(0xc08a50) },
        new("boulder", V(0, .2f, 0), static () => Props.Make('O', 1), Gait.Hops) { Stays = true, Broken = static () =>
            Rubble(0xb4b2c4) },
        new("wall", V(0, .2f, 0), Wall, Gait.Hops) { Stays = true, Broken = static () => Rubble(0xd98d60) },
        new("jar", V(0, .2f, 0), Jar, Gait.Hops) { Stays = true, Broken = static () => Rubble(0x3a62c0) },
    ];

    /// <summary>Its lid turns on the joint called Top.</summary>
    private static Draft Chest()
    {
        var mesh = Box(V(0, .18f, 0), V(.62f, .32f, .44f), 0x3a62c0, .014f)
            .Add(Box(V(0, .03f, 0), V(.66f, .06f, .48f), 0xffc53d, .01f, FinishKind.Metal));
        // The bands are slightly taller and deeper than the chest, so they stand out from its
        // sides.
        foreach (int side in new[] { -1, 1 }) mesh.Add(Box(V(side * .26f, .18f, 0), V(.07f, .34f, .47f), 0xffc53d, .01f,
            FinishKind.Metal));
        var lid = new Draft();
        Vector2[] arch = [new(-.23f, 0), new(.23f, 0), new(.21f, .10f), new(.12f, .17f), new(-.12f, .17f), new(-.21f, .10f)];
        // The arch is drawn across X, so a quarter turn lays the lid's length along the chest
        // before it is raised to the rim.
        var along = Matrix4x4.CreateRotationY(PI / 2) * Matrix4x4.CreateTranslation(0, .35f, 0);
        lid.Add(Board(arch, .62f, 0x4f78cf, .014f).Move(along));
        // The hoops are the same arch made 1.08 times larger, so they show above the lid. The
        // sideways shift comes after the turn and so runs along the chest.
        foreach (int side in new[] { -1, 1 })
            lid.Add(Board([.. arch.Select(static p => p * 1.08f)], .08f, 0xffc53d, .01f, FinishKind.Metal)
                .Move(along * Matrix4x4.CreateTranslation(side * .26f, 0, 0)));
        lid.Add(Board([new(0, -.09f), new(.075f, 0), new(0, .09f), new(-.075f, 0)], .07f, 0xffe08a, .016f, FinishKind.Metal)
            .Move(0, .35f, .235f));
        return mesh.Add(lid.Hang(Top));
    }

    /// <summary>What a foe leaves behind, in brown paper, so that nobody takes it for a chest of the map. It opens like one.</summary>
    private static Draft Parcel()
    {
        // The lid starts at .25 - .03 = .22, just where the lower box ends. Each part is wrapped
        // separately, so the lid takes its piece of string along when it opens.
        return Wrapped(V(0, .11f, 0), V(.40f, .22f, .30f), 0xd9a05e).Add(Wrapped(V(0, .25f, 0), V(.43f, .06f, .33f), 0xe8b878).Hang(Top));

        // The string shows a little on all sides.
        static Draft Wrapped(Vector3 middle, Vector3 size, uint paper) => Box(middle, size, paper, .012f)
            .Add(Box(middle, size with { X = .05f } + V(0, .015f, .02f), 0xd9483b, .006f)).Add(Box(middle, size with { Z = .05f } + V(.02f, .015f, 0), 0xd9483b, .006f));
    }

    /// <summary>Hangs above its cell and waits to be asked.</summary>
    private static Draft Gem()
    {
        var mesh = Turned([new(0, .18f), new(.20f, .50f), new(.13f, .66f), new(0, .70f)], 8, 0xf58fb0, false, FinishKind.Jelly);
        // Four splinters a quarter turn apart, 1.57 being close to half of pi, at heights that
        // alternate between .34 and .42.
        for (int i = 0; i < 4; i++)
            mesh.Add(Turned([new(0, 0), new(.05f, .08f), new(0, .16f)], 5, 0xffd0e4, false, FinishKind.Jelly)
                .Move(.28f * Sin(i * 1.57f), .34f + .08f * (i % 2), .28f * Cos(i * 1.57f)));
        return mesh;
    }

    /// <summary>Three courses of bricks on wet grout, with a glazed tile left over on top.</summary>
    private static Draft Wall()
    {
        var mesh = Box(V(0, .19f, 0), V(.74f, .36f, .22f), 0xfbf8ec, .01f);
        // Bricks are .22 wide at steps of .25, which leaves .03 of grout between them, and .28
        // deep against .22, so they stand out. Odd courses shift by .05. The darker brick is the
        // first, third and second in turn from the bottom up.
        for (int course = 0; course < 3; course++)
            for (int i = 0; i < 3; i++)
                mesh.Add(Box(V((i - 1) * .25f + (course % 2 == 0 ? 0 : .05f), .07f + course * .125f, 0), V(.22f, .10f, .28f), (i + course) % 3 == 0 ? 0xc87a50u : 0xd98d60u, .012f));
        return mesh.Add(Box(V(.12f, .41f, 0), V(.2f, .04f, .2f), 0x3a62c0, .008f));
    }

    /// <summary>
    /// The pale band is a little wider than the belly so that it shows, and the dark disc at .46
    /// closes the neck just below the lip.
    /// </summary>
    private static Draft Jar() =>
        Turned([new(.10f, 0), new(.20f, .12f), new(.23f, .26f), new(.16f, .40f), new(.11f, .45f), new(.15f, .50f),
        new(.11f, .50f)], 12, 0x3a62c0)
        .Add(Turned([new(.225f, .20f), new(.245f, .25f), new(.235f, .30f)], 12, 0xfbf8ec))
            .Add(Turned([new(.11f, .46f), new(0, .46f)], 10, 0x1b2350));

    private static Draft Planks(uint wood)
    {
        var mesh = new Draft();
        // Each plank is tilted and turned about its own middle before it is moved out. Every next
        // one lies .02 higher, from .06 to .18, so that they pile up.
        for (int i = 0; i < 7; i++)
            mesh.Add(Box(Vector3.Zero, V(.34f + .1f * Chance(i, 1), .05f, .09f), i % 2 == 0 ? wood : 0xa8703cu, .008f)
                .Move(Matrix4x4.CreateRotationZ(.25f * (Chance(i,
                    2) - .5f)) * Matrix4x4.CreateRotationY(i * 1.1f) * Matrix4x4.CreateTranslation(.2f * Sin(i * 2.1f), .06f
                    + .02f * i, .2f * Cos(i * 2.1f))));
        return mesh;
    }

    private static Draft Rubble(uint color)
    {
        var mesh = new Draft();
        // Height and radius use the same draw, so a larger stone also sits higher and each reaches
        // .01 below the ground: .05 - .06, whatever the draw. Every third stone is pale.
        for (int i = 0; i < 9; i++)
            mesh.Add(Pebble(V(.26f * Sin(i * 2.4f) * Chance(i, 3), .05f + .06f * Chance(i, 5),
                .26f * Cos(i * 2.4f) * (.4f + Chance(i, 4))), new Vector3(.06f + .06f * Chance(i, 5)), i % 3 == 0 ? 0xfbf8ecu
                : color, 5));
        return mesh;
    }
}
