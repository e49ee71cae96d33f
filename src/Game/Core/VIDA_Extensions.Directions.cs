/*
 * Turns a unit's direction into a grid step, a world vector and a rotation, each worked out from
 * the one before, and tests whether one rectangle lies within another, shared edges included.
 */
namespace VIDA;

/// <summary>Directions on the map: x to the right, y forward.</summary>
public static partial class VIDA_Extensions
{
    public static IntVector2 ToOffset(this EUnitDirection direction) => direction switch
    {
        EUnitDirection.PositiveX => new(1, 0),
        EUnitDirection.PositiveY => new(0, 1),
        EUnitDirection.NegativeY => new(0, -1),
        _ => new(-1, 0),
    };

    public static Vector3 ToVector(this EUnitDirection direction)
    {
        // The map's y becomes the world's z: PositiveY steps (0, 1) and gives (0, 0, 1).
        var step = direction.ToOffset();
        return new(step.x, 0, step.y);
    }

    /// <summary>
    /// Relies on the numeric order of the enumeration. Values outside the range give no turn,
    /// though ToOffset maps them to (-1, 0).
    /// </summary>
    public static Quaternion ToRotation(this EUnitDirection direction) =>
        direction is >= EUnitDirection.PositiveX and <= EUnitDirection.NegativeY ? Angles.Look(direction.ToVector()) : Quaternion.Identity;

    public static bool Contains(this Rect rect, Rect other) =>
        rect.YMin <= other.YMin && rect.YMax >= other.YMax && rect.XMin <= other.XMin && rect.XMax >= other.XMax;
}
