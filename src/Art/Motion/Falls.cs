/*
 * Turns a stance into the clips for a figure that is hit, worn out or killed. Hit, Groggy and Dead
 * vary the stance with `with` expressions, so what such a pose leaves out keeps the stance's
 * value, and hand their timed keys to Clip.Make. Hit finds its way back to the stance, Groggy
 * circles between kneeling poses, and Dead ends on the ground. Down takes the last frame of Dead,
 * so a new ending there changes Down too.
 */
using Art.Figures;
namespace Art.Motion;

/// <summary>What blows do to a figure.</summary>
internal static class Falls
{
    public static Clip Hit(Pose stand)
    {
        Pose struck = stand with
        {
            Hips = new(.01f, -.050f, -.110f),
            HipTurn = new(-20, 12, 6),
            Chest = new(-26, 16, 10),
            Look = new(-44, 22, -14),
            Right = new(62, 24, .92f),
            Left = new(58, 30, .92f),
            RightItem = new(90, 66, 0),
            LeftItem = stand.LeftItem * .6f,
            RightFoot = new(.02f, 0, -.15f),
            RightToe = new(14, 20, 0),
            LeftFoot = new(-.01f, .035f, .02f),
            LeftToe = new(-26, 0, 0),
            Stretch = -.06f,
        };
        // Starts again from stand, not from struck, so the held things and the left foot return to
        // the stance while the body doubles over: Chest goes from -26, thrown back, to 18, bent
        // forward.
        Pose fold = stand with
        {
            Hips = new(.005f, -.085f, -.075f),
            HipTurn = new(16, 8, 0),
            Chest = new(18, 10, 4),
            Look = new(-18, 8, 8),
            Right = new(44, -50, .8f),
            Left = new(10, -46, .6f),
            RightFoot = new(.02f, 0, -.13f),
            RightToe = new(0, 24, 0),
            Stretch = -.03f
        };
        // The blow lands by .07 and still pushes the hips back from -.110 to -.125 until .14. At
        // .70 the chest leans slightly past the stance, so the recovery swings over before it
        // rests at .85.
        return Clip.Make("cmn_damage0", false,
        [
            new(0, stand, Flow.Rest, Face.Pain), new(.07f, struck, Flow.Strike, Face.Pain),
            new(.14f, struck with { Hips = new(.012f, -.055f, -.125f) }, Flow.Rest, Face.Pain),
                new(.32f, fold, Flow.Rest, Face.Pain),
            new(.46f, fold with { Hips = new(.005f, -.075f, -.06f) }, Flow.Rest, Face.Rest),
            new(.70f, stand with { Chest = new(-4, 0, 0), Hips = new(0, -.006f, .008f) }), new(.85f, stand),
        ]);
    }

    /// <summary>On one knee, leaning on the weapon and out of breath.</summary>
    public static Clip Groggy(Pose stand)
    {
        Pose kneel = stand with
        {
            Hips = new(0, -.180f, -.02f),
            HipTurn = new(14, 10, 0),
            Chest = new(24, -4, -6),
            Look = new(-14, 4, 10),
            Right = new(12, -12, .84f),
            RightItem = new(14, 0, 0),
            Left = new(4, -30, .74f),
            LeftItem = new(20, 40, 0),
            RightFoot = new(.05f, .035f, -.18f),
            RightToe = new(80, 10, 0),
            LeftFoot = new(-.05f, 0, .10f),
            LeftToe = new(0, 20, 0),
            Stretch = -.07f,
            Grasp = 1,
        };
        // Breathing in: the hips rise by .025 and the head lifts from -14 to -34, while feet and
        // arms stay as kneel set them.
        Pose gasp = kneel with
        {
            Hips = new(0, -.155f, -.02f),
            Chest = new(10, -4, -3),
            Look = new(-34, 2, 3),
            RightItem = new(14, 12, 0),
            Stretch = 0
        };
        Pose held = gasp with { Look = new(-36, 0, 0) };
        // Starts and ends on kneel, so the loop closes without a jump. In by .40, held to .58,
        // then slowly out until 1.2.
        return Clip.Make("cmn_groggy0", true,
        [
            new(0, kneel, Flow.Rest, Face.Pain), new(.40f, gasp, Flow.Rest, Face.Pain), new(.58f, held, Flow.Rest, Face.Pain),
            new(1.2f, kneel, Flow.Rest, Face.Pain),
        ]);
    }

    /// <summary>Staggers, sways on the heels, and drops on the back with one bounce.</summary>
    public static Clip Dead(Pose stand)
    {
        Pose struck = stand with
        {
            Hips = new(0, -.040f, -.06f),
            HipTurn = new(-12, 0, 4),
            Chest = new(-22, 10, 8),
            Look = new(-44, 16, -12),
            Right = new(66, 30, .95f),
            Left = new(62, 36, .95f),
            RightFoot = new(.02f, 0, -.10f),
            Stretch = -.04f
        };
        Pose sway = stand with
        {
            Hips = new(0, .005f, -.02f),
            HipTurn = new(4, 0, -6),
            Chest = new(10, -6, -8),
            Look = new(-14, -8, 14),
            Right = new(60, -20, .9f),
            Left = new(70, -10, .9f),
            RightToe = new(26, 10, 0),
            LeftToe = new(26, 10, 0),
            Stretch = .04f
        };
        // Made from new() and not from stand, so the stance has no part in how the body lies.
        // HipTurn -84 puts it on its back.
        Pose flat = new()
        {
            Hips = new(0, -.245f, -.10f), HipTurn = new(-84, 0, 0), Chest = new(-4, 0, 0), Look = new(-78, 14, 0),
            Right = new(92, 12, .95f), RightItem = new(104, 36, 0), Left = new(92, 16, .95f), LeftItem = new(104, 36, 0),
            RightFoot = new(.05f, .03f, .19f), RightToe = new(-74, 26, 0), LeftFoot = new(-.05f, .03f, .17f),
            LeftToe = new(-70, 30, 0),
        };
        // The bounce is the key at .82: hips up by .04, feet by .06 and .07, then flat again at
        // .92. The second flat key at 1.2 keeps the body still to the end.
        return Clip.Make("cmn_downstand0", false,
        [
            new(0, stand, Flow.Rest, Face.Pain), new(.09f, struck, Flow.Strike, Face.Pain), new(.36f, sway, Flow.Rest, Face.Pain),
            new(.52f, sway with { HipTurn = new(-14, 0, 0), Hips = new(0, -.02f, -.05f), Look = new(-40, 0, 0) }, Flow.Pass,
                Face.Pain),
            new(.72f, flat, Flow.Strike, Face.Pain),
            new(.82f, flat with { Hips = new(0, -.205f, -.11f), HipTurn = new(-78, 0, 0), RightFoot = new(.05f, .09f, .18f),
                LeftFoot = new(-.05f, .10f, .16f), Right = new(80, 22, .95f), Left = new(76, 26, .95f) }, Flow.Rest, Face.Pain),
            new(.92f, flat, Flow.Strike, Face.Pain), new(1.2f, flat, Flow.Rest, Face.Pain),
        ]);
    }

    /// <summary>Knocked off the feet, and lies there until something else happens.</summary>
    public static Clip Down(Pose stand)
    {
        // Builds the whole clip of Dead for its final frame, so both share one lying pose and a
        // figure can pass from one to the other without moving.
        var lying = Dead(stand).Frames[^1];
        return new("cmn_down0", true, [lying, lying]);
    }
}
