/*
 * Builds a rolling barrel and the looping clip that turns it. The barrel hangs below Roll, and
 * Roll below the root, so the root can be moved without disturbing the spin.
 */
namespace Content.World;

/// <summary>Whole things that fly at others, beside the lights of magic.</summary>
internal static class Missiles
{
    private const float Radius = 0.2f;

    /// <summary>Lies across its way and rolls.</summary>
    [Tree("Effects/rolling_barrel")]
    private static GameObject Barrel()
    {
        var (way, roll, barrel) = (new GameObject("rolling_barrel"), new GameObject("Roll", typeof(ClipPlayer)), Models.Body("CH/BODY/Creatures/barrel"));
        roll.Get<ClipPlayer>()!.Clip = Ref.To<AnimationClip>("Effects/roll");
        roll.Transform.SetParent(way.Transform, keepWorld: false);
        // Tipped by 90 degrees about Z, the barrel has its upright axis along X, the axis about
        // which Roll turns.
        barrel.Transform.SetParent(roll.Transform, keepWorld: false);
        (barrel.Transform.LocalPosition, barrel.Transform.LocalRotation) = (new(Radius, 0, 0), Angles.Euler(0, 0, 90));
        return way;
    }

    [File("Effects/roll.clip")]
    private static byte[] Roll()
    {
        // A full turn ends in the same attitude as it began, so two keys alone would show no
        // motion. Steps of 120 degrees stay below half a turn, which leaves no doubt about the
        // direction.
        var turns = new[] { 0, 120, 240, 360 }.Select(static angle => Angles.Euler(angle, 0, 0));
        return ClipFile.Write(new AnimationClip
        {
            Length = 0.45f, Wrap = WrapMode.Loop,
            Tracks = [new RotationTrack { Times = [0, 0.15f, 0.3f, 0.45f], Values = [.. turns.SelectMany(static q => new[] { q.X, q.Y, q.Z, q.W })] }],
        });
    }
}
