namespace Content.Kit;

/// <summary>
/// How windows come and go. Code waits for the names of states: a window that lacks the one its owner asks for hangs without an
/// error.
/// </summary>
public static class Motions
{
    private const float In = 0.18f, Out = 0.12f;
    private const string Sound = nameof(SoundTrigger.PlaySE); // heard where a trigger stands beside the motion, as in windows

    private static readonly SoundSettings Sounds = new();

    /// <summary>The motion that a window's own component waits for.</summary>
    public static MotionGraph Window(Component owner) => owner switch
    {
        WindowController { StateInt.Length: > 0 } w => ByNumber(w.StateInt),
        WindowController w => ByFlag(w.StateBool, !w.InvertState),
        UIWindow => Dialog(),
        _ => throw new ArgumentException($"Nobody knows how a {owner.GetType().Name} opens: choose its motion by hand."),
    };

    /// <summary>For a window that a number opens (1) and closes (0); it waits for "opened" and "closed".</summary>
    public static MotionGraph ByNumber(string parameter = "st", string frame = "Frame") => Rest(frame)
        .Go("opening", parameter, 1, from: "closed").Go("closing", parameter, 0, from: "opened").Joined();

    /// <summary>For a window that a flag opens or, when it is called "close", closes.</summary>
    public static MotionGraph ByFlag(string parameter, bool opens, string frame = "Frame") => Rest(frame)
        .Go("opening", parameter, opens, from: "closed").Go("closing", parameter, !opens, from: "opened").Joined();

    /// <summary>For a dialog: it opens by itself and closes by the flag "close".</summary>
    public static MotionGraph Dialog(string frame = "Frame") => new MotionGraph()
        .State("opening", Opening(frame)).State("loop|opened", Shown(frame))
        .State("closing", Closing(frame)).State("close|closed", Hidden())
        .Go("closing", "close", true, from: "opened").Go("opening", "close", false, from: "closed").Joined();

    /// <summary>For what has just been won: it drops into its place.</summary>
    public static MotionGraph Landing() => new MotionGraph().State("shown", new MotionClip().Zoom(1.6f, 1, 0.25f));

    /// <summary>For what comes out of nothing whenever it is shown.</summary>
    public static MotionGraph Appearing(float seconds = 0.15f) => new MotionGraph().State("shown", new MotionClip().Fade(0, 1, seconds));

    /// <summary>For rays behind something: they turn slowly, without end.</summary>
    public static MotionGraph Turning() => new MotionGraph().State("turning", new MotionClip().Turn(0, 360, 40), loop: true);

    /// <summary>For what appears by itself and fades away once it is told to.</summary>
    public static MotionGraph Passing() => new MotionGraph()
        .State("shown", new MotionClip().Fade(1, 1, 0)).State("gone", new MotionClip().Fade(1, 0, 0.35f)).Go("gone", "done", true, from: "shown");

    /// <summary>For what several flags change at once: each shows an object, or hides it.</summary>
    public static MotionGraph Flags(params (string Flag, string Path, bool Shows)[] parts)
    {
        var graph = new MotionGraph();
        for (int on = 0; on < 1 << parts.Length; on++)
        {
            var pose = new MotionClip();
            for (int i = 0; i < parts.Length; i++) pose.Show(IsOn(on, i) == parts[i].Shows, parts[i].Path);
            graph.State($"{on}", pose);
        }
        for (int on = 0; on < 1 << parts.Length; on++)
            for (int i = 0; i < parts.Length; i++) graph.Go($"{on ^ 1 << i}", parts[i].Flag, !IsOn(on, i), from: $"{on}");
        return graph;

        static bool IsOn(int flags, int i) => (flags >> i & 1) != 0;
    }

    private static MotionGraph Rest(string frame) => new MotionGraph()
        .State("closed|close", Hidden()).State("opening", Opening(frame))
        .State("opened|loop", Shown(frame)).State("closing", Closing(frame));

    private static MotionGraph Joined(this MotionGraph graph) => graph.Then("opening", "opened").Then("closing", "closed");

    private static MotionClip Hidden() => new MotionClip().Fade(0, 0, 0);
    private static MotionClip Shown(string frame) => new MotionClip().Fade(1, 1, 0).Zoom(1, 1, 0, path: frame);
    private static MotionClip Opening(string frame) => new MotionClip().Fade(0, 1, In).Zoom(0.92f, 1, In, path: frame).Call(Sound, 0, Sounds.WindowPop);
    private static MotionClip Closing(string frame) => new MotionClip().Fade(1, 0, Out).Zoom(1, 0.96f, Out, path: frame).Call(Sound, 0, Sounds.WindowClose);
}
