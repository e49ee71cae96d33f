namespace VIDA;

/// <summary>Lays what happens on the screen onto the ground.</summary>
internal static class GroundAxes
{
    /// <summary>A push of the screen as a direction on the ground (x, z), seen along two axes of a camera.</summary>
    public static Vector2 Of(Vector3 right, Vector3 forward, Vector2 push) => Flat(right) * push.X + Flat(forward) * push.Y;

    /// <summary>Where a point goes that lies on the ground while the picture is dragged.</summary>
    public static Vector3 Drag(Camera camera, Vector3 point, Vector3 right, Vector3 forward, Vector2 push)
    {
        var (x, y) = (Flat(right), Flat(forward));
        var cell = camera.ToScreen(point + new Vector3(x.X + y.X, 0, x.Y + y.Y)) - camera.ToScreen(point);
        if (cell.X == 0 || cell.Y == 0) return point;
        var moved = x * (push.X / Math.Abs(cell.X)) + y * (push.Y / Math.Abs(cell.Y));
        return point - new Vector3(moved.X, 0, moved.Y);
    }

    private static Vector2 Flat(Vector3 axis)
    {
        var flat = new Vector2(axis.X, axis.Z);
        return flat == default ? default : Vector2.Normalize(flat);
    }
}
