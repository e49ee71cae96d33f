/*
 * Plays the parts of a leap attack that take a figure off its cell: up and out of sight, down
 * again without a strike, or down onto the target and back. The states write Transform.Position
 * from their own elapsed time, with mCastJumpOffsetY as the shared height. They report to the
 * controller through flags, cleared in Begin and set in End, and keep mCollideGround off in
 * between. The strike also fills the skill's HitTimers and goes on to State_SkillEnd, while the
 * other two finish by idling.
 */
namespace VIDA;

public partial class TacticsUnitController
{
    /// <summary>Leaps out of sight.</summary>
    private sealed class State_JumpCast : State
    {
        private const float mCastTime = 0.5f;

        private float mBasePosY;
        private float mElapsed;

        public override void Begin(TacticsUnitController self)
        {
            mBasePosY = self.Transform.Position.Y;
            self.mCollideGround = self.mCastJumpStartComplete = self.mCastJumpFallComplete = false;
            self.PlayAnimation(ID_CLIMBUP, false, mCastTime / 10);
            MySound.Instance.PlaySEOneShot("SE_7036", 0);
        }

        public override void Update(TacticsUnitController self)
        {
            // The test stands before the step, so the frame that reaches full height still counts
            // as part of the leap; the figure idles only on the next one.
            if (mElapsed >= mCastTime)
            {
                self.PlayIdle();
                return;
            }
            // The cap makes the last step end exactly at the full offset. With an offset of 10,
            // 0.25 s gives 10 * 0.25 / 0.5 = 5 above mBasePosY.
            mElapsed = Math.Min(mElapsed + Clock.Delta, mCastTime);
            self.Transform.Position = self.Transform.Position with { Y = mBasePosY + self.mCastJumpOffsetY * mElapsed / mCastTime };
        }

        public override void End(TacticsUnitController self)
        {
            self.mCollideGround = true;
            // The figure is hidden before mCastJumpStartComplete is raised, so whoever acts on the
            // flag finds it already out of sight.
            self.SetVisible(false);
            self.mCastJumpStartComplete = true;
        }
    }

    /// <summary>Comes down again without having struck.</summary>
    private sealed class State_JumpCastFall : State
    {
        private const float mCastTime = 0.5f;

        private float mBasePosY;
        private float mElapsed;
        /// <summary>
        /// Changes to Damage once, after landing. From then on Update returns early, which keeps
        /// the landing effect and the gimmick update from running again while the damage clip
        /// plays.
        /// </summary>
        private eMotionMode mMotionMode;

        private enum eMotionMode
        {
            Fall = 0,
            Damage = 1,
        }

        public override void Begin(TacticsUnitController self)
        {
            // Must be read before the figure is lifted below, because this is the height it comes
            // down to.
            mBasePosY = self.Transform.Position.Y;
            self.mCollideGround = self.mFinishedCastJumpFall = false;
            self.PlayAnimation(ID_IDLE, false);
            self.Transform.Position += Vector3.UnitY * self.mCastJumpOffsetY;
            self.SetVisible(true);
        }

        public override void Update(TacticsUnitController self)
        {
            if (mMotionMode == eMotionMode.Damage)
            {
                if (self.GetRemainingTime(ID_BATTLE_DAMAGE_NORMAL) <= 0.1f) self.PlayIdleSmooth();
                return;
            }
            if (mElapsed < mCastTime)
            {
                mElapsed = Math.Min(mElapsed + Clock.Delta, mCastTime);
                // Shrinks from the full offset to exactly zero: with an offset of 10, 0.1 s leaves
                // 10 * 0.4 / 0.5 = 8 above mBasePosY.
                float height = self.mCastJumpOffsetY * (mCastTime - mElapsed) / mCastTime;
                self.Transform.Position = self.Transform.Position with { Y = mBasePosY + height };
                return;
            }
            // Runs one frame after touching down. The effect and the gimmicks need a scene; the
            // choice between damage and idle is made without one too.
            if (SceneBattle.Instance.OrNull() is { } scene)
            {
                if (scene.JumpFallEffect.OrNull() is { } effect) createEffect(self, effect);
                scene.OnGimmickUpdate();
            }
            if (self.mIsPlayDamageMotion)
            {
                self.PlayAnimation(ID_BATTLE_DAMAGE_NORMAL, false, 0.1f);
                mMotionMode = eMotionMode.Damage;
            }
            else
            {
                self.PlayIdle();
            }
        }

        public override void End(TacticsUnitController self) => self.mCollideGround = self.mFinishedCastJumpFall = true;
    }

    /// <summary>Falls onto the target, strikes and leaps back.</summary>
    private sealed class State_JumpCastComplete : State
    {
        private const float mFallStartWait = 0.7f;
        private const float mCastTime = 0.3f;
        private const float TransWaitTime = 0.1f;
        private const float ReturnTime = 0.3f;
        private static readonly Color SceneFadeColor = new(0.2f, 0.2f, 0.2f);

        private MotionMode Mode;
        private GameObject? mFallEffect;
        private Vector3 mBasePos;
        private IntVector2 mBaseMapPos;
        private float mElapsed;
        private float TransStartTime;
        private bool beforeVisible = true;
        private bool isDirect;

        private enum MotionMode
        {
            FALL_WAIT,
            FALL,
            RETURN,
        }

        public override void Begin(TacticsUnitController self)
        {
            var vars = self.mSkillVars!;
            mBasePos = self.Transform.Position;
            // The skill's landing cell comes first, then the unit's own cell, and (0, 0) if there
            // is neither.
            mBaseMapPos = vars.mLandingGrid is { } landing ? new(landing.x, landing.y) : new(self.mUnit?.x ?? 0, self.mUnit?.y ?? 0);
            self.mCastJumpFallComplete = self.mCollideGround = false;
            self.AnimateVessel(1, 0);
            if (SceneBattle.Instance.OrNull() is { } scene)
            {
                FadeController.Instance.BeginSceneFade(SceneFadeColor, 0.5f, [.. scene.GetActiveUnits(), self], null);
                // With a scene the figure returns to the centre of that cell; without one, to
                // where it stood at Begin.
                mBasePos = vars.mStartPosition = scene.CalcGridCenter(mBaseMapPos.x, mBaseMapPos.y);
            }
            self.PlayAnimation(ID_FALL_LOOP, true);
        }

        public override void Update(TacticsUnitController self)
        {
            // The phases last 0.7 s, 0.3 s, a pause of 0.1 s and 0.3 s, about 1.4 s together.
            // mElapsed goes back to zero at each change of mode, so a phase counts from its own
            // start.
            switch (Mode)
            {
                case MotionMode.FALL_WAIT:
                    mElapsed += Clock.Delta;
                    if (mElapsed >= mFallStartWait) Appear(self);
                    break;
                case MotionMode.FALL:
                    mElapsed = Math.Min(mElapsed + Clock.Delta, mCastTime);
                    self.Transform.Position = self.JumpFallPos + Vector3.UnitY * (self.mCastJumpOffsetY * (1 - mElapsed / mCastTime));
                    if (mElapsed >= mCastTime) Strike(self);
                    break;
                case MotionMode.RETURN when Clock.Now - TransStartTime >= TransWaitTime:
                    Return(self);
                    break;
            }
        }

        public override void End(TacticsUnitController self)
        {
            self.mCollideGround = self.mCastJumpFallComplete = true;
            // Set here as well as in Return, so the figure is back on its place even when the
            // state is left early.
            self.Transform.Position = mBasePos;
        }

        private void Appear(TacticsUnitController self)
        {
            self.SetVisible(true);
            self.SetEquipmentsVisible(true);
            if (self.LoadedSkillEffect?.AuraEffect.OrNull() is { } aura) mFallEffect = Objects.Copy(aura, self.Transform);
            // Only the height changes here; the first FALL frame replaces the whole position with
            // one above JumpFallPos.
            self.Transform.Position = self.Transform.Position with { Y = self.mCastJumpOffsetY };
            (Mode, mElapsed) = (MotionMode.FALL, 0);
        }

        private void Strike(TacticsUnitController self)
        {
            var vars = self.mSkillVars!;
            GameUtility.EndEffect(ref mFallEffect);
            if (self.LoadedSkillEffect is { } effect)
            {
                effect.SpawnLandingEffect(self.JumpFallPos, self.Transform.EulerAngles.Y);
                // Targets are hit in a wave that spreads from mTargetPosition: at an interval of
                // 0.1 s, a target two steps away is hit 0.2 s after the landing.
                foreach (var target in vars.Targets)
                    vars.HitTimers.Add(new(target, Clock.Now + StepsBetween(target.Transform.Position, vars.mTargetPosition) * effect.MapHitEffectIntervals));
            }
            self.TellIfNobody(self.JumpFallPos);
            self.PlayAnimation(ID_STEP, false);
            // Neighbouring cells count as near, diagonals included: from (3, 3) to (4, 4) is
            // direct, to (5, 3) is not.
            isDirect = Math.Abs(mBaseMapPos.x - self.JumpMapFallPos.x) <= 1 && Math.Abs(mBaseMapPos.y - self.JumpMapFallPos.y) <= 1;
            (Mode, mElapsed, TransStartTime) = (MotionMode.RETURN, 0, Clock.Now);
        }

        // A long way back is too fast to be seen.
        private void Return(TacticsUnitController self)
        {
            mElapsed = Math.Min(mElapsed + Clock.Delta, ReturnTime);
            float t = mElapsed / ReturnTime;
            self.Transform.Position = Vector3.Lerp(self.JumpFallPos, mBasePos, t);
            // On a long way the figure is hidden between 0.045 s and 0.255 s of the 0.3 s. At t =
            // 1 it is visible in both cases, so the state doesn't leave it hidden.
            bool visible = isDirect || t is <= 0.15f or > 0.85f;
            if (visible != beforeVisible) self.SetVisible(beforeVisible = visible);
            if (t < 1) return;
            SceneBattle.Instance.OrNull()?.OnGimmickUpdate();
            self.mStateMachine.GotoState<State_SkillEnd>();
        }
    }
}
