/*
 * Runs one animation at a time on the transform of its object. AnimateTo (world position and
 * rotation) or ScaleTo (local scale) notes start and end and calls Begin, which resets the time
 * and enables the component; Update then blends until the time is up and disables it. A new call
 * replaces the running one and starts from where the object stands.
 */
namespace VIDA;

/// <summary>Moves, turns or scales its object over a time. Enabled while it does.</summary>
public class ObjectAnimator : Component
{
    private CurveType mCurveType;
    private AnimationCurve? mCurve;
    private Vector3 mStartPos, mEndPos, mStartScale, mEndScale;
    private Quaternion mStartRot, mEndRot;
    private float mTime;
    private float mDuration;
    private bool mPositionSet, mRotationSet, mScaleSet;

    /// <summary>Also true in the frame after the end was reached.</summary>
    public bool isMoving => Enabled;

    public float NormalizedTime => mDuration <= 0 ? 0 : Math.Clamp(mTime / mDuration, 0, 1);

    public static ObjectAnimator Get(GameObject o) => o.RequireComponent<ObjectAnimator>();

    public static ObjectAnimator Get(Component component) => Get(component.GameObject);

    public void AnimateTo(Vector3 position, Quaternion rotation, float duration, CurveType curveType)
    {
        (mPositionSet, mRotationSet, mScaleSet) = (true, true, false);
        if (duration > 0)
        {
            (mStartPos, mEndPos) = (Transform.Position, position);
            (mStartRot, mEndRot) = (Transform.Rotation, rotation);
        }
        else
        {
            // No start or end is stored, because with a duration of 0 the next Update returns
            // before blending.
            Transform.Position = position;
            Transform.Rotation = rotation;
        }
        Begin(duration, curveType);
    }

    public void AnimateTo(Vector3 position, Quaternion rotation, float duration, AnimationCurve curve)
    {
        AnimateTo(position, rotation, duration, CurveType.Linear);
        // Set after the inner call, because Begin clears mCurve.
        mCurve = curve;
    }

    public void ScaleTo(Vector3 scale, float duration, CurveType curveType)
    {
        (mPositionSet, mRotationSet, mScaleSet) = (false, false, true);
        if (duration > 0) (mStartScale, mEndScale) = (Transform.LocalScale, scale);
        else Transform.LocalScale = scale;
        Begin(duration, curveType);
    }

    protected override void Update()
    {
        // The end is shown before this takes effect: duration 0.5 with steps of 0.3 gives 0.3,
        // then 0.5, and the third Update disables. A duration of 0 ends here at the first.
        if (mTime >= mDuration)
        {
            Enabled = false;
            return;
        }
        mTime = Math.Min(mTime + Clock.Delta, mDuration);
        float t = mTime / mDuration;
        // A curve goes before the type, and what it gives outside 0 to 1 is cut off.
        t = Math.Clamp(mCurve?.Evaluate(t) ?? mCurveType.Evaluate(t), 0, 1);
        if (mPositionSet) Transform.Position = Vector3.Lerp(mStartPos, mEndPos, t);
        if (mRotationSet) Transform.Rotation = Quaternion.Slerp(mStartRot, mEndRot, t);
        if (mScaleSet) Transform.LocalScale = Vector3.Lerp(mStartScale, mEndScale, t);
    }

    private void Begin(float duration, CurveType curveType)
    {
        mTime = 0;
        mDuration = Math.Max(duration, 0);
        mCurve = null;
        mCurveType = curveType;
        Enabled = true;
    }

    public enum CurveType
    {
        Linear = 0,
        EaseIn = 1,
        EaseOut = 2,
        EaseInOut = 3,
    }
}
