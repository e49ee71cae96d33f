using Art.Figures;
namespace Art.Motion;

/// <summary>
/// A key pose in an animator's words. Turns are degrees: lean forward, turn right, tilt left.
/// Arms and things aim as (outwards, upwards); both sides use the same signs, so a pose reads alike for left and right.
/// Feet are planted by place, and the legs follow: nothing slides.
/// </summary>
internal record Pose : IAdditionOperators<Pose, Pose, Pose>, ISubtractionOperators<Pose, Pose, Pose>, IMultiplyOperators<Pose,
    float, Pose>
{
    /// <summary>Metres from rest: right, up, forward.</summary>
    public Vector3 Hips { get; init; }
    public Vector3 HipTurn { get; init; }
    /// <summary>On top of the hips' turn.</summary>
    public Vector3 Chest { get; init; }
    /// <summary>The head's own direction, whatever the body does: eyes stay on the target.</summary>
    public Vector3 Look { get; init; }
    /// <summary>Outwards, upwards, and reach: 1 is a straight arm.</summary>
    public Vector3 Right { get; init; }
    public Vector3 Left { get; init; }
    /// <summary>Where the held thing points: outwards, upwards.</summary>
    public Vector3 RightItem { get; init; }
    public Vector3 LeftItem { get; init; }
    /// <summary>Metres from rest.</summary>
    public Vector3 RightFoot { get; init; }
    public Vector3 LeftFoot { get; init; }
    /// <summary>Heel up, toes outwards.</summary>
    public Vector3 RightToe { get; init; }
    public Vector3 LeftToe { get; init; }
    /// <summary>Above 0 drawn long, below 0 squashed.</summary>
    public float Stretch { get; init; }
    /// <summary>1 puts the left hand on the shaft below the right one, -1 above it.</summary>
    public float Grasp { get; init; }

    public static Pose operator *(Pose p, float k) => new()
    {
        Hips = p.Hips * k, HipTurn = p.HipTurn * k, Chest = p.Chest * k, Look = p.Look * k,
        Right = p.Right * k, Left = p.Left * k, RightItem = p.RightItem * k, LeftItem = p.LeftItem * k,
        RightFoot = p.RightFoot * k, LeftFoot = p.LeftFoot * k, RightToe = p.RightToe * k, LeftToe = p.LeftToe * k,
        Stretch = p.Stretch * k, Grasp = p.Grasp * k,
    };

    public static Pose operator +(Pose p, Pose q) => new()
    {
        Hips = p.Hips + q.Hips, HipTurn = p.HipTurn + q.HipTurn, Chest = p.Chest + q.Chest, Look = p.Look + q.Look,
        Right = p.Right + q.Right, Left = p.Left + q.Left, RightItem = p.RightItem + q.RightItem, LeftItem = p.LeftItem
            + q.LeftItem,
        RightFoot = p.RightFoot + q.RightFoot, LeftFoot = p.LeftFoot + q.LeftFoot, RightToe = p.RightToe + q.RightToe,
        LeftToe = p.LeftToe + q.LeftToe,
        Stretch = p.Stretch + q.Stretch, Grasp = p.Grasp + q.Grasp,
    };

    public static Pose operator -(Pose p, Pose q) => p + q * -1;
}
