namespace Art.Figures;

/// <summary>
/// The common bones. At rest the arms hang slightly spread and every bone's axes are those of the figure:
/// x to its right, y up, z forward. The last two carry what swings: cape and scarf, long hair.
/// </summary>
internal static class Skeleton
{
    public const int Root = 0, Pelvis = 1, Spine = 2, Chest = 3, Neck = 4, Head = 5;
    public const int RightArm = 6, RightHand = 8, LeftArm = 9, LeftHand = 11, RightLeg = 12, LeftLeg = 15, Cloth = 18, Tail = 19;

    public readonly record struct Bone(string Name, int Parent, Vector3 From, Vector3 To);

    public static readonly Bone[] Bones =
    [
        new("Bip001", -1, V(0, .34f, 0), V(0, .38f, 0)),
        new("Bip001 Pelvis", 0, V(0, .34f, 0), V(0, .40f, 0)),
        new("Bip001 Spine", 1, V(0, .40f, 0), V(0, .50f, 0)),
        new("Bip001 Spine1", 2, V(0, .50f, 0), V(0, .60f, 0)),
        new("Bip001 Neck", 3, V(0, .60f, 0), V(0, .67f, 0)),
        new("Bip001 Head", 4, V(0, .67f, 0), V(0, 1.10f, 0)),
        new("Bip001 R UpperArm", 3, V(.100f, .572f, 0), V(.178f, .485f, 0)),
        new("Bip001 R Forearm", 6, V(.178f, .485f, 0), V(.248f, .400f, 0)),
        new("Bip001 R Hand", 7, V(.248f, .400f, 0), V(.290f, .350f, 0)),
        new("Bip001 L UpperArm", 3, V(-.100f, .572f, 0), V(-.178f, .485f, 0)),
        new("Bip001 L Forearm", 9, V(-.178f, .485f, 0), V(-.248f, .400f, 0)),
        new("Bip001 L Hand", 10, V(-.248f, .400f, 0), V(-.290f, .350f, 0)),
        new("Bip001 R Thigh", 1, V(.058f, .335f, 0), V(.066f, .195f, .004f)),
        new("Bip001 R Calf", 12, V(.066f, .195f, .004f), V(.070f, .065f, -.006f)),
        new("Bip001 R Foot", 13, V(.070f, .065f, -.006f), V(.076f, .020f, .075f)),
        new("Bip001 L Thigh", 1, V(-.058f, .335f, 0), V(-.066f, .195f, .004f)),
        new("Bip001 L Calf", 15, V(-.066f, .195f, .004f), V(-.070f, .065f, -.006f)),
        new("Bip001 L Foot", 16, V(-.070f, .065f, -.006f), V(-.076f, .020f, .075f)),
        new("Bip001 Cloth", 3, V(0, .60f, -.08f), V(0, .20f, -.16f)),
        new("Bip001 Tail", 5, V(0, .93f, -.16f), V(0, .50f, -.26f)),
    ];

    /// <summary>The bones that a body brings, then the places where its hands hold things.</summary>
    public static readonly (string Name, int Parent)[] Nodes =
        [.. Bones[..Tail].Select(b => (b.Name, b.Parent)), ("Right Grip", RightHand), ("Left Grip", LeftHand)];

    /// <summary>Where the nodes of a figure lie at rest.</summary>
    public static Matrix4x4[] Joints(Look look) =>
        [.. Bones[..Tail].Select(b => Matrix4x4.CreateTranslation(Fit(look, b.From))), HeldThing(look, 1), HeldThing(look, -1)];

    /// <summary>The place of a hand's palm, and how it holds things: y runs along the thing, z along the fingers.</summary>
    public static (Vector3 Palm, Vector3 Along, Vector3 Fingers) Grip(int side)
    {
        Vector3 fingers = Vector3.Normalize(V(.7f * side, -.83f, 0));
        return (V(.276f * side, .366f, .002f), Vector3.Normalize(V(0, 0, .87f) + fingers * .5f), fingers);
    }

    private static Matrix4x4 HeldThing(Look look, int side)
    {
        var (palm, y, fingers) = Grip(side);
        palm = Fit(look, palm);
        Vector3 z = Vector3.Normalize(fingers - y * Vector3.Dot(fingers, y)), x = Vector3.Cross(y, z);
        return new(x.X, x.Y, x.Z, 0, y.X, y.Y, y.Z, 0, z.X, z.Y, z.Z, 0, palm.X, palm.Y, palm.Z, 1);
    }

    /// <summary>Stretches a place on the common body to a figure's stature. The head keeps its size: a tall figure is not a big one.</summary>
    public static Vector3 Fit(Look look, Vector3 p)
    {
        const float neck = .62f;
        float head = Step(.60f, .68f, p.Y);
        Vector3 body = p * V(look.Wide, look.Tall, 1 + (look.Wide - 1) * .75f);
        return Vector3.Lerp(body, p + V(0, neck * (look.Tall - 1), 0), head);
    }

    /// <summary>Shares each corner among its nearest bones.</summary>
    public static Draft Bind(Draft mesh) => mesh.Change(v =>
    {
        var near = new (int Bone, float Pull)[Cloth];
        for (int i = 1; i < Cloth; i++)
        {
            bool otherSide = i >= RightArm && Bones[i].To.X * v.Position.X < 0 && Abs(v.Position.X) > .01f;
            if (otherSide || i == Head && v.Position.Y < .66f) continue;
            Vector3 bone = Bones[i].To - Bones[i].From, from = v.Position - Bones[i].From;
            float along = Math.Clamp(Vector3.Dot(from, bone) / bone.LengthSquared(), 0, 1);
            float distance = (from - bone * along).Length();
            if (i is Pelvis or Spine or Chest) distance = Max(.004f, distance - .055f);
            near[i] = (i, 1 / Pow(distance + .006f, 5));
        }
        Array.Sort(near, (a, b) => b.Pull.CompareTo(a.Pull));
        v.Bones = new(near[0].Bone, near[1].Bone, near[2].Bone, near[3].Bone);
        v.Weights = new Vector4(near[0].Pull, near[1].Pull, near[2].Pull, near[3].Pull) / (near[0].Pull + near[1].Pull
            + near[2].Pull + near[3].Pull);
        return v;
    });

    /// <summary>Cloth below the belt: the hem goes with both legs, each corner more with the nearer one.</summary>
    public static Draft Drape(Draft mesh, float hem) => mesh.Change(v =>
    {
        float follows = Step(.37f, hem, v.Position.Y) * .75f, right = Step(-.09f, .09f, v.Position.X);
        v.Bones = new(Pelvis, RightLeg, LeftLeg, 0);
        v.Weights = new(1 - follows, follows * right, follows * (1 - right), 0);
        return v;
    });

    /// <summary>Two bones, the second taking over where share says so (0 to 1).</summary>
    public static Draft Bind(Draft mesh, int first, Func<Vector3, int> second, Func<Vector3, float> share) => mesh.Change(v =>
    {
        float taken = share(v.Position);
        v.Bones = new(first, second(v.Position), 0, 0);
        v.Weights = new(1 - taken, taken, 0, 0);
        return v;
    });
}
