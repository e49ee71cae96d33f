/*
 * Collects timed changes to canvas objects and turns them into an AnimationClip that an Animator
 * can sample. The builders for values go through Change, which appends keys to the one line kept
 * for each kind and path, and end in Last, which stretches the length and drops the cached clip.
 * The next read of Clip builds it again from copies of the stored lines and calls. Changes to the
 * same line must be made in order of time, while different lines may overlap.
 */
namespace Engine;

/// <summary>What a line of a motion clip changes.</summary>
public enum MotionKind
{
    Alpha,
    Color,
    Offset,
    Zoom,
    Turn,
    Active,
}

/// <summary>One value of one object over time.</summary>
[Serializable]
public sealed class MotionLine
{
    public MotionKind Kind;
    public string Path = "";
    public List<float> Times = [];
    /// <summary>
    /// Flat: each time owns as many values as its kind needs, so two Color keys take eight floats,
    /// R, G, B, A and again R, G, B, A.
    /// </summary>
    public List<float> Values = [];
}

/// <summary>A movement of canvas objects, written in code and stored with the screen that it belongs to.</summary>
public sealed class MotionClip : DataAsset
{
    private const int KeysPerChange = 12;

    [Stored] private float length;
    [Stored] private List<MotionLine> lines = [];
    [Stored] private List<ClipCall> calls = [];
    private AnimationClip? built;

    /// <summary>The same as other clips, ready to be played.</summary>
    internal AnimationClip Clip => built ??= new AnimationClip
    {
        Length = length,
        Tracks = [.. lines.Select(static l => MakeTrack(l))],
        Calls = [.. calls],
    };

    public MotionClip Fade(float from, float to, float seconds, Ease ease = Ease.Out, string path = "", float begin = 0) =>
        Change(MotionKind.Alpha, [from], [to], seconds, ease, path, begin);

    public MotionClip Zoom(float from, float to, float seconds, Ease ease = Ease.Out, string path = "", float begin = 0) =>
        Change(MotionKind.Zoom, [from], [to], seconds, ease, path, begin);

    public MotionClip Turn(float from, float to, float seconds, Ease ease = Ease.Linear, string path = "", float begin = 0) =>
        Change(MotionKind.Turn, [from], [to], seconds, ease, path, begin);

    /// <summary>Moves from one distance from the object's place to another.</summary>
    public MotionClip Move(Vector2 from, Vector2 to, float seconds, Ease ease = Ease.Out, string path = "", float begin = 0) =>
        Change(MotionKind.Offset, [from.X, from.Y], [to.X, to.Y], seconds, ease, path, begin);

    public MotionClip Recolor(Color from, Color to, float seconds, Ease ease = Ease.Out, string path = "", float begin = 0) =>
        Change(MotionKind.Color, [from.R, from.G, from.B, from.A], [to.R, to.G, to.B, to.A], seconds, ease, path, begin);

    /// <summary>Switches an object on or off at a moment.</summary>
    public MotionClip Show(bool on, string path, float at = 0) =>
        Change(MotionKind.Active, [on ? 1 : 0], [on ? 1 : 0], 0, Ease.Step, path, at);

    /// <summary>Calls a method of the components beside the animator.</summary>
    public MotionClip Call(string method, float at, string argument = "")
    {
        calls.Add(new ClipCall { Method = method, Time = at, Argument = argument });
        return Last(at);
    }

    /// <summary>Holds the last values until this time.</summary>
    public MotionClip Last(float seconds)
    {
        // Only grows, so 0.5 after 2 leaves 2. The built clip is dropped even then, since a line
        // or call may just have been added.
        length = Math.Max(length, seconds);
        built = null;
        return this;
    }

    private MotionClip Change(MotionKind kind, float[] from, float[] to, float seconds, Ease ease, string path, float begin)
    {
        // The next change is checked against the last key, the end of the one before: after a fade
        // from 0 to 0.5 seconds another may begin at 0.5, but not at 0.4.
        var line = lines.Find(l => l.Kind == kind && l.Path == path);
        if (line is null) lines.Add(line = new MotionLine { Kind = kind, Path = path });
        else if (begin < line.Times[^1]) throw new ArgumentException($"Changes of {kind} of '{path}' must follow each other.");
        // Without a duration a single key holds the end value, and a linear change needs just its
        // two ends. Other eases are baked into 13 keys, because a track receives times and values
        // but no ease.
        int keys = seconds <= 0 ? 0 : ease == Ease.Linear ? 1 : KeysPerChange;
        if (kind == MotionKind.Active && line.Times.Count > 0) Add(begin, line.Values[^1]); // no sliding over
        for (int i = 0; i <= keys; i++)
        {
            float t = keys == 0 ? 1 : (float)i / keys, part = ease.At(t);
            line.Times.Add(begin + seconds * t);
            // With Pop the part rises above 1 on the way, so values overshoot their target before
            // they settle.
            for (int n = 0; n < from.Length; n++) line.Values.Add(from[n] + (to[n] - from[n]) * part);
        }
        return Last(begin + seconds);

        void Add(float time, float value)
        {
            // Repeats the old value just before the switch: off at 0 and on at 1 gives 0 at 0, 0
            // at 0.999 and 1 at 1.
            line.Times.Add(time - 0.001f);
            line.Values.Add(value);
        }
    }

    private static Track MakeTrack(MotionLine line)
    {
        // Kinds not named here become an ActiveTrack, so a new kind needs its own arm.
        Track track = line.Kind switch
        {
            MotionKind.Alpha => new AlphaTrack(),
            MotionKind.Color => new ColorTrack(),
            MotionKind.Offset => new OffsetTrack(),
            MotionKind.Zoom => new ZoomTrack(),
            MotionKind.Turn => new TurnTrack(),
            _ => new ActiveTrack(),
        };
        (track.Path, track.Times, track.Values) = (line.Path, [.. line.Times], [.. line.Values]);
        return track;
    }
}
