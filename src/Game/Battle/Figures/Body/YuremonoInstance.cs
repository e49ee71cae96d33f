/*
 * Simulates a tail point for each swinging bone and turns the bone toward it. Start collects the
 * bones with their rest rotations; Update puts those back; LateUpdate follows the skirts first and
 * then swings the bones from parents to children, since a child's origin and rest place depend on
 * its parent's new rotation. TargetState keeps tail and velocity in world space between frames, so
 * a moving figure leaves its tails behind and the spring brings them back.
 */
namespace VIDA;

/// <summary>Lets hair, ribbons and capes swing behind the motion.</summary>
public partial class YuremonoInstance : Component
{
    private static readonly Vector3 Gravity = new(0, -9.81f, 0);
    /// <summary>
    /// Indexed by the number of YuremonoParam.Axes, so the order here must match that enum.
    /// </summary>
    private static readonly Vector3[] mAxisToVector =
        [-Vector3.UnitX, Vector3.UnitX, -Vector3.UnitY, Vector3.UnitY, -Vector3.UnitZ, Vector3.UnitZ];

    public YuremonoParam? Param;

    private readonly List<TargetState> mStates = [];

    protected override void Start()
    {
        InitTargets();
        InitSkirts();
    }

    // Clips find the bones as they rest.
    protected override void Update()
    {
        foreach (var state in mStates)
            if (state.Transform) state.Transform.LocalRotation = state.BaseRotation;
    }

    protected override void LateUpdate()
    {
        TraceSkirts();
        var size = Transform.WorldScale;
        // One factor for uneven or mirrored scales: (1, -1, 4) gives 2.
        float scale = (Math.Abs(size.X) + Math.Abs(size.Y) + Math.Abs(size.Z)) / 3;
        for (int i = mStates.Count - 1; i >= 0; i--)
            if (mStates[i].Transform) mStates[i].Swing(scale, Clock.Delta);
    }

    private void InitTargets()
    {
        foreach (var target in (Param.OrNull()?.Targets ?? []).Reverse())
        {
            if (GameUtility.findChildRecursively(Transform, target.TargetName) is { } bone) mStates.Add(new(target, bone));
            else DebugUtility.LogError("Target '" + target.TargetName + "' not found.");
        }
        // Deeper bones first, since the list is worked through from its end.
        mStates.Sort(static (a, b) => DepthOf(b.Transform).CompareTo(DepthOf(a.Transform)));
    }

    private static int DepthOf(Transform bone)
    {
        int depth = 0;
        for (var t = bone.Parent; t is not null; t = t.Parent) depth++;
        return depth;
    }

    /// <summary>A swinging bone: a spring pulls its tail to where it would rest.</summary>
    private sealed class TargetState(YuremonoParam.TargetParam param, Transform bone)
    {
        public readonly Transform Transform = bone;
        public readonly Quaternion BaseRotation = bone.LocalRotation;
        private readonly Vector3 Forward = mAxisToVector[(int)param.ForwardAxis];
        private Vector3 TailPos = bone.Position + Vector3.Transform(mAxisToVector[(int)param.ForwardAxis], bone.Rotation) * param.Length;
        private Vector3 DesiredTailPos;
        private Vector3 Velocity;

        private Vector3 Origin => Transform.Position;

        private Vector3 CurrentTailPos => Origin + Vector3.Transform(Forward, Transform.Rotation) * param.Length;

        public void Swing(float scale, float dt)
        {
            float length = param.Length * scale;
            var rest = CalcScaledBaseTailPos(scale);
            DesiredTailPos = Vector3.Lerp(rest, Origin - Vector3.UnitY * length, Math.Clamp(param.Kinematic, 0, 1));
            // With Damping 0.1, Acceleration 10 and a frame of 0.02 seconds, 0.998 of the speed
            // stays, and a tail 0.5 units off gains 0.1 units a second.
            Velocity *= 1 - dt * param.Damping;
            Velocity += dt * param.Acceleration * (DesiredTailPos - Within(TailPos, length));
            // The tail is held within the bone's length of the origin, which may have moved since
            // the last frame.
            TailPos = Within(TailPos + dt * Velocity + dt * param.Gravity * Gravity, length);
            if (param.AngularLimit > 0) Limit(rest);
            Transform.Rotation = Rotations.Between(CurrentTailPos - Origin, TailPos - Origin) * Transform.Rotation;
        }

        private Vector3 CalcScaledBaseTailPos(float scale)
        {
            // Uses the rest rotation instead of the current one, so the result follows the parent
            // but not the swing itself.
            var tail = Transform.LocalPosition + Vector3.Transform(Forward, BaseRotation) * (param.Length * scale);
            return Transform.Parent?.ToWorld(tail) ?? tail;
        }

        /// <summary>
        /// Puts a tail beyond the limit back on its edge: at 50 degrees from rest with a limit of
        /// 30 it goes to 30, at the same distance, and its speed is replaced by the way to the
        /// desired point. Without an axis to turn about, the tail stays.
        /// </summary>
        private void Limit(Vector3 rest)
        {
            Vector3 middle = rest - Origin, now = TailPos - Origin;
            if (Rotations.AngleBetween(middle, now) < param.AngularLimit) return;
            var axis = Vector3.Cross(middle, now);
            if (axis == default) return;
            var turn = Quaternion.CreateFromAxisAngle(Vector3.Normalize(axis), param.AngularLimit * MathF.PI / 180);
            TailPos = Origin + Vector3.Transform(Vector3.Normalize(middle), turn) * now.Length();
            Velocity = DesiredTailPos - TailPos;
        }

        private Vector3 Within(Vector3 point, float most)
        {
            var way = point - Origin;
            return way.Length() >= most && way != default ? Origin + Vector3.Normalize(way) * most : point;
        }
    }
}
