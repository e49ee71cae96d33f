namespace Engine;

/// <summary>The space that a camera sees, as six planes that look inwards.</summary>
internal readonly struct Frustum
{
    private readonly Plane left, right, lower, upper, near, far;

    public Frustum(in Matrix4x4 m)
    {
        Vector4 x = new(m.M11, m.M21, m.M31, m.M41), y = new(m.M12, m.M22, m.M32, m.M42);
        Vector4 z = new(m.M13, m.M23, m.M33, m.M43), w = new(m.M14, m.M24, m.M34, m.M44);
        left = new(w + x);
        right = new(w - x);
        lower = new(w + y);
        upper = new(w - y);
        near = new(w + z);
        far = new(w - z);
    }

    /// <summary>False only if no corner of the box can be seen.</summary>
    public bool Sees(in Bounds box) =>
        Touches(left, box) && Touches(right, box) && Touches(lower, box) && Touches(upper, box) && Touches(near, box) && Touches(far, box);

    private static bool Touches(in Plane plane, in Bounds box) =>
        Plane.DotCoordinate(plane, box.Center) + Vector3.Dot(Vector3.Abs(plane.Normal), box.Size) / 2 >= 0;
}
