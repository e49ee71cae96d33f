/*
 * Makes the clips of a figure that is not fighting: standing, running, riding a kite, jumping and
 * cheering. Each of them varies the given stance into key poses and hands these with rising times
 * to Clip.Make; some poses are built from earlier ones, so a change to the first travels on. Idle,
 * Run and Glide end on the pose they began with and can repeat, while Jump and Victory play once
 * and come back to the stance. Upright returns a pose instead of a clip, and Clips puts it in
 * front of Victory for the field cheer.
 */
using Art.Figures;
namespace Art.Motion;

/// <summary>What a figure does between blows.</summary>
internal static class Moves
{
    public static Clip Idle(Pose stand)
    {
        // The body takes fixed values, but arms and held things move by offsets from the stance,
        // so each weapon keeps the grip that the stance gave it.
        Pose breathe = stand with
        {
            Hips = new(-.004f, .002f, .006f),
            HipTurn = new(-2, 6, 1),
            Chest = new(-6, -6, -2),
            Look = new(-32, 0, -2),
            Stretch = .022f,
            Right = stand.Right + new Vector3(6, 9, .04f),
            RightItem = stand.RightItem + new Vector3(-6, 8, 0),
            Left = stand.Left
                + new Vector3(6, 8, .04f),
        };
        // The key at 1.53 lies on the way back, 30% stance and 70% breathe; the weights must add
        // up to 1. A HipTurn.Y of 8 and 6 gives 2.4 + 4.2 = 6.6. This key also ends the blink set
        // at 1.4.
        return Clip.Make("idle", true,
        [
            new(0, stand), new(.9f, breathe), new(1.4f, breathe with { Hips = new(-.006f, -.006f, 0) }, Flow.Pass, Face.Blink),
            new(1.53f, stand * .3f + breathe * .7f, Flow.Pass), new(2.2f, stand),
        ]);
    }

    /// <summary>
    /// Row 3 is the flight: hips up at .034 and both feet off the ground. Row 0 follows it with the
    /// feet exchanged, so back .120 goes on as front .135. As the exchange does not mirror X, the
    /// rows keep the feet at X 0.
    /// </summary>
    public static Clip Run(Pose stand)
    {
        // Half a cycle with the right foot in front; the other half is its mirror image below the chest.
        (Vector3 Hips, Vector3 Front, float FrontToe, Vector3 Back, float BackToe, float Twist)[] half =
        [
            (new(0, -.020f, 0), new(0, .012f, .135f), -22, new(0, .060f, -.130f), 62, 1),
            (new(0, -.042f, 0), new(0, 0, .040f), 0, new(0, .105f, -.085f), 78, .6f),
            (new(0, -.012f, 0), new(0, 0, -.060f), 14, new(0, .110f, .040f), 30, -.2f),
            (new(0, .034f, 0), new(0, .030f, -.130f), 50, new(0, .070f, .120f), -12, -.8f),
        ];
        // Eight steps of .066 and a ninth key equal to the first, since i = 8 gives row 0 and the
        // right foot again; the loop lasts .528.
        var keys = new List<Key<Pose>>();
        for (int i = 0; i <= 8; i++)
        {
            var (hips, front, frontToe, back, backToe, twist) = half[i % 4];
            bool right = i % 8 < 4;
            float side = right ? twist : -twist;
            // Head and length follow the height of the hips: at .034 Look is -24 + 4.08 = -19.92
            // and Stretch .0306, at -.042 they are -29.04 and -.0378. The chest turns against the
            // hips, 26 to -14, as the arms swing.
            keys.Add(new(i * .066f, stand with
            {
                Hips = hips,
                HipTurn = new(14, -14 * side, 4 * side),
                Chest = new(10, 26 * side, -5 * side),
                Look = new(-24 + hips.Y * 120, 0, 2 * side),
                Stretch = hips.Y * .9f,
                RightFoot = right ? front : back,
                RightToe = new(right ? frontToe : backToe, 4, 0),
                LeftFoot = right ? back
                    : front,
                LeftToe = new(right ? backToe : frontToe, 4, 0),
                // The weapon trails behind, out of the runner's face.
                Right = new(88 + 10 * side, -30 - 8 * side, .92f),
                RightItem = new(104 + 10 * side, 2 + 8 * side, 0),
                Left = new(44 - 46 * side, -44 + 12 * side, .74f),
            }, Flow.Pass));
        }
        return Clip.Make("run", true, [.. keys], wind: 34);
    }

    /// <summary>Sideways on a kite, as on a wave.</summary>
    public static Clip Glide(Pose stand)
    {
        Pose low = stand with
        {
            Hips = new(0, -.050f, -.010f),
            HipTurn = new(8, 52, 3),
            Chest = new(10, -18, -4),
            Look = new(-22, 0, 2),
            RightFoot = new(-.050f, 0, -.105f),
            RightToe = new(0, 58, 0),
            LeftFoot = new(.050f, 0, .100f),
            LeftToe = new(0, -34, 0),
            Right = new(96, -18, .94f),
            RightItem = new(112, 8, 0),
            Left = new(64, 6, .90f),
        };
        // Built on low and leaves the feet alone, so they stay planted while the hips rise by .024
        // and the sideways lean tips over, from 3 to -4 in the hips.
        Pose high = low with
        {
            Hips = new(0, -.026f, .012f),
            HipTurn = new(12, 48, -4),
            Chest = new(4, -14, 5),
            Look = new(-24, 0, -2),
            Right = new(88, 2, .96f),
            Left = new(72, -14, .92f),
        };
        return Clip.Make("glide", true, [new(0, low), new(.6f, high), new(1.2f, low)], wind: 30);
    }

    public static Clip Jump(Pose stand)
    {
        Pose crouch = stand with
        {
            Hips = new(0, -.105f, -.01f),
            HipTurn = new(22, 0, 0),
            Chest = new(22, 0, 0),
            Look = new(-12, 0, 0),
            Right = new(80, -50, .9f),
            Left = new(80, -50, .9f),
            Stretch = -.10f
        };
        Pose rise = stand with
        {
            Hips = new(0, .16f, .02f),
            HipTurn = new(-8, 0, 0),
            Chest = new(-12, 0, 0),
            Look = new(-38, 0, 0),
            Right = new(70, 52, .95f),
            Left = new(60, 58, .95f),
            RightFoot = new(0, .11f, -.03f),
            LeftFoot = new(0, .09f, -.05f),
            RightToe = new(62, 0, 0),
            LeftToe = new(68, 0, 0),
            Stretch = .12f
        };
        // The feet are raised on their own, to .46 and .38 with the hips at .36, which draws the
        // knees up at the highest point.
        Pose top = stand with
        {
            Hips = new(0, .36f, .03f),
            HipTurn = new(10, 6, 0),
            Chest = new(8, 0, 0),
            Look = new(-24, 0, 0),
            Right = new(82, 22, .9f),
            Left = new(84, 26, .9f),
            RightFoot = new(0, .46f, .06f),
            LeftFoot = new(0, .38f, -.06f),
            RightToe = new(10, 0, 0),
            LeftToe = new(58, 0, 0)
        };
        Pose fall = top with
        {
            Hips = new(0, .14f, .03f),
            HipTurn = new(2, 0, 0),
            Look = new(-10, 0, 0),
            Right = new(82, 62, .95f),
            Left = new(80, 66, .95f),
            RightFoot = new(0, .14f, .03f),
            LeftFoot = new(0, .13f, -.02f),
            RightToe = new(24, 0, 0),
            LeftToe = new(30, 0, 0),
            Stretch = .08f
        };
        // Comes from crouch, so it has the lean of the take-off and the feet of the stance, but
        // sinks deeper: -.120 against -.105.
        Pose land = crouch with
        {
            Hips = new(0, -.120f, .01f),
            Right = new(76, -14, .95f),
            Left = new(78, -14, .95f),
            Stretch = -.13f
        };
        // Gathers until .24, is in the air from .34 to .68 and lands at .75. At .98 the hips come
        // up a little above the stance before the figure settles.
        return Clip.Make("jump0", false,
        [
            new(0, stand), new(.18f, crouch), new(.24f, crouch with { Hips = new(0, -.112f, -.01f) }),
                new(.34f, rise, Flow.Pass), new(.52f, top, Flow.Pass),
            new(.68f, fall, Flow.Pass), new(.75f, land, Flow.Strike),
                new(.83f, land with { Hips = new(0, -.105f, .01f), Stretch = -.06f }),
            new(.98f, stand with { Hips = new(0, .008f, 0), Stretch = .03f, Chest = new(-5, 0, 0) }), new(1.15f, stand),
        ]);
    }

    /// <summary>With all that is held pointing up, so that it keeps clear of whoever stands beside the figure.</summary>
    public static Pose Upright(Pose stand) => stand with { RightItem = new(50, 82, 0), LeftItem = stand.LeftItem with { Y = Max(stand.LeftItem.Y, 80) } };

    /// <summary>
    /// The poses made here set RightItem themselves but take LeftItem from stand. So the left value
    /// of Upright acts through the whole clip, its right value only in the first and last key.
    /// </summary>
    public static Clip Victory(Pose stand)
    {
        Pose crouch = stand with
        {
            Hips = new(0, -.095f, 0),
            HipTurn = new(14, 12, 0),
            Chest = new(20, 10, 0),
            Look = new(-16, 0, 0),
            Right = new(40, -60, .7f),
            RightItem = new(20, 72, 0),
            Left = new(30, -50, .6f),
            Stretch = -.10f
        };
        Pose leap = stand with
        {
            Hips = new(0, .190f, 0),
            HipTurn = new(-4, -8, 6),
            Chest = new(-12, -8, 6),
            Look = new(-38, 0, 6),
            Right = new(66, 66, 1),
            RightItem = new(60, 84, 0),
            Left = new(80, 40, .95f),
            RightFoot = new(.01f, .24f, -.09f),
            RightToe = new(70, 10, 0),
            LeftFoot = new(-.01f, .17f, .02f),
            LeftToe = new(30, 0, 0),
            Stretch = .10f,
        };
        Pose pose = stand with
        {
            Hips = new(-.014f, -.006f, 0),
            HipTurn = new(0, -10, 6),
            Chest = new(-8, -6, -10),
            Look = new(-34, 4, 10),
            Right = new(68, 58, .98f),
            RightItem = new(60, 84, 0),
            Left = new(70, -36, .62f),
            LeftItem = stand.LeftItem,
            RightFoot = new(.03f, 0, -.02f)
        };
        Pose bounce = pose with
        {
            Hips = new(-.010f, -.040f, 0),
            Chest = new(2, -6, -8),
            Right = new(62, 34, .82f),
            RightItem = new(60, 82, 0),
            Stretch = -.07f
        };
        // Crouch serves twice: for the take-off at .20 and, with the right arm up, for the landing
        // at .56. Then pose and bounce alternate, and the equal keys at 1.64 and 2.0 hold the last
        // cheer.
        return Clip.Make("cheer0", false,
        [
            new(0, stand), new(.20f, crouch, Flow.Rest, Face.Joy), new(.40f, leap, Flow.Rest, Face.Joy),
            new(.56f, crouch with { Right = new(50, 30, .8f), RightItem = new(40, 80, 0) }, Flow.Strike, Face.Joy),
                new(.76f, pose, Flow.Rest, Face.Joy),
            new(1.0f, bounce, Flow.Rest, Face.Joy), new(1.2f, pose, Flow.Rest, Face.Joy), new(1.44f, bounce, Flow.Rest, Face.Joy),
            new(1.64f, pose, Flow.Rest, Face.Joy), new(2.0f, pose, Flow.Rest, Face.Joy), new(2.3f, stand),
        ]);
    }
}
