/*
 * Recipes for particle effects, each a name with an array of Spray layers that are meant to be
 * shown together. Small helpers build the layers that recur, such as flashes, rings, dust and
 * chips, and the tables mix these with layers written out in place. All joins the tables and adds
 * what Traps and Elements yield under prefixed names. Traps in turn fetches its strikes through
 * SpellNamed and Burst while its own static field is being filled, so those two must not reach
 * back to Traps. The tables are properties and build their arrays anew at each reading; the
 * Elements field is filled once.
 */
using Range = Engine.Range;

namespace Art.Effects;

/// <summary>All effects, by the names that skills, conditions and maps use.</summary>
internal static class Sprays
{
    /// <summary>
    /// Colors without opacity; Spray.Add joins them with Cover. Some values are written out again
    /// elsewhere: the deep color of wind and the Good of Traps equal Copper, and the sign of the
    /// trap "mark" equals Yolk. A change here does not reach those.
    /// </summary>
    private const uint White = 0xffffff, Yolk = 0xffc53d, Cream = 0xfbf8ec, Cobalt = 0x3a62c0, Clay = 0xd98d60, Copper = 0x35ad83;

    /// <summary>Elements with a bright and a deep color.</summary>
    public static readonly (string Name, uint Bright, uint Deep, string Shape)[] Elements =
    [
        ("none", 0xe8eefc, 0x9fb2d8, "star"), ("fire", 0xffd060, 0xee4a28, "flame"), ("water", 0xa8ecff, 0x2f7be8, "drop"),
            ("wind", 0xd0ffd8, 0x35ad83, "leaf"),
        ("thunder", 0xfff6a0, 0xffb020, "bolt"), ("shine", 0xffffff, 0xffe08a, "star"), ("dark", 0xd8a0ff, 0x6a34a8, "puff"),
    ];

    /// <summary>
    /// Each reading builds the whole list again, so a caller that looks up many names does better
    /// to keep the result. Traps give only what lies on the cell, not what strikes. Each of the
    /// seven elements gives three entries, 21 in all: fire becomes chant_fire, orb_fire and
    /// burst_fire. The prefixes keep these apart from the spell that is plainly called "fire".
    /// Nothing checks that a name occurs once, so a new entry needs a name of its own.
    /// </summary>
    public static IEnumerable<(string Name, Spray[] Parts)> All =>
    [
        .. Blows, .. Magic, .. Help, .. Conditions, .. Marks, .. Signatures,
        .. Traps.All.Select(static trap => ("trap_" + trap.Id, trap.Lies)),
        .. Elements.SelectMany(static e => new[]
        {
            ("chant_" + e.Name, Chant(e.Bright, e.Deep, e.Shape)), ("orb_" + e.Name, Orb(e.Bright, e.Deep, e.Shape)),
                ("burst_" + e.Name, Burst(e.Bright, e.Deep, e.Shape)),
        }),
    ];

    /// <summary>
    /// Looks through Magic and Help only, and throws if neither has the name; "landing", for
    /// instance, is in Blows and is not found. It must not search All instead: the initializer of
    /// Traps.All calls this method, and All would then read Traps.All while it is still null. A
    /// misspelt name in Traps therefore shows itself as a failed type initializer, at the first use
    /// of Traps.
    /// </summary>
    public static Spray[] SpellNamed(string name) => Magic.Concat(Help).First(spell => spell.Item1 == name).Item2;

    /// <summary>Chips of glaze and clay: everything here breaks like a tile.</summary>
    private static Spray Chips(uint from, uint to, int count) => new("shard", from, to)
    {
        Burst = count, Up = 62, Speed = new(1.4f, 2.8f), Size = new(.07f, .15f), Life = new(.35f, .6f), Fall = .75f,
        Turn = new(0, 360), Spin = new(-500, 500), Grow = (1, 1, .7f),
    };

    /// <summary>
    /// The given speed is the upper bound and half of it the lower, so the default 3 gives 1.5 to
    /// 3, and the 4.5 of thunder gives 2.25 to 4.5. Without Up they fly in all directions, and the
    /// strong drag brakes them soon after the start. Grow is left at its default, so they shrink to
    /// a fifth of their size before they go.
    /// </summary>
    private static Spray Sparks(uint from, uint to, int count, float speed = 3) => new("star", from, to)
    {
        Burst = count, Speed = new(speed * .5f, speed), Size = new(.10f, .24f), Life = new(.18f, .36f), Drag = 3,
        Turn = new(0, 90),
    };

    /// <summary>
    /// A single glow. Radius 0 keeps it at the middle of the emitter, where the default radius
    /// would shift it a little at each blow. The size given is the one reached at 35 % of its life,
    /// not the largest: the default 1.3 starts at .52, passes 1.3 and ends at 1.43. Cover is halved
    /// because Light adds to the picture and would bleach what lies behind.
    /// </summary>
    private static Spray Flash(uint color, float size = 1.3f) =>
        new("glow", color, color)
        {
            Light = true, Cover = .5f, Burst = 1, Size = size, Life = .20f, Radius = 0,
            Grow = (.4f, 1, 1.1f)
        };

    /// <summary>
    /// A single ring that grows to the size given: 1.5 starts at .3, has 1.275 at 35 % of its life
    /// and ends at 1.5. The height also decides how it is turned, because Spray lays a halo flat
    /// below .2 metres. So "landing" with .06 gets a ring on the ground, and "guard" with the
    /// default .5 one that stands upright around the body.
    /// </summary>
    private static Spray Wave(uint color, float size, float height = .5f) =>
        new("halo", color, color)
        {
            Cover = .85f, Burst = 1, Size = size, Life = .30f, Radius = 0, Height = height,
            Grow = (.2f, .85f, 1)
        };

    /// <summary>
    /// Short hits, none of which loops. Nearly all layers come at once as a Burst; "skid" is the
    /// exception, with 26 puffs a second for .35 seconds, about nine in all. It needs Trails, so
    /// that the puffs stay on the ground behind the one who slides instead of travelling along.
    /// </summary>
    private static (string, Spray[])[] Blows =>
    [
        ("slash", [new("slash", Cream, Cream) { Burst = 1, Size = 1.5f, Life = .20f, Radius = 0, Turn = new(-50, -25),
            Grow = (.7f, 1.05f, 1.15f) }, Flash(0x9fc4ff, .9f), Sparks(White, 0x9fc4ff, 9), Chips(Cream, Clay, 4)]),
        ("stab", [new("ray", White, White) { Burst = 3, Size = new(.9f, 1.3f), Life = .16f, Radius = 0, Turn = new(60, 120),
            Grow = (.3f, 1, .6f) }, Wave(0x9fc4ff, .9f), Sparks(White, Yolk, 8, 4)]),
        ("blow", [Flash(Yolk, 1.2f), Wave(Cream, 1.5f), new("star", Yolk, Yolk) { Burst = 1, Size = 1.0f, Life = .18f,
            Radius = 0, Turn = new(0, 45), Grow = (.5f, 1.1f, .4f) }, Dust(5), Chips(Clay, Yolk, 8)]),
        ("shot", [Flash(Cream, .8f), Wave(Cream, .8f), Sparks(White, Yolk, 10, 3.6f), Chips(Clay, Cream, 3)]),
        ("guard", [new("shard", 0xbfe0ff, 0x8fb8ff) { Cover = .6f, Burst = 1, Size = 1.5f, Life = .42f, Radius = 0,
            Grow = (.5f, 1, 1.1f) }, Wave(0x8fb8ff, 1.7f), Sparks(White, 0x8fb8ff, 8)]),
        ("miss", [new("gust", Cream, 0xbfd0f0) { Burst = 3, Size = new(.3f, .5f), Life = new(.25f, .4f), Speed = new(.4f, .8f),
            Spin = 300 }]),
        ("landing", [Wave(Cream, 1.6f, .06f), Dust(9), Chips(Clay, Cream, 6)]),
        ("skid", [new("puff", Cream, 0xe8d8c0) { Rate = 26, For = .35f, Up = 60, Radius = .15f, Height = .06f, Speed = new(.2f, .6f),
            Size = new(.14f, .28f), Life = new(.3f, .5f), Turn = new(0, 360), Grow = (.4f, 1, .8f), Trails = true }]),
        ("death", [Flash(White, 1.6f), Chips(Cobalt, Cream, 12), Chips(Clay, Yolk, 12), Dust(8)]),
    ];

    /// <summary>
    /// The wide cone of 78 degrees sends the puffs out low over the ground rather than up, and the
    /// drag stops them before they get far. As Rate stays zero, the count is all that comes; with a
    /// count of zero Spray.Add sets no burst and nothing appears. The same holds for Chips and
    /// Sparks.
    /// </summary>
    private static Spray Dust(int count) => new("puff", Cream, 0xe8d8c0)
    {
        Burst = count, Up = 78, Height = .08f, Speed = new(.5f, 1.1f), Drag = 2.5f, Size = new(.22f, .42f),
        Life = new(.35f, .6f), Turn = new(0, 360), Grow = (.4f, 1, .9f),
    };

    /// <summary>
    /// One spell for each name in Elements except "none", so SpellNamed("none") throws. Traps use
    /// "fire" for embers and cracker and "thunder" for wire, and a change here shows there too.
    /// Streams are bounded by For, and the last particles outlive it: in "fire" the stars come for
    /// .6 seconds and live up to .8, which makes 1.4 in all. Bolts live .14 seconds at most and
    /// come 13 times a second, so there are seldom more than two at once, and they flicker.
    /// </summary>
    private static (string, Spray[])[] Magic =>
    [
        ("fire", [
            new("flame", 0xffc040, 0xf0502a) { Rate = 46, For = .55f, Up = 12, Radius = .32f, Height = .05f,
                Speed = new(1, 2.2f), Size = new(.30f, .62f), Life = new(.3f, .55f), Grow = (.5f, 1, .1f) },
            Flash(0xff8030, 2), new("star", Yolk, 0xff7030) { Rate = 26, For = .6f, Up = 24, Radius = .3f, Height = .1f,
                Speed = new(1.6f, 3.2f), Size = new(.06f, .13f), Life = new(.5f, .8f) }, Wave(0xffa040, 1.8f, .08f)]),
        ("water", [
            new("drop", 0xc0f0ff, 0x3a8cf0) { Rate = 60, For = .5f, Up = 16, Radius = .22f, Height = .05f,
                Speed = new(2.4f, 3.8f), Size = new(.10f, .24f), Life = new(.5f, .75f), Fall = .9f, Grow = (1, 1, .8f) },
            Wave(0x8fdcff, 2, .06f), new("halo", 0xc0f0ff, 0x8fdcff) { Rate = 7, For = .6f, Radius = 0, Height = .05f,
                Size = new(1, 1.6f), Life = .5f, Grow = (.1f, .7f, 1) }, Flash(0x60b8ff, 1.5f)]),
        ("wind", [
            new("gust", White, 0x60d0a0) { Rate = 34, For = .6f, Radius = .45f, Height = .6f, Size = new(.45f, .95f),
                Life = new(.25f, .42f), Spin = new(500, 900), Turn = new(0, 360), Grow = (.4f, 1, 1.1f) },
            new("leaf", 0x93d68b, Copper) { Rate = 26, For = .6f, Up = 40, Radius = .35f, Height = .1f, Speed = new(1.2f, 2.6f),
                Size = new(.10f, .18f), Life = new(.5f, .8f), Spin = new(-600, 600), Turn = new(0, 360) }]),
        ("thunder", [
            new("bolt", White, 0xfff08a) { Rate = 13, For = .45f, Radius = .25f, Height = 1.0f, Size = new(1.6f, 2.2f),
                Life = new(.08f, .14f), Turn = new(-14, 14), Grow = (1, 1, .9f) },
            Flash(0xfff6b0, 2.4f), new("glow", 0xffe060, 0xffc020) { Light = true, Cover = .5f, Rate = 12, For = .45f,
                Radius = .1f, Height = .1f, Size = new(.9f, 1.4f), Life = .12f }, Sparks(White, Yolk, 18, 4.5f)]),
        ("shine", [
            new("ray", White, 0xffe8a0) { Cover = .75f, Rate = 22, For = .6f, Up = 5, Radius = .36f, Height = .5f,
                Speed = new(1, 2), Size = new(.8f, 1.6f), Life = new(.3f, .5f), Grow = (.2f, 1, .5f) },
            new("star", White, Yolk) { Rate = 30, For = .7f, Radius = .6f, Height = .7f, Size = new(.10f, .34f),
                Life = new(.25f, .5f), Turn = new(0, 45), Grow = (0, 1, 0) }, Flash(0xfff4c8, 2.4f), Wave(0xffe8a0, 2.2f, .08f)]),
        ("dark", [
            new("puff", 0x9a5ad0, 0x4a2480) { Rate = 40, For = .6f, Up = 30, Radius = .34f, Height = .1f, Speed = new(.6f, 1.4f),
                Size = new(.34f, .68f), Life = new(.4f, .7f), Turn = new(0, 360), Spin = new(-90, 90), Grow = (.3f, 1, .1f) },
            new("halo", 0xc080ff, 0x8040d0) { Rate = 6, For = .5f, Radius = 0, Height = .55f, Size = 2.2f, Life = .34f,
                Grow = (1, .5f, .05f) }, new("star", 0xe8b0ff, 0xb060f0) { Rate = 22, For = .6f, Radius = .5f, Height = .6f,
                Size = new(.08f, .2f), Life = .3f }]),
    ];

    /// <summary>
    /// "heal" also strikes from the traps "spring" and "mark". In "hinder" the cone still points
    /// up, but the negative speed drives the signs down, and Turn = 180 sets them on their heads.
    /// They start at 1.25 metres and sink at most 1.3 * .7 = .91, so they fade before they reach
    /// the ground. Rates have to respect the limit of 80 particles in Spray.Add; the busiest layer,
    /// the shards of "summon", makes 44.
    /// </summary>
    private static (string, Spray[])[] Help =>
    [
        ("heal", [
            new("plus", White, Copper) { Rate = 20, For = .7f, Up = 8, Radius = .38f, Height = .1f, Speed = new(.7f, 1.4f),
                Size = new(.18f, .32f), Life = new(.5f, .8f), Grow = (.4f, 1, .3f) },
            Wave(0x80e8b0, 1.9f, .06f), Flash(0x80e8b0, 1.5f),
                new("star", White, 0xa8f0c0) { Rate = 16, For = .8f, Radius = .5f, Height = .6f, Size = new(.06f, .15f),
                Life = .4f, Grow = (0, 1, 0) }]),
        ("help", [Rising("up", Yolk, 0xff9f2e), Wave(Yolk, 1.7f, .06f), Flash(0xffe08a, 1.2f)]),
        ("cover", [new("shard", 0xbfe0ff, 0x8fb8ff) { Cover = .6f, Burst = 1, Size = 1.3f, Life = .6f, Radius = 0, Height = .6f,
            Grow = (.4f, 1, 1.05f) }, Wave(Cobalt, 1.9f, .06f), Rising("up", 0xbfe0ff, Cobalt)]),
        ("shield", [new("halo", 0xffe8a0, Yolk) { Cover = .7f, Rate = 7, For = .6f, Radius = 0, Height = .5f, Size = 1.7f, Life = .45f,
            Grow = (.7f, 1, 1.05f) }, Flash(0xffe8a0, 1.6f), Rising("star", White, Yolk)]),
        ("mirror", [new("shard", White, 0xa8ecff) { Cover = .8f, Burst = 7, Size = new(.3f, .5f), Life = new(.5f, .8f), Radius = .6f, Height = .6f,
            Turn = new(0, 360), Grow = (.2f, 1, .8f) }, new("ray", White, White) { Burst = 2, Size = 1.4f, Life = .22f, Radius = 0, Turn = new(40, 60),
            Grow = (.2f, 1, .4f) }, Wave(0xa8ecff, 1.5f)]),
        ("build", [Dust(9), Chips(Cream, Clay, 14), Wave(Clay, 1.5f, .06f)]),
        ("lay", [Sparks(Yolk, 0xee4a28, 12, 2), Dust(3), Wave(0xee4a28, 1.1f, .06f)]),
        ("throw", [Dust(8), Wave(Cream, 1.6f, .06f), new("gust", Cream, 0xbfd0f0) { Burst = 4, Size = new(.3f, .5f), Life = new(.25f, .4f),
            Speed = new(.6f, 1.2f), Radius = .2f, Height = .2f }]),
        ("swap", [new("halo", 0xc0ffd8, Copper) { Rate = 9, For = .5f, Radius = 0, Height = .1f, Size = 1.7f, Life = .4f, Grow = (1, .6f, .05f) },
            new("leaf", Cream, Copper) { Burst = 12, Up = 50, Speed = new(1, 2), Size = new(.12f, .24f), Life = new(.4f, .7f),
            Turn = new(0, 360), Spin = new(-300, 300) }]),
        ("hinder", [new("up", 0xb48ae0, 0x6a4ac0) { Rate = 14, For = .7f, Up = 4, Radius = .34f, Height = 1.25f,
            Speed = new(-1.3f, -.8f), Turn = 180, Size = new(.20f, .32f), Life = new(.5f, .7f), Grow = (.4f, 1, .3f) },
            new("halo", 0xb48ae0, 0xb48ae0) { Burst = 1, Radius = 0, Height = .06f, Size = 1.7f, Life = .45f,
                Grow = (1, .5f, .1f) }]),
        ("cure", [Wave(White, 1.6f), new("star", White, 0xbfe8ff) { Burst = 18, Radius = .5f, Height = .6f,
            Size = new(.12f, .3f), Life = new(.3f, .7f), Grow = (0, 1, 0) },
            new("drop", White, 0xbfe8ff) { Rate = 14, For = .5f, Radius = .3f, Height = .9f, Speed = .2f, Size = .12f,
            Life = .5f, Fall = .1f }]),
        ("levelup", [Rising("up", Yolk, White), Rising("star", White, Yolk), Wave(Yolk, 2.2f, .06f), Flash(0xffe8a0, 2.2f)]),
        ("summon", [
            new("shard", Cream, Cobalt) { Rate = 44, For = 1, Up = 20, Radius = .5f, Height = .02f, Speed = new(1.2f, 2.6f),
                Size = new(.08f, .2f), Life = new(.5f, .9f), Spin = new(-400, 400), Turn = new(0, 360) },
            new("ray", 0xffe8a0, 0xff9f2e) { Cover = .75f, Rate = 16, For = 1, Up = 3, Radius = .4f, Height = .6f, Speed = 1,
                Size = new(1, 2), Life = .5f, Grow = (.2f, 1, .4f) }, Flash(0xffb050, 3), Wave(Yolk, 2.6f, .05f)]),
        ("eff_p_charsummon0", [Flash(White, 1.6f), Wave(Yolk, 1.8f, .06f), new("puff", Cream, Cream) { Burst = 9, Up = 25, Speed = new(.6f, 1.4f),
            Size = new(.3f, .6f), Life = new(.4f, .7f), Height = .3f, Grow = (.5f, 1, 1.2f) }, Sparks(White, Yolk, 12)]),
        ("gems", [Wave(0xf58fb0, 1.5f, .06f), new("star", White, 0xf58fb0) { Rate = 26, For = .6f, Up = 8, Radius = .34f, Height = .1f,
            Speed = new(.8f, 1.5f), Size = new(.08f, .2f), Life = new(.4f, .7f), Grow = (.3f, 1, .1f) }]),
        ("treasure", [Flash(0xffe08a, 1.4f), new("star", Yolk, White) { Burst = 16, Up = 40, Speed = new(1.6f, 3),
            Size = new(.10f, .2f), Life = new(.5f, .8f), Fall = .5f, Height = .3f }]),
    ];

    /// <summary>
    /// A thin column of about eleven signs, 16 a second for .7 seconds. With neither fall nor drag,
    /// the way they climb is speed times life: from .9 * .5 = .45 to 1.5 * .75, about 1.1 metres,
    /// starting just above the ground.
    /// </summary>
    private static Spray Rising(string shape, uint from, uint to) => new(shape, from, to)
    {
        Rate = 16, For = .7f, Up = 4, Radius = .36f, Height = .1f, Speed = new(.9f, 1.5f), Size = new(.16f, .30f),
        Life = new(.5f, .75f), Grow = (.4f, 1, .3f),
    };

    /// <summary>They last as long as what they tell of, and hang on the head's bone.</summary>
    private static (string, Spray[])[] Conditions =>
    [
        ("poison", [Lasting("bubble", 0xc080f0, 0x7a3ab8, 5, .12f, .24f)]),
        ("paralysed", [Lasting("bolt", 0xfff08a, Yolk, 7, .14f, .26f) with { Life = new(.10f, .2f), Speed = 0,
            Turn = new(-40, 40), Radius = .32f }]),
        ("stun", [Lasting("star", Yolk, 0xfff08a, 6, .12f, .22f) with { Spin = 220, Radius = .24f, Speed = 0 }]),
        ("sleep", [Lasting("sleep", White, 0x9fc4ff, 1.3f, .16f, .26f) with { Life = 1.4f, Grow = (.3f, .8f, 1.2f),
            Radius = .05f }]),
        ("charm", [Lasting("heart", 0xff9fc0, 0xf0608a, 3, .14f, .24f)]),
        ("blind", [Lasting("puff", 0x3a2a5c, 0x1b2350, 8, .16f, .30f) with { Speed = .1f, Height = .16f, Radius = .2f }]),
        ("root", [Lasting("leaf", 0x5a8a4a, 0x8a5a34, 4, .10f, .18f) with { Speed = .2f }]),
        ("slow", [Lasting("drop", 0x9fb2d8, 0x56618c, 3, .08f, .16f) with { Speed = new(-.3f, -.1f) }]),
        ("fast", [Lasting("gust", Cream, 0x8fe8c0, 5, .16f, .28f) with { Spin = 500 }]),
        ("regeneration", [Lasting("plus", 0xa8f0c0, Copper, 3, .10f, .16f)]),
        ("berserk", [Lasting("flame", 0xff8050, 0xd03020, 8, .14f, .28f)]),
        ("silence", [Lasting("note", 0x9fb2d8, 0x56618c, 2, .14f, .2f)]),
        ("frost", [Lasting("flake", White, 0xa0dcff, 8, .10f, .18f) with { Speed = .1f, Radius = .3f }]),
        ("bleed", [Lasting("drop", 0xff8a9a, 0xc02c4c, 5, .08f, .15f) with { Speed = new(-.4f, -.15f) }]),
        ("fuse", [Lasting("flame", 0xfff08a, 0xff7a30, 14, .06f, .12f) with { Life = new(.15f, .3f), Radius = .04f }]),
        ("doom", [Lasting("puff", 0x9a5ad0, 0x2a1f4c, 7, .14f, .28f)]),
    ];

    /// <summary>
    /// For = null makes it loop, so it has no end of its own. The number seen at once is the rate
    /// times the life: poison has 5 a second living .6 to 1 second, about four bubbles. Conditions
    /// change single values by "with", and whoever lengthens a life there should lower the rate, as
    /// "sleep" does with 1.3 and 1.4. A negative speed lets drops sink: those of "bleed" fall at
    /// most .4 metres from .30 above the bone.
    /// </summary>
    private static Spray Lasting(string shape, uint from, uint to, float rate, float small, float large) => new(shape, from, to)
    {
        For = null, Rate = rate, Up = 14, Height = .30f, Radius = .16f, Speed = new(.2f, .45f), Size = new(small, large),
        Life = new(.6f, 1), Grow = (.2f, 1, .4f),
    };

    /// <summary>On cells: what lies in wait there, and what the next tap means.</summary>
    private static (string, Spray[])[] Marks =>
    [
        ("mark_target", [new("halo", 0xff8a70, 0xff5436) { For = null, Rate = 1.4f, Radius = 0, Height = .05f, Size = 1,
            Life = .7f, Grow = (1.2f, .9f, .7f) }]),
        ("mark_treasure", [new("star", White, Yolk) { For = null, Rate = 6, Radius = .35f, Height = .35f, Size = new(.08f, .2f),
            Life = new(.3f, .6f), Grow = (0, 1, 0) }]),
        ("mark_exit", [new("ray", 0xbfe0ff, Cobalt) { Cover = .6f, For = null, Rate = 7, Up = 2, Radius = .36f, Height = .4f,
            Speed = .5f, Size = new(.6f, 1.1f), Life = .8f, Grow = (.1f, 1, .2f) }]),
        ("mark_help", [new("up", 0xa8f0c0, Copper) { For = null, Rate = 4, Up = 4, Radius = .3f, Height = .1f, Speed = new(.5f, .8f),
            Size = new(.12f, .18f), Life = .8f, Grow = (.3f, 1, .2f) }]),
        ("mark_harm", [new("halo", 0xff8a70, 0xff5436) { For = null, Rate = 1.6f, Radius = 0, Height = .06f, Size = 1.3f, Life = .7f,
            Grow = (1.2f, .9f, .6f) }]),
        ("mark_landing", [new("halo", Cream, Cobalt) { For = null, Rate = 1.5f, Radius = 0, Height = .06f, Size = 1.1f, Life = .8f,
            Grow = (1.3f, .8f, .2f) }, new("puff", Cream, 0xbfd0f0) { For = null, Rate = 5, Radius = .3f, Height = .05f,
            Speed = new(.05f, .2f), Size = new(.08f, .16f), Life = .6f }]),
        ("aura", [new("gust", 0xffe08a, Yolk) { For = null, Rate = 9, Radius = .3f, Height = .5f, Size = new(.3f, .6f),
            Life = new(.3f, .5f), Spin = 420, Turn = new(0, 360) }, new("star", White, Yolk) { For = null, Rate = 8, Up = 10,
            Radius = .34f, Height = .1f, Speed = new(.8f, 1.6f), Size = new(.06f, .14f), Life = .6f }]),
        ("snow", [new("flake", White, 0xdfeeff) { For = null, Rate = 14, Up = 10, Radius = 5, Height = 6,
            Speed = new(-1.1f, -.7f), Size = new(.07f, .14f), Life = 6, Spin = new(-60, 60), Grow = (1, 1, 1) }]),
        ("rain", [new("ray", 0xbfe0ff, 0x8fb8e8) { For = null, Rate = 26, Up = 2, Radius = 5, Height = 6, Speed = new(-9, -7),
            Size = .03f, Life = .8f, Stretch = .05f, Grow = (1, 1, 1) }]),
    ];

    /// <summary>Skills that are known by them. Each bears the name of its skill, which finds it by that.</summary>
    private static (string, Spray[])[] Signatures =>
    [
        ("great_bell", [Rings(Yolk, 4.6f, .06f), Rings(0xffe08a, 3.2f, .5f) with { Delay = .08f }, Flash(0xffe08a, 2.6f),
            new("note", Cobalt, Yolk) { Burst = 16, Up = 70, Speed = new(1.6f, 2.8f), Drag = 1.2f, Height = .4f, Size = new(.24f, .42f),
                Life = new(.7f, 1.1f), Turn = new(-25, 25), Grow = (.4f, 1, .7f) }]),
        ("landing_party", [Wave(Cream, 3, .06f), Wave(0x8fe8c0, 2.1f, .08f), Dust(16), Chips(Clay, Cream, 14),
            new("ray", White, 0x8fe8c0) { Cover = .8f, Burst = 3, Radius = .08f, Height = 1.1f, Size = new(1.8f, 2.4f), Life = .22f, Grow = (1, .8f, .1f) },
            new("leaf", 0x93d68b, Copper) { Burst = 14, Up = 75, Speed = new(1.4f, 2.8f), Height = .1f, Size = new(.12f, .22f),
                Life = new(.5f, .9f), Turn = new(0, 360), Spin = new(-500, 500) }]),
        ("mind_your_heads", [new("slash", White, Yolk) { Burst = 1, Size = 2.6f, Life = .26f, Radius = 0, Height = .7f, Turn = new(-95, -85),
            Grow = (.7f, 1.05f, 1.15f) }, Flash(Yolk, 2.2f), Wave(Clay, 3, .06f), Dust(14), Chips(Clay, Cream, 22),
            new("shard", 0x9a6238, Clay) { Burst = 9, Up = 40, Speed = new(2.4f, 4), Fall = .9f, Height = .05f, Size = new(.2f, .36f),
                Life = new(.6f, .9f), Turn = new(0, 360), Spin = new(-500, 500), Grow = (1, 1, .6f) }]),
    ];

    /// <summary>
    /// Unlike Wave, a train of rings: 7 a second for .7 seconds, about five, each living .6, so
    /// that up to four or five are seen inside one another. Size is the final width; 4.6 starts
    /// near .37 and has 2.76 at 35 % of its life. As with Wave, a height below .2 lays them flat,
    /// which "great_bell" uses for one train on the ground and one upright.
    /// </summary>
    private static Spray Rings(uint color, float size, float height) => new("halo", color, color)
    {
        Cover = .9f, Rate = 7, For = .7f, Radius = 0, Height = height, Size = size, Life = .6f, Grow = (.08f, .6f, 1),
    };

    /// <summary>
    /// Both layers loop while somebody chants. A new ring comes every .625 seconds and lives .9, so
    /// one is always there before the last has gone. The element's own shape rises around it from a
    /// radius of .42, by at most 1.2 metres.
    /// </summary>
    private static Spray[] Chant(uint bright, uint deep, string shape) =>
    [
        new("halo", bright, deep) { For = null, Rate = 1.6f, Radius = 0, Height = .05f, Size = 1.3f, Life = .9f,
            Grow = (.3f, 1, 1.1f) },
        new(shape, bright, deep) { For = null, Rate = 9, Up = 6, Radius = .42f, Height = .05f, Speed = new(.6f, 1.2f),
            Size = new(.08f, .18f), Life = new(.6f, 1), Grow = (.2f, 1, .1f) },
    ];

    /// <summary>
    /// Height is 0 in both layers, as the orb must sit on the moving object itself and not half a
    /// metre above it. The glow moves with its source, and 26 a second at .14 seconds of life
    /// overlap to a steady light. Only the small shapes have Trails and stay behind as a tail, at
    /// most about twelve at a time.
    /// </summary>
    private static Spray[] Orb(uint bright, uint deep, string shape) =>
    [
        new("glow", bright, deep) { Light = true, Cover = .8f, For = null, Rate = 26, Radius = 0, Height = 0, Size = .5f,
            Life = .14f, Grow = (1, 1, .8f) },
        new(shape, bright, deep) { For = null, Rate = 30, Radius = .08f, Height = 0, Speed = .3f, Size = new(.10f, .22f),
            Life = new(.2f, .4f), Trails = true },
    ];

    /// <summary>
    /// Public because Traps uses it for ink, ice and nettles, with colors of their own; All uses it
    /// for the elements. It runs inside the initializer of Traps and so must not read Traps.All.
    /// The inner Burst = 12 sets the property of Spray and does not call this method. Turn stays
    /// within 30 degrees, so that a leaf or drop remains recognizable as it flies.
    /// </summary>
    public static Spray[] Burst(uint bright, uint deep, string shape) =>
    [
        Flash(bright, 1.4f), Wave(deep, 1.5f), new(shape, bright, deep) { Burst = 12, Speed = new(1.2f, 2.6f), Drag = 2,
            Size = new(.14f, .3f), Life = new(.25f, .45f), Turn = new(-30, 30) },
    ];
}
