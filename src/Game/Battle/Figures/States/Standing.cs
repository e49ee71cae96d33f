/*
 * Holds the base of the figure's states and those in which it stays in place: loading, idling,
 * running on the spot, looking at somebody, picking something up and changing shape.
 * State_WaitResources leads to State_Idle, to which most of the others return through PlayIdle or
 * PlayIdleSmooth. State_Pickup goes on to State_PostPickup, and the two share mPickupObject on the
 * controller. State_RunLoop and State_Taken have no Update and last until something else changes
 * the state.
 */
namespace VIDA;

public partial class TacticsUnitController
{
    /// <summary>One performance of a figure. It remembers only what one visit needs.</summary>
    private abstract class State : State<TacticsUnitController>;

    /// <summary>Plays a clip once and idles when so many seconds are left. Without the clip that is at once.</summary>
    private abstract class State_Once(string id, float blend, float rest) : State
    {
        public override void Begin(TacticsUnitController self) => self.PlayAnimation(id, false, blend);

        public override void Update(TacticsUnitController self)
        {
            if (self.GetRemainingTime(id) <= rest) Finish(self);
        }

        /// <summary>
        /// Can be overridden by a state that has to do something other than idle when its clip is
        /// over.
        /// </summary>
        protected virtual void Finish(TacticsUnitController self) => self.PlayIdleSmooth();
    }

    /// <summary>Waits for the model and its first clips.</summary>
    private sealed class State_WaitResources : State
    {
        public override void Update(TacticsUnitController self)
        {
            if (self.IsLoading) return;
            // Only the model and the first clips are there at this point. The clips for moving are
            // requested next, and idling doesn't wait for them.
            self.mLoadedPartially = true;
            if (self.CharacterData is { Movable: true } character) self.LoadMoveAnimations(character);
            self.PlayIdle();
        }

        public override void End(TacticsUnitController self)
        {
            // Figures start to be seen here, unless they are dead or are to stay hidden. A figure
            // without a unit is shown.
            if (self.mUnit is not { IsDead: true } && !self.KeepUnitHidden) self.SetVisible(true);
        }
    }

    /// <summary>
    /// The state of rest. It also loads, shows and drops the clip for a bad status, and does
    /// nothing at all for breakable objects.
    /// </summary>
    private sealed class State_Idle : State
    {
        private const float StatusBlend = 0.25f;

        public override void Begin(TacticsUnitController self)
        {
            if (self.IsBreakObj) return;
            self.RootMotionMode = RootMotionModes.Translate;
            // Must come before the clip is chosen, because ShowsBadStatus is read right after it.
            self.UpdateBadStatus();
            string id = self.ShowsBadStatus ? ID_BADSTATUS : ID_IDLE;
            // A clip that is already at or on its way to full weight is left running instead of
            // starting over.
            if (self.GetTargetWeight(id) < 1) self.PlayAnimation(id, true, self.mIdleInterpTime);
        }

        public override void Update(TacticsUnitController self)
        {
            if (self.IsBreakObj) return;
            string wanted = self.mSigns.BadStatus?.AnimationName ?? "", loaded = self.mLoadedBadStatusAnimation;
            // One branch runs per frame, so a change from one status to another first drops the
            // old clip and loads the new one in a later frame.
            if (loaded.Length > 0 && wanted != loaded)
            {
                // The old clip is dropped only once it can be found; until then this waits in each
                // frame.
                if (self.FindAnimation(ID_BADSTATUS) is not null) self.ForgetBadStatusAnimation();
            }
            else if (wanted.Length > 0 && loaded.Length == 0)
            {
                self.LoadBadStatusAnimation(wanted);
            }
            else if (self.ShowsBadStatus && self.GetTargetWeight(ID_BADSTATUS) < 1)
            {
                self.PlayAnimation(ID_BADSTATUS, true, StatusBlend);
            }
            if (self.AutoUpdateRotation) self.UpdateRotation();
        }
    }

    private sealed class State_RunLoop : State
    {
        public override void Begin(TacticsUnitController self) => self.PlayAnimation(self.mRunAnimation, true);
    }

    /// <summary>Turns to somebody with a hop.</summary>
    private sealed class State_LookAt : State
    {
        private float mTime;
        private float mSpinTime;
        private float mSpinCount;
        private float mJumpHeight;
        private Vector3 mStartPosition;
        private Quaternion mEndRotation;

        public override void Begin(TacticsUnitController self)
        {
            // Two turns take 2 * 0.125 = 0.25 s and rise 2 * 0.1 = 0.2 high. With none, t is 1 at
            // once and the figure just faces its target.
            mSpinCount = self.mSpinCount;
            (mSpinTime, mJumpHeight) = (mSpinCount * 0.125f, mSpinCount * 0.1f);
            mStartPosition = self.Transform.Position;
            mEndRotation = LookAlong(self.mLookAtTarget - mStartPosition, self.Transform.Rotation);
        }

        public override void Update(TacticsUnitController self)
        {
            mTime += Clock.Delta;
            float t = mSpinTime > 0 ? Math.Clamp(mTime / mSpinTime, 0, 1) : 1;
            // The angle counts down to zero, so the spin ends exactly in the final direction: with
            // two turns, 360 degrees are left at half time. A whole number of turns also starts in
            // that direction.
            self.Transform.Rotation = Angles.Euler(0, (1 - t) * mSpinCount * 360, 0) * mEndRotation;
            self.Transform.Position = mStartPosition + Vector3.UnitY * (MathF.Sin(t * MathF.PI) * mJumpHeight);
            if (t >= 1) self.PlayIdle();
        }
    }

    /// <summary>Lifts something found over the head.</summary>
    private sealed class State_Pickup : State
    {
        private Vector3 mObjectStartPos;
        private Vector3 mTopPos;
        private bool mPickedUp;
        private float mPostPickupDelay;

        public override void Begin(TacticsUnitController self)
        {
            self.AutoUpdateRotation = false;
            mPostPickupDelay = GameSettings.Instance.Quest.WaitAfterUnitPickupGimmick;
            self.PlayAnimation(ID_PICKUP, false);
            self.SetEquipmentsVisible(false);
            mObjectStartPos = mTopPos = self.mPickupObject.OrNull()?.Transform.Position ?? default;
            // The top lies at the figure's own height above the object's place, scaled with the
            // figure. Without settings the object isn't lifted.
            if (self.mCharacterSettings) mTopPos.Y += self.mCharacterSettings!.Height * self.Transform.WorldScale.Y;
            // The shadow is switched off because the object is about to leave the ground.
            if (Pickup(self)?.Shadow is { } shadow) GameUtility.SetGameObjectActive(shadow, false);
        }

        public override void Update(TacticsUnitController self)
        {
            if (self.mPickupObject.OrNull()?.Transform is { } found)
            {
                // Rises fast and slows down towards the top: halfway through the clip about 0.71
                // of the way is done.
                float t = Math.Clamp(MathF.Sin(self.GetNormalizedTime(ID_PICKUP) * MathF.PI / 2), 0, 1);
                found.Rotation = GameUtility.Yaw180;
                found.Position = Vector3.Lerp(mObjectStartPos, mTopPos, t);
            }
            if (self.GetRemainingTime(ID_PICKUP) <= 0)
            {
                // Called in the first frame after the clip has ended, and mPickedUp keeps it to
                // one call. The delay also starts only then, so the object is held up for that
                // long.
                if (!mPickedUp) Pickup(self)?.OnPickup?.Invoke();
                mPickedUp = true;
                mPostPickupDelay -= Clock.Delta;
            }
            if (mPostPickupDelay <= 0) self.mStateMachine.GotoState<State_PostPickup>();
        }

        /// <summary>
        /// Searches inactive children too, and gives null when the object is gone or has no
        /// MapPickup.
        /// </summary>
        private static MapPickup? Pickup(TacticsUnitController self) => self.mPickupObject.OrNull()?.InChildren<MapPickup>(inactive: true);
    }

    /// <summary>
    /// Shrinks the object to nothing in 0.2 s and idles when that is done, or at once if the object
    /// is gone.
    /// </summary>
    private sealed class State_PostPickup : State
    {
        public override void Begin(TacticsUnitController self)
        {
            if (self.mPickupObject)
            {
                ObjectAnimator.Get(self.mPickupObject!).ScaleTo(Vector3.Zero, 0.2f, ObjectAnimator.CurveType.Linear);
                GameUtility.StopEmitters(self.mPickupObject!);
            }
            self.SetEquipmentsVisible(true);
        }

        public override void Update(TacticsUnitController self)
        {
            if (!self.mPickupObject || !ObjectAnimator.Get(self.mPickupObject!).isMoving) self.PlayIdle();
        }

        public override void End(TacticsUnitController self)
        {
            // Cleared only on leaving, because Update still asks the object whether it is moving.
            // After this the clip isn't needed either.
            self.mPickupObject = null;
            self.UnloadPickupAnimation();
        }
    }

    /// <summary>Is picked up itself.</summary>
    private sealed class State_Taken : State
    {
        public override void Begin(TacticsUnitController self) => self.PlayAnimation(ID_PICKUP, false);
    }

    /// <summary>
    /// With a rest of 0 the clip is played to its very end before the figure idles.
    /// </summary>
    private sealed class State_PreAfterTransform() : State_Once(ID_BATTLE_PRE_TRANSFORM, 0, 0);

    private sealed class State_AfterTransform() : State_Once(ID_BATTLE_TRANSFORM, 0, 0);
}
