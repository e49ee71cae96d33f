/*
 * Takes a figure through the showing of a skill: pose, chant, the skill itself and the end. The
 * states read and write the shared mSkillVars, which must be set before they are entered.
 * State_Skill and its version without animation both leave through GoToEnd, which picks the plain
 * end or the one that waits for projectiles. Both ends apply SkillEffectSelf and then call
 * FinishSkill. Camera work in the chant and the skill needs KeepCamera in Begin, because
 * LeadCamera starts from the camera state stored there.
 */
namespace VIDA;

public partial class TacticsUnitController
{
    /// <summary>A state in which a skill is shown. In close-ups it may lead the camera.</summary>
    private abstract class State_SkillBase : State
    {
        protected CameraState mStartCameraState;

        protected static SkillEffect? EffectOf(TacticsUnitController self) => self.LoadedSkillEffect;

        protected void KeepCamera(TacticsUnitController self)
        {
            if (self.mSkillVars!.UseBattleScene) mStartCameraState.CacheCurrent(self.mSkillVars.mActiveCamera);
        }

        protected void LeadCamera(TacticsUnitController self, AnimationClip? clip, float t, bool blends, int camera)
        {
            var vars = self.mSkillVars!;
            // The second performer of a shared skill leaves the camera alone, so that two figures
            // don't steer it at once.
            if (!vars.UseBattleScene || vars.mIsCollaboSkillSub || !clip) return;
            // With blends the weight grows along with t, and a rate of 4 would bring it to 1 after
            // a quarter of the clip. Otherwise it is 1 from the first frame.
            self.AnimateCameraInterpolated(clip!, t, blends ? t * CameraInterpRate : 1, mStartCameraState, camera);
        }

        /// <summary>
        /// The states call this at each point where an aura may end, and the effect's own StopAura
        /// setting decides which call does it. Without a loaded effect nothing matches.
        /// </summary>
        protected static void StopAura(TacticsUnitController self, SkillEffect.AuraStopTimings now)
        {
            if (EffectOf(self)?.StopAura == now) self.StopAura();
        }

        protected static void GoToEnd(TacticsUnitController self)
        {
            if (self.IsRangedSkillType()) self.mStateMachine.GotoState<State_RangedSkillEnd>();
            else self.mStateMachine.GotoState<State_SkillEnd>();
        }
    }

    /// <summary>A pose before the skill.</summary>
    private sealed class State_PreSkill : State
    {
        public override void Begin(TacticsUnitController self)
        {
            self.PlayAnimation(ID_BATTLE_PRESKILL, false);
            self.mSkillVars!.mAuraEnable = false;
            // Holds only for this pose; End sets Translate again, however the state is left.
            self.RootMotionMode = RootMotionModes.Velocity;
        }

        public override void Update(TacticsUnitController self)
        {
            var vars = self.mSkillVars!;
            float t = self.GetNormalizedTime(ID_BATTLE_PRESKILL);
            // The camera is set before the test for the end, so it also gets the clip's last
            // position.
            if (vars.mSkillStartAnimation.OrNull()?.animation.OrNull() is { } clip) self.AnimateCamera(clip, t, vars.mCameraID);
            if (t < 1) return;
            // Hidden before idling, so that the old shape doesn't stand there once the pose is
            // over.
            if (vars.Skill.IsTransformSkill()) self.SetVisible(false);
            self.PlayIdle();
        }

        public override void End(TacticsUnitController self) => self.RootMotionMode = RootMotionModes.Translate;
    }

    /// <summary>
    /// Plays the chant and then hands over to Perform, which carries the skill on. The chant effect
    /// is ended before that, while the aura may last until End.
    /// </summary>
    private sealed class State_SkillChant : State_SkillBase
    {
        public override void Begin(TacticsUnitController self)
        {
            KeepCamera(self);
            self.PlayAnimation(ID_BATTLE_CHANT, false);
            EffectOf(self)?.ChantSound.Play();
        }

        public override void Update(TacticsUnitController self)
        {
            var vars = self.mSkillVars!;
            vars.mChantCameraID = vars.mCameraID;
            float t = self.GetNormalizedTime(ID_BATTLE_CHANT);
            LeadCamera(self, vars.mSkillChantCameraClip, t, vars.mSkillSequence!.InterpChantCamera, vars.mChantCameraID);
            if (t < 1) return;
            GameUtility.EndEffect(ref vars.mChantEffect);
            self.Perform();
        }

        public override void End(TacticsUnitController self) => StopAura(self, SkillEffect.AuraStopTimings.AfterChant);
    }

    private sealed class State_Skill : State_SkillBase
    {
        /// <summary>
        /// The target's rotation at the start. CarryTarget applies the clip's rotation to this one
        /// in each frame; applied to the current rotation, it would add up.
        /// </summary>
        private Quaternion mTargetRotation;
        private float mWaitTime;

        public override void Begin(TacticsUnitController self)
        {
            KeepCamera(self);
            // The clip is optional. Without it only mWaitTime holds the state.
            if (self.FindAnimation(ID_BATTLE_SKILL) is not null) self.PlayAnimation(ID_BATTLE_SKILL, false);
            StopAura(self, SkillEffect.AuraStopTimings.BeforeHit);
            if (self.mSkillVars!.mTargetController.OrNull() is { } target) mTargetRotation = target.Transform.Rotation;
            mWaitTime = EffectOf(self)?.ProjectileStartTime ?? 0;
        }

        public override void Update(TacticsUnitController self)
        {
            var vars = self.mSkillVars!;
            vars.mSkillCameraID = vars.mCameraID;
            // Runs beside the clip, and the state ends when both are over: with a clip of 1 s and
            // a ProjectileStartTime of 1.5 s it lasts 1.5 s.
            mWaitTime = Math.Max(mWaitTime - Clock.Delta, 0);
            float t = self.GetNormalizedTime(ID_BATTLE_SKILL);
            if (vars.UseBattleScene) CarryTarget(self, vars, t);
            LeadCamera(self, vars.mSkillCameraClip, t, vars.mSkillSequence!.InterpSkillCamera, vars.mSkillCameraID);
            if (self.GetRemainingTime(ID_BATTLE_SKILL) > 0) return;
            if (mWaitTime <= 0) GoToEnd(self);
        }

        public override void End(TacticsUnitController self) => StopAura(self, SkillEffect.AuraStopTimings.AfterHit);

        // A grab, or a throw into the air.
        private void CarryTarget(TacticsUnitController self, SkillVars vars, float t)
        {
            // Only clips with a CarriedTarget curve move the target; for others it keeps its
            // place.
            if (vars.mSkillAnimation.OrNull() is not { animation: { } clip } skill || !skill.CurveNames.Contains(CarriedTarget)) return;
            if (vars.mTargetController.OrNull() is not { } target) return;
            self.CalcEnemyPos(clip, t, out var position, out var rotation);
            target.Transform.Position = position;
            target.Transform.Rotation = rotation * mTargetRotation;
        }
    }

    /// <summary>All at once, for those who don't want to watch.</summary>
    private sealed class State_Skill_Without_Animation : State_SkillBase
    {
        public override void Begin(TacticsUnitController self)
        {
            var vars = self.mSkillVars!;
            StopAura(self, SkillEffect.AuraStopTimings.BeforeHit);
            // Lowered once for the whole strike, not once per target, and before the loop, which
            // reads IsLastHit.
            vars.NumHitsLeft--;
            foreach (var target in vars.Targets)
            {
                if (!target.ShouldDodgeHits)
                {
                    self.HitTarget(target);
                    continue;
                }
                target.PlayDodge(target.ShouldPerfectDodge);
                // A dodged strike still shows its hit effect if the effect asks for it, except for
                // skills of the Changing type.
                if (EffectOf(self) is { AlwaysExplode: true } && vars.Skill.effect_type != SkillEffectTypes.Changing) self.SpawnHitEffect(target, vars.IsLastHit);
            }
        }

        /// <summary>
        /// Begin has done all the work, so the first Update already leaves.
        /// </summary>
        public override void Update(TacticsUnitController self) => GoToEnd(self);

        public override void End(TacticsUnitController self) => StopAura(self, SkillEffect.AuraStopTimings.AfterHit);
    }

    /// <summary>
    /// Waits for the step back, if there is such a clip, and closes the skill. The skill's effect
    /// on its user comes before FinishSkill, while the skill is still under way.
    /// </summary>
    private sealed class State_SkillEnd : State
    {
        public override void Begin(TacticsUnitController self)
        {
            if (self.FindAnimation(ID_BATTLE_BACKSTEP) is not null) self.PlayAnimation(ID_BATTLE_BACKSTEP, false, 0.1f);
        }

        public override void Update(TacticsUnitController self)
        {
            if (self.GetRemainingTime(ID_BATTLE_BACKSTEP) > 0) return;
            self.SkillEffectSelf();
            self.FinishSkill();
        }
    }

    /// <summary>Waits until every shot has hit.</summary>
    private sealed class State_RangedSkillEnd : State
    {
        private float mAnimationLength;
        private float mStateTime;
        /// <summary>
        /// Makes sure that the change to the idle clip happens once and isn't started again in each
        /// frame.
        /// </summary>
        private bool mUnitAnimationEnded;
        /// <summary>
        /// Set when the hit timers have run out and the shots have all hit. The finish is checked
        /// from the next frame on.
        /// </summary>
        private bool mHit;

        public override void Begin(TacticsUnitController self)
        {
            mAnimationLength = self.mSkillVars!.mSkillSequence!.EndLength;
            // A skill that never sent off a projectile gets its hit here, as nothing else would
            // report one.
            if (!self.mSkillVars.mProjectileTriggered) self.OnProjectileHit(null);
            if (self.FindAnimation(ID_BATTLE_BACKSTEP) is not null) self.PlayAnimation(ID_BATTLE_BACKSTEP, false, 0.1f);
        }

        public override void Update(TacticsUnitController self)
        {
            var vars = self.mSkillVars!;
            // Counts from the start of the state, not from the hit. With an EndLength of 2 s, a
            // hit at 1.2 s ends the skill at 2 s, and a hit at 2.5 s ends it in the next frame.
            mStateTime += Clock.Delta;
            if (vars.UseBattleScene)
            {
                // While a shot is still on its first stretch, neither the camera nor the end of
                // the skill is dealt with.
                if (!LetShotsArrive(self, vars)) return;
                if (!vars.mIsCollaboSkillSub) PlaceCamera(self, vars);
            }
            if (!mUnitAnimationEnded && self.GetRemainingTime(ID_BATTLE_BACKSTEP) <= 0)
            {
                if (vars.UseBattleScene) self.PlayAnimation(ID_IDLE, true, 0.1f);
                mUnitAnimationEnded = true;
            }
            if (vars.mProjectileDataLists.Exists(static shot => shot.mProjectileThread is not null)) return;
            if (mHit)
            {
                if (mStateTime < mAnimationLength) return;
                self.SkillEffectSelf();
                self.FinishSkill();
            }
            else if (vars.HitTimers.Count == 0)
            {
                // TrueForAll also holds for an empty list, so a skill without shots doesn't get
                // stuck here.
                mHit = vars.mProjectileDataLists.TrueForAll(static shot => shot.mProjectileHitsTarget);
            }
        }

        public override void End(TacticsUnitController self)
        {
            // The skill may already be over and mSkillVars gone when the state is left, so unlike
            // Update this has to check.
            if (self.mSkillVars is not null) self.mSkillVars.mTargetController = null;
        }

        /// <summary>Sends shots that have left on to the target; whether all have left.</summary>
        private static bool LetShotsArrive(TacticsUnitController self, SkillVars vars)
        {
            // Goes over a copy, so a change to the list during the loop can't break the
            // enumeration.
            foreach (var shot in vars.mProjectileDataLists.ToArray())
            {
                if (shot.mProjStartAnimEnded || !shot.mProjectile) continue;
                if (shot.mProjectileThread is not null) return false;
                // Marked before the target is checked, so a shot is handled once even when there
                // is nobody to send it to.
                shot.mProjStartAnimEnded = true;
                if (!vars.mTargetController || self.LoadedSkillEffect is not { } effect) continue;
                self.Follow(shot, effect.ProjectileEnd, effect.ProjectileEndTime, vars.mTargetControllerPosition, self.OnProjectileHit);
                // Removes the particles given off on the first stretch, so they don't show up on
                // the second.
                shot.mProjectile.OrNull()?.Get<ParticleSystem>()?.Clear();
            }
            return true;
        }

        private void PlaceCamera(TacticsUnitController self, SkillVars vars)
        {
            if (vars.mSkillEndCameraClip.OrNull() is { } clip)
            {
                // The camera clip is stretched over EndLength, whatever its own length. A length
                // of zero shows its last position at once.
                float t = mAnimationLength > 0 ? Math.Clamp(mStateTime / mAnimationLength, 0, 1) : 1;
                self.CalcCameraPos(clip, t, 0, out var position, out var rotation);
                self.SetActiveCameraPosition(vars.mTargetControllerPosition + position, vars.mCameraShakeOffset * rotation);
            }
            else if (GameSettings.Instance.Quest.BattleCamera.OrNull() is { } rig)
            {
                // Without an end clip the battle camera's usual place is used, moved to the
                // target. If that is missing too, the camera stays as it is.
                self.SetActiveCameraPosition(rig.Position + vars.mTargetControllerPosition, vars.mCameraShakeOffset * rig.Rotation);
            }
        }
    }
}
