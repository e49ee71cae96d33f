using Art.Figures;

namespace Art.Motion;

/// <summary>A clip with the moments that count in it: when blows land, when something flies off.</summary>
internal sealed record Act(Clip Clip, float[] Hits, float? Shot = null)
{
    public static implicit operator Act(Clip clip) => new(clip, []);
}

/// <summary>
/// All motions of people. Each reads as a story of poses: gather, act, overshoot, settle. Heads look up by 30 degrees when
/// nothing happens, because the battle camera looks down by 45.
/// </summary>
internal static class Clips
{
    /// <summary>How somebody stands there: one way for each thing in hand.</summary>
    public static Pose Stand(Look look) => Carry.Of(look) with
    {
        Hips = new(.010f, -.024f, 0),
        HipTurn = new(2, 8, -2),
        Chest = new(2, -4, 3),
        Look = new(-30, 0, 3),
        RightFoot = new(.014f, 0, -.040f),
        RightToe = new(0, 28, 0),
        LeftFoot = new(-.008f, 0, .036f),
        LeftToe = new(0, 12, 0),
    };

    /// <summary>What looks different in every job.</summary>
    public static IEnumerable<(string Name, Act Act)> OfJob(Look look, bool rides)
    {
        Pose stand = Stand(look);
        foreach (var (name, clip) in new[]
        {
            ("idlefield0", Moves.Idle(stand)), ("runfield0", rides ? Moves.Glide(stand) : Moves.Run(stand)),
            ("unit_info_idle0", Moves.Idle(stand with { Look = new(-6, 0, 3) })), ("unit_info_act0", Moves.Victory(stand)),
        }) yield return (name, rides ? clip.Afloat() : clip);
    }

    public static IEnumerable<(string Name, Act Act)> OfPerson(Look look)
    {
        Pose stand = Stand(look);
        foreach (var clip in new[]
        {
            Field.Talk(stand), Field.Step(stand), Field.Fall(stand), Field.Rise(stand), Field.PickUp(stand), Field.Freeze(stand),
                Field.Dodge(stand),
            Field.Lift(stand), Field.UseItem(stand), Falls.Hit(stand), Falls.Down(stand), Falls.Dead(stand), Falls.Groggy(stand),
            Casting.Chant(stand), Casting.Guard(stand), Moves.Jump(stand), Moves.Victory(Moves.Upright(stand)),
        }) yield return (clip.Name, clip);
        yield return ("cmn_toss_throw0", new(Field.Toss(stand), [], .32f));
        yield return ("cast0", new(Casting.Release(stand), [.48f], .48f));
        yield return ("cast0_chg", new(Casting.Release(stand), [.48f], .48f)); // played by the shape that a skill brings
        foreach (var (name, job, make) in attacks) yield return ("atk_" + name + "0", make(Stand(Armed(look, job))));
    }

    // Anybody may learn to fight with anything; their own weapons lie best in the hand.
    private static Look Armed(Look look, string[] jobs)
    {
        foreach (var (job, dressed) in look.Dressed) if (jobs.Contains(job)) return dressed;
        var taught = Jobs.Find(jobs[0]);
        return look with { Right = taught.Right, Left = taught.Left };
    }

    private static readonly (string Name, string[] Jobs, Func<Pose, Act> Make)[] attacks =
    [
        ("slash", ["setter", "gatewarden"], stand => new(Attacks.Slash(stand), [.50f])),
        ("thrust", ["kitelancer"], stand => new(Attacks.Thrust(stand, 1), [.48f])),
        ("swing", ["hewer", "bellringer"], stand => new(Attacks.Swing(stand), [.81f])),
        ("punch", ["dockhand"], stand => new(Attacks.Punch(stand), [.20f, .58f])),
        ("stab", ["nightpost"], stand => new(Attacks.Thrust(stand, 0), [.48f])),
        ("bow", ["longeye"], stand => new(Attacks.Bow(stand), [], .90f)),
        ("shoot", ["sparksmith"], stand => new(Attacks.Shoot(stand), [], .60f)),
        ("throw", ["nightpost"], stand => new(Attacks.Throw(stand), [], .50f)),
        ("shelter", ["gatewarden"], stand => new(Casting.Guard(stand), [.18f])),
        ("place", ["setter", "sparksmith"], stand => new(Field.Place(stand), [.42f])),
        ("wand", ["glazier", "lamplighter"], stand => new(Attacks.Wand(stand), [.88f], .88f)),
        ("book", ["mapreader"], stand => new(Attacks.Book(stand), [1.12f], 1.12f)),
    ];
}
