/*
 * Turns one key pose into bone turns. Solve works from the root outwards on two arrays that its
 * local functions share: where each joint lies, and how each bone is turned against the whole
 * figure. Set fills both for one bone from its parent's entries, so a parent has to be set before
 * its children. Arm and Leg make goals out of aims and foot places, and Limb bends two bones to
 * meet them. Only at the end do the turns become relative to the parent, the form that Stance
 * holds and Sway reads.
 */
using Art.Figures;
using static Art.Figures.Skeleton;

namespace Art.Motion;

/// <summary>One sampled moment: the hips' place and every bone's turn against its parent.</summary>
internal record Stance(Vector3 Hips, Quaternion[] Turns, float Stretch = 0, int Face = 0)
{
    /// <summary>How far each joint lies from its place at rest, for those whose joints move so.</summary>
    public Vector3[]? Shifts { get; init; }

    /// <summary>How high what is ridden floats.</summary>
    public float Lift { get; init; }

    /// <summary>What is drawn long gets thin.</summary>
    public Vector3 Scale => V(1 / Sqrt(1 + Stretch), 1 + Stretch, 1 / Sqrt(1 + Stretch));
}

/// <summary>Finds the bones' turns for a key pose; limbs of two bones bend to reach their goal.</summary>
internal static class Rig
{
    private const float Degree = PI / 180;

    public static Quaternion Turn(Vector3 degrees) => Quaternion.CreateFromYawPitchRoll(degrees.Y * Degree, degrees.X * Degree,
        degrees.Z * Degree);

    /// <summary>
    /// At 0, 0 the aim is straight forward, (0, 0, 1). Outwards 90 gives (1, 0, 0) for side 1 and
    /// (-1, 0, 0) for side -1, so the same degrees mirror themselves. The length is 1.
    /// </summary>
    private static Vector3 Aim(Vector3 aim, int side)
    {
        float out_ = aim.X * Degree, up = aim.Y * Degree;
        return V(Sin(out_) * Cos(up) * side, Sin(up), Cos(out_) * Cos(up));
    }

    /// <summary>The turn that lays one direction on another, with a second direction to settle the twist.</summary>
    private static Quaternion Between(Vector3 from, Vector3 fromSide, Vector3 to, Vector3 toSide)
    {
        return Quaternion.Concatenate(Quaternion.Inverse(Frame(from, fromSide)), Frame(to, toSide));

        static Quaternion Frame(Vector3 along, Vector3 side)
        {
            // Z is what remains of the side direction once its part along Y is gone. The two
            // directions must not be parallel, or the cross product is zero and points nowhere.
            Vector3 y = Vector3.Normalize(along), x = Vector3.Normalize(Vector3.Cross(y, side)), z = Vector3.Cross(x, y);
            return Quaternion.CreateFromRotationMatrix(new(x.X, x.Y, x.Z, 0, y.X, y.Y, y.Z, 0, z.X, z.Y, z.Z, 0, 0, 0, 0, 1));
        }
    }

    public static Stance Solve(Pose pose)
    {
        var place = new Vector3[Bones.Length];
        var turn = new Quaternion[Bones.Length];
        place[Root] = Bones[Root].From + pose.Hips;
        turn[Root] = Quaternion.Identity;

        Set(Pelvis, Turn(pose.HipTurn));
        // The spine takes .45 of the chest's turn and the chest adds the other .55 on top: a lean
        // of 20 degrees is bent as 9 and then 11.
        Set(Spine, Quaternion.Concatenate(Turn(pose.Chest * .45f), turn[Pelvis]));
        Set(Chest, Quaternion.Concatenate(Turn(pose.Chest * .55f), turn[Spine]));
        Quaternion look = Turn(pose.Look);
        Set(Neck, Quaternion.Slerp(turn[Chest], look, .4f));
        Set(Skeleton.Head, look);

        Vector3 right = pose.Right;
        Arm(RightArm, 1, Vector3.Transform(Aim(right, 1), turn[Chest]) * right.Z, pose.RightItem);
        Vector3 left = Vector3.Transform(Aim(pose.Left, -1), turn[Chest]) * pose.Left.Z;
        if (pose.Grasp != 0)
        {
            Vector3 shaft = Vector3.Transform(Aim(pose.RightItem, 1), turn[Chest]);
            Vector3 palm = place[RightHand] + Vector3.Transform(Grip(1).Palm - Bones[RightHand].From, turn[RightHand]);
            // The goal lies .11 along the shaft from the right palm, backwards for a positive
            // Grasp. It is divided by the arm's length because Arm multiplies by it again. The
            // right arm must be solved before this, as its hand is read here.
            Vector3 goal = (palm - shaft * (.11f * Sign(pose.Grasp)) - Joint(LeftArm)) / Reach(LeftArm);
            left = Vector3.Lerp(left, goal, Min(Abs(pose.Grasp), 1));
        }
        Arm(LeftArm, -1, left, pose.LeftItem);

        Leg(RightLeg, pose.RightFoot, pose.RightToe, 1);
        Leg(LeftLeg, pose.LeftFoot, pose.LeftToe, -1);
        Set(Cloth, turn[Chest]);
        Set(Tail, turn[Skeleton.Head]);

        // Taking the parent's turn off again leaves the local one; Sway.Hook joins them back in
        // the same order. Bone 0 has no parent and keeps its own.
        var local = turn.Select((t, i) => i == 0 ? t
            : Quaternion.Normalize(Quaternion.Concatenate(t, Quaternion.Inverse(turn[Bones[i].Parent])))).ToArray();
        return new(pose.Hips, local, pose.Stretch);

        Vector3 Joint(int bone)
        {
            int parent = Bones[bone].Parent;
            return place[parent] + Vector3.Transform(Bones[bone].From - Bones[parent].From, turn[parent]);
        }

        void Set(int bone, Quaternion whole)
        {
            place[bone] = Joint(bone);
            turn[bone] = whole;
        }

        float Reach(int upper) => (Bones[upper].To - Bones[upper].From).Length() + (Bones[upper + 1].To - Bones[upper + 1].From)
            .Length();

        void Arm(int upper, int side, Vector3 reach, Vector3 item)
        {
            Vector3 elbow = V(.60f * side, -.70f, -.40f);
            Limb(upper, reach * Reach(upper), elbow, Vector3.Transform(elbow, turn[Chest]));
            var (_, along, fingers) = Grip(side);
            Vector3 forearm = Vector3.Transform(Bones[upper + 1].To - Bones[upper + 1].From, turn[upper + 1]);
            Vector3 thing = Vector3.Transform(Aim(item, side), turn[Chest]);
            Set(upper + 2, Between(along, fingers, thing, Vector3.Normalize(forearm)
                + Vector3.Transform(V(0, 0, .15f), turn[Chest])));
        }

        void Leg(int upper, Vector3 foot, Vector3 toe, int side)
        {
            // The ankle is reckoned from its place at rest and not from the hips, so sinking hips
            // bend the knee and leave the foot where it was.
            Vector3 ankle = Bones[upper + 2].From + foot, knee = V(.25f * side, 0, 1);
            Quaternion sole = Turn(V(toe.X, toe.Y * side, 0));
            Limb(upper, ankle - Joint(upper), knee, Vector3.Transform(V(0, 0, 1), Turn(V(0, toe.Y * side * .7f, 0)))
                + Vector3.Transform(knee, turn[Pelvis]));
            Set(upper + 2, sole);
        }

        // The law of cosines puts the middle joint; "bend" says to which side it points, at rest and now.
        void Limb(int upper, Vector3 reach, Vector3 restBend, Vector3 bend)
        {
            Vector3 first = Bones[upper].To - Bones[upper].From, second = Bones[upper + 1].To - Bones[upper + 1].From;
            // The limb is kept from folding up or going quite straight: bones of .3 and .3 hold
            // the distance between .03 and .5988. Towards a goal further off it only points.
            float a = first.Length(), b = second.Length(),
                distance = Math.Clamp(reach.Length(), Abs(a - b) + .03f, (a + b) * .998f);
            Vector3 way = Vector3.Normalize(reach);
            bend = Vector3.Normalize(bend - way * Vector3.Dot(bend, way));
            // With both bones .3 and a distance of .48, the joint lies .24 along the way and .18
            // out to the bend, which is again .3 from the start.
            float along = (a * a - b * b + distance * distance) / (2 * distance);
            Vector3 middle = way * along + bend * Sqrt(Max(0, a * a - along * along));
            Set(upper, Between(first, restBend, middle, bend));
            Set(upper + 1, Between(second, restBend, way * distance - middle, bend));
        }
    }
}
