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

    protected float Degrees { get; set; }
    protected override float Seconds => RotationMode == RotationModes.Speed ? Degrees / Speed : Time;
    protected override bool IsAsync => Async;
}

/// <summary>Towards a point, another thing, or given angles.</summary>
public class EventAction_LookAt2 : TurnAction
{
    public LookAtTypes LookAt;
    public string LookAtID = "";
    public Vector3 LookAtPosition, Rotation;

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
        if (Begin()) Step(1);
    }

    protected override bool Begin()
    {
        var point = LookAt == LookAtTypes.GameObject ? FindActor(LookAtID)?.Transform.Position : LookAtPosition;
        if ((target = FindActor(TargetID)?.Transform) is null || point is null) return false;
        var way = point.Value - target.Position;
        var end = LookAt == LookAtTypes.WorldRotate ? Angles.Euler(Rotation) : Angles.Look(Rotate3D ? way : way with { Y = 0 });
        (from, Degrees) = (Angles.OfRotation(target.Rotation), Angles.Between(target.Rotation, end));
        by = Angles.OfRotation(end) - from;
        by = new(Around(by.X), Around(by.Y), Around(by.Z));
        return true;

        float Around(float turn) => MathF.Abs(turn) > 180 == Reverse ? turn - MathF.Sign(turn) * 360 : turn;
    }

    protected override void Step(float share) => target.OrNull()?.Rotation = Angles.Euler(from + by * Curve.Evaluate(share));
}

/// <summary>Turns the head; neck and chest go a part of the way with it.</summary>
public class EventAction_RotateHead : TurnAction
{
    private static readonly (string Bone, float Share)[] Bones = [("Bip001 Head", 1), ("Bip001 Neck", 0.25f), ("Bip001 Spine1", 0.25f)];

    public float RotateY;

    private readonly List<(Transform Bone, Quaternion From, Quaternion To)> turns = [];

    protected override bool Begin()
    {
        foreach (var (name, share) in Bones)
            if (FindActor(TargetID) is { } actor && GameUtility.findChildRecursively(actor.Transform, name) is { } bone)
                turns.Add((bone, bone.LocalRotation, Angles.Euler(-RotateY * share, 0, 0)));
        if (turns is [var head, ..]) Degrees = Angles.Between(head.From, head.To);
        return true;
    }

    protected override void Step(float share)
    {
        foreach (var (bone, from, to) in turns) bone.OrNull()?.LocalRotation = Quaternion.Slerp(from, to, Curve.Evaluate(share));
    }
}
