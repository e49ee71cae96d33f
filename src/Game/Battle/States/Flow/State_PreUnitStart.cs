using System.Collections;

namespace VIDA;

public partial class SceneBattle
{
    /// <summary>The turn order reaches a unit: the battle begins its turn.</summary>
    private class State_PreUnitStart : State<SceneBattle>
    {
        private IEnumerator? m_Task;

        public override void Begin(SceneBattle self)
        {
            self.RemoveLog();
            m_Task = StartUnit(self);
        }

        public override void Update(SceneBattle self)
        {
            if (m_Task is not null)
            {
                if (!m_Task.MoveNext()) m_Task = null;
                return;
            }
            if (self.Core.IsUnitRestart)
            {
                self.GotoState<State_WaitForLog>();
                return;
            }
            if (self.IsHPGaugeChanging) return;
            foreach (var figure in self.mTacticsUnits) figure.ResetHPGauge();
            self.mEventSequence = self.mEventScript.OrNull()?.OnTurnStart(self.Core.ActionCountTotal);
            if (self.mEventSequence) self.GotoState<State_WaitEvent<State_UnitStory>>();
            else self.GotoState<State_UnitStory>();
        }

        private static IEnumerator StartUnit(SceneBattle self)
        {
            var battle = self.Core;
            var before = self.ConditionsOfAll();
            for (var start = battle.UnitStartAsync(); start.MoveNext();) yield return null;
            if (battle is { IsUnitRestart: false, CurrentUnit: { IsDead: false } next }) self.ShowUnitCursor(next); // mostly theirs is what is over
            self.TellWhatIsOver(before);
            if (battle.IsUnitRestart) yield break;
            self.TellActionsLeft();
            if (battle.IsRankingQuest) self.RankingQuestActionCountSet((uint)battle.ActionCountTotal);
            if (self.IsPlayingPreCalcResultQuest) self.ArenaActionCountSet(battle.ArenaActionCount);
            if (self.FindUnitController(battle.CurrentUnit) is { Unit: { } unit } figure)
            {
                unit.TurnCount++;
                if (battle.IsMultiVersus) figure.PlayVersusCursor(true);
            }
            self.SetUnitUiHeight(battle.CurrentUnit);
        }
    }

    /// <summary>The turn's part of the story has been told; the unit's own comes next.</summary>
    private class State_UnitStory : State<SceneBattle>
    {
        public override void Begin(SceneBattle self)
        {
            if (self.mEventScript.OrNull() is { } story && self.FindUnitController(self.Core.CurrentUnit) is { } current)
                self.mEventSequence = story.OnUnitStart(current);
            self.GotoState<State_WaitEvent<State_UnitStartV2>>();
        }
    }

    /// <summary>The camera goes to the unit, and its commands are laid out.</summary>
    private class State_UnitStartV2 : State<SceneBattle>
    {
        public override void Begin(SceneBattle self)
        {
            self.mAutoActivateGimmick = false;
            var unit = self.Core.CurrentUnit;
            if (self.FindUnitController(unit) is { } figure)
            {
                foreach (var trigger in self.mTutorialTriggers ?? []) trigger.OnUnitStart(unit!, unit!.TurnCount);
                self.SetPrioritizedUnit(figure);
                if (unit!.IsDead) DebugUtility.Log($"The turn of {unit.UnitName} begins, who is dead.");
                else
                {
                    self.RestoreCameraDistance();
                    self.InterpCameraTarget(figure);
                }
                (self.mCurrentUnitStartX, self.mCurrentUnitStartY) = (unit.startX, unit.startY);
            }
            self.ToggleRenkeiAura(true);
            self.BeginMultiPlayer();
        }

        public override void Update(SceneBattle self)
        {
            var unit = self.Core.CurrentUnit;
            var current = self.FindUnitController(unit);
            if (unit is { IsDead: false })
            {
                if (self.IsCameraMoving) return;
                current?.ResetRotation();
                if (self.mBattleUI.OrNull()?.CommandWindow is { } window) Fill(self, window, unit);
                if (current is not null)
                    foreach (var trigger in self.mTutorialTriggers ?? []) trigger.OnFinishCameraUnitFocus(unit, unit.TurnCount);
            }
            foreach (var figure in self.mTacticsUnits) figure.UpdateBadStatus();
            if (self.mEventScript.OrNull() is { } story && current is not null)
                self.mEventSequence = story.OnUnitTurnStart(current, self.mIsFirstPlay);
            self.GotoState<State_WaitEvent<State_WaitForLog>>();
        }

        // Abilities that belong nowhere share one entry at the end.
        private static void Fill(SceneBattle self, UnitCommands window, Unit unit)
        {
            var abilities = unit.BattleAbilitys.Where(static ability => ability.AbilityType == EAbilityType.Active).ToLookup(static ability => ability.IsNoneCategory);
            List<AbilityData> shown = [.. abilities[false]];
            if (abilities[true].Any()) shown.Add(AbilityData.ToMix([.. abilities[true]], window.OtherSkillName, window.OtherSkillIconName));
            window.SetAbilities([.. shown], unit);
            self.ReflectUnitChgButton(unit, false);
            window.EnableUseItem(unit.IsUnitFlag(EUnitFlag.IsDynamicTransform) && unit.DtuParam is { IsNoItems: true });
        }
    }
}
