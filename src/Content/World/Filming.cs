namespace Content.World;

/// <summary>Clips that lead a camera. They last a second and are stretched to the clip that they film.</summary>
internal static class Filming
{
    /// <param name="pose">Where the camera is at a time, seen from whoever is filmed. Cameras of clips look back over their shoulder.</param>
    public static byte[] Clip(int steps, Func<float, (Vector3 Place, Quaternion Turn)> pose, WrapMode wrap = WrapMode.Once)
    {
        float[] times = [.. Enumerable.Range(0, steps + 1).Select(i => (float)i / steps)];
        var poses = Array.ConvertAll(times, time => pose(time));
        return ClipFile.Write(new AnimationClip
        {
            Length = 1,
            Wrap = wrap,
            Tracks =
            [
                new PositionTrack { Path = "Camera001", Times = times, Values = [.. poses.SelectMany(static p => new[] { p.Place.X, p.Place.Y, p.Place.Z })] },
                new RotationTrack { Path = "Camera001", Times = times, Values = [.. poses.SelectMany(static p => new[] { p.Turn.X, p.Turn.Y, p.Turn.Z, p.Turn.W })] },
            ],
        });
    }
}
