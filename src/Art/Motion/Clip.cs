namespace Art.Motion;

/// <summary>How motion runs through a key.</summary>
internal enum Flow
{
    Rest,      // slow in, slow out: a pose to be read
    Pass,      // straight through without slowing
    Strike,    // arrives at full speed and stops dead
}

internal enum Face { Rest, Blink, Pain, Joy }

internal record struct Key<T>(float Time, T Pose, Flow Flow = Flow.Rest, Face Face = Face.Rest);

/// <summary>Runs through key poses as their flows ask.</summary>
internal sealed class Timeline<T>(Key<T>[] keys, bool loops) where T : IAdditionOperators<T, T, T>, ISubtractionOperators<T, T,
    T>, IMultiplyOperators<T, float, T>
{
    public float Length => keys[^1].Time;

    /// <summary>The moments of which a clip is made.</summary>
    public IEnumerable<float> Moments => Enumerable.Range(0, (int)Round(Length * Clip.Rate) + (loops ? 0 : 1))
        .Select(static i => i / (float)Clip.Rate);

    public T At(float time)
    {
        time = loops ? (time + Length) % Length : Math.Clamp(time, 0, Length);
        int next = Math.Max(1, Array.FindIndex(keys, k => k.Time >= time));
        Key<T> a = keys[next - 1], b = keys[next];
        float span = b.Time - a.Time, t = (time - a.Time) / span;
        T leave = Speed(next - 1, arriving: false) * span, arrive = Speed(next, arriving: true) * span;
        return a.Pose * (1 + t * t * (2 * t - 3)) + leave * (t * (1 - t) * (1 - t)) + b.Pose * (t * t * (3 - 2 * t))
            + arrive * (t * t * (t - 1));
    }

    public Face FaceAt(float time) => keys.Last(k => k.Time <= time + .001f).Face;

    private T Speed(int i, bool arriving)
    {
        Key<T> key = keys[i], before = i > 0 ? keys[i - 1] : keys[^2] with { Time = keys[^2].Time - Length },
            after = i < keys.Length - 1 ? keys[i + 1] : keys[1] with { Time = keys[1].Time + Length };
        return key.Flow switch
        {
            Flow.Pass => (after.Pose - before.Pose) * (1 / (after.Time - before.Time)),
            Flow.Strike when arriving => (key.Pose - before.Pose) * (1.6f / (key.Time - before.Time)),
            _ => key.Pose * 0,
        };
    }
}

/// <summary>A motion, sampled thirty times a second.</summary>
internal record Clip(string Name, bool Loops, Stance[] Frames)
{
    public const int Rate = 30;

    // Hips lead, arms follow, things in the hand come last: this alone takes the puppet out of the figure.
    private const float ArmLag = .022f, ItemLag = .045f;

    /// <param name="wind">How strongly air pushes cloth and hair backwards, for running.</param>
    public static Clip Make(string name, bool loops, Key<Pose>[] keys, float wind = 0)
    {
        var line = new Timeline<Pose>(keys, loops);
        Stance[] frames = [.. line.Moments.Select(time =>
        {
            Pose arms = line.At(time - ArmLag), items = line.At(time - ItemLag);
            var pose = line.At(time) with { Right = arms.Right, Left = arms.Left, RightItem = items.RightItem,
                LeftItem = items.LeftItem, Grasp = arms.Grasp };
            return Rig.Solve(pose) with { Face = (int)line.FaceAt(time) };
        })];
        return new(name, loops, Sway.Add(frames, loops, wind));
    }

    /// <summary>The same on something that floats, rising and sinking once.</summary>
    public Clip Afloat() => this with
    {
        Frames = [.. Frames.Select((frame, i) =>
        {
            float lift = .10f + .016f * Sin(i * 2 * PI / Frames.Length);
            return frame with { Hips = frame.Hips + new Vector3(0, lift, 0), Lift = lift };
        })],
    };
}
