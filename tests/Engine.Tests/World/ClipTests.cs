/*
 * Tests how clips pose a tree of objects, both by direct sampling and through ClipPlayer, which
 * blends its states by weight and plays them over frames. Player puts clips on the small tree from
 * Body, Move makes a clip that shifts one part along x within a second, and X reads that part's
 * place back. Calls in a clip reach Listener, which notes them in Probe.Seen. Where frames are
 * run, the counts fit steps of 0.1 s, with time 0 in the first frame.
 */
namespace Engine.Tests;

public class ClipTests : EngineTest
{
    [Fact]
    public void A_clip_moves_children_by_name_also_on_objects_made_just_now()
    {
        var clip = Move("Arm/Hand", 0, 10);
        // The second round uses the same clip on a new body, so nothing found on the first, by
        // then destroyed, may be used again.
        for (int i = 0; i < 2; i++)
        {
            var body = Body();
            clip.Sample(body, 0.25f);
            Assert.Equal(2.5f, X(body, "Arm/Hand"), 4);
            Assert.Equal(0, X(body, "Arm"));
            Objects.DestroyNow(body);
        }
        // A path that isn't there is passed over without an exception.
        clip.Sample(new GameObject("without arms"), 0.5f);
    }

    [Fact]
    public void States_count_by_weight_and_only_where_they_have_a_say()
    {
        var player = Player(("a", Move("Arm", 0, 10)), ("b", Both()), ("off", Move("Arm", 100, 100)));
        Put("a", 0.5f, 1);
        Put("b", 1, 3);
        player["off"]!.Weight = 9;
        player.GameObject.Transform.Find("Leg")!.LocalPosition = new(7, 0, 0);

        player.Sample();

        // "a" gives 5 at half time with weight 1 and "b" gives 20 at its end with weight 3: 65 / 4
        // = 16.25. "off" weighs 9 but isn't enabled, so it counts for nothing.
        Assert.Equal((5 + 3 * 20) / 4f, X(player.GameObject, "Arm"), 4);
        // "b" alone has a track for the hand, so the sum is divided by its weight only: 40 and not
        // 30.
        Assert.Equal(40, X(player.GameObject, "Arm/Hand"), 4);
        Assert.Equal(7, X(player.GameObject, "Leg")); // no clip has it

        void Put(string name, float time, float weight) =>
            (player[name]!.Time, player[name]!.Weight, player[name]!.Enabled) = (time, weight, true);

        static AnimationClip Both()
        {
            var clip = Move("Arm", 0, 20);
            clip.Tracks = [.. clip.Tracks, .. Move("Arm/Hand", 0, 40).Tracks];
            return clip;
        }
    }

    [Fact]
    public void Rotations_take_the_short_way_whatever_their_sign()
    {
        var turn = Angles.Euler(0, 40, 0);
        // A quaternion and its negative are the same rotation. Added as they stand these two would
        // nearly cancel out, so one must be flipped to reach 50, midway between 40 and 60.
        var player = Player(("a", Turn(turn)), ("b", Turn(Quaternion.Negate(Angles.Euler(0, 60, 0)))));
        foreach (var state in player) (state.Weight, state.Enabled) = (1, true);

        player.Sample();

        Assert.Equal(50, player.Transform.Find("Arm")!.LocalEulerAngles.Y, 2);

        static AnimationClip Turn(Quaternion q) => new()
        {
            Length = 1,
            Tracks = [new RotationTrack { Path = "Arm", Times = [0], Values = [q.X, q.Y, q.Z, q.W] }],
        };
    }

    [Theory]
    [InlineData(WrapMode.Once, 1, 10)]
    [InlineData(WrapMode.Loop, 1, 10)] // the very end is the last pose, never the first
    [InlineData(WrapMode.Loop, 1.25f, 2.5f)]
    [InlineData(WrapMode.Once, 1.25f, 10)]
    public void Sampling_keeps_times_as_written(WrapMode wrap, float time, float x)
    {
        var player = Player(("a", Move("Arm", 0, 10)));
        var state = player["a"]!;
        (state.Wrap, state.Time, state.Weight, state.Enabled) = (wrap, time, 1, true);
        player.Sample();
        // At 1.25 a loop takes the pose of 0.25, which is 2.5, while Once holds the last pose, 10.
        // In both cases state.Time still reads 1.25 afterwards.
        Assert.Equal(x, X(player.GameObject, "Arm"), 4);
        Assert.Equal(time, state.Time);
    }

    [Fact]
    public void Playing_begins_anew_with_every_activation_and_ends_by_itself()
    {
        var player = Player();
        player.GameObject.Active = false;
        // Set while the object is inactive, so that activation starts the clip without a call to
        // Play.
        player.Clip = Move("Arm", 5, 10);
        for (int i = 0; i < 2; i++)
        {
            player.GameObject.Active = true;
            Assert.True(player.IsPlaying);
            Frame();
            Assert.Equal(5, X(player.GameObject, "Arm"), 4);
            // The frame before showed time 0; nine more reach 0.9 of the 1 s, and the next two
            // pass the end.
            Frame(9);
            Assert.True(player.IsPlaying);
            Frame(2);
            Assert.False(player.IsPlaying);
            Assert.Equal(10, X(player.GameObject, "Arm"), 4);
            player.GameObject.Active = false;
        }
    }

    [Fact]
    public void Writing_the_end_ends_what_plays()
    {
        var player = Player(("a", Move("Arm", 0, 10)));
        player.Play("a");
        Frame(2);
        // The next frame must still set the last pose, 10, before the player stops.
        player["a"]!.NormalizedTime = 1;
        Frame();
        Assert.False(player.IsPlaying);
        Assert.Equal(10, X(player.GameObject, "Arm"), 4);
    }

    [Theory]
    [InlineData(WrapMode.Once, "first", "last")]
    [InlineData(WrapMode.Loop, "first", "last", "first", "last")]
    public void Clips_call_methods_once_in_each_round(WrapMode wrap, params string[] expected)
    {
        var clip = Move("Arm", 0, 10);
        clip.Wrap = wrap;
        // Twenty frames cover the times 0 to 1.9, so 0.85 is passed between two frames, once in
        // each of two rounds; Once ends after the first round.
        clip.Calls = [new() { Time = 0, Method = "Note", Argument = "first" }, new() { Time = 0.85f, Method = "Note", Argument = "last" }];
        var player = Player(("a", clip));
        player.GameObject.Add<Listener>();
        player.Play("a");
        Frame(20);
        Assert.Equal(expected, Seen);
    }

    [Fact]
    public void Copies_keep_their_clips_but_not_each_others_times()
    {
        var player = Player(("a", Move("Arm", 0, 10)));
        var copy = Objects.Copy(player);
        // Each player has states of its own, while the clip behind them is shared.
        player["a"]!.Time = 0.5f;
        Assert.Equal(0, copy["a"]!.Time);
        Assert.Same(player["a"]!.Clip, copy["a"]!.Clip);
    }

    /// <summary>
    /// The path must exist below body, otherwise the null from Find throws here.
    /// </summary>
    private static float X(GameObject body, string path) => body.Transform.Find(path)!.LocalPosition.X;

    /// <summary>
    /// Values holds x, y and z for each time, so Move("Arm", 0, 10) puts the arm at x = 2.5 after
    /// 0.25 s.
    /// </summary>
    private static AnimationClip Move(string path, float from, float to) => new()
    {
        Name = "move",
        Length = 1,
        Tracks = [new PositionTrack { Path = path, Times = [0, 1], Values = [from, 0, 0, to, 0, 0] }],
    };

    private static GameObject Body()
    {
        var body = new GameObject("Body");
        GameObject arm = new("Arm"), hand = new("Hand"), leg = new("Leg");
        arm.Transform.SetParent(body.Transform);
        hand.Transform.SetParent(arm.Transform);
        leg.Transform.SetParent(body.Transform);
        return body;
    }

    /// <summary>
    /// Adding a clip gives it a state under that name but doesn't start it; tests call Play or set
    /// Enabled themselves.
    /// </summary>
    private static ClipPlayer Player(params (string Name, AnimationClip Clip)[] clips)
    {
        var player = Body().Add<ClipPlayer>();
        foreach (var (name, clip) in clips) player.Add(clip, name);
        return player;
    }

    public sealed class Listener : Component
    {
        /// <summary>
        /// Clips find this method by the text "Note", so the two must be renamed together.
        /// </summary>
        public void Note(string text) => Probe.Seen.Add(text);
    }
}
