/*
 * Performs the two skills that move units about: one swaps the user with the first target, the
 * other lifts that target and throws it. Both read the target from mSkillVars, are entered from
 * Perform, and hand over to State_SkillEnd when done. The swap is shared between Update, which
 * watches flags and a particle, and two short tasks that prepare the effects and wait at the end.
 * The throw is one task that runs its motions in turn, each a small interpolation driven by Over.
 */
using System.Collections;

namespace VIDA;

public partial class TacticsUnitController
{
    /// <summary>Changes places with the first target.</summary>
    private sealed class State_ChangeGrid : State
    {
        /// <summary>
        /// Used twice: before the effects are shown and between the swap and the end of the skill.
        /// </summary>
        private const float Pause = 0.2f;

        /// <summary>
        /// Keeps Update from starting Wait again on later frames; mStartEffect and mChanged in the
        /// same way mark that Wait has begun and that the swap is done.
        /// </summary>
        private bool mStarted;
        private bool mStartEffect;
        private bool mChanged;
        private GameObject? mSelfEffect;
        private GameObject? mTargetEffect;
        private ParticleSystem? mSelfParticle;

        public override void Begin(TacticsUnitController self)
        {
            self.PlayAnimation(ID_BATTLE_SKILL, false);
            // The skill must have at least one target, as the first is taken without a test.
            var target = self.mSkillVars!.Targets[0];
            target.AutoUpdateRotation = false;
            target.LookAt(self.CenterPosition);
        }

        public override void Update(TacticsUnitController self)
        {
            if (!mStarted)
            {
                // Without its clip the skill still goes on.
                if (self.GetRemainingTime(ID_BATTLE_SKILL) > 0) return;
                mStarted = true;
                self.StartTask(Wait(self));
            }
            // Holds until Wait has begun and the particle has run its length: with a duration of
            // 1.5 the swap comes once its time reaches 1.5. With no particle nothing holds it
            // back, not even the pause in Wait.
            if (!mStartEffect || mChanged || mSelfParticle.OrNull() is { } particle && particle.Time < particle.Duration) return;
            // Set before the swap, because a second one on the next frame would put both figures
            // back.
            mChanged = true;
            ChangePosition(self);
            self.StartTask(EffectEndWait(self));
        }

        private static void ChangePosition(TacticsUnitController self)
        {
            // The pair assignment reads both positions before it writes either, so neither is
            // lost.
            var target = self.mSkillVars!.Targets[0];
            (self.Transform.Position, target.Transform.Position) = (target.Transform.Position, self.Transform.Position);
            if (SceneBattle.Instance.OrNull() is { } scene)
            {
                if (!target.IsVisible) target.MoveJumpSpot(scene);
                scene.OnGimmickUpdate();
            }
            // FinishSkill steps back to this position on the map; without the new value the user
            // would return to the cell it just gave up.
            self.mSkillVars.mStartPosition = self.Transform.Position;
        }

        private IEnumerator Wait(TacticsUnitController self)
        {
            mStartEffect = true;
            var target = self.mSkillVars!.Targets[0];
            if (self.LoadedSkillEffect is { } effect)
            {
                // Hit effects go first, and the first explosion template is used only when there
                // are none.
                if (effect.HitEffects.HasEffects)
                {
                    var spawner = CreateEffect(self, self, effect.HitEffects);
                    (mSelfEffect, mSelfParticle) = (spawner.GameObject, spawner.GetLastDurationParticle());
                    mTargetEffect = CreateEffect(self, target, effect.HitEffects).GameObject;
                }
                else if (effect.ExplosionEffects is [{ } template, ..])
                {
                    (mSelfEffect, mTargetEffect) = (CreateEffect(template, self), CreateEffect(template, target));
                    // The shortest system sets the moment of the swap: with durations of 0.8 and
                    // 2, it is 0.8. Without any system the result is null and nothing is waited
                    // for.
                    mSelfParticle = mSelfEffect.AllInChildren<ParticleSystem>(inactive: true).MinBy(static system => system.Duration);
                }
                // Both effects are made ready but hidden, then shown together after the pause.
                GameUtility.SetGameObjectActive(mSelfEffect, false);
                GameUtility.SetGameObjectActive(mTargetEffect, false);
            }
            yield return WaitFor.Seconds(Pause);
            GameUtility.SetGameObjectActive(mSelfEffect, true);
            GameUtility.SetGameObjectActive(mTargetEffect, true);
            if (!self.IsBreakObj) self.PlayAnimation(ID_IDLE, true, 0.1f);
        }

        private static IEnumerator EffectEndWait(TacticsUnitController self)
        {
            yield return WaitFor.Seconds(Pause);
            self.mStateMachine.GotoState<State_SkillEnd>();
        }

        private static DelayedEffectSpawner CreateEffect(TacticsUnitController self, TacticsUnitController parent, SkillEffect.Effect effects)
        {
            var vars = self.mSkillVars!;
            // Placed and turned like the parent, but given the user's heading as well, so both
            // copies know which way the skill was used.
            var spawner = effects.Spawn(parent.Transform.Position, parent.Transform.Rotation, self.Transform.EulerAngles.Y);
            spawner.BuffDebuffEffectInit(vars.mTargetEffectList, parent.Transform.Position, spawner.Transform.Rotation, vars.mBuffEffectParam?.TargetEffSE);
            return spawner;
        }

        private static GameObject CreateEffect(GameObject template, TacticsUnitController parent)
        {
            var effect = Objects.Copy(template, parent.Transform.Position, parent.Transform.Rotation);
            // Tied to the figure, so that an effect still playing moves along when the places are
            // swapped.
            effect.Transform.SetParent(parent.Transform);
            effect.RequireComponent<OneShotParticle>();
            return effect;
        }
    }

    /// <summary>Lifts the first target and throws it.</summary>
    private sealed class State_Throw : State
    {
        private const float START_WAIT_TIME = 0.1f;
        private const float TURN_WAIT_TIME = 0.1f;
        private const float ACC_WAIT_TIME = 0.3f;
        private const float FINISH_WAIT_TIME = 0.2f;

        private SceneBattle? mSceneBattle;
        private TacticsUnitController? mTargetTuc;

        public override void Begin(TacticsUnitController self)
        {
            mSceneBattle = SceneBattle.Instance;
            mTargetTuc = self.mSkillVars!.Targets.FirstOrDefault();
            // Without a scene or a target there is nothing to throw, so the skill goes straight to
            // its end.
            if (!mSceneBattle || !mTargetTuc)
            {
                self.mStateMachine.GotoState<State_SkillEnd>();
                return;
            }
            // Both clips are only asked for here; execPerformance waits until neither figure is
            // loading before it plays them.
            self.LoadUnitAnimationAsync(ID_BATTLE_TOSS_LIFT, ANIM_BATTLE_TOSS_LIFT, false);
            self.LoadUnitAnimationAsync(ID_BATTLE_TOSS_THROW, ANIM_BATTLE_TOSS_THROW, false);
            self.StartTask(execPerformance(self, mTargetTuc!, mSceneBattle!));
        }

        private static IEnumerator execPerformance(TacticsUnitController self, TacticsUnitController thrown, SceneBattle scene)
        {
            yield return WaitFor.Seconds(START_WAIT_TIME);
            while (self.IsLoading || thrown.IsLoading) yield return null;
            self.AutoUpdateRotation = false;
            yield return lerpTurn(self, thrown.Transform.Position);
            yield return WaitFor.Seconds(TURN_WAIT_TIME);

            self.SetEquipmentsVisible(false);
            self.PlayAnimation(ID_BATTLE_TOSS_LIFT, false);
            yield return WaitFor.Seconds(0.2f);
            if (!thrown.IsBreakObj)
            {
                thrown.PlayAnimation(ID_BATTLE_DAMAGE_NORMAL, false, 0, 0.2f);
                // Stops the clip at once, so the target keeps the pose of being hit while it is
                // carried and thrown.
                if (thrown.IsAnimationPlaying(ID_BATTLE_DAMAGE_NORMAL)) thrown.SetSpeed(ID_BATTLE_DAMAGE_NORMAL, 0);
            }
            // Off while the target is in the air, where ground collision would work against the
            // heights set below. It is turned on again after the bounce.
            thrown.mCollideGround = false;
            yield return lerpPickUp(self, thrown);
            scene.OnGimmickUpdate();
            yield return WaitFor.Seconds(0.1f);

            // Read after the lift. If the skill is gone by then, the target's present place is
            // used and it comes down where it is.
            var point = self.mSkillVars?.mTargetPosition ?? thrown.Transform.Position;
            yield return lerpTurn(self, point);
            yield return WaitFor.Seconds(TURN_WAIT_TIME);
            yield return WaitFor.Seconds(ACC_WAIT_TIME);
            self.PlayAnimation(ID_BATTLE_TOSS_THROW, false);
            yield return lerpThrow(thrown, point);

            self.PlayAnimation(ID_IDLE, true);
            self.SetEquipmentsVisible(true);
            // The effect appears on landing, between the throw and the bounce.
            if (self.LoadedSkillEffect is { } effect)
            {
                if (effect.HitEffects.HasEffects) createEffect(thrown, effect.HitEffects.Effects, effect.HitEffects.SyncDirection, self.Transform.EulerAngles.Y);
                else if (effect.ExplosionEffects is [{ } template, ..]) createEffect(thrown, template);
            }
            yield return lerpBound(thrown);
            if (!thrown.IsBreakObj) thrown.PlayAnimation(ID_IDLE, true);
            thrown.mCollideGround = true;
            // Runs once the target rests on its new cell.
            self.HideGimmickForTargetGrid(thrown);
            yield return WaitFor.Seconds(FINISH_WAIT_TIME);
            self.mStateMachine.GotoState<State_SkillEnd>();
        }

        /// <summary>
        /// Not an iterator itself, like the other lerp methods: start and goal are fixed at the
        /// call, and only the motion returned by Over is spread over frames.
        /// </summary>
        private static IEnumerator lerpTurn(TacticsUnitController unit, Vector3 point)
        {
            var from = unit.Transform.Rotation;
            var to = LookAlong(point - unit.Transform.Position, from);
            return Over(0.1f, t => unit.Transform.Rotation = Quaternion.Slerp(from, to, t));
        }

        private static IEnumerator lerpPickUp(TacticsUnitController self, TacticsUnitController target)
        {
            var (start, top) = (target.Transform.Position, self.Transform.Position + Vector3.UnitY * self.Height);
            // The height runs ahead of the sideways motion and slows towards the top: at t = 0.5
            // the target is half way across but 0.75 of the way up.
            return Over(0.2f, t => target.Transform.Position = Vector3.Lerp(start, top, t) with { Y = float.Lerp(start.Y, top.Y, t * (2 - t)) });
        }

        private static IEnumerator lerpThrow(TacticsUnitController target, Vector3 point)
        {
            var start = target.Transform.Position;
            // Longer throws take longer: a distance of 4 gives 0.5 seconds. The added 0.1 keeps
            // the duration above zero when the target is thrown to where it is.
            float duration = 0.1f * GameUtility.CalcDistance2D(start, point) + 0.1f;
            // The arc is highest, 1.5 above the straight line, at half time. At t = 1 the lift is
            // left out, so the target ends exactly on the point without a rounding rest.
            return Over(duration, t => target.Transform.Position = Vector3.Lerp(start, point, t) + Vector3.UnitY * (t < 1 ? MathF.Sin(t * MathF.PI) * 1.5f : 0));
        }

        private static IEnumerator lerpBound(TacticsUnitController target)
        {
            var ground = target.Transform.Position;
            // The same arc in small, up 0.4 and back to the exact height it started from.
            return Over(0.15f, t => target.Transform.Position = ground + Vector3.UnitY * (t < 1 ? MathF.Sin(t * MathF.PI) * 0.4f : 0));
        }

        private static IEnumerator Over(float seconds, Action<float> move)
        {
            // Time is added before the move, and the clamp makes the last one land on 1: 0.1
            // seconds in frames of 0.04 give 0.4, 0.8 and 1. With zero seconds move isn't called
            // at all.
            for (float time = 0; time < seconds;)
            {
                time += Clock.Delta;
                move(Math.Clamp(time / seconds, 0, 1));
                yield return null;
            }
        }
    }
}
