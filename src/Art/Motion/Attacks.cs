/*
 * Builds key poses for the strokes of weapons and hands them to Clip.Make, which samples them
 * thirty times a second. Each method derives its poses from stand using with, so whatever a pose
 * leaves out keeps the value of the pose it was copied from. The keys begin and end on stand, and
 * their times must rise from 0, because the last one is the length of the clip. A Strike key is
 * reached at 1.6 times the average speed since the key before it and then stops dead. Arms are
 * read .022 s late and held things .045 s late, so they reach a key after the body.
 */
using Art.Figures;
namespace Art.Motion;

/// <summary>One attack for each kind of weapon: gather, strike, overshoot, hold the pose, come back.</summary>
internal static class Attacks
{
    /// <summary>
    /// The last key lies at 1.25 s, and 1.25 * 30 = 37.5 rounds to the even 38, so with the closing
    /// one there are 39 frames. The last is taken at 1.267 s and clamped back to 1.25.
    /// </summary>
    public static Clip Slash(Pose stand)
    {
        Pose gather = stand with
        {
            Hips = new(.045f, -.060f, -.060f),
            HipTurn = new(-4, 32, -8),
            Chest = new(-6, 42, -10),
            Look = new(-24, 6, -8),
            Right = new(74, 56, .96f),
            RightItem = new(40, 78, 0),
            Left = new(-4, 8, .90f),
            LeftItem = new(20, 40, 0),
            RightFoot = new(.055f, 0, -.10f),
            RightToe = new(0, 40, 0),
            LeftFoot = new(-.03f, .01f, .06f),
            LeftToe = new(-14, 0, 0),
            Stretch = -.03f,
        };
        // Hips.Z goes from -.070 to .130 while LeftFoot.Z goes from .06 to .215: the step has to
        // travel with the weight, so change the two together.
        Pose cut = stand with
        {
            Hips = new(-.01f, -.070f, .130f),
            HipTurn = new(12, -22, 6),
            Chest = new(12, -30, 10),
            Look = new(-24, 0, 8),
            Right = new(14, 2, 1),
            RightItem = new(10, 6, 0),
            Left = new(96, 4, .90f),
            LeftItem = new(90, 20, 0),
            RightFoot = new(.05f, .012f, -.05f),
            RightToe = new(48, 16, 0),
            LeftFoot = new(-.045f, 0, .215f),
            LeftToe = new(0, 8, 0),
            Stretch = .05f,
        };
        // Copied from cut and not from stand, so the feet, the toes and LeftItem stay where cut
        // put them. The body turns on over planted feet; other foot values here would make them
        // slide during the strike.
        Pose through = cut with
        {
            Hips = new(-.03f, -.088f, .150f),
            HipTurn = new(14, -34, 8),
            Chest = new(14, -40, 14),
            Look = new(-26, 2, 12),
            Right = new(-34, -18, .96f),
            RightItem = new(-52, -10, 0),
            Left = new(112, 14, .95f),
            Stretch = -.02f
        };
        // As a Pass key, cut takes its speed from its neighbours: Right.X moves by (-34 - 74) /
        // (.55 - .38), about -635 a second, so the blade does not halt halfway. It then reaches
        // through at 1.6 * (-34 - 14) / .08 = -960 a second and stops.
        return Clip.Make("slash", false,
        [
            new(0, stand), new(.26f, gather), new(.38f,
                gather with { HipTurn = new(-5, 35, -9), Chest = new(-10, 46, -12), Hips = new(.05f, -.068f, -.070f),
                RightItem = new(80, 80, 0) }),
            new(.47f, cut, Flow.Pass), new(.55f, through, Flow.Strike),
                new(.74f, through with { Chest = new(11, -37, 12), Right = new(-31, -22, .94f) }),
            new(1.08f, stand with { Chest = new(0, 6, 0), Hips = new(0, -.008f, 0) }), new(1.25f, stand),
        ]);
    }

    /// <summary>
    /// Only gather uses grasp. Since stab is copied from stand, Grasp runs back from this value to
    /// that of stand between .40 and .48, while the thrust goes out.
    /// </summary>
    public static Clip Thrust(Pose stand, float grasp)
    {
        Pose gather = stand with
        {
            Hips = new(.02f, -.070f, -.085f),
            HipTurn = new(6, 40, 0),
            Chest = new(4, 26, 0),
            Look = new(-26, 0, -4),
            Right = new(100, -30, .62f),
            RightItem = new(-62, 4, 0),
            Left = new(-20, 2, .82f),
            LeftItem = new(0, 40, 0),
            RightFoot = new(.03f, 0, -.12f),
            RightToe = new(0, 50, 0),
            LeftFoot = new(-.01f, .012f, .05f),
            LeftToe = new(-10, 0, 0),
            Stretch = -.05f,
            Grasp = grasp,
        };
        // HipTurn.Y swings from 40 to -32 and Hips.Z from -.095 to .185 within .08 s. The body
        // carries the thrust, not the arm alone.
        Pose stab = stand with
        {
            Hips = new(0, -.085f, .185f),
            HipTurn = new(16, -32, 0),
            Chest = new(8, -22, 0),
            Look = new(-28, 0, 6),
            Right = new(46, 6, 1),
            RightItem = new(54, 6, 0),
            Left = new(120, -20, .9f),
            LeftItem = new(80, 20, 0),
            RightFoot = new(.05f, .014f, -.02f),
            RightToe = new(54, 10, 0),
            LeftFoot = new(-.04f, 0, .255f),
            LeftToe = new(0, 6, 0),
            Stretch = .06f,
        };
        // The second gather key goes a little further the same way, Right.X from 100 to 104 and
        // Right.Z from .62 to .56, so the wait is never frozen. From there Right.Z reaches 1 at
        // 1.6 * .44 / .08 = 8.8 a second. The key at 1.04 leans slightly past stand before the
        // figure settles.
        return Clip.Make("thrust", false,
        [
            new(0, stand), new(.26f, gather), new(.40f,
                gather with { Hips = new(.022f, -.078f, -.095f), Right = new(104, -30, .56f) }),
            new(.48f, stab, Flow.Strike), new(.56f, stab with { Hips = new(0, -.092f, .195f), Right = new(46, 2, .96f) }),
            new(.74f, stab with { Hips = new(0, -.086f, .180f), Stretch = 0 }),
            new(1.04f, stand with { Chest = new(-3, -8, 0), Hips = new(0, -.006f, -.01f) }), new(1.2f, stand),
        ]);
    }

    /// <summary>Heavy things are fetched from far behind, fall by themselves, and are slow to lift again.</summary>
    public static Clip Swing(Pose stand)
    {
        // No pose of this clip sets Left or LeftItem, so both keep the values of stand throughout.
        // Grasp is 1 in all three poses, so it changes only on the way in, up to .26, and on the
        // way out, from 1.20 to 1.56.
        Pose heave = stand with
        {
            Hips = new(.02f, -.090f, -.02f),
            HipTurn = new(14, 8, 0),
            Chest = new(14, 8, -8),
            Look = new(-20, 6, -4),
            Right = new(64, -40, .94f),
            RightItem = new(84, -4, 0),
            RightFoot = new(.055f, 0, -.07f),
            RightToe = new(0, 40, 0),
            LeftFoot = new(-.04f, 0, .06f),
            Stretch = -.08f,
            Grasp = 1,
        };
        // The way up from heave and the hold at the top take .42 s, the fall only .13 s. Hips.Y
        // lands at 1.6 * (-.115 - .052) / .13, about -2.06 a second, and this contrast makes the
        // thing look heavy.
        Pose high = stand with
        {
            Hips = new(0, .045f, -.045f),
            HipTurn = new(-12, 8, 0),
            Chest = new(-20, 8, 0),
            Look = new(-32, 0, 0),
            Right = new(34, 76, .92f),
            RightItem = new(36, 102, 0),
            RightFoot = new(.05f, 0, -.08f),
            RightToe = new(26, 30, 0),
            LeftFoot = new(-.04f, .07f, .08f),
            LeftToe = new(-18, 0, 0),
            Stretch = .09f,
            Grasp = 1,
        };
        // Four keys below use this pose, so a change here moves the blow, the bounce, the landing
        // and the long hold together.
        Pose smash = stand with
        {
            Hips = new(0, -.115f, .115f),
            HipTurn = new(28, 6, 0),
            Chest = new(22, 16, 0),
            Look = new(-18, 0, 0),
            Right = new(-22, -8, .90f),
            RightItem = new(-18, 12, 0),
            RightFoot = new(.065f, 0, -.06f),
            RightToe = new(40, 20, 0),
            LeftFoot = new(-.06f, 0, .19f),
            LeftToe = new(0, 14, 0),
            Stretch = -.11f,
            Grasp = 1,
        };
        // The hips bounce from -.115 up to -.085 at .88 and are down again at .97. RightItem, read
        // .045 s late, reaches smash only at .855, so the bounce key should not come much closer
        // to the blow. On the way back Right is offset from stand.Right, which suits any carry:
        // (52, -22, .62) passes through (58, -8, .62).
        return Clip.Make("swing", false,
        [
            new(0, stand), new(.26f, heave), new(.54f, high),
            new(.68f, high with { Hips = new(0, .052f, -.058f), RightItem = new(36, 122, 0), Chest = new(-25, 8, 0) }),
            new(.81f, smash, Flow.Strike), new(.88f,
                smash with { Hips = new(0, -.085f, .11f), Stretch = .03f, RightItem = new(-18, 22, 0) }),
            new(.97f, smash), new(1.20f, smash with { Hips = new(0, -.108f, .10f), Look = new(-24, 0, 0) }),
            new(1.56f, stand with { Chest = new(-6, 10, -4), Right = stand.Right + new Vector3(6, 14, 0) }), new(1.75f, stand),
        ]);
    }

    public static Clip Bow(Pose stand)
    {
        // The feet are set only here. draw copies raise and loose copies draw, so the figure
        // stands still on them until it returns to stand.
        Pose raise = stand with
        {
            Hips = new(.01f, -.020f, -.01f),
            HipTurn = new(0, 42, 0),
            Chest = new(0, 26, 0),
            Look = new(-26, 0, 0),
            Left = new(66, 22, .98f),
            LeftItem = new(-36, 62, 0),
            Right = new(-52, 20, .80f),
            RightItem = new(-60, 0, 0),
            RightFoot = new(.04f, 0, -.07f),
            RightToe = new(0, 55, 0),
            LeftFoot = new(-.01f, 0, .07f),
        };
        // The left arm stays nearly in place, Left.X going 66, 72, 74, while Right.X goes from -52
        // to 62 and later to 112. Keep Left steady when changing these, or the aim wanders during
        // the draw.
        Pose draw = raise with
        {
            Hips = new(.02f, -.042f, -.045f),
            HipTurn = new(-4, 46, -4),
            Chest = new(-8, 30, -6),
            Look = new(-24, 0, -8),
            Left = new(72, 6, 1),
            LeftItem = new(-30, 58, 0),
            Right = new(62, 22, .56f),
            RightItem = new(-74, 4, 0),
            Stretch = -.02f,
        };
        // HipTurn is not set and stays as in draw, so only the chest opens, from 30 to 40 in Y,
        // when the shot goes.
        Pose loose = draw with
        {
            Hips = new(.01f, -.020f, .01f),
            Chest = new(-2, 40, 0),
            Look = new(-26, 0, 4),
            Left = new(74, 14, 1),
            LeftItem = new(10, 20, 0),
            Right = new(112, 14, .92f),
            RightItem = new(100, 30, 0),
            Stretch = .05f,
        };
        // The second draw key creeps on for .26 s to keep the hold alive. For the body only one
        // sample, at .867, falls between it and the Strike at .90, so the release is all but
        // instant. Afterwards only LeftItem, Left and Stretch still move.
        return Clip.Make("bow", false,
        [
            new(0, stand), new(.26f, raise), new(.58f, draw),
                new(.84f, draw with { Right = new(70, 24, .54f), Hips = new(.022f, -.046f, -.05f) }),
            new(.90f, loose, Flow.Strike), new(1.04f, loose with { LeftItem = new(14, 8, 0), Stretch = 0 }),
            new(1.18f, loose with { Left = new(74, 4, .98f), LeftItem = new(-20, 50, 0) }), new(1.5f, stand),
        ]);
    }

    /// <summary>Holds the breath, fires, and is surprised by the kick every time.</summary>
    public static Clip Shoot(Pose stand)
    {
        // Grasp is -1 here and kick inherits it, so it holds from .26 to .96 and blends with the
        // value of stand outside that time. LeftItem is left to stand in both poses.
        Pose aim = stand with
        {
            Hips = new(.01f, -.045f, -.02f),
            HipTurn = new(2, 22, 0),
            Chest = new(2, 14, 0),
            Look = new(-20, 0, -8),
            Right = new(-14, 6, .84f),
            RightItem = new(-36, 2, 0),
            Left = new(20, -10, .8f),
            RightFoot = new(.05f, 0, -.09f),
            RightToe = new(0, 45, 0),
            LeftFoot = new(-.03f, 0, .08f),
            Stretch = -.02f,
            Grasp = -1,
        };
        // RightFoot stays as in aim while LeftFoot lifts by .05 and Hips.Z is thrown from -.015 to
        // -.105, so the figure rocks back on one planted foot.
        Pose kick = aim with
        {
            Hips = new(.02f, -.020f, -.105f),
            HipTurn = new(-12, 26, 0),
            Chest = new(-16, 18, 0),
            Look = new(-40, 0, 6),
            Right = new(6, 34, .74f),
            RightItem = new(-30, 58, 0),
            LeftFoot = new(-.03f, .05f, .08f),
            LeftToe = new(-24, 0, 0),
            Stretch = .05f,
        };
        // The key at .54 sinks a little deeper, which holds the figure nearly still before the
        // kick .06 s later. The way back leads through aim at .96 and not straight to stand, so
        // the weapon comes down on its target before it is lowered.
        return Clip.Make("shoot", false,
        [
            new(0, stand), new(.26f, aim), new(.54f, aim with { Hips = new(.01f, -.055f, -.015f), Look = new(-18, 0, -12) }),
                new(.60f, kick, Flow.Strike),
            new(.74f, kick with { Hips = new(.02f, -.035f, -.095f), RightItem = new(-32, 40, 0) }),
                new(.96f, aim with { Look = new(-28, 0, 0) }), new(1.25f, stand),
        ]);
    }

    /// <summary>One, two: a quick left to look for the distance, then the whole body behind the right.</summary>
    public static Clip Punch(Pose stand)
    {
        // gather copies this pose, so the feet stay put between the two punches. Only right,
        // copied from stand, steps on: LeftFoot.Z goes from .13 to .25.
        Pose left = stand with
        {
            Hips = new(0, -.050f, .045f),
            HipTurn = new(8, 20, 0),
            Chest = new(6, 24, 0),
            Look = new(-24, 0, 0),
            Left = new(44, 8, 1),
            LeftItem = new(44, 6, 0),
            Right = new(30, -12, .52f),
            RightItem = new(-20, 40, 0),
            RightFoot = new(.05f, 0, -.07f),
            RightToe = new(10, 30, 0),
            LeftFoot = new(-.04f, 0, .13f),
            Stretch = .02f,
        };
        Pose gather = left with
        {
            Hips = new(.03f, -.080f, -.030f),
            HipTurn = new(6, 34, -4),
            Chest = new(4, 36, -6),
            Left = new(10, 2, .60f),
            LeftItem = new(0, 40, 0),
            Right = new(112, -14, .56f),
            RightItem = new(-50, 10, 0),
            Stretch = -.07f,
        };
        // Left.Z stays short at .56 while Right.Z goes from .56 to 1, so one hand guards while the
        // other is out.
        Pose right = stand with
        {
            Hips = new(-.01f, -.070f, .185f),
            HipTurn = new(16, -32, 4),
            Chest = new(10, -34, 6),
            Look = new(-26, 0, 8),
            Right = new(62, 8, 1),
            RightItem = new(62, 6, 0),
            Left = new(70, -20, .56f),
            LeftItem = new(20, 50, 0),
            RightFoot = new(.05f, .014f, -.01f),
            RightToe = new(56, 8, 0),
            LeftFoot = new(-.04f, 0, .25f),
            Stretch = .07f,
        };
        // Two blows in one clip, at .20 and .58. The key at .12 is a Pass, so the left fist is
        // already moving when it leaves its bent position and does not pause before the first
        // blow.
        return Clip.Make("punch", false,
        [
            new(0, stand), new(.12f, left with { Hips = new(.01f, -.05f, -.02f), Left = new(30, -6, .5f) }, Flow.Pass),
                new(.20f, left, Flow.Strike), new(.40f, gather),
            new(.50f, gather with { Hips = new(.035f, -.088f, -.040f) }), new(.58f, right, Flow.Strike),
                new(.66f, right with { Hips = new(-.01f, -.076f, .195f), Stretch = .02f }),
            new(.84f, right with { Hips = new(-.01f, -.072f, .180f), Stretch = 0 }), new(1.2f, stand),
        ]);
    }

    public static Clip Wand(Pose stand)
    {
        Pose gather = stand with
        {
            Hips = new(0, -.070f, -.02f),
            HipTurn = new(12, 14, 0),
            Chest = new(16, 16, 0),
            Look = new(-18, -6, 6),
            Right = new(-10, -26, .56f),
            RightItem = new(-40, 58, 0),
            Left = new(-14, -30, .60f),
            LeftItem = new(0, 60, 0),
            Stretch = -.07f,
        };
        // RightFoot and LeftFoot are not set, so the figure rises on its toes on the spot. point
        // takes LeftToe back to that of stand and steps out with LeftFoot.
        Pose lift = stand with
        {
            Hips = new(0, .030f, -.02f),
            HipTurn = new(-6, 20, 0),
            Chest = new(-18, 14, -6),
            Look = new(-44, 8, -4),
            Right = new(48, 72, .98f),
            RightItem = new(60, 74, 0),
            Left = new(70, 10, .9f),
            LeftItem = new(60, 40, 0),
            RightToe = new(30, 28, 0),
            LeftToe = new(30, 12, 0),
            Stretch = .08f,
        };
        Pose point = stand with
        {
            Hips = new(-.01f, -.055f, .095f),
            HipTurn = new(12, -20, 0),
            Chest = new(8, -28, 6),
            Look = new(-26, 0, 6),
            Right = new(40, 12, 1),
            RightItem = new(44, 26, 0),
            Left = new(112, -4, .92f),
            LeftItem = new(90, 30, 0),
            RightFoot = new(.02f, 0, -.05f),
            RightToe = new(34, 16, 0),
            LeftFoot = new(-.02f, 0, .15f),
            Stretch = .02f,
        };
        // lift is a Pass between gather at .24 and the key at .76, so Right.X goes through it at
        // (48 + 10) / .52, about 112 a second. Both lift keys hold 48, so the arm swings some 4
        // beyond it and comes back by .76. With Rest it would stop at .50 and wait.
        return Clip.Make("wand", false,
        [
            new(0, stand), new(.24f, gather), new(.50f, lift, Flow.Pass),
            new(.76f, lift with { RightItem = new(110, 66, 0), Hips = new(0, .036f, -.03f), Chest = new(-22, 20, -6) }),
            new(.88f, point, Flow.Strike), new(.96f, point with { Hips = new(-.01f, -.048f, .08f), RightItem = new(44, 36, 0) }),
            new(1.24f, point with { Hips = new(-.01f, -.052f, .088f) }), new(1.55f, stand),
        ]);
    }

    /// <summary>Opens the book, reads with a finger in the air, and lets the page out.</summary>
    public static Clip Book(Pose stand)
    {
        // LeftItem.X is 170 in all three poses, the same as Carry.Of gives a book. From such a
        // stand the book tilts only in Y and never rolls over on its way in or out.
        Pose read = stand with
        {
            Hips = new(0, -.040f, 0),
            HipTurn = new(4, 4, 0),
            Chest = new(10, -6, 0),
            Look = new(-12, -10, 4),
            Left = new(10, -20, .62f),
            LeftItem = new(170, 62, 0),
            Right = new(10, -4, .60f),
            RightItem = new(0, 70, 0),
            Stretch = -.03f,
        };
        Pose chant = stand with
        {
            Hips = new(0, .022f, -.01f),
            HipTurn = new(-4, -6, 0),
            Chest = new(-12, -12, 4),
            Look = new(-36, -6, 4),
            Left = new(16, 8, .74f),
            LeftItem = new(170, 84, 0),
            Right = new(52, 66, .96f),
            RightItem = new(50, 70, 0),
            RightToe = new(24, 28, 0),
            LeftToe = new(24, 12, 0),
            Stretch = .06f,
        };
        // LeftToe is left out, so the left foot comes down flat to the value of stand while the
        // right one stays on its toe.
        Pose send = stand with
        {
            Hips = new(-.01f, -.050f, .070f),
            HipTurn = new(10, -18, 0),
            Chest = new(8, -26, 0),
            Look = new(-26, 0, 0),
            Left = new(56, -10, .78f),
            LeftItem = new(170, 78, 0),
            Right = new(30, 8, 1),
            RightItem = new(30, 60, 0),
            LeftFoot = new(-.02f, 0, .12f),
            RightToe = new(26, 20, 0),
        };
        // chant is a Pass, so Right.Y runs through it at (62 + 2) / (1.0 - .52), about 133 a
        // second, and the arm rises in one sweep. send comes twice: as the blow at 1.12 and, after
        // a small recoil, as the pose to rest in at 1.42.
        return Clip.Make("book", false,
        [
            new(0, stand), new(.28f, read), new(.52f, read with { Right = new(-12, -2, .62f), Look = new(-12, 6, -4) }),
                new(.78f, chant, Flow.Pass),
            new(1.0f, chant with { Right = new(72, 62, .94f), Hips = new(0, .030f, -.02f) }),
            new(1.12f, send, Flow.Strike), new(1.20f, send with { Hips = new(-.01f, -.042f, .058f), Right = new(30, 14, .94f) }),
                new(1.42f, send),
            new(1.75f, stand),
        ]);
    }

    public static Clip Throw(Pose stand)
    {
        // LeftFoot.Y of .085 lifts the front foot while the weight is back. release sets it down
        // at 0, .20 further on in Z, and this makes the step.
        Pose gather = stand with
        {
            Hips = new(.04f, -.045f, -.075f),
            HipTurn = new(-10, 40, -8),
            Chest = new(-16, 36, -10),
            Look = new(-20, 0, -8),
            Right = new(124, 26, .88f),
            RightItem = new(140, 50, 0),
            Left = new(14, 26, .98f),
            LeftItem = new(0, 40, 0),
            RightFoot = new(.03f, 0, -.08f),
            RightToe = new(0, 45, 0),
            LeftFoot = new(-.02f, .085f, .10f),
            LeftToe = new(-24, 0, 0),
            Stretch = .03f,
        };
        // LeftToe is set to zero outright, whatever stand holds; leaving the line out would keep
        // the value of stand. LeftItem is left out and so returns to stand, also in through.
        Pose release = stand with
        {
            Hips = new(-.01f, -.060f, .120f),
            HipTurn = new(20, -24, 4),
            Chest = new(16, -34, 10),
            Look = new(-26, 0, 8),
            Right = new(22, 26, 1),
            RightItem = new(20, 0, 0),
            Left = new(106, -30, .82f),
            RightFoot = new(.02f, .02f, -.05f),
            RightToe = new(60, 10, 0),
            LeftFoot = new(-.02f, 0, .20f),
            LeftToe = default,
            Stretch = .05f,
        };
        Pose through = release with
        {
            Hips = new(-.02f, -.085f, .140f),
            HipTurn = new(20, -34, 8),
            Chest = new(20, -40, 14),
            Right = new(-36, -34, .95f),
            RightItem = new(-60, -50, 0),
            Stretch = -.02f
        };
        // The arm must not slow where it lets go, so release at .50 is a Pass and the Strike waits
        // for through at .59. Right.X passes release at (-36 - 124) / .19, about -842 a second.
        return Clip.Make("throw", false,
        [
            new(0, stand), new(.30f, gather), new(.40f, gather with { Chest = new(-20, 42, -12) }), new(.50f, release, Flow.Pass),
            new(.59f, through, Flow.Strike), new(.78f, through with { Hips = new(-.02f, -.076f, .13f) }), new(1.12f, stand),
        ]);
    }
}
