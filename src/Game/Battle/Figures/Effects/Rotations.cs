/*
 * Holds the vector and quaternion arithmetic with which YuremonoInstance measures angles, turns
 * bones toward their tails and passes on shares of a push.
 */
namespace VIDA;

/// <summary>Turns between directions. Angles in degrees.</summary>
internal static class Rotations
{
    public static float AngleBetween(Vector3 a, Vector3 b)
    {
        float lengths = a.Length() * b.Length();
        // Rounding can carry the quotient past 1, for which Acos gives NaN.
        return lengths == 0 ? 0 : MathF.Acos(Math.Clamp(Vector3.Dot(a, b) / lengths, -1, 1)) * 180 / MathF.PI;
    }

    /// <summary>The shortest turn from one direction to another.</summary>
    public static Quaternion Between(Vector3 from, Vector3 to)
    {
        if (from == default || to == default) return Quaternion.Identity;
        (from, to) = (Vector3.Normalize(from), Vector3.Normalize(to));
        float dot = Vector3.Dot(from, to);
        // At 90 degrees the cross product's length and 1 + dot are both 1, which normalized is a
        // quarter turn.
        if (dot > -0.99999f) return Quaternion.Normalize(new(Vector3.Cross(from, to), 1 + dot));
        // Opposite directions give no axis of their own, so one perpendicular to the first is
        // made.
        var side = Vector3.Cross(from, Math.Abs(from.X) < 0.9f ? Vector3.UnitX : Vector3.UnitY);
        return Quaternion.CreateFromAxisAngle(Vector3.Normalize(side), MathF.PI);
    }

    /// <summary>A share of a turn about the same axis.</summary>
    public static Quaternion Part(Quaternion turn, float ratio)
    {
        var axis = new Vector3(turn.X, turn.Y, turn.Z);
        float length = axis.Length();
        // A quarter turn with ratio 0.5: Atan2 gives 45 degrees, doubled 90, and the share is 45.
        return length < 1e-6f ? Quaternion.Identity : Quaternion.CreateFromAxisAngle(axis / length, 2 * MathF.Atan2(length, turn.W) * ratio);
    }
}
