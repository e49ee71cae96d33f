namespace Engine;

/// <summary>Rotations in degrees.</summary>
public static class Angles
{
    private const float Degrees = 180 / MathF.PI;

    /// <summary>Turns about z, then x, then y.</summary>
    public static Quaternion Euler(float x, float y, float z) =>
        Quaternion.CreateFromYawPitchRoll(y / Degrees, x / Degrees, z / Degrees);

    public static Quaternion Euler(Vector3 angles) => Euler(angles.X, angles.Y, angles.Z);

    /// <summary>The Euler angles of a rotation, each from 0 to 360.</summary>
    public static Vector3 OfRotation(Quaternion q)
    {
        float pitch = 2 * (q.W * q.X - q.Y * q.Z);
        float yaw, roll;
        if (MathF.Abs(pitch) > 0.99999f)
        {
            // Looking straight up or down, yaw and roll turn about the same axis: give it all to yaw.
            yaw = MathF.Atan2(2 * (q.W * q.Y - q.X * q.Z), 1 - 2 * (q.Y * q.Y + q.Z * q.Z));
            roll = 0;
        }
        else
        {
            yaw = MathF.Atan2(2 * (q.X * q.Z + q.W * q.Y), 1 - 2 * (q.X * q.X + q.Y * q.Y));
            roll = MathF.Atan2(2 * (q.X * q.Y + q.W * q.Z), 1 - 2 * (q.X * q.X + q.Z * q.Z));
        }
        return new(Positive(MathF.Asin(Math.Clamp(pitch, -1, 1))), Positive(yaw), Positive(roll));

        static float Positive(float radians)
        {
            float angle = radians * Degrees;
            return angle < 0 ? angle + 360 : angle;
        }
    }

    /// <summary>The rotation that looks along a direction, with the head up.</summary>
    public static Quaternion Look(Vector3 forward) => Look(forward, Vector3.UnitY);

    public static Quaternion Look(Vector3 forward, Vector3 up)
    {
        if (forward.LengthSquared() < 1e-12f) return Quaternion.Identity;
        var z = Vector3.Normalize(forward);
        var x = Vector3.Cross(up, z);
        x = x.LengthSquared() < 1e-12f ? Vector3.Cross(Vector3.UnitZ, z) : x;
        x = x.LengthSquared() < 1e-12f ? Vector3.UnitX : Vector3.Normalize(x);
        var y = Vector3.Cross(z, x);
        return Quaternion.CreateFromRotationMatrix(new Matrix4x4(
            x.X, x.Y, x.Z, 0,
            y.X, y.Y, y.Z, 0,
            z.X, z.Y, z.Z, 0,
            0, 0, 0, 1));
    }

    /// <summary>Turns from one rotation toward another by at most so many degrees.</summary>
    public static Quaternion Toward(Quaternion from, Quaternion to, float most)
    {
        float angle = Between(from, to);
        return angle <= most ? to : Quaternion.Slerp(from, to, most / angle);
    }

    public static float Between(Quaternion a, Quaternion b)
    {
        float dot = MathF.Min(MathF.Abs(Quaternion.Dot(a, b)), 1);
        return dot > 0.999999f ? 0 : MathF.Acos(dot) * 2 * Degrees;
    }
}
