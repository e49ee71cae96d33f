namespace VIDA;

public partial class SceneBattle
{
    /// <summary>The player chooses a reserve, looks at both units, and lets them change places.</summary>
    private class State_SelectUnitChgV2 : State<SceneBattle>
    {
        private readonly List<Unit> mTargets = new(2);
        private Unit? mUnitChgTo;

        private FlowNode_BattleUI UI => self.mBattleUI!;

        public override void Begin(SceneBattle self)
        {
            mTargets.AddRange(self.WaitingReserves);
            if (UI.UnitChgWindow is { } window) window.OnSelectUnit = OnSelectUnit;
            self.mOnRequestStateChange = OnStateChange;
            self.StepToNear(self.Core.CurrentUnit!);
        }

        public override void Update(SceneBattle self)
        {
            if (!self.IsOrderDropped) return;
            if (mUnitChgTo is null) OnStateChange(StateTransitionTypes.Back);
            else OnYesNoSelect(false);
        }

        public override void End(SceneBattle self)
        {
            SetArrows(false);
            if (self.mBattleUI.OrNull()?.CommandWindow is { } commands) commands.OnYesNoSelect -= OnYesNoSelect;
            if (self.mBattleUI.OrNull()?.UnitChgWindow is { } window) window.OnSelectUnit = null;
            self.mOnRequestStateChange = null;
        }

        private void OnSelectUnit(Unit unit)
        {
            UI.OnUnitChgSelectEnd();
            mUnitChgTo = unit;
            if (self.Core.CurrentUnit is { } current && self.FindUnitController(current) is { } figure)
            {
                self.HideUnitMarkers(false);
                self.ShowUnitMarker(current, UnitMarkerTypes.Target);
                figure.SetHPGaugeMode(TacticsUnitController.HPGaugeModes.Change);
                Show(UI.TargetMain, current);
                ShowChosen();
                SetArrows(mTargets.Count > 1);
                UI.TargetObjectSub.OrNull()?.Close();
                UI.TargetTrickSub.OrNull()?.Close();
                UI.OnVersusStart();
            }
            if (UI.CommandWindow is { } commands) commands.OnYesNoSelect += OnYesNoSelect;
            UI.OnUnitChgConfirmStart();
        }

        private void Show(TargetPlate? plate, Unit unit)
        {
            if (!plate) return;
            self.TargetPlateResetHpGauge(plate, unit);
            plate!.SetNoAction(unit);
            plate.Open();
        }

        private void ShowChosen()
        {
            UI.TargetSub.OrNull()?.SetEnableFlipButton(false);
            Show(UI.TargetSub, mUnitChgTo!);
        }

        private void SetArrows(bool active) => self.mBattleUI.OrNull()?.TargetSub.OrNull()?.SetTargetArrows(OnNextTargetClick, OnPrevTargetClick, active);

        private void OnNextTargetClick(GameObject go) => ShiftTarget(1);

        private void OnPrevTargetClick(GameObject go) => ShiftTarget(-1);

        private void ShiftTarget(int delta)
        {
            if (mTargets.Count == 0 || !UI.TargetSub) return;
            int index = Math.Max(mTargets.IndexOf(mUnitChgTo!), 0);
            mUnitChgTo = mTargets[(index + delta + mTargets.Count) % mTargets.Count];
            ShowChosen();
        }

        private void OnYesNoSelect(bool yes)
        {
            if (UI.CommandWindow is { } commands) commands.OnYesNoSelect -= OnYesNoSelect;
            UI.OnUnitChgConfirmEnd();
            var unit = self.Core.CurrentUnit!;
            var figure = self.FindUnitController(unit);
            if (figure is not null)
            {
                self.HideUnitMarkers(false);
                figure.SetHPGaugeMode(TacticsUnitController.HPGaugeModes.Normal);
            }
            UI.TargetMain.OrNull()?.ForceClose();
            SetArrows(false);
            UI.TargetSub.OrNull()?.ForceClose();
            UI.OnVersusEnd();
            if (!yes)
            {
                self.GotoUnitChgSelect(true);
                return;
            }
            self.HideGrid();
            var cell = figure is null ? new IntVector2(unit.x, unit.y) : self.CalcCoord(figure.CenterPosition);
            self.Core.UnitChange(unit, cell.x, cell.y, figure?.CalcUnitDirectionFromRotation() ?? unit.Direction, mUnitChgTo);
            self.Core.MapCommandEnd(self.Core.CurrentUnit!);
            self.Core.CommandWait(true);
            self.GotoState_WaitSignal<State_WaitForLog>();
        }

        private void OnStateChange(StateTransitionTypes type)
        {
            if (type != StateTransitionTypes.Back) return;
            UI.OnUnitChgSelectEnd();
            self.HideGrid();
            self.GotoMapCommand();
        }
    }
}
