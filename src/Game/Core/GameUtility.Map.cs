namespace VIDA;

/// <summary>Places on the battle map: its x and y lie on the world's x and z.</summary>
public static partial class GameUtility
{
    public const float SmallNumber = 0.0001f;

    // Radius of the world's bend, and how far it bends for each unit of distance.
    private static readonly Vector3 _deformRadiusLength = new(100, 0.01f, 0);

    public static readonly Quaternion Yaw180 = Angles.Euler(0, 180, 0);
    public static readonly Quaternion Yaw90 = Angles.Euler(0, 90, 0);
    public static readonly Quaternion Yaw90Inv = Angles.Euler(0, -90, 0);

    public static float InternalToMapHeight(float h) => h * 0.5f;
    public static double InternalToMapHeight(double h) => h * 0.5;
    public static float MapToInternalHeight(float h) => h * 2;
    public static double MapToInternalHeight(double h) => h * 2;

    /// <summary>The ground below or above a place; at height 0 where there is none.</summary>
    public static Vector3 RaycastGround(Vector3 position) => position with { Y = HeightBelow(position.X, position.Z, 1000) };

    public static Vector3 RaycastGround(Vector2 position) => RaycastGround(new Vector3(position.X, 0, position.Y));

    public static float RaycastGround(float x, float z) => HeightBelow(x, z, 1000);

    /// <summary>The height between the four cells around a place.</summary>
    public static float CalcHeight(float x, float y)
    {
        float x0 = MathF.Floor(x - 0.5f) + 0.5f, x1 = MathF.Ceiling(x - 0.5f) + 0.5f;
        float y0 = MathF.Floor(y - 0.5f) + 0.5f, y1 = MathF.Ceiling(y - 0.5f) + 0.5f;
        float near = float.Lerp(HeightBelow(x0, y0, 100), HeightBelow(x1, y0, 100), x - x0);
        float far = float.Lerp(HeightBelow(x0, y1, 100), HeightBelow(x1, y1, 100), x - x0);
        return float.Lerp(near, far, y - y0);
    }

    public static float CalcDistance2D(Vector3 a, Vector3 b) => CalcDistance2D(a - b);

    public static float CalcDistance2D(Vector3 a) => new Vector2(a.X, a.Z).Length();

    /// <summary>Where a place appears on the bent world, which falls away behind a line.</summary>
    public static Vector3 DeformPosition(Vector3 position, float zOffset)
    {
        float radius = _deformRadiusLength.X, angle = (position.Z - zOffset) * _deformRadiusLength.Y;
        return new(position.X, (position.Y + radius) * MathF.Cos(angle) - radius, (position.Y + radius) * MathF.Sin(angle) + zOffset);
    }

    /// <summary>Pushes circles (x, y, radius, weight) apart that cover each other.</summary>
    public static void ApplyAvoidance(Span<Vector4> points, int iteration, float aspectRatio)
    {
        for (int i = 0; i < points.Length; i++) points[i].W = Math.Max(points[i].W, 0.001f);
        float flatten = aspectRatio > 0 ? 1 / aspectRatio : 0;
        Span<Vector2> moves = points.Length <= 64 ? stackalloc Vector2[points.Length] : new Vector2[points.Length];
        while (iteration-- > 0)
        {
            moves.Clear();
            for (int i = 0; i < points.Length; i++)
            {
                for (int j = i + 1; j < points.Length; j++)
                {
                    var push = Push(points[i], points[j], flatten);
                    moves[i] -= push * points[i].W;
                    moves[j] += push * points[j].W;
                }
            }
            for (int i = 0; i < points.Length; i++) points[i] += new Vector4(moves[i], 0, 0);
        }

        static Vector2 Push(Vector4 a, Vector4 b, float flatten)
        {
            var way = new Vector2(b.X - a.X, flatten * (b.Y - a.Y));
            float distance = way.Length(), overlap = a.Z + b.Z - distance;
            return overlap <= 0 || distance == 0 ? default : way * (overlap / (a.W + b.W) / distance);
        }
    }

    /// <summary>A curve that begins again when it has ended.</summary>
    public static float EvaluateCurveLooped(AnimationCurve? curve, float time)
    {
        if (curve is not { Keys.Length: > 1 }) return 0;
        float start = curve.Keys[0].Time, length = curve.Keys[^1].Time - start;
        return length <= 0 ? 0 : curve.Evaluate(start + (time - start) % length);
    }

    private static float HeightBelow(float x, float z, float from) =>
        Physics.Raycast(new Ray(new(x, from, z), -Vector3.UnitY), out var hit) ? hit.Point.Y : 0;
}
