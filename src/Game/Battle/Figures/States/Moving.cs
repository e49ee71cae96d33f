/*
 * Moves a figure over the map: along a route, by a short step into a cell, or over an edge by
 * falling or jumping. State_Move walks mRoute from point to point; its progress, mRoutePos, lives
 * on the controller and so outlasts the state. Before a stride it asks TriggerFieldAction whether
 * an edge has to be crossed instead. The field action states share a base that fixes start and end
 * and calls mOnFieldActionEnd on landing; that callback, not the state, decides what follows. The
 * two step states go from mStepStart to mStepEnd and can be broken off through mCancelAction.
 */
namespace VIDA;

public partial class TacticsUnitController
{
    /// <summary>Follows a route, rounding its corners.</summary>
    private sealed class State_Move : State
    {
        private const float mRotationRate = 720;

        // Turns begin and end so far from a corner.
        private const float Corner = 0.5f;

        private Vector3 mStartPos;
        private bool mAdjustDirection;
        private Quaternion mDesiredRotation;

        public override void Begin(TacticsUnitController self)
        {
            mStartPos = self.Transform.Position;
            if (self.mRoutePos < self.mRoute.Length)
            {
                self.PlayAnimation(self.mRunAnimation, true, self.mMoveAnimInterpTime);
                var way = Flat(self.mRoute[self.mRoutePos] - self.Transform.Position);
                if (way.Length() > GameUtility.SmallNumber) self.Transform.Rotation = Angles.Look(way);
                // The leg starts at its own goal, so the first Walk finds no distance left and
                // Reach puts the figure exactly on this point. The first point of a route is
                // therefore where the walk begins, not a leg to be walked; the same holds when the
                // state is entered again halfway along a route.
                mStartPos = self.mRoute[self.mRoutePos];
            }
            // A negative mPostMoveAngle means that no turn is wanted at the end.
            mAdjustDirection = self.mPostMoveAngle >= 0;
            mDesiredRotation = Angles.Euler(0, self.mPostMoveAngle, 0);
        }

        public override void Update(TacticsUnitController self)
        {
            if (self.mRoutePos < self.mRoute.Length) Walk(self);
            else TurnAtEnd(self);
        }

        private void Walk(TacticsUnitController self)
        {
            var goal = self.mRoute[self.mRoutePos];
            var way = Flat(goal - mStartPos);
            float squared = way.LengthSquared();
            // Points that coincide are passed at once, since a way of no length can't be
            // normalized and its square is a divisor below.
            if (squared <= GameUtility.SmallNumber)
            {
                Reach(self, goal);
                return;
            }
            var forward = Vector3.Normalize(way);
            // When this returns true the field action has taken over, so the figure must not be
            // moved any further in this frame. The blend time is kept for the next Begin, which
            // starts the run clip again.
            if (self.TriggerFieldAction(forward, resetToMove: true))
            {
                self.mMoveAnimInterpTime = 0.1f;
                return;
            }
            self.Transform.Position += forward * (self.mRunSpeed * Clock.Delta);
            self.Transform.Rotation = Facing(self, forward, goal);
            // The quotient is the part of the leg already covered: on a leg of length 2 with 1
            // walked it is 1 * 2 / 4 = 0.5. Walking past the goal gives more than 1 and counts as
            // reached too.
            if (Vector3.Dot(Flat(self.Transform.Position - mStartPos), way) / squared >= 0.9999f) Reach(self, goal);
        }

        /// <summary>
        /// Half of a turn is made before the corner and half after it, so the direction doesn't
        /// jump when mRoutePos changes. At a corner of 90 degrees the figure has turned 22.5
        /// degrees at 0.25 before it, 45 at the corner and 67.5 at 0.25 past it. Where a leg is so
        /// short that both ranges overlap, the corner ahead wins.
        /// </summary>
        private static Quaternion Facing(TacticsUnitController self, Vector3 forward, Vector3 goal)
        {
            var (route, i, along) = (self.mRoute, self.mRoutePos, Angles.Look(forward));
            float ahead = Flat(goal - self.Transform.Position).Length();
            if (ahead < Corner && i < route.Length - 1) return Quaternion.Slerp(along, LookAlong(route[i + 1] - goal, along), (1 - 2 * ahead) * 0.5f);
            // The leg to route[1] has none before it, and route[i - 2] would lie outside the
            // array.
            if (i < 2) return along;
            float behind = Flat(self.Transform.Position - route[i - 1]).Length();
            return behind < Corner ? Quaternion.Slerp(LookAlong(route[i - 1] - route[i - 2], along), along, behind + 0.5f) : along;
        }

        private void Reach(TacticsUnitController self, Vector3 goal)
        {
            // Snapping to the goal takes back any overshoot, so errors don't add up from leg to
            // leg.
            self.Transform.Position = mStartPos = goal;
            self.mRoutePos++;
            // Without a final turn the figure idles in the same frame. Otherwise mRoutePos now
            // lies past the end, which sends the next Update to TurnAtEnd.
            if (!mAdjustDirection && self.mRoutePos >= self.mRoute.Length) self.PlayIdle();
        }

        private void TurnAtEnd(TacticsUnitController self)
        {
            // At 720 degrees a second a half turn takes 0.25 s. The last degree is set outright,
            // so the figure ends exactly at the wanted angle.
            if (mAdjustDirection && Angles.Between(self.Transform.Rotation, mDesiredRotation) > 1)
            {
                self.Transform.Rotation = Angles.Toward(self.Transform.Rotation, mDesiredRotation, mRotationRate * Clock.Delta);
                return;
            }
            if (mAdjustDirection) self.Transform.Rotation = mDesiredRotation;
            self.PlayIdle();
        }
    }

    /// <summary>Takes a few steps to the middle of a cell.</summary>
    private sealed class State_Step : State
    {
        private float mLandTime;

        public override void Begin(TacticsUnitController self)
        {
            var clip = self.FindAnimation(ID_STEP);
            // The moment in the clip at which the figure has to be in place: the end of the first
            // Marker, or the end of the clip if it has none. Without a clip it is 0, and Update
            // goes straight to mStepEnd.
            mLandTime = clip?.GetAnimationEvents<Marker>().FirstOrDefault()?.End ?? clip?.Length ?? 0;
            self.PlayAnimation(ID_STEP, false);
            if (clip is not null) self.SetSpeed(ID_STEP, GameSettings.Instance.Quest.GridSnapSpeed);
        }

        public override void Update(TacticsUnitController self)
        {
            // The request is used up here, so it can't cancel a later step as well. The figure
            // stays where it is, between start and end.
            if (self.mCancelAction)
            {
                self.mCancelAction = false;
                self.PlayIdle();
                return;
            }
            float left = self.GetRemainingTime(ID_STEP);
            // With a clip of 1 s, a land time of 0.6 s and 0.7 s left, 0.3 / 0.6 = 0.5 of the way
            // is done. After landing t stays at 1 while the clip plays out.
            float t = mLandTime > 0 ? Math.Clamp((self.GetLength(ID_STEP) - left) / mLandTime, 0, 1) : 1;
            self.Transform.Position = Vector3.Lerp(self.mStepStart, self.mStepEnd, t);
            if (left <= 0) self.PlayIdle(0.2f);
        }
    }

    /// <summary>
    /// Slides to mStepEnd, fast at first and then slower. mStepStart serves as the running
    /// position, so it no longer holds the true start afterwards.
    /// </summary>
    private sealed class State_StepNoAnimation : State
    {
        public override void Update(TacticsUnitController self)
        {
            if (self.mCancelAction)
            {
                self.mCancelAction = false;
                self.PlayIdle();
                return;
            }
            // A frame of 0.02 s covers 20 % of what is left. Such steps only come near the end,
            // hence the snap within 0.01 below.
            self.mStepStart = Vector3.Lerp(self.mStepStart, self.mStepEnd, Math.Clamp(Clock.Delta * 10, 0, 1));
            bool there = Vector3.Distance(self.mStepStart, self.mStepEnd) < 0.01f;
            self.Transform.Position = there ? self.mStepEnd : self.mStepStart;
            if (there) self.PlayIdleSmooth();
        }
    }

    /// <summary>Gets over an edge, out of touch with the ground.</summary>
    private abstract class State_FieldAction : State
    {
        protected Vector3 mStartPosition;
        protected Vector3 mEndPosition;

        /// <summary>
        /// Derived states must call this first, because they work out duration or height from the
        /// two positions set here.
        /// </summary>
        public override void Begin(TacticsUnitController self)
        {
            mStartPosition = self.Transform.Position;
            mEndPosition = GameUtility.RaycastGround(self.mFieldActionPoint);
            self.mCollideGround = false;
        }

        public override void End(TacticsUnitController self) => self.mCollideGround = true;

        protected void Land(TacticsUnitController self)
        {
            // The exact end is set before the callback runs, whatever the curves gave for the last
            // frame.
            self.Transform.Position = mEndPosition;
            self.mOnFieldActionEnd?.Invoke();
        }
    }

    private sealed class State_FieldActionFall : State_FieldAction
    {
        private float mTime;
        private float mDuration;

        public override void Begin(TacticsUnitController self)
        {
            base.Begin(self);
            var settings = GameSettings.Instance;
            // The time grows with the height: a minimum of 0.2 s and 0.1 s per unit make 0.5 s for
            // a drop of 3.
            mDuration = settings.Unit_FallMinTime + settings.Unit_FallTimePerHeight * Math.Abs(mStartPosition.Y - mEndPosition.Y);
            self.Transform.Rotation = self.mFieldActionDir.ToRotation();
            self.PlayAnimation(ID_FALL_LOOP, true, 0.1f);
        }

        public override void Update(TacticsUnitController self)
        {
            mTime += Clock.Delta;
            float t = mDuration > 0 ? Math.Clamp(mTime / mDuration, 0, 1) : 1;
            // The drop starts slowly and gathers speed: halfway through the time only about 0.29
            // of the height is lost, while the horizontal way runs evenly.
            float height = float.Lerp(mStartPosition.Y, mEndPosition.Y, 1 - MathF.Cos(t * MathF.PI / 2));
            self.Transform.Position = Vector3.Lerp(mStartPosition, mEndPosition, t) with { Y = height };
            if (t >= 1) Land(self);
        }
    }

    private sealed class State_FieldActionJump : State_FieldAction
    {
        private float mTime;
        private float mAnimRate;
        private float mJumpHeight;

        public override void Begin(TacticsUnitController self)
        {
            base.Begin(self);
            // The height of the arc above the straight line from start to end. Going up by 2 gives
            // an arc of 2, going down by 2 only 1, and on level ground there is none.
            mJumpHeight = Math.Abs(mEndPosition.Y - mStartPosition.Y) * (mEndPosition.Y < mStartPosition.Y ? 0.5f : 1);
            // The share of the way covered per second, so that the ground speed is MapRunSpeedMax:
            // 4 over a distance of 2 makes 2, a jump of 0.5 s. The lower bound prevents a division
            // by zero when start and end lie above each other.
            mAnimRate = GameSettings.Instance.Quest.MapRunSpeedMax / Math.Max(GameUtility.CalcDistance2D(mStartPosition, mEndPosition), 0.01f);
            self.Transform.Rotation = self.mFieldActionDir.ToRotation();
        }

        public override void Update(TacticsUnitController self)
        {
            mTime = Math.Clamp(mTime + mAnimRate * Clock.Delta, 0, 1);
            self.Transform.Position = Vector3.Lerp(mStartPosition, mEndPosition, mTime) + Vector3.UnitY * (MathF.Sin(mTime * MathF.PI) * mJumpHeight);
            if (mTime >= 1) Land(self);
        }
    }

    /// <summary>
    /// A jump shaped by two curves from the settings, one for progress along the way and one for
    /// the height added on top.
    /// </summary>
    private sealed class State_FieldActionJumpUp : State_FieldAction
    {
        private float mTime;
        private float mDuration;
        private float mLastY;
        private bool mFalling;

        public override void Begin(TacticsUnitController self)
        {
            base.Begin(self);
            var settings = GameSettings.Instance;
            mDuration = settings.Unit_JumpMinTime + settings.Unit_JumpTimePerHeight * (mEndPosition.Y - mStartPosition.Y);
            self.Transform.Rotation = self.mFieldActionDir.ToRotation();
            self.PlayAnimation(ID_CLIMBUP, true, 0.1f);
            // This state sets the position itself, so the movement contained in the clip must not
            // be added; End goes back to Translate.
            self.RootMotionMode = RootMotionModes.Discard;
        }

        public override void Update(TacticsUnitController self)
        {
            mTime += Clock.Delta;
            var settings = GameSettings.Instance;
            float t = mDuration > 0 ? Math.Clamp(mTime / mDuration, 0, 1) : 1;
            float height = settings.Unit_JumpYCurve.Evaluate(t);
            var place = Vector3.Lerp(mStartPosition, mEndPosition, settings.Unit_JumpZCurve.Evaluate(t));
            self.Transform.Position = place with { Y = float.Lerp(mStartPosition.Y, mEndPosition.Y, t) + height };
            // The first frame in which the added height shrinks is taken as the top of the jump.
            // The flag keeps the fall clip from being started again in later frames.
            if (!mFalling && height < mLastY)
            {
                mFalling = true;
                self.PlayAnimation(ID_FALL_LOOP, true, 0.1f);
            }
            mLastY = height;
            if (t >= 1) Land(self);
        }

        public override void End(TacticsUnitController self)
        {
            base.End(self);
            self.RootMotionMode = RootMotionModes.Translate;
        }
    }
}
