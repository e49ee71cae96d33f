namespace Art.Shape;

/// <summary>
/// Distance functions: how far a point lies outside a body, in metres, negative inside.
/// Every smooth thing in the game is a sum of these few.
/// </summary>
internal static class Solid
{
    public static Vector3 V(float x, float y, float z) => new(x, y, z);

    public static float Ball(Vector3 p, Vector3 centre, float radius) => (p - centre).Length() - radius;

    public static float Egg(Vector3 p, Vector3 centre, Vector3 radii)
    {
        p -= centre;
        float scaled = (p / radii).Length(), slope = (p / (radii * radii)).Length();
        return slope < 1e-6f ? -Min(radii.X, Min(radii.Y, radii.Z)) : scaled * (scaled - 1) / slope;
    }

    /// <summary>A stick with round ends whose thickness changes from one end to the other.</summary>
    public static float Rod(Vector3 p, Vector3 from, Vector3 to, float fromRadius, float toRadius)
    {
        Vector3 axis = to - from;
        float along = Math.Clamp(Vector3.Dot(p - from, axis) / axis.LengthSquared(), 0, 1);
        return (p - from - axis * along).Length() - Blend(fromRadius, toRadius, along);
    }

    /// <summary>A lying ring; wide and deep may differ.</summary>
    public static float Ring(Vector3 p, Vector3 centre, float wide, float deep, float thick)
    {
        p -= centre;
        float flat = Min(1, deep / wide);
        float out_ = new Vector2(p.X, p.Z * wide / deep).Length() - wide;
        return new Vector2(out_ * flat, p.Y).Length() - thick;
    }

    /// <summary>Both bodies, melted together over the given width.</summary>
    public static float Join(float a, float b, float melt)
    {
        float h = Max(melt - Abs(a - b), 0) / melt;
        return Min(a, b) - h * h * melt / 4;
    }

    /// <summary>Only what both bodies share, with a rounded edge.</summary>
    public static float Meet(float a, float b, float round) => -Join(-a, -b, round);

    public static float Blend(float a, float b, float t) => a + (b - a) * t;

    /// <summary>0 before a, 1 after b, a soft step between; a may be the larger one.</summary>
    public static float Step(float a, float b, float x)
    {
        float t = Math.Clamp((x - a) / (b - a), 0, 1);
        return t * t * (3 - 2 * t);
    }

    /// <summary>A fixed random number from 0 to 1 for whole numbers: the same art on every machine.</summary>
    public static float Chance(int a, int b = 0, int c = 0)
    {
        uint h = (uint)a * 374761393u + (uint)b * 668265263u + (uint)c * 2246822519u;
        h = (h ^ (h >> 13)) * 1274126177u;
        return ((h ^ (h >> 16)) & 0xffffff) / 16777216f;
    }
}
