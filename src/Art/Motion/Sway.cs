using Art.Figures;
using static Art.Figures.Skeleton;

namespace Art.Motion;

/// <summary>
/// Lets cloth and long hair trail behind: a weight on a spring hangs at the end of each of the two bones.
/// It is worked out once and kept in the clip.
/// </summary>
internal static class Sway
{
    private const float Spring = 90, Drag = 9, Gravity = 5;

    public static Stance[] Add(Stance[] frames, bool loops, float wind)
    {
        var result = frames.Select(f => f with { Turns = [.. f.Turns] }).ToArray();
        foreach (int bone in new[] { Cloth, Tail })
        {
            Vector3 rest = Bones[bone].To - Bones[bone].From, weight = default, speed = default;
            // A looped clip is run through three times, so that its end meets its start.
            for (int i = 0; i < frames.Length * (loops ? 3 : 1); i++)
            {
                var (pivot, turn) = Hook(frames[i % frames.Length], bone);
                Vector3 home = pivot + Vector3.Transform(rest, turn);
                if (i == 0) weight = home;
                for (int step = 0; step < 4; step++)
                {
                    speed += ((home - weight) * Spring - speed * Drag + V(0, -Gravity, -wind)) / (Clip.Rate * 4);
                    weight += speed / (Clip.Rate * 4);
                }
                if (bone == Cloth) weight = BehindLegs(frames[i % frames.Length], weight);
                Vector3 hang = Vector3.Transform(weight - pivot, Quaternion.Inverse(turn));
                if (bone == Tail) hang.Z = Min(hang.Z, rest.Z * .8f);
                hang = Vector3.Normalize(hang);
                result[i % frames.Length].Turns[bone] = Arc(Vector3.Normalize(rest), hang);
            }
        }
        return result;
    }

    /// <summary>A bent chest would otherwise swing the cape's end through the legs.</summary>
    private static Vector3 BehindLegs(Stance frame, Vector3 weight)
    {
        var (hips, turn) = Hook(frame, Pelvis);
        turn = Quaternion.Concatenate(frame.Turns[Pelvis], turn);
        Vector3 seen = Vector3.Transform(weight - hips, Quaternion.Inverse(turn));
        return hips + Vector3.Transform(seen with { Z = Min(seen.Z, -.165f) }, turn);
    }

    private static Quaternion Arc(Vector3 from, Vector3 to) =>
        Quaternion.Normalize(new(Vector3.Cross(from, to), 1 + Vector3.Dot(from, to)));

    private static (Vector3 Place, Quaternion Turn) Hook(Stance frame, int bone)
    {
        int parent = Bones[bone].Parent;
        if (parent < 0) return (Bones[bone].From + frame.Hips, frame.Turns[bone]);
        var (place, turn) = Hook(frame, parent);
        Vector3 joint = place + Vector3.Transform(Bones[bone].From - Bones[parent].From, turn);
        return (joint, bone is Cloth or Tail ? turn : Quaternion.Concatenate(frame.Turns[bone], turn));
    }
}
