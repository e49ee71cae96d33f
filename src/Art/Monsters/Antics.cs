/*
 * Builds the motion clips of creatures from a few basic poses. Of scales and mixes these poses
 * into timed keys, takes the run and the fallen pose from the gait, and yields each act under its
 * name, building as the caller walks the sequence. Make turns keys into a timeline and samples it
 * at its moments, and Solve turns each sample into the rotations and shifts of the nodes.
 */
using Art.Motion;
using static Art.Monsters.Creature;

namespace Art.Monsters;

/// <summary>All motions of creatures, under the names that people's motions have.</summary>
internal static class Antics
{
    /// <summary>
    /// Nothing set, so the creature stands as built. Motions that play once mostly begin and end
    /// here, to join others without a jump.
    /// </summary>
    private static readonly Beat Rest = new();
    /// <summary>
    /// Squeezed and leaning back: the gathering before a leap or blow, and the landing after it.
    /// </summary>
    private static readonly Beat Low = new()
    {
        Stretch = -.16f, Body = new(0, 0, -.05f), Lean = new(-10, 0, 0),
        Top = new(12, 0, 0), Right = new(20, 0, 10), Left = new(20, 0, 10)
    };
    private static readonly Beat Tall = new()
    {
        Stretch = .15f, Lean = new(-8, 0, 0), Top = new(-14, 0, 0),
        Right = new(-80, 0, 30), Left = new(-80, 0, 30)
    };
    /// <summary>
    /// Its place moves .34 along the axis on which Struck moves -.14, so a blow and its effect go
    /// opposite ways.
    /// </summary>
    private static readonly Beat Lunge = new()
    {
        Place = new(0, .06f, .34f), Lean = new(26, 0, 0), Top = new(14, 0, 0),
        Stretch = .08f, Right = new(-95, 0, -10), Left = new(-95, 0, -10)
    };
    private static readonly Beat Struck = new()
    {
        Place = new(0, .02f, -.14f), Lean = new(-24, 14, 8), Top = new(-24, 0, 0),
        Stretch = -.12f, Right = new(-40, 0, 50), Left = new(-40, 0, 50)
    };

    public static IEnumerable<(string Name, Act Act)> Of(Gait gait)
    {
        // The clip carries its name, so each of the four is built anew from the same keys. First
        // and last key are equal, which lets the loop close without a jump.
        foreach (string name in (string[])["idlefield0", "cmn_demo_talk_idle0", "unit_info_idle0", "idleBattleScene0"])
            yield return (name, Make(name, true, [new(0, Rest),
                new(.8f, new Beat { Stretch = .045f, Lean = new(-2, 3, 2), Top = new(5, 0, 3), Right = new(-8, 0, 6),
                Left = new(-8, 0, 6) }),
                new(1.6f, Rest)]));
        yield return ("runfield0", Make("runfield0", true, gait.Run()));
        yield return ("cmn_step0", Make("cmn_step0", false,
            [new(0, Rest), new(.12f, Low * .5f), new(.24f, new Beat { Place = new(0, .08f, 0), Stretch = .05f }),
            new(.36f, Low * .4f), new(.46f, Rest)]));
        yield return ("cmn_jumploop0", Make("cmn_jumploop0", true, [new(0, Tall), new(.2f, Tall * .8f), new(.4f, Tall)]));
        // The shared part of the fall. Below, with replaces the whole lean, so the 8 has to be
        // repeated beside the sway of 7 and -7.
        Beat fall = new() { Stretch = .08f, Lean = new(8, 0, 0), Right = new(-110, 0, 50), Left = new(-110, 0, 50) };
        yield return ("cmn_fallloop0", Make("cmn_fallloop0", true,
            [new(0, fall with { Lean = new(8, 0, 7) }), new(.15f, fall with { Lean = new(8, 0, -7) }),
            new(.3f, fall with { Lean = new(8, 0, 7) })]));
        yield return ("cmn_freeze0", Make("cmn_freeze0", true, [new(0, Tall * .6f), new(1, Tall * .7f), new(2, Tall * .6f)]));
        yield return ("cmn_groggy0", Make("cmn_groggy0", true,
            [new(0, (Low * .8f) with { Lean = new(10, 0, 12) }), new(.6f, (Low * .8f) with { Lean = new(14, 0, -12) }),
            new(1.2f, (Low * .8f) with { Lean = new(10, 0, 12) })]));
        yield return ("chant0", Make("chant0", true, [new(0, Low * .4f), new(.25f, Tall * .4f), new(.5f, Low * .4f)]));
        yield return ("cmn_dodge0", Make("cmn_dodge0", false,
            [new(0, Rest), new(.10f, new Beat { Place = new(.22f, .04f, -.08f), Lean = new(-8, 0, -22), Stretch = .05f },
            Flow.Strike), new(.32f, new Beat { Place = new(.22f, 0, -.08f), Stretch = -.08f }), new(.6f, Rest)]));
        foreach (string name in (string[])["cmn_damage0", "damageBattleScene0"])
            yield return (name, Make(name, false, [new(0, Rest), new(.07f, Struck, Flow.Strike), new(.2f, Struck * .8f),
                new(.45f, Low * .5f), new(.75f, Rest)]));
        // Begins already struck, not at rest, and stops at three quarters of the fallen pose.
        yield return ("cmn_down0", Make("cmn_down0", false,
            [new(0, Struck), new(.25f, gait.Dead * .5f, Flow.Pass), new(.45f, gait.Dead * .8f, Flow.Strike),
            new(.7f, gait.Dead * .75f)]));
        // Falls from standing and, unlike the motion above, ends in the full fallen pose. The dip
        // to .94 between two full ones is a small bounce.
        yield return ("cmn_downstand0", Make("cmn_downstand0", false,
            [new(0, Rest), new(.09f, Struck, Flow.Strike), new(.34f, Tall * .3f), new(.66f, gait.Dead, Flow.Strike),
                new(.76f, gait.Dead * .94f), new(.86f, gait.Dead, Flow.Strike), new(1.2f, gait.Dead)]));
        yield return ("guard0", Make("guard0", false,
            [new(0, Rest), new(.1f, Low, Flow.Strike), new(.5f, Low), new(.75f, Rest)]));
        // Two hops, the second lower (.22, then .16), with a crouch before and after each. Five
        // names share these keys.
        Key<Beat>[] joy = [new(0, Rest), new(.16f, Low), new(.34f, Tall with { Place = new(0, .22f, 0) }),
            new(.5f, Low, Flow.Strike), new(.68f, Tall with { Place = new(0, .16f, 0) }), new(.84f, Low, Flow.Strike),
            new(1.1f, Rest)];
        foreach (string name in (string[])["cheer0", "unit_info_act0", "cmn_pickup0", "jump0", "itemuse0"]) yield return (name,
            Make(name, false, joy));
        // Ends still stretched, without a return to rest; the throw below starts from the full
        // stretch.
        yield return ("cmn_toss_lift0", Make("cmn_toss_lift0", false,
            [new(0, Rest), new(.3f, Low), new(.7f, Tall, Flow.Strike), new(1.1f, Tall * .9f)]));
        // The .32 is the time of the lunge key, so the two must be changed together.
        yield return ("cmn_toss_throw0",
            new(Make("cmn_toss_throw0", false, [new(0, Tall), new(.2f, Tall * 1.1f), new(.32f, Lunge, Flow.Strike),
            new(.85f, Rest)]), [], .32f));

        // The lunge lands at .48, and the acts below repeat that number; move both or neither. One
        // clip serves all five names.
        var blow = Make("atk", false, [new(0, Rest), new(.28f, Low), new(.40f, Low * 1.15f), new(.48f, Lunge, Flow.Strike),
            new(.62f, Lunge * .9f), new(1.0f, Low * .2f), new(1.15f, Rest)]);
        foreach (string name in (string[])["slash", "thrust", "swing", "punch", "stab"]) yield return ($"atk_{name}0",
            new(blow, [.48f]));
        // Here the release is the key at .82, which the acts below give twice.
        var spell = Make("cast", false, [new(0, Rest), new(.3f, Low), new(.55f, Tall), new(.72f, Tall * 1.15f),
            new(.82f, Lunge * .5f, Flow.Strike), new(1.05f, Lunge * .4f), new(1.4f, Rest)]);
        foreach (string name in (string[])["bow", "shoot", "throw", "wand", "book"]) yield return ($"atk_{name}0",
            new(spell, [.82f], .82f));
        yield return ("cast0", new(spell, [.82f], .82f));
        yield return ("cast0_chg", new(spell, [.82f], .82f)); // played by the shape that a skill brings
    }

    private static Clip Make(string name, bool loops, Key<Beat>[] keys)
    {
        var line = new Timeline<Beat>(keys, loops);
        // Each sample also asks for the pose .03 earlier, which Solve gives to the top and arms.
        return new(name, loops, [.. line.Moments.Select(time => Solve(line.At(time), line.At(time - .03f)))]);
    }

    /// <param name="late">A moment ago: what hangs on the body follows it.</param>
    private static Stance Solve(Beat now, Beat late)
    {
        // A new array holds zero quaternions, which are no rotations, so a node added to Nodes
        // needs its turn set here. Shifts may stay zero.
        var turns = new Quaternion[Nodes.Length];
        var shifts = new Vector3[Nodes.Length];
        (turns[Root], shifts[Root]) = (Rig.Turn(now.Turn), now.Place);
        (turns[Body], shifts[Body]) = (Rig.Turn(now.Lean), now.Body);
        // Top and arms take the late pose and so trail the body a little; root, body and steps
        // take the present one.
        turns[Top] = Rig.Turn(late.Top);
        turns[RightArm] = Rig.Turn(late.Right);
        // Poses give both arms the same signs, and the left is mirrored here: (-80, 0, 30) becomes
        // (-80, 0, -30). Steps are not mirrored, so their poses must hold each side's own values.
        turns[LeftArm] = Rig.Turn(late.Left * V(1, -1, -1));
        (turns[RightStep], shifts[RightStep]) = (Rig.Turn(now.RightSwing), now.RightStep);
        (turns[LeftStep], shifts[LeftStep]) = (Rig.Turn(now.LeftSwing), now.LeftStep);
        return new(now.Place, turns, now.Stretch) { Shifts = shifts };
    }
}
