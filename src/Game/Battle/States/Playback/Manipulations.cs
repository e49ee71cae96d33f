using System.Collections;

namespace VIDA;

public partial class SceneBattle
{
    /// <summary>How far somebody who was hit has trembled when the number rises.</summary>
    private const float WAIT_SHAKE_PROGRESS = 0.3f;

    /// <summary>Damage that came back to whoever dealt it, or that healed.</summary>
    private class State_DamageManipulate : State<SceneBattle>
    {
        private bool mIsFinished;
        private LogDamageManipulate? mLog;
        private GameObject? mSkillEffect;

        public override void Begin(SceneBattle self)
        {
            mLog = self.Core.Logs.Peek as LogDamageManipulate;
            if (mLog is null) mIsFinished = true;
            else self.StartTask(ExecutePerformance(self, mLog));
        }

        public override void Update(SceneBattle self)
        {
            if (!mIsFinished) return;
            self.RemoveLog();
            self.GotoState<State_TriggerHPEvents>();
        }

        private IEnumerator ExecutePerformance(SceneBattle self, LogDamageManipulate log)
        {
            foreach (var entry in log.list)
            {
                if (self.FindUnitController(entry.mTarget).OrNull() is not { } figure) continue;
                yield return self.CameraForcusTarget(figure, entry.mDeadGrid);
                yield return ShowEffect(self, figure, entry);
            }
            foreach (var entry in log.list)
            {
                if (entry.mType != ManipulateTypes.Absorption || self.FindUnitController(entry.mTarget).OrNull() is not { } figure) continue;
                figure.SethealPopUp(entry.mDamage, 0);
                figure.UpdateHPRelative(entry.mDamage);
            }
            if (log.reflectDamage < 1 || self.FindUnitController(log.reflectSelf).OrNull() is { } hurt && hurt)
            {
                if (log.reflectDamage >= 1) yield return ShowReflected(self, log, self.FindUnitController(log.reflectSelf)!);
                foreach (var entry in log.list)
                {
                    if (!entry.isBreak || self.FindUnitController(entry.mTarget).OrNull() is not { } figure) continue;
                    yield return self.CameraForcusTarget(figure, entry.mDeadGrid);
                    SpawnAt(self.mManipulateBreakEffect, figure);
                    yield return Wait(GameSettings.SkillEffectTimerList.MANIPULATEBREAK);
                }
            }
            mIsFinished = true;
        }

        private IEnumerator ShowEffect(SceneBattle self, TacticsUnitController figure, LogDamageManipulate.Data entry)
        {
            GameObject? effect;
            if (string.IsNullOrEmpty(entry.mEffect))
            {
                effect = entry.mType switch
                {
                    ManipulateTypes.Reflection => self.mManipulateReflectionEffect,
                    ManipulateTypes.Absorption => self.mManipulateAbsorptionEffect,
                    ManipulateTypes.Break => self.mManipulateBreakEffect,
                    ManipulateTypes.PierceBreak => PierceEffect(self, entry.mEffectType).OrNull() ?? self.mManipulatePierceBreakAll,
                    _ => null,
                };
            }
            else
            {
                yield return LoadManipulateEffectsAsync(entry.mEffect);
                effect = mSkillEffect;
                if (!effect) yield break;
            }
            SpawnAt(effect, figure);
            if (entry.mType is ManipulateTypes.Reflection) yield return Wait(GameSettings.SkillEffectTimerList.REFLECTION);
            else if (entry.mType is ManipulateTypes.Absorption) yield return Wait(GameSettings.SkillEffectTimerList.ABSORPTION);
            else if (entry.mType is ManipulateTypes.Break) yield return Wait(GameSettings.SkillEffectTimerList.MANIPULATEBREAK);
            else if (entry.mType is ManipulateTypes.PierceBreak) yield return Wait(GameSettings.SkillEffectTimerList.MANIPULATEPIERCEBREAK);
        }

        private static GameObject? PierceEffect(SceneBattle self, ManipulateTypes broken) => broken switch
        {
            ManipulateTypes.Reflection => self.mManipulatePierceBreakRef,
            ManipulateTypes.Absorption => self.mManipulatePierceBreakAbs,
            _ => self.mManipulatePierceBreakAll,
        };

        private IEnumerator LoadManipulateEffectsAsync(string name)
        {
            var request = GameUtility.LoadResourceAsyncChecked<GameObject>("Effects/" + name);
            while (request is { isDone: false }) yield return null;
            mSkillEffect = request?.asset as GameObject;
        }

        private static IEnumerator ShowReflected(SceneBattle self, LogDamageManipulate log, TacticsUnitController hurt)
        {
            hurt.LoadDamageAnimations();
            var shake = new HitShake(hurt);
            yield return shake.Begin();
            yield return self.CameraForcusTarget(hurt, log.reflectDeadGrid);
            if (self.mManipulateDamageEffect)
            {
                SpawnAt(self.mManipulateDamageEffect, hurt);
                yield return Wait(GameSettings.SkillEffectTimerList.REFLECTIONDAMAGE);
            }
            self.PopupDamageNumber(hurt, log.reflectDamage);
            self.PopupChange(hurt.UIDispPosition, LocalizedText.Get("quest.POP_THROWN_BACK"), isWorse: true);
            hurt.ReflectDispModel();
            hurt.PlayDamage(HitReactionTypes.Normal);
            if (log.reflectGuts) hurt.SetGutsPopUp();
            var attacker = log.reflectTargets.Find(static unit => unit.Side == EUnitSide.Player);
            GameManager.Instance.Player.OnDamageToEnemy(attacker, hurt.Unit!, log.reflectDamage);
            yield return shake.End();
        }

        private static object Wait(GameSettings.SkillEffectTimerList which)
        {
            var times = GameSettings.Instance.Quest.EffectWaitTime;
            return WaitFor.Seconds(times is not null && (int)which < times.Count ? times[(int)which].effect_time : 0);
        }
    }

    /// <summary>Brings a unit into sight, at its own cell or another, and waits until it is ready.</summary>
    private IEnumerator CameraForcusTarget(TacticsUnitController figure, Grid? cell)
    {
        RestoreCameraDistance();
        InterpCameraTarget(CalcGridCenter(cell ?? Core.GetUnitGridPosition(figure.Unit)));
        while (IsCameraMoving || figure && figure.IsLoading) yield return null;
    }

    /// <summary>The trembling of somebody who lives on after damage.</summary>
    private sealed class HitShake(TacticsUnitController figure)
    {
        private readonly bool mIsAlive = figure.Unit is { IsDead: false };

        public IEnumerator Begin()
        {
            if (!mIsAlive) yield break;
            figure.InitShake(figure.Transform.Position, figure.Unit!.Direction.ToVector());
            figure.ShakeStart = true;
            while (figure && figure.GetShakeProgress() < WAIT_SHAKE_PROGRESS)
            {
                figure.AdvanceShake();
                yield return null;
            }
        }

        public IEnumerator End()
        {
            while (mIsAlive && figure && !figure.IsShakeEnd())
            {
                figure.AdvanceShake();
                yield return null;
            }
            while (figure && figure.IsBusy) yield return null;
        }
    }
}
