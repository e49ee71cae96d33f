/*
 * Makes the clips for chanting, for letting the spell go and for guarding, each from a few key
 * poses that Clip.Make samples. Release and Guard begin and end on stand; Chant loops between two
 * poses of its own and never touches stand.
 */
namespace Art.Motion;

/// <summary>Magic that takes its time, and how others wait for it.</summary>
internal static class Casting
{
    /// <summary>Murmurs with closed eyes while the air begins to hum.</summary>
    public static Clip Chant(Pose stand)
    {
        Pose low = stand with
        {
            Hips = new(0, -.040f, 0),
            HipTurn = new(2, 6, 0),
            Chest = new(12, 4, 0),
            Look = new(-14, 0, 0),
            Right = new(20, 14, .66f),
            RightItem = new(16, 84, 0),
            Left = new(24, -6, .62f),
            LeftItem = new(20, 70, 0),
            Stretch = -.02f
        };
        // HipTurn, RightItem and LeftItem come from low, so only the body and arms breathe while
        // the hands keep their angle.
        Pose high = low with
        {
            Hips = new(0, -.012f, 0),
            Chest = new(2, 0, 0),
            Look = new(-24, 0, 0),
            Right = new(26, 24, .72f),
            Left = new(30, 6, .68f),
            Stretch = .02f
        };
        // The first and last keys must be the same pose, or the loop would jump. The 1.4 s give 42
        // frames without a closing one, and the lagging arms of the first frames are read from the
        // end of the loop.
        return Clip.Make("chant0", true, [new(0, low, Flow.Rest, Face.Blink), new(.7f, high, Flow.Rest, Face.Blink),
            new(1.4f, low, Flow.Rest, Face.Blink)], wind: -12);
    }

    /// <summary>Lets go of what was gathered.</summary>
    public static Clip Release(Pose stand)
    {
        Pose gather = stand with
        {
            Hips = new(0, -.080f, -.02f),
            HipTurn = new(12, 10, 0),
            Chest = new(18, 10, 0),
            Look = new(-16, 0, 0),
            Right = new(-4, -10, .56f),
            RightItem = new(-20, 70, 0),
            Left = new(-4, -14, .56f),
            LeftItem = new(-10, 60, 0),
            Stretch = -.07f
        };
        // Hips.Y springs from -.088 to .030 in .12 s and arrives at 1.6 * .118 / .12, about 1.57 a
        // second.
        Pose open = stand with
        {
            Hips = new(0, .030f, .02f),
            HipTurn = new(-6, 0, 0),
            Chest = new(-18, 0, 0),
            Look = new(-40, 0, 0),
            Right = new(66, 46, 1),
            RightItem = new(60, 70, 0),
            Left = new(66, 40, 1),
            LeftItem = new(60, 60, 0),
            RightToe = new(24, 20, 0),
            LeftToe = new(24, 16, 0),
            Stretch = .08f
        };
        return Clip.Make("cast0", false,
            [new(0, stand), new(.24f, gather), new(.36f, gather with { Hips = new(0, -.088f, -.02f) }),
                new(.48f, open, Flow.Strike), new(.62f, open with { Hips = new(0, .008f, .02f), Stretch = .02f }),
                new(.95f, open with { Right = new(62, 36, .98f), Left = new(62, 30, .98f), Stretch = 0 }), new(1.3f, stand)]);
    }

    /// <summary>Behind the shield, or whatever is at hand.</summary>
    public static Clip Guard(Pose stand)
    {
        Pose brace = stand with
        {
            Hips = new(0, -.075f, -.05f),
            HipTurn = new(6, 24, 0),
            Chest = new(10, 10, 0),
            Look = new(-22, 0, 0),
            Left = new(0, 6, .62f),
            LeftItem = new(-6, 88, 0),
            Right = new(20, -10, .6f),
            RightItem = new(-30, 60, 0),
            RightFoot = new(.05f, 0, -.12f),
            RightToe = new(0, 40, 0),
            LeftFoot = new(-.03f, 0, .07f),
            Stretch = -.05f
        };
        // The brace is up within .10 s, three frames. The eyes close with the key at .18, first
        // seen in the frame at .2, and open at .50, so the table reads 0:0 0.2:1 0.5:0.
        return Clip.Make("guard0", false,
            [new(0, stand), new(.10f, brace, Flow.Strike),
                new(.18f, brace with { Hips = new(0, -.085f, -.085f) }, Flow.Rest, Face.Blink), new(.50f, brace),
                new(.75f, stand)]);
    }
}
