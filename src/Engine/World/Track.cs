namespace Engine;

/// <summary>
/// One value of one object over time. Each layer has kinds of its own: bones here, alpha and colour on canvases. Keys hold
/// as many numbers as the value is wide; between them lies a straight line.
/// </summary>
public abstract class Track
{
    /// <summary>No value has more numbers than this.</summary>
    public const int Widest = 4;

    /// <summary>Names of children from the root to the object, with slashes; "" is the root itself.</summary>
    public string Path { get; set; } = "";

    public float[] Times { get; set; } = [];

    /// <summary>The numbers of the first key, then those of the second, and so on.</summary>
    public float[] Values { get; set; } = [];

    public abstract int Width { get; }

    public virtual void Evaluate(float time, Span<float> into)
    {
        int next = Array.BinarySearch(Times, time);
        if (next < 0) next = ~next;
        int last = Math.Clamp(next - 1, 0, Times.Length - 1);
        next = Math.Min(next, Times.Length - 1);
        float span = Times[next] - Times[last], t = span > 0 ? (time - Times[last]) / span : 0;
        for (int i = 0; i < Width; i++)
        {
            float from = Values[last * Width + i];
            into[i] = from + (Values[next * Width + i] - from) * t;
        }
    }

    /// <summary>Sets the value on its object. Mixed values of several clips come the same way.</summary>
    public abstract void Write(GameObject target, ReadOnlySpan<float> value);

    /// <summary>Adds a share of a value to a sum, from which <see cref="Write"/> gets the middle of several clips.</summary>
    public virtual void Mix(Span<float> sum, ReadOnlySpan<float> value, float weight)
    {
        for (int i = 0; i < value.Length; i++) sum[i] += value[i] * weight;
    }
}

public sealed class PositionTrack : Track
{
    public override int Width => 3;

    public override void Write(GameObject target, ReadOnlySpan<float> value) =>
        target.Transform.LocalPosition = new(value[0], value[1], value[2]);
}

public sealed class RotationTrack : Track
{
    public override int Width => 4;

    public override void Write(GameObject target, ReadOnlySpan<float> value) =>
        target.Transform.LocalRotation = Quaternion.Normalize(new(value[0], value[1], value[2], value[3]));

    // A rotation and its negative turn alike, but their sum doesn't turn at all.
    public override void Mix(Span<float> sum, ReadOnlySpan<float> value, float weight)
    {
        float same = sum[0] * value[0] + sum[1] * value[1] + sum[2] * value[2] + sum[3] * value[3];
        base.Mix(sum, value, same < 0 ? -weight : weight);
    }
}

public sealed class ScaleTrack : Track
{
    public override int Width => 3;

    public override void Write(GameObject target, ReadOnlySpan<float> value) =>
        target.Transform.LocalScale = new(value[0], value[1], value[2]);
}
