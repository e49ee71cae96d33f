/*
 * Turns skirt bones with the wearer's spine and pushes them aside where a leg comes near.
 * InitSkirts records the rest pose of the spine, the skirt bones and their legs once, at start;
 * TraceSkirts compares the current pose with it in LateUpdate and sets world rotations. Both use
 * mSkirtTraceStatusList and mSkirtDiffHistory, through which one skirt bone hands its push on to
 * others. SpineTransform must be set before Start, or no skirt is recorded.
 */
namespace VIDA;

// Skirts follow the back, and make way for legs.
public partial class YuremonoInstance
{
    public Transform? SpineTransform;

    private readonly List<SkirtTraceStatus> mSkirtTraceStatusList = [];
    /// <summary>
    /// The world turn a leg last gave a skirt bone, by bone name. A bone earlier in the list has
    /// this frame's push in it, a later one that of the frame before.
    /// </summary>
    private readonly Dictionary<string, Quaternion> mSkirtDiffHistory = [];
    private Quaternion mSpineBaseRotation;

    private void InitSkirts()
    {
        if (Param.OrNull() is not { SkirtTraceTargets.Length: > 0 } param || !SpineTransform) return;
        mSpineBaseRotation = SpineTransform!.LocalRotation;
        foreach (var skirt in param.SkirtTraceTargets)
        {
            // A bone without a child has no tail to measure its direction by, so it is left out.
            if (GameUtility.findChildRecursively(Transform, skirt.Name) is not { ChildCount: > 0 } bone) continue;
            var pusher = string.IsNullOrEmpty(skirt.TargetName) ? null : GameUtility.findChildRecursively(Transform, skirt.TargetName);
            mSkirtTraceStatusList.Add(new()
            {
                Param = skirt,
                Transform = bone,
                BaseOffset = bone.LocalPosition,
                offsetTailPos = Vector3.Transform(bone.Child(0).Position - bone.Position, Quaternion.Inverse(bone.Rotation)),
                BaseRotaion = bone.LocalRotation,
                TargetTransform = pusher is { ChildCount: > 0, Parent: not null } ? pusher : null,
                TargetTailTransform = pusher is { ChildCount: > 0 } ? pusher.Child(0) : null,
                BaseTargetWorldRotationDiff = pusher?.LocalRotation ?? Quaternion.Identity,
            });
            mSkirtDiffHistory[skirt.Name] = Quaternion.Identity;
        }
    }

    private void TraceSkirts()
    {
        if (mSkirtTraceStatusList.Count == 0 || !SpineTransform) return;
        var spine = InWorld(Quaternion.Inverse(mSpineBaseRotation) * SpineTransform!.LocalRotation, SpineTransform.Rotation);
        foreach (var skirt in mSkirtTraceStatusList)
        {
            var taken = Quaternion.Identity;
            foreach (var other in skirt.Param.EikyoSkirts)
                if (mSkirtDiffHistory.TryGetValue(other.Name, out var push)) taken *= Rotations.Part(push, other.Ratio);
            var parent = skirt.Transform.Parent!;
            var along = spine * parent.Rotation;
            if (skirt.TargetTransform.OrNull() is not { } leg)
            {
                skirt.Transform.Rotation = taken * along * skirt.BaseRotaion;
                continue;
            }
            skirt.Transform.Position = parent.Position + Vector3.Transform(skirt.BaseOffset, along);
            var test = skirt.Transform.Position + Vector3.Transform(skirt.offsetTailPos, along * skirt.BaseRotaion) * skirt.Param.SkirtRatio - leg.Position;
            // The leg pushes once the angle, seen from the leg's root, between the leg and a point
            // SkirtRatio of the way down the skirt falls below RotWaitAng degrees.
            bool near = Rotations.AngleBetween(test, skirt.TargetTailTransform!.Position - leg.Position) < skirt.Param.RotWaitAng;
            var still = leg.Parent!.Rotation * skirt.BaseTargetWorldRotationDiff;
            var pushed = near ? InWorld(Quaternion.Inverse(still) * leg.Rotation, leg.Rotation) : Quaternion.Identity;
            // Applied from right to left: rest pose, parent and spine, the other skirts' push,
            // then the leg's own.
            skirt.Transform.Rotation = pushed * taken * along * skirt.BaseRotaion;
            mSkirtDiffHistory[skirt.Param.Name] = pushed;
        }
    }

    /// <summary>The same turn about the same axis, as the world sees it.</summary>
    private static Quaternion InWorld(Quaternion turn, Quaternion space) => space * turn * Quaternion.Inverse(space);

    private sealed class SkirtTraceStatus
    {
        public YuremonoParam.SkirtTraceParam Param;
        public Transform Transform;
        public Vector3 BaseOffset;
        public Vector3 offsetTailPos;
        public Quaternion BaseRotaion;

        /// <summary>The leg that pushes it.</summary>
        public Transform? TargetTransform;
        public Transform? TargetTailTransform;
        /// <summary>
        /// Despite its name, the leg's local rotation at start; its parent's rotation times this
        /// gives the leg at rest.
        /// </summary>
        public Quaternion BaseTargetWorldRotationDiff;
    }
}
