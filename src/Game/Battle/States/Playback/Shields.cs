using System.Collections;

namespace VIDA;

public partial class SceneBattle
{
    /// <summary>Shows each shield that came or changed.</summary>
    private class State_SpawnShieldEffects : State<SceneBattle>
    {
        private bool mIsFinished;

        public override void Begin(SceneBattle self)
        {
            foreach (var figure in self.mTacticsUnits) figure.UpdateShields(false, !self.mIgnoreShieldEffect.Contains(figure));
            if (self.FindChangedShield(out var owner, out var shield)) self.StartTask(SpawnEffectsAsync(self, owner, shield));
            else self.GotoState<State_TriggerHPEvents>();
        }

        public override void Update(SceneBattle self)
        {
            if (!mIsFinished) return;
            self.mIgnoreShieldEffect.Clear();
            self.GotoState<State_TriggerHPEvents>();
        }

        private IEnumerator SpawnEffectsAsync(SceneBattle self, TacticsUnitController owner, TacticsUnitController.ShieldState shield)
        {
            do
            {
                self.LoadShieldEffects();
                self.LookClosely(owner);
                while (self.IsCameraMoving || self.mLoadingShieldEffects) yield return null;
                var shown = shield.Target;
                var effect = self.SpawnShieldEffect(owner, shown.skill_param, shown.hp, shown.hpMax, shown.turn, shown.turnMax);
                while (effect) yield return null;
                shield.ClearDirty();
            }
            while (self.FindChangedShield(out owner!, out shield!));
            foreach (var figure in self.mTacticsUnits) figure.RemoveObsoleteShieldStates();
            mIsFinished = true;
        }
    }
}
