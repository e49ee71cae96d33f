/*
 * Describes an upright box by its centre and full size, and derives corners, unions and hit tests
 * from these two.
 */
namespace Engine;

/// <summary>A box that contains something.</summary>
[Serializable]
public record struct Bounds(Vector3 Center, Vector3 Size)
{
    public readonly Vector3 Min => Center - Size / 2;
    public readonly Vector3 Max => Center + Size / 2;

    public static Bounds Between(Vector3 min, Vector3 max) => new((min + max) / 2, max - min);

    public static Bounds Around(ReadOnlySpan<Vector3> points)
    {
        // No points give a box without size at the origin, and With would still stretch to it.
        if (points.IsEmpty) return default;
        Vector3 min = points[0], max = points[0];
        foreach (var p in points) (min, max) = (Vector3.Min(min, p), Vector3.Max(max, p));
        return Between(min, max);
    }

    public readonly bool Contains(Vector3 p) => Vector3.Clamp(p, Min, Max) == p;

    public readonly bool Touches(Bounds other)
    {
        // Twice the distance of the centres, less both full sizes: 3 apart with sizes 2 and 4
        // gives 6 - 2 - 4 = 0, which still touches.
        var gap = Vector3.Abs(Center - other.Center) * 2 - Size - other.Size;
        return gap.X <= 0 && gap.Y <= 0 && gap.Z <= 0;
    }

    public readonly Bounds With(Bounds other) => Between(Vector3.Min(Min, other.Min), Vector3.Max(Max, other.Max));

    /// <summary>The box around this one after a move or turn.</summary>
    public readonly Bounds Moved(in Matrix4x4 m)
    {
        // Signs are dropped so that turned edges add up: a quarter turn about z makes (4, 2, 1)
        // into (2, 4, 1).
        var size = Vector3.Abs(new(m.M11, m.M12, m.M13)) * Size.X + Vector3.Abs(new(m.M21, m.M22, m.M23)) * Size.Y +
                   Vector3.Abs(new(m.M31, m.M32, m.M33)) * Size.Z;
        return new(Vector3.Transform(Center, m), size);
    }
}
