using Art.Motion;

namespace Art.Monsters;

/// <summary>A being without a human frame. Seven joints move it, whatever it is.</summary>
/// <param name="Middle">Where the body turns; the other joints lie there too unless a creature says otherwise.</param>
internal sealed record Creature(string Id, Vector3 Middle, Func<Draft> Make, Gait Moves)
{
    public const int Root = 0, Body = 1, Top = 2, RightArm = 3, LeftArm = 4, RightStep = 5, LeftStep = 6;

    /// <summary>Steps stay on the ground when the body leans.</summary>
    public static readonly (string Name, int Parent)[] Nodes =
        [("Bip001", -1), ("Body", Root), ("Top", Body), ("Right Arm", Body), ("Left Arm", Body), ("Right Step", Root),
            ("Left Step", Root)];

    public Vector3? Crown { get; init; }

    /// <summary>The right shoulder; the left one mirrors it.</summary>
    public Vector3? Shoulder { get; init; }

    /// <summary>The right hip; the left one mirrors it.</summary>
    public Vector3? Hip { get; init; }

    /// <summary>Whether it never leaves its cell.</summary>
    public bool Stays { get; init; }

    /// <summary>What is left of it, for things that can be broken.</summary>
    public Func<Draft>? Broken { get; init; }

    public Vector3[] Joints =>
    [
        default, Middle, Crown ?? Middle, Shoulder ?? Middle, (Shoulder ?? Middle) * V(-1, 1, 1), Hip ?? Middle,
            (Hip ?? Middle) * V(-1, 1, 1),
    ];

    public static string PathOf(int node) => Nodes[node].Parent < 0 ? Nodes[node].Name : PathOf(Nodes[node].Parent) + "/"
        + Nodes[node].Name;

    /// <summary>The mesh; what was hung on no joint belongs to the body.</summary>
    public Engine.Mesh Build(Func<Draft> make) => make().Change(v => v.Weights == default
        ? v with { Bones = new(Body, 0, 0, 0), Weights = new(1, 0, 0, 0) } : v)
        .ToMesh([.. Joints.Select(Matrix4x4.CreateTranslation)]);
}
