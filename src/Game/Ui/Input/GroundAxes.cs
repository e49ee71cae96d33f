namespace VIDA;

/// <summary>Lays what happens on the screen onto the ground.</summary>
internal static class GroundAxes
{
    /// <summary>A push of the screen as a direction on the ground (x, z), seen along two axes of a camera.</summary>
    public static Vector2 Of(Vector3 right, Vector3 forward, Vector2 push) => Flat(right) * push.X + Flat(forward) * push.Y;

    private static Vector2 Flat(Vector3 axis)
    {
        var flat = new Vector2(axis.X, axis.Z);
        return flat == default ? default : Vector2.Normalize(flat);
    }
}
