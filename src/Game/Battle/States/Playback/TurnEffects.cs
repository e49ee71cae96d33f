using System.Collections;

namespace VIDA;

// Harm and help that come with the turns, from what a unit carries.
public partial class SceneBattle
{
    private (TacticsUnitController Figure, EUnitCondition Conditions)[] ConditionsOfAll() =>
        [.. mTacticsUnits.Where(static figure => figure.IsVisible).Select(static figure => (figure, figure.Unit?.Conditions ?? 0))];

    /// <summary>Names what has run out since then.</summary>
    private void TellWhatIsOver((TacticsUnitController Figure, EUnitCondition Conditions)[] before)
    {
        foreach (var (figure, conditions) in before)
            if (figure.Unit is { IsDead: false } unit) PopupCure(figure.UIDispPosition, conditions & ~unit.Conditions);
    }

    private class State_CondDamage : State<SceneBattle>
    {
        private bool mIsFinished;

        public override void Begin(SceneBattle self)
        {
            if (self.Core.Logs.Peek is LogCondDamage log && self.FindUnitController(log.self).OrNull() is { } hurt)
                self.StartTask(ExecutePerformance(self, log, hurt));
            else
                mIsFinished = true;
        }

        public override void Update(SceneBattle self)
        {
            if (!mIsFinished) return;
            self.RemoveLog();
            self.GotoState<State_TriggerHPEvents>();
        }

        private IEnumerator ExecutePerformance(SceneBattle self, LogCondDamage log, TacticsUnitController hurt)
        {
            var settings = GameSettings.Instance.Quest;
            var (effect, before, after) = log.condition switch
            {
                EUnitCondition.Slip => (self.mCondSlipEffect, settings.CondSlipEffectWaitTime, settings.CondSlipDamageWaitTime),
                EUnitCondition.Bomb => (self.mCondBombEffect, settings.CondBombEffectWaitTime, settings.CondBombDamageWaitTime),
                _ => (null, 0, 0),
            };
            hurt.LoadDamageAnimations();
            yield return self.CameraForcusTarget(hurt, log.dead_grid);
            SpawnAt(effect, hurt);
            if (before > 0) yield return WaitFor.Seconds(before);
            var shake = new HitShake(hurt);
            yield return shake.Begin();
            self.PopupDamageNumber(hurt, log.damage);
            if (log.condition == EUnitCondition.Bomb) self.PopupChange(hurt.UIDispPosition, LocalizedText.Get("quest.POP_BLAST"), isWorse: true);
            else self.PopupConditionChange(hurt.UIDispPosition, log.condition);
            hurt.ReflectDispModel();
            if (log.condition == EUnitCondition.Bomb) hurt.PlayDamage(HitReactionTypes.Normal);
            foreach (var share in log.DamageList) GameManager.Instance.Player.OnDamageToEnemy(share.From, log.self, share.Damage);
            yield return shake.End();
            if (after > 0) yield return WaitFor.Seconds(after);
            self.OnGimmickUpdate();
            mIsFinished = true;
        }
    }

    /// <summary>A unit regains something. The battle knows the new value already, so the old one comes back while this shows.</summary>
    private class State_AutoHeal : State<SceneBattle>
    {
        private const float StartTime = 0.1f;

        private LogAutoHeal mLog = null!;
        private TacticsUnitController? mFigure;
        private GameObject? mHealEffect;
        private float mWait = StartTime;
        private bool mHasBegun;
        private int mHealdHp;
        private short mHealdMp;

        private TacticsUnitController? mController => mFigure.OrNull();
        private bool IsJewel => mLog.type == LogAutoHeal.HealType.Jewel;

        public override void Begin(SceneBattle self)
        {
            mLog = (LogAutoHeal)self.Core.Logs.Peek!;
            mFigure = self.FindUnitController(mLog.self);
            var status = mLog.self.CurrentStatus.param;
            (mHealdHp, mHealdMp) = (status.hp, status.mp);
            status.hp = mLog.beforeHp;
            if (IsJewel) mController?.ShowHPGauge(false);
            else mController?.ResetHPGauge();
            self.RemoveLog();
        }

        public override void Update(SceneBattle self)
        {
            if (!mHasBegun)
            {
                mWait -= Clock.Delta;
                if (mWait > 0) return;
                mHasBegun = true;
                StartEffect(self);
            }
            if (mHealEffect || mController is { IsHPGaugeChanging: true }) return;
            if (IsJewel) UnitQueue.Instance.OrNull()?.Refresh(mLog.self);
            self.GotoState<State_WaitForLog>();
        }

        public override void End(SceneBattle self)
        {
            var status = mLog.self.CurrentStatus.param;
            (status.hp, status.mp) = (mHealdHp, mHealdMp);
            mController?.ResetHPGauge();
            mController?.ShowHPGauge(false);
            mController?.ShowOwnerIndexUI(false);
        }

        private void StartEffect(SceneBattle self)
        {
            if (mController is not { } figure) return;
            var template = IsJewel ? self.mMapAddGemEffectTemplate : self.mAutoHealEffectTemplate;
            mHealEffect = GameUtility.SpawnParticle(template, figure.Transform.Position, Quaternion.Identity, figure.GameObject);
            self.PopupHpHealNumber(figure, mLog.value);
            if (IsJewel) self.PopupJewels(figure.UIDispPosition, mLog.value);
            else self.PopupConditionChange(figure.UIDispPosition, mLog.causes);
            figure.ReflectDispModel();
            if (!IsJewel) figure.UpdateHPRelative(mLog.value);
        }
    }
}
