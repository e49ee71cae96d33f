/*
 * Turns a whole object or just a figure's head over time. Begin looks up what is to turn, notes
 * the starting angle and sets Degrees, from which Seconds follows in Speed mode; Step then sets
 * the pose for a share of the way. Each pose is worked out from the noted start, not from the last
 * frame, so errors don't add up.
 */
namespace VIDA;

/// <summary>Turns something, in a given time or at a given speed.</summary>
public abstract class TurnAction : TimedAction
{
    public string TargetID = "";
    public RotationModes RotationMode;
    public ObjectAnimator.CurveType Curve;
    public float Time = 1;

    /// <summary>Degrees in a second.</summary>
    public float Speed = 90;
    public bool Async;

    public enum RotationModes
    {
        FixedTime = 0,
        Speed = 1,
    }

    /// <summary>
    /// Begin must set this before Seconds is read in Speed mode: 180 degrees at a Speed of 90 take
    /// 2 seconds.
    /// </summary>
    protected float Degrees { get; set; }
    protected override float Seconds => RotationMode == RotationModes.Speed ? Degrees / Speed : Time;
    protected override bool IsAsync => Async;
}

/// <summary>Towards a point, another thing, or given angles.</summary>
public class EventAction_LookAt2 : TurnAction
{
    public LookAtTypes LookAt;
    public string LookAtID = "";
    public Vector3 LookAtPosition;
    public float RotateX, RotateY, RotateZ;

    /// <summary>Also up and down.</summary>
    public bool Rotate3D;

    /// <summary>The short way round.</summary>
    public bool Reverse = true;

    private Transform? target;
    private Vector3 from, by;

    public enum LookAtTypes
    {
        WorldPosition = 0,
        GameObject = 1,
        WorldRotate = 2,
    }

    public override void GoToEndState()
    {
        // Begin also returns false for a turn that takes no time, but has then made the final step
        // itself.
        if (Begin()) Step(1);
    }

    protected override bool Begin()
    {
        // Null only when the thing to look at can't be found. For WorldRotate the point merely
        // passes the check below; the angles decide.
        var point = LookAt == LookAtTypes.GameObject ? FindActor(LookAtID)?.Transform.Position : LookAtPosition;
        if ((target = FindActor(TargetID)?.Transform) is null || point is null) return false;
        var way = point.Value - target.Position;
        // Without Rotate3D the height difference is dropped, so the target stays level.
        var end = LookAt == LookAtTypes.WorldRotate ? Angles.Euler(RotateX, RotateY, RotateZ) : Angles.Look(Rotate3D ? way : way with { Y = 0 });
        (from, Degrees) = (Angles.OfRotation(target.Rotation), Angles.Between(target.Rotation, end));
        by = Angles.OfRotation(end) - from;
        by = new(Around(by.X), Around(by.Y), Around(by.Z));
        // In Speed mode this also happens when the target already faces the right way, as Degrees
        // is then 0.
        if (Seconds <= 0) Step(1);
        return Seconds > 0;

        // With Reverse, 270 becomes -90 and 90 stays. Without it, 270 stays and 90 becomes -270,
        // the long way. A turn of 0 remains 0 in both cases.
        float Around(float turn) => MathF.Abs(turn) > 180 == Reverse ? turn - MathF.Sign(turn) * 360 : turn;
    }

    protected override void Step(float share) => target.OrNull()?.Rotation = Angles.Euler(from + by * Curve.Evaluate(share));
}

/// <summary>Turns the head; neck and chest go a part of the way with it. It looks ahead again when the scene is over.</summary>
public class EventAction_RotateHead : TurnAction
{
    /// <summary>
    /// The angle to end at, not an amount to add.
    /// </summary>
    public float RotateY;

    private HeadTurn? head;
    private float from;

    protected override bool Begin()
    {
        // An existing HeadTurn is reused, so a second command goes on from where the first left
        // the head.
        if (FindActor(TargetID) is { } actor) head = actor.Get<HeadTurn>() ?? actor.Add<HeadTurn>();
        from = head.OrNull()?.Angle ?? 0;
        Degrees = MathF.Abs(RotateY - from);
        return true;
    }

    protected override void Step(float share) => head.OrNull()?.Angle = from + (RotateY - from) * Curve.Evaluate(share);

    protected override void OnDestroy()
    {
        base.OnDestroy();
        // Several commands may share one HeadTurn; the check covers the case that another has
        // destroyed it already.
        if (head) Objects.Destroy(head);
    }
}
