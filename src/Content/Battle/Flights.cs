using Content.World;

namespace Content.Battle;

/// <summary>
/// How the camera flies through great skills: close to the user, who gathers strength, and over to the target when it is hit.
/// It sets out from where it stands still, and ends there.
/// </summary>
internal static class Flights
{
    private const int Steps = 60;

    // Users look along the stage, and are as large as on the map.
    private static readonly Quaternion Back = Angles.Euler(0, -90, 0);
    private static readonly float Scale = new GameSettings.QuestSettings().MapCharacterScale;

    public static readonly Stop Gathering = new(0.1f, 0.85f, 3, -34, 6.2f), Struck = new(0.95f, 0.8f, 5, 6, 6.4f);

    [File("Camera/great_blow.clip")]
    private static byte[] Blow() => Fly((0, Stages.Still), (0.28f, Gathering), (0.4f, Struck), (0.65f, Struck), (1, Stages.Still));

    [File("Camera/great_shot.clip")]
    private static byte[] Shot() => Fly((0, Stages.Still), (0.4f, Gathering), (0.6f, Gathering), (0.9f, Struck), (1, Struck));

    /// <summary>Seen from the target, after a shot.</summary>
    [File("Camera/great_landing.clip")]
    private static byte[] Landing() => Fly((0, Struck.Past(Stages.Apart)), (0.5f, Struck.Past(Stages.Apart)), (1, Stages.Still.Past(Stages.Apart)));

    private static byte[] Fly(params (float Time, Stop Stop)[] stops) => Filming.Clip(Steps, time =>
    {
        int next = Math.Max(Array.FindIndex(stops, stop => stop.Time >= time), 1);
        var (from, to) = (stops[next - 1], stops[next]);
        float passed = (time - from.Time) / (to.Time - from.Time);
        var (place, turn) = Stop.Between(from.Stop, to.Stop, Ease.InOut.At(passed)).Pose;
        return (Vector3.Transform(place, Back) / Scale, Back * turn * GameUtility.Yaw180);
    });

    /// <summary>What the camera looks at, along the stage and above it, from which side, and from how far.</summary>
    internal readonly record struct Stop(float Along, float Height, float Tilt, float Turn, float Distance)
    {
        public (Vector3 Place, Quaternion Turn) Pose
        {
            get
            {
                var turn = Angles.Euler(Tilt, Turn, 0);
                return (new Vector3(Along, Height, 0) - Vector3.Transform(Vector3.UnitZ, turn) * Distance, turn);
            }
        }

        public Stop Past(float along) => this with { Along = Along - along };

        public static Stop Between(Stop a, Stop b, float t) => new(float.Lerp(a.Along, b.Along, t), float.Lerp(a.Height, b.Height, t),
            float.Lerp(a.Tilt, b.Tilt, t), float.Lerp(a.Turn, b.Turn, t), float.Lerp(a.Distance, b.Distance, t));
    }
}
