/*
 * Describes how creatures move as short lists of timed poses. A Beat is an offset from rest that
 * can be added and scaled, which is what blending between keys needs. A Gait holds a function that
 * makes the keys of one running round and the pose taken in death. Each round ends in the pose it
 * began with, a full turn counting as none, so it can repeat without a jump.
 */
using Art.Motion;

namespace Art.Monsters;

/// <summary>One moment of a creature. Places are metres from rest, turns are degrees: lean forward, turn right, tilt left.</summary>
internal record Beat : IAdditionOperators<Beat, Beat, Beat>, ISubtractionOperators<Beat, Beat, Beat>, IMultiplyOperators<Beat,
    float, Beat>
{
    /// <summary>The whole creature, turned about the ground below it.</summary>
    public Vector3 Place { get; init; }
    public Vector3 Turn { get; init; }

    /// <summary>The body alone, above its feet.</summary>
    public Vector3 Body { get; init; }
    public Vector3 Lean { get; init; }
    public Vector3 Top { get; init; }

    /// <summary>Both arms read alike.</summary>
    public Vector3 Right { get; init; }
    public Vector3 Left { get; init; }
    public Vector3 RightStep { get; init; }
    public Vector3 LeftStep { get; init; }
    /// <summary>
    /// Turns in degrees that go with the steps, which are themselves in metres.
    /// </summary>
    public Vector3 RightSwing { get; init; }
    public Vector3 LeftSwing { get; init; }

    /// <summary>Above 0 drawn long, below 0 squashed.</summary>
    public float Stretch { get; init; }

    /// <summary>
    /// Lists each property by hand, as the sum below does. One added to Beat but not to both
    /// operators would silently come out as zero.
    /// </summary>
    public static Beat operator *(Beat p, float k) => new()
    {
        Place = p.Place * k, Turn = p.Turn * k, Body = p.Body * k, Lean = p.Lean * k, Top = p.Top * k, Right = p.Right * k,
        Left = p.Left * k,
        RightStep = p.RightStep * k, LeftStep = p.LeftStep * k, RightSwing = p.RightSwing * k, LeftSwing = p.LeftSwing * k,
        Stretch = p.Stretch * k,
    };

    public static Beat operator +(Beat p, Beat q) => new()
    {
        Place = p.Place + q.Place, Turn = p.Turn + q.Turn, Body = p.Body + q.Body, Lean = p.Lean + q.Lean, Top = p.Top + q.Top,
        Right = p.Right + q.Right, Left = p.Left + q.Left, RightStep = p.RightStep + q.RightStep, LeftStep = p.LeftStep
            + q.LeftStep,
        RightSwing = p.RightSwing + q.RightSwing, LeftSwing = p.LeftSwing + q.LeftSwing, Stretch = p.Stretch + q.Stretch,
    };

    /// <summary>
    /// Built from the other two operators, so it needs no list of its own.
    /// </summary>
    public static Beat operator -(Beat p, Beat q) => p + q * -1;
}

/// <summary>How a creature gets about, and how it ends.</summary>
internal sealed record Gait(Func<Key<Beat>[]> Run, Beat Dead)
{
    /// <summary>
    /// The death poses stand above the gaits because static fields are set in written order, and a
    /// gait made earlier would receive null. This one turns the creature almost upside down about
    /// the ground, so it must be lifted: a point .5 up lands at -.495, and .62 brings it back to
    /// .125.
    /// </summary>
    private static readonly Beat Lying = new()
    {
        Turn = new(0, 0, 172), Place = new(0, .62f, 0), Right = new(0, 0, 30),
        Left = new(0, 0, 30), Stretch = -.05f
    };
    private static readonly Beat Flat = new() { Stretch = -.62f, Lean = new(0, 30, 0) };
    private static readonly Beat Toppled = new()
    {
        Turn = new(-84, 0, 0), Place = new(0, .20f, .05f), Right = new(-30, 0, 30),
        Left = new(-30, 0, 30)
    };

    /// <summary>Leaps from both feet.</summary>
    public static readonly Gait Hops = new(static () =>
    {
        Beat land = new() { Stretch = -.14f, Lean = new(6, 0, 0), Right = new(20, 0, 0), Left = new(20, 0, 0) };
        Beat air = new()
        {
            Place = new(0, .20f, 0), Stretch = .10f, Lean = new(14, 0, 0), Right = new(-50, 0, 20),
            Left = new(-50, 0, 20), RightSwing = new(30, 0, 0), LeftSwing = new(30, 0, 0)
        };
        // Scaling the landing by .3 gives a nearly upright pose on the way up and down, with a
        // squash of -.042 instead of -.14.
        return [new(0, land), new(.10f, land * .3f, Flow.Pass), new(.24f, air), new(.38f, land * .3f, Flow.Pass),
            new(.46f, land)];
    }, Flat);

    /// <summary>Many legs, half of them at a time.</summary>
    public static readonly Gait Scuttles = new(static () => Steps(new()
    {
        Body = new(0, .020f, 0), Lean = new(3, 0, 4),
        RightStep = new(0, .055f, 0), RightSwing = new(0, -13, 0), LeftSwing = new(0, 13, 0), Right = new(-10, 0, 6)
    }, .075f),
            Lying);

    public static readonly Gait Rolls = new(static () =>
    {
        // The last key is a full 360 and not 0, because blending back to 0 would unwind the roll.
        // The body rises .05 at the quarter and three-quarter turns.
        Beat round = new() { Lean = new(360, 0, 0) };
        return [new(0, new(), Flow.Pass), new(.15f, (round * .25f) with { Place = new(0, .05f, 0) }, Flow.Pass),
            new(.30f, round * .5f, Flow.Pass),
            new(.45f, (round * .75f) with { Place = new(0, .05f, 0) }, Flow.Pass), new(.60f, round, Flow.Pass)];
    }, Lying with { Place = new(0, .60f, 0) });

    public static readonly Gait Floats = new(static () =>
    {
        Beat ahead = new() { Lean = new(20, 0, 0), Top = new(-12, 0, 0), Right = new(-20, 0, 0), Left = new(-20, 0, 0) };
        return [new(0, ahead), new(.35f, ahead with { Place = new(0, .07f, 0), Lean = new(24, 0, 5) }), new(.70f, ahead)];
    }, new() { Place = new(0, -.22f, 0), Turn = new(0, 0, 24), Stretch = -.55f });

    /// <summary>Heavy steps that everybody hears.</summary>
    public static readonly Gait Stomps = new(static () =>
        Steps(new()
        {
            Body = new(0, -.02f, 0), Lean = new(7, 10, 7), RightStep = new(0, .11f, .12f), LeftStep = new(0, 0, -.12f),
            Right = new(-26, 0, 0), Left = new(22, 0, 0), Top = new(-4, -8, -5)
        }, .19f), Toppled);

    /// <summary>One step and its mirror image, four keys to a round.</summary>
    private static Key<Beat>[] Steps(Beat right, float time)
    {
        // Turn and tilt change sign while the forward lean stays, so (7, 10, 7) becomes (7, -10,
        // -7), and the limbs trade places. Place, Turn and Body are copied as they are, so a
        // sideways value in them would not be mirrored.
        Beat left = right with
        {
            Lean = right.Lean * V(1, -1, -1),
            Top = right.Top * V(1, -1, -1),
            Right = right.Left,
            Left = right.Right,
            RightStep = right.LeftStep,
            LeftStep = right.RightStep,
            RightSwing = right.LeftSwing,
            LeftSwing = right.RightSwing,
        };
        // The mean cancels turn and tilt. The steps are cleared because their mean would leave
        // both feet hanging, at .055 for Stomps.
        Beat pass = ((right + left) * .5f) with { RightStep = default, LeftStep = default };
        // The fifth key repeats the first to close the round, which lasts four times the given
        // time: .76 for Stomps and .30 for Scuttles.
        return [new(0, right, Flow.Pass), new(time, pass, Flow.Pass), new(time * 2, left, Flow.Pass),
            new(time * 3, pass, Flow.Pass), new(time * 4, right, Flow.Pass)];
    }
}
