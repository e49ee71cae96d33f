/*
 * Makes the clips for moving about the map and for handling things or people there. Each method
 * takes the stance, varies it into a few key poses and passes them with their times to Clip.Make;
 * what a pose does not set stays as in the stance. Clips made with true begin and end on the same
 * pose so that they can repeat. Of the others, PickUp and Lift end with the arms still raised, and
 * Toss begins that way. The release in Toss and the first pat in Place have their times repeated
 * in Clips, so both places must change together.
 */
namespace Art.Motion;

/// <summary>Motions of the map between the blows: small steps, flights over edges, finds, throws.</summary>
internal static class Field
{
    /// <summary>Two quick steps to the middle of a cell.</summary>
    public static Clip Step(Pose stand)
    {
        Pose leave = stand with
        {
            Hips = new(0, .012f, .02f),
            HipTurn = new(8, -8, 2),
            Chest = new(6, 12, 0),
            Look = new(-24, 0, 0),
            RightFoot = new(0, .070f, .06f),
            RightToe = new(-8, 4, 0),
            LeftFoot = new(0, 0, -.05f),
            LeftToe = new(30, 4, 0)
        };
        // The second step keeps the hip position and gaze of leave, but swaps the feet and the
        // signs of both turns. RightToe is default, which is zero, so the foot loses the angle it
        // has in the stance.
        Pose follow = leave with
        {
            HipTurn = new(6, 8, -2),
            Chest = new(4, -12, 0),
            RightFoot = new(0, 0, .02f),
            RightToe = default,
            LeftFoot = new(0, .060f, .02f),
            LeftToe = new(16, 4, 0)
        };
        // At .34 the feet are back in the stance and the hips dip to take the landing. The clip
        // ends on the pose it began with, so the way across the cell is not part of it.
        return Clip.Make("cmn_step0", false,
            [new(0, stand), new(.10f, leave, Flow.Pass), new(.22f, follow, Flow.Pass),
                new(.34f, stand with { Hips = new(0, -.030f, 0), Stretch = -.03f }), new(.44f, stand)]);
    }

    /// <summary>On the way up: drawn long, arms high, knees following.</summary>
    public static Clip Rise(Pose stand)
    {
        // Feet have heights of their own and do not follow the hips, so a pose in the air has to
        // raise them as well: here .22 and .08 with the hips at .10.
        Pose up = stand with
        {
            Hips = new(0, .10f, .02f),
            HipTurn = new(-6, 0, 0),
            Chest = new(-12, 0, 0),
            Look = new(-38, 0, 0),
            Right = new(72, 50, .95f),
            Left = new(64, 56, .95f),
            RightFoot = new(0, .22f, .07f),
            LeftFoot = new(0, .08f, -.09f),
            RightToe = new(10, 0, 0),
            LeftToe = new(66, 0, 0),
            Stretch = .08f
        };
        // Only the arms and Stretch change, and up stands at both 0 and .40, so the loop closes
        // however long the flight lasts.
        return Clip.Make("cmn_jumploop0", true,
            [new(0, up), new(.20f, up with { Right = new(76, 42, .95f), Left = new(70, 48, .95f), Stretch = .05f }),
                new(.40f, up)], wind: -20);
    }

    /// <summary>On the way down: arms like wings, feet looking for the ground.</summary>
    public static Clip Fall(Pose stand)
    {
        Pose down = stand with
        {
            Hips = new(0, .10f, 0),
            HipTurn = new(6, 0, 0),
            Chest = new(4, 0, 0),
            Look = new(-6, 0, 0),
            Right = new(84, 56, .95f),
            Left = new(84, 60, .95f),
            RightFoot = new(.02f, .12f, .05f),
            LeftFoot = new(-.02f, .15f, -.03f),
            RightToe = new(26, 6, 0),
            LeftToe = new(34, 6, 0),
            Stretch = .05f
        };
        // The arms beat in turn: at .12 the right is at 40 and the left at 74, at .24 they have
        // swapped to 74 and 42.
        return Clip.Make("cmn_fallloop0", true,
            [new(0, down), new(.12f, down with { Right = new(86, 40, .95f), Left = new(82, 74, .95f) }, Flow.Pass),
                new(.24f, down with { Right = new(82, 74, .95f), Left = new(86, 42, .95f) }, Flow.Pass), new(.36f, down)],
                    wind: -30);
    }

    /// <summary>Bends down, lifts the find over the head and shows it to everybody.</summary>
    /// <summary>Sets something down with care, pats it, and looks at it from above.</summary>
    public static Clip Place(Pose stand)
    {
        Pose low = stand with
        {
            Hips = new(0, -.150f, .05f),
            HipTurn = new(28, 0, 0),
            Chest = new(32, 0, 0),
            Look = new(2, 0, 0),
            Right = new(6, -30, .95f),
            Left = new(6, -30, .95f),
            RightItem = new(0, 20, 0),
            LeftItem = new(0, 20, 0),
            Stretch = -.06f
        };
        Pose proud = stand with { Hips = new(0, .004f, -.02f), HipTurn = new(-4, 0, 0), Chest = new(-8, 0, 0), Look = new(-4, 0, 10) };
        // The two pats are dips of the hips, from -.150 to -.170 at .42 and to -.165 at .66, with
        // low between them to lift the hands again. Clips names .42 as the moment this act hits,
        // so moving that key means changing the number there.
        return Clip.Make("atk_place0", false,
            [new(0, stand), new(.26f, low), new(.42f, low with { Hips = new(0, -.170f, .05f) }, Flow.Strike), new(.54f, low), new(.66f, low with { Hips = new(0, -.165f, .05f) }),
                new(.90f, proud, Flow.Rest, Face.Joy), new(1.2f, stand)]);
    }

    /// <summary>
    /// Bends for the find, lifts it overhead and keeps it there. There is no return to the stance,
    /// so whatever plays next starts from raised arms.
    /// </summary>
    public static Clip PickUp(Pose stand)
    {
        Pose reach = stand with
        {
            Hips = new(0, -.150f, .02f),
            HipTurn = new(30, 0, 0),
            Chest = new(34, 0, 0),
            Look = new(6, 0, 0),
            Right = new(-4, -50, .9f),
            Left = new(-4, -50, .9f),
            RightItem = new(0, 20, 0),
            LeftItem = new(0, 20, 0),
            Stretch = -.06f
        };
        Pose show = stand with
        {
            Hips = new(0, .010f, 0),
            HipTurn = new(-4, 0, 0),
            Chest = new(-12, 0, 0),
            Look = new(-44, 0, 4),
            Right = new(56, 62, 1),
            Left = new(56, 62, 1),
            RightItem = new(0, 90, 0),
            LeftItem = new(0, 90, 0),
            RightToe = new(18, 16, 0),
            LeftToe = new(18, 16, 0),
            Stretch = .06f
        };
        // The hips sink .010 further at .40 to gather for the lift, and dip at .86 once it is
        // done. The equal keys at 1.05 and 1.5 hold the pose.
        return Clip.Make("cmn_pickup0", false,
        [
            new(0, stand), new(.26f, reach), new(.40f, reach with { Hips = new(0, -.160f, .02f) }),
                new(.70f, show, Flow.Strike, Face.Joy),
            new(.86f, show with { Hips = new(0, -.02f, 0), Stretch = -.02f }, Flow.Rest, Face.Joy),
                new(1.05f, show, Flow.Rest, Face.Joy),
            new(1.5f, show, Flow.Rest, Face.Joy),
        ]);
    }

    /// <summary>Stands stiff with open arms while something large gathers overhead.</summary>
    public static Clip Freeze(Pose stand)
    {
        Pose held = stand with
        {
            Hips = new(0, -.010f, 0),
            Chest = new(-14, 0, 0),
            Look = new(-46, 0, 0),
            Right = new(48, 62, 1),
            Left = new(48, 62, 1),
            RightItem = new(40, 80, 0),
            LeftItem = new(40, 80, 0),
            RightFoot = new(.04f, 0, 0),
            LeftFoot = new(-.04f, 0, 0)
        };
        // A slow breath, .010 in the hips and 3 degrees in the chest, keeps the stiff pose alive
        // until held comes round again at 2.
        return Clip.Make("cmn_freeze0", true, [new(0, held), new(1, held with { Hips = new(0, 0, 0), Chest = new(-17, 0, 0) }),
            new(2, held)]);
    }

    public static Clip Dodge(Pose stand)
    {
        // Positive X is the figure's right, as the feet in Clips.Stand show. The right foot goes
        // out to .15 with the hips at .13, so the weight stays over a foot; the left only trails
        // at .03.
        Pose lean = stand with
        {
            Hips = new(.13f, -.070f, -.09f),
            HipTurn = new(-6, 18, -14),
            Chest = new(-16, 20, -16),
            Look = new(-26, -12, 10),
            Right = new(80, -10, .9f),
            Left = new(64, 16, .9f),
            RightFoot = new(.15f, 0, -.08f),
            RightToe = new(0, 30, 0),
            LeftFoot = new(.03f, .03f, .02f),
            LeftToe = new(30, 0, 0),
            Stretch = -.03f
        };
        // Quickly out by .10, a slight drift further until .30, then home over a small hop at .48.
        return Clip.Make("cmn_dodge0", false,
            [new(0, stand), new(.10f, lean, Flow.Strike), new(.30f, lean with { Hips = new(.14f, -.078f, -.095f) }),
                new(.48f, stand with { Hips = new(.02f, .02f, 0), Stretch = .03f }), new(.60f, stand)]);
    }

    /// <summary>Gets a grip under somebody, and up they go.</summary>
    public static Clip Lift(Pose stand)
    {
        Pose grip = stand with
        {
            Hips = new(0, -.155f, .04f),
            HipTurn = new(24, 0, 0),
            Chest = new(24, 0, 0),
            Look = new(-8, 0, 0),
            Right = new(10, -20, .95f),
            Left = new(10, -20, .95f),
            RightItem = new(0, 30, 0),
            LeftItem = new(0, 30, 0),
            Stretch = -.08f
        };
        Pose carry = stand with
        {
            Hips = new(0, -.050f, 0),
            Chest = new(-10, 0, 0),
            Look = new(-40, 0, 0),
            Right = new(56, 62, 1),
            Left = new(56, 62, 1),
            RightItem = new(20, 90, 0),
            LeftItem = new(20, 90, 0),
            RightFoot = new(.05f, 0, -.02f),
            LeftFoot = new(-.05f, 0, .03f)
        };
        // The grip sinks from -.155 to -.165 by .45 to take the load before the heave at .75. At
        // .92 the weight presses the hips down to -.085; then carry returns as the last pose, with
        // somebody still overhead.
        return Clip.Make("cmn_toss_lift0", false,
            [new(0, stand), new(.25f, grip), new(.45f, grip with { Hips = new(0, -.165f, .04f) }, Flow.Rest, Face.Pain),
                new(.75f, carry, Flow.Strike, Face.Pain),
                new(.92f, carry with { Hips = new(0, -.085f, 0), Stretch = -.05f }), new(1.1f, carry)]);
    }

    /// <summary>
    /// Starts with the load already up, as Lift leaves it, and goes back to the stance after the
    /// throw.
    /// </summary>
    public static Clip Toss(Pose stand)
    {
        Pose carry = stand with
        {
            Hips = new(0, -.060f, -.05f),
            HipTurn = new(-10, 0, 0),
            Chest = new(-24, 0, 0),
            Look = new(-30, 0, 0),
            Right = new(62, 66, 1),
            Left = new(62, 66, 1),
            RightItem = new(20, 110, 0),
            LeftItem = new(20, 110, 0),
            RightFoot = new(.04f, 0, -.08f),
            LeftFoot = new(-.04f, 0, .04f)
        };
        Pose let = stand with
        {
            Hips = new(0, -.060f, .13f),
            HipTurn = new(22, 0, 0),
            Chest = new(24, 0, 0),
            Look = new(-26, 0, 0),
            Right = new(14, 24, 1),
            Left = new(14, 24, 1),
            RightItem = new(10, 20, 0),
            LeftItem = new(10, 20, 0),
            RightFoot = new(.04f, .02f, -.05f),
            RightToe = new(50, 10, 0),
            LeftFoot = new(-.04f, 0, .18f),
            Stretch = .05f
        };
        // A little more lean back at .20 winds up the throw. The pose let at .32 is the release
        // that Clips gives as Shot, so the two numbers must stay equal. At .50 the empty arms
        // swing on down.
        return Clip.Make("cmn_toss_throw0", false,
            [new(0, carry), new(.20f, carry with { Chest = new(-28, 0, 0) }), new(.32f, let, Flow.Strike),
                new(.50f, let with { Right = new(4, -20, .95f), Left = new(4, -20, .95f) }), new(.85f, stand)]);
    }

    /// <summary>Drinks it, whatever it is, in one go.</summary>
    public static Clip UseItem(Pose stand)
    {
        Pose lift = stand with
        {
            Chest = new(-10, 0, 0),
            Look = new(-48, 0, 0),
            Right = new(-18, 48, .62f),
            RightItem = new(-50, 40, 0),
            Hips = new(0, .005f, 0),
            Stretch = .03f
        };
        // The hand comes up first with the chest bent forward, then head and chest tip back
        // together. Both drinking keys carry Face.Blink, so the eyes stay shut from .58 to 1.0.
        return Clip.Make("itemuse0", false,
            [new(0, stand), new(.30f, stand with { Right = new(-10, 4, .6f), Chest = new(8, 0, 0), Look = new(-12, 0, 0) }),
                new(.58f, lift, Flow.Rest, Face.Blink),
                new(1.0f, lift with { Look = new(-54, 0, 0) }, Flow.Rest, Face.Blink),
                    new(1.25f, stand with { Chest = new(-4, 0, 0) }, Flow.Rest, Face.Joy), new(1.5f, stand)]);
    }

    /// <summary>Talks with the hands.</summary>
    public static Clip Talk(Pose stand)
    {
        // Lowers both hands whatever the stance carries, so the loop begins and ends on rest and
        // not on stand. Only the right hand gestures from here.
        Pose rest = stand with
        {
            Right = new(42, -55, .86f),
            Left = new(42, -55, .86f),
            RightItem = new(30, 20, 0),
            LeftItem = new(30, 20, 0),
            Look = new(-8, 0, 3)
        };
        Pose open = rest with
        {
            Hips = new(-.004f, .002f, .006f),
            Chest = new(-5, -6, -2),
            Look = new(-12, -4, -3),
            Right = new(34, -24, .66f),
            RightItem = new(30, 50, 0),
            Stretch = .018f
        };
        // The key at 1.43 barely moves the hand; it ends the blink set at 1.3.
        return Clip.Make("cmn_demo_talk_idle0", true,
            [new(0, rest), new(.8f, open), new(1.3f, open with { Right = new(44, -30, .7f) }, Flow.Rest, Face.Blink),
                new(1.43f, open with { Right = new(42, -32, .7f) }), new(2.4f, rest)]);
    }

    /// <summary>
    /// Builds a stride from four rows, in which Front is the foot that carries and slides back, and
    /// Back the one that swings forward. Row 3 has to lead into row 0 with the feet exchanged:
    /// front -.075 goes on as back -.080, and back .080 as front .085. The feet are exchanged
    /// without mirroring X, which works because X is 0 in these rows.
    /// </summary>
    public static Clip Walk(Pose stand)
    {
        (Vector3 Front, float FrontToe, Vector3 Back, float BackToe, float Twist, float Up)[] half =
        [
            (new(0, .008f, .085f), -16, new(0, .020f, -.080f), 40, 1, -.012f),
            (new(0, 0, .030f), 0, new(0, .060f, -.040f), 44, .5f, -.020f),
            (new(0, 0, -.030f), 4, new(0, .062f, .035f), 12, -.3f, .006f),
            (new(0, .004f, -.075f), 30, new(0, .034f, .080f), -10, -.8f, .010f),
        ];
        // Nine keys for eight steps: i = 8 gives row 0 with the right foot in front again, equal
        // to i = 0, and closes the loop at .88.
        var keys = new List<Key<Pose>>();
        for (int i = 0; i <= 8; i++)
        {
            var (front, frontToe, back, backToe, twist, up) = half[i % 4];
            bool right = i % 8 < 4;
            // The sign mirrors the turns for the other half. Row 0 gives side 1 at i = 0 and -1 at
            // i = 4, so the right arm's 36 + 30 * side goes from 66 to 6 while the left goes from
            // 6 to 66.
            float side = right ? twist : -twist;
            keys.Add(new(i * .11f, stand with
            {
                Hips = new(0, up, 0),
                HipTurn = new(4, -9 * side, 3 * side),
                Chest = new(2, 16 * side, -3 * side),
                Look = new(-10, 0, 2 * side),
                RightFoot = right ? front : back,
                RightToe = new(right ? frontToe : backToe, 6, 0),
                LeftFoot = right ? back
                    : front,
                LeftToe = new(right ? backToe : frontToe, 6, 0),
                Right = new(36 + 30 * side, -52, .84f),
                RightItem = new(60, 20, 0),
                Left = new(36 - 30 * side, -52, .84f),
                LeftItem = new(60, 20, 0),
            }, Flow.Pass));
        }
        return Clip.Make("walk0", true, [.. keys], wind: 8);
    }
}
