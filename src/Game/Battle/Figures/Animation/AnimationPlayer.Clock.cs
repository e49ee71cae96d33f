/*
 * Advances and blends the clips of the animation players, moves figures by root motion and raises
 * the clips' events. The first Update of a frame runs UpdateAll, which hands the frame's time to
 * each player in mInstances and updates them in turn until the budget is spent.
 * UpdateAnimationStates does the work for one player: weights, times, sampling, root bone and
 * events, in that order. Time that a player had no turn for stays in its mResampleTimer, so it
 * catches up later.
 */
using System.Diagnostics;

namespace VIDA;

// How time passes. All figures go on together, once a frame, the one that has waited longest first.
public partial class AnimationPlayer
{
    /// <summary>How long all figures together may take in a frame, in ten-millionths of a second.</summary>
    public static long MaxUpdateTime = 10_000_000;

    /// <summary>
    /// Works as a queue: UpdateAll takes from the front and puts back at the end.
    /// </summary>
    private static readonly List<AnimationPlayer> mInstances = new(16);
    private static bool mAllAnimationsUpdated;

    private float mResampleTimer;
    private bool mUpdated;

    protected override void Update()
    {
        if (!mAllAnimationsUpdated)
        {
            mAllAnimationsUpdated = true;
            UpdateAll();
        }
        // A player that the budget left out but that must not lag is updated here; 0 is enough, as
        // the gathered time is added inside.
        if (mUpdated || !AlwaysUpdate) return;
        UpdateAnimationStates(0);
        mUpdated = true;
    }

    /// <summary>
    /// Each Update of the frame must have run before the first LateUpdate, or the shared flag is
    /// cleared too early and UpdateAll hands out the time twice.
    /// </summary>
    protected override void LateUpdate() => mAllAnimationsUpdated = mUpdated = false;

    /// <summary>Moves on by the time that has gathered, and by more if asked.</summary>
    public void UpdateAnimationStates(float dt)
    {
        if (!mAnimation) return;
        float step = mResampleTimer + Math.Max(dt, 0);
        mResampleTimer = 0;
        ForgetUnusedClip();

        float total = 0;
        foreach (var state in mAnimationStates)
        {
            // The most a weight may move in this step: a BlendRate of 4 and a step of 0.1 give
            // 0.4, so going from 0 to 1 takes three such updates.
            float most = step * state.BlendRate;
            state.Weight += Math.Clamp(state.DesiredWeight - state.Weight, -most, most);
            total += state.Weight;
        }
        Vector3 move = default, inverse = default;
        for (int i = 0; i < mAnimationStates.Count; i++)
        {
            var state = mAnimationStates[i];
            if (state.Weight <= 0 && state.DesiredWeight <= 0)
            {
                // The index steps back because the next state moves into this place.
                mAnimationStates.RemoveAt(i--);
                continue;
            }
            // Kept before the change, since root motion and events work on the stretch from
            // TimeOld to Time.
            state.TimeOld = state.Time;
            state.Time = Wrap(state, state.Time + step * state.Speed);
            if (total > 0 && LeadsRoot(state.Clip))
            {
                float weight = state.Weight / total;
                move += weight * Along(state.Clip, curve => EvaluateCurveValue(curve, state.TimeOld, state.Time, state.Clip.Length));
                // The move is what this step adds, but the inverse is the curve's whole present
                // value, because the sampled bone carries all of it.
                inverse -= weight * Along(state.Clip, curve => curve.Evaluate(state.Time));
            }
            AddClip(state);
        }
        // Must come before the root bone is touched, as sampling writes the pose and would undo
        // the change.
        Sample();
        RootMotionInverse = default;
        if (mRootMotionMode == RootMotionModes.Discard)
        {
            // Drops the way along X and Z but keeps the height, so the figure can still bob or
            // crouch.
            if (FindRootBone() is { } bone) bone.LocalPosition = new(0, bone.LocalPosition.Y, 0);
        }
        else if (mRootMotionMode == RootMotionModes.Velocity)
        {
            MoveAlong(move);
            HoldRoot(inverse);
        }
        ProcessAnimationEvents();
    }

    /// <summary>Goes at once where all that plays would have led.</summary>
    public void SkipToAnimationEnd()
    {
        Vector3 move = default;
        foreach (var state in mAnimationStates)
        {
            // What doesn't loop keeps the pose of its end.
            state.Time = state.WrapMode == WrapMode.Loop ? Wrap(state, state.Time) : state.Clip.Length;
            if (LeadsRoot(state.Clip)) move += Along(state.Clip, curve => curve.Evaluate(state.Clip.Length) - curve.Evaluate(0));
        }
        // With Time already at the end, TimeOld becomes the end too. So a clip that doesn't loop
        // starts and ends none of the events skipped, and adds no root motion here that the move
        // below would count again.
        UpdateAnimationStates(0);
        if (mRootMotionMode == RootMotionModes.Velocity) MoveAlong(move);
    }

    /// <summary>How far a curve leads from one time to another, also past the end of a loop.</summary>
    public static float EvaluateCurveValue(AnimationCurve curve, float startTime, float endTime, float length)
    {
        (float from, float to) = length > 0 ? (startTime % length, endTime % length) : (0, 0);
        // In a loop of length 2 whose curve climbs evenly from 0 to 4, going from 1.8 to 0.3 gives
        // 0.6 - 3.6, and the line below adds 4 - 0, which makes 1 for the half second across the
        // end.
        float way = curve.Evaluate(to) - curve.Evaluate(from);
        return from > to ? way + curve.Evaluate(length) - curve.Evaluate(0) : way;
    }

    private static void UpdateAll()
    {
        foreach (var player in mInstances) player.mResampleTimer += Clock.Delta;
        long start = Stopwatch.GetTimestamp();
        for (int left = mInstances.Count; left > 0 && mInstances.Count > 0; left--)
        {
            // The player goes to the back before its update, so one that throws doesn't keep its
            // place at the front.
            var player = mInstances[0];
            mInstances.RemoveAt(0);
            mInstances.Add(player);
            player.mUpdated = true;
            try
            {
                player.UpdateAnimationStates(0);
            }
            catch (Exception e)
            {
                // One broken figure must not stop the others.
                EngineLog.Exception(e, player);
            }
            // Checked after the update, so at least one player gets its turn however small the
            // budget is.
            if (Stopwatch.GetElapsedTime(start).Ticks >= MaxUpdateTime) break;
        }
    }

    private static float Wrap(AnimationStateSource state, float time)
    {
        float length = state.Clip.Length;
        // A clip without length stays at 0; the remainder below would otherwise be taken by zero
        // and give no number.
        if (length <= 0) return 0;
        return state.WrapMode == WrapMode.Loop ? time % length : Math.Min(time, length);
    }

    /// <summary>
    /// Clips made for another root bone still play, but they don't move the figure.
    /// </summary>
    private bool LeadsRoot(AnimDef clip) =>
        clip.UseRootMotion && mRootMotionMode == RootMotionModes.Velocity && RootMotionBoneName == clip.rootBoneName;

    private static Vector3 Along(AnimDef clip, Func<AnimationCurve, float> value)
    {
        return new(On(clip.rootTranslationX), On(clip.rootTranslationY), On(clip.rootTranslationZ));

        // An axis without a curve, or with one that has no keys, counts as 0.
        float On(AnimationCurve? curve) => curve is { Keys.Length: > 0 } ? value(curve) : 0;
    }

    private void MoveAlong(Vector3 move)
    {
        if (move == default) return;
        var scale = Transform.WorldScale;
        move *= RootMotionScale;
        // A figure mirrored by a negative scale has to go the mirrored way.
        if (scale.X < 0) move.X = -move.X;
        if (scale.Z < 0) move.Z = -move.Z;
        // Root motion doesn't change the figure's height; only the way on the ground is turned
        // into world space.
        move.Y = 0;
        Transform.Position += Vector3.Transform(move, Transform.Rotation);
    }

    /// <summary>Takes back from the root bone what the whole figure has gone.</summary>
    private void HoldRoot(Vector3 inverse)
    {
        if (FindRootBone() is not { } bone) return;
        bone.LocalPosition += inverse;
        // Turned by the parent's rotation because the inverse is in the parent's space; the bone
        // must have a parent.
        RootMotionInverse = Vector3.Transform(inverse, bone.Parent!.Rotation);
    }

    // The sampler knows clips by the names they play under.
    private void AddClip(AnimationStateSource state)
    {
        if (!mAnimation.Exists() || !state.Clip.animation.Exists()) return;
        var copied = mAnimation[state.Name];
        // The name may still stand for another clip, and then the present one is added under it.
        if (copied is null || copied.Clip != state.Clip.animation)
        {
            mAnimation.Add(state.Clip.animation, state.Name);
            copied = mAnimation[state.Name]!;
        }
        (copied.Time, copied.Weight, copied.Enabled) = (state.Time, state.Weight, true);
        state.CopiedStateRef = copied;
    }

    private void Sample()
    {
        if (mAnimationStates.Count == 0 || !mAnimation.Exists()) return;
        mAnimation.Sample();
        // Switched off again, so that a state which has left the list takes no part in the next
        // sampling.
        foreach (var state in mAnimationStates)
            if (state.CopiedStateRef is { } copied) copied.Enabled = false;
        OnAnimationUpdate?.Invoke(GameObject);
    }

    private void ForgetUnusedClip()
    {
        if (mAnimation!.ClipCount <= mAnimationStates.Count) return;
        string? unused = null;
        foreach (var state in mAnimation)
        {
            if (mAnimationStates.Exists(s => s.Clip.animation == state.Clip)) continue;
            unused = state.Name;
            // One clip at most goes per update, and it is removed after the loop, so the
            // collection doesn't change while it is walked through.
            break;
        }
        if (unused is not null) mAnimation.Remove(unused);
    }

    // What an event calls may start and stop clips, so the list is asked anew each time.
    private void ProcessAnimationEvents()
    {
        for (int i = 0; i < mAnimationStates.Count; i++)
        {
            var state = mAnimationStates[i];
            if (state.Weight <= 0) continue;
            foreach (var e in state.Clip.events)
                if (e && IsEventAllowed(e!)) Process(state, e!);
        }
    }

    private void Process(AnimationStateSource state, AnimEvent e)
    {
        float length = state.Clip.Length, time = state.Time;
        // Times past the end of the clip are pulled back to it, except the end of a
        // CharacterGenerator, which may lie beyond.
        float start = Math.Min(e.Start, length), end = e is CharacterGenerator ? e.End : Math.Min(e.End, length);
        // When a loop has wrapped, the old time is moved to before 0: with length 2, going from
        // 1.8 to 0.3 gives -0.2, so an event at 0.1 starts.
        float old = state.WrapMode == WrapMode.Loop && time < state.TimeOld ? state.TimeOld - length : state.TimeOld;

        // An event at the very end counts once the end is reached.
        if (start < length ? old <= start && start < time : old < start && start <= time)
        {
            OnEventStart(e, state.Weight);
            e.OnStart(GameObject);
        }
        // An event shorter than the step can start and end without a tick: in a step from 0.1 to
        // 0.3, one from 0.15 to 0.2 does.
        if (start <= time && time < end)
        {
            OnEvent(e, time, state.Weight);
            // Uses the event's own times, not the ones pulled back: an event from 1 to 3 in a clip
            // of length 2 stays below a ratio of 0.5.
            float span = e.End - e.Start;
            e.OnTick(GameObject, span > 0 ? (time - e.Start) / span : 0);
        }
        if (old < end && end <= time)
        {
            OnEventEnd(e, state.Weight);
            e.OnEnd(GameObject);
        }
    }
}
