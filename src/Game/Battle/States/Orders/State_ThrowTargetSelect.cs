namespace VIDA;

public partial class SceneBattle
{
    /// <summary>The player chooses a neighbour to throw; where to comes next.</summary>
    private class State_ThrowTargetSelect : State<SceneBattle>
    {
        private const int THROW_TARGET_RANGE = 1;

        private readonly List<TacticsUnitController> mTargets = new(4);
        private readonly DragCycle mCycle = new();
        private TacticsUnitController? mSelectedTarget;
        private GridMap<bool> mTargetGrids = null!;
        private Unit mThrower = null!;

        /// <summary>Somebody forces the thrower to take him.</summary>
        private bool mIsValidFtgt;

        private FlowNode_BattleUI UI => self.mBattleUI!;

        public override void Begin(SceneBattle self)
        {
            mThrower = self.Core.CurrentUnit!;
            var map = self.Core.CurrentMap!;
            var cell = self.CalcCoord(self.FindUnitController(mThrower)!.CenterPosition);
            var from = map[cell.x, cell.y]!;
            mTargetGrids = new(map.Width, map.Height);
            self.Core.CreateGridMapCross(from, 0, THROW_TARGET_RANGE, mTargetGrids);
            for (int x = 0; x < map.Width; x++)
            {
                for (int y = 0; y < map.Height; y++)
                {
                    if (!mTargetGrids.get(x, y)) continue;
                    var grid = map[x, y]!;
                    bool reached = !grid.IsDisableStopped && Math.Abs(grid.height - from.height) <= MasterParam.Current!.FixParam.ThrowHeight;
                    mTargetGrids.set(x, y, reached);
                    if (reached && self.FindUnitController(FindThrowable(grid)) is { } figure) mTargets.Add(figure);
                }
            }
            self.mTacticsSceneRoot!.ShowGridLayer(GRIDLAYER_SHATEI, mTargetGrids, GameSettings.Instance.Colors.AttackArea, true);
            ObeyForcedTargeting();
            if (mTargets.Count > 0) self.mTargetSelectorParam.DefaultThrowTarget = mTargets[0].Unit;
            self.m_AllowCameraRotation = self.m_AllowCameraTranslation = mTargets.Count == 0;
            self.mOnUnitClick = OnClickUnit;
            self.mOnUnitFocus = OnFocus;
            if (self.FindUnitController(self.mTargetSelectorParam.DefaultThrowTarget) is { } first)
            {
                OnFocus(first, null);
                self.InterpCameraTarget(first);
                SetYesButtonEnable(true);
            }
            if (UI.CommandWindow is { } commands) commands.OnYesNoSelect += OnYesNoSelect;
            self.mTouchController!.OnDragDelegate += OnDrag;
            self.mTouchController.OnDragEndDelegate += mCycle.End;
            SetArrows(mTargets.Count > 1);
            self.StepToNear(mThrower);
            self.OnGimmickUpdate();
        }

        public override void Update(SceneBattle self)
        {
            if (self.IsOrderDropped)
            {
                self.mTargetSelectorParam.OnCancel = self.GotoMapCommand;
                OnYesNoSelect(false);
                return;
            }
            if (mCycle.Update(self.mTouchController!.Velocity.Y) is not 0 and var step) ShiftTarget(step);
        }

        public override void End(SceneBattle self)
        {
            SetArrows(false);
            SetYesButtonEnable(true);
            if (UI.CommandWindow is { } commands) commands.OnYesNoSelect -= OnYesNoSelect;
            self.mTouchController!.OnDragDelegate -= OnDrag;
            self.mTouchController.OnDragEndDelegate -= mCycle.End;
            self.HideUnitMarkers(false);
            self.m_AllowCameraRotation = self.m_AllowCameraTranslation = false;
            self.mOnUnitFocus = null;
            self.mOnUnitClick = null;
            self.mOnGridClick = null;
            self.HideGrid();
            self.SetUnitUiHeight(self.Core.CurrentUnit);
        }

        private Unit? FindThrowable(Grid grid)
        {
            var unit = self.Core.FindUnitAtGrid(grid);
            if (unit is null && self.Core.FindGimmickAtGrid(grid) is { IsBreakObj: true } thing) unit = thing;
            return unit is { IsThrow: true, IsNormalSize: true, IsJump: false } && unit != mThrower ? unit : null;
        }

        private bool IsGridSelectable(Unit unit)
        {
            var cell = new IntVector2(unit.x, unit.y);
            if (self.mFocusedUnit.OrNull() is { } focused && focused.Unit == unit) cell = self.CalcCoord(focused.CenterPosition);
            return mTargetGrids.get(cell.x, cell.y, false) && FindThrowable(self.Core.CurrentMap![cell.x, cell.y]!) is not null;
        }

        private void ObeyForcedTargeting()
        {
            if (mThrower.FtgtFromActiveUnit is not { } forcing || !mTargets.Exists(figure => figure.Unit == forcing)) return;
            mTargets.RemoveAll(figure => figure.Unit != forcing);
            mIsValidFtgt = true;
        }

        private bool IsThrowValidForcedTargeting(Unit? unit) => mIsValidFtgt && (unit is null || unit != mThrower.FtgtFromActiveUnit);

        private void OnFocus(TacticsUnitController? controller, Grid? grid)
        {
            if (controller?.Unit is not { } unit || IsThrowValidForcedTargeting(unit)) return;
            if (unit.IsGimmick && !self.Core.IsTargetBreakUnit(mThrower, unit)) return;
            if (mSelectedTarget) self.HideUnitMarkers(mSelectedTarget!.Unit);
            self.ShowUnitMarker(unit, UnitMarkerTypes.Target);
            mSelectedTarget = controller;
            self.mSelectedTarget = unit;
            self.UIParam_TargetValid = false;
            ShowCost();
            if (IsGridSelectable(unit))
            {
                self.UIParam_TargetValid = true;
                controller.SetHPGaugeMode(TacticsUnitController.HPGaugeModes.Target);
                var cell = self.CalcCoord(controller.CenterPosition);
                var chosen = new GridMap<bool>(mTargetGrids.w, mTargetGrids.h);
                chosen.set(cell.x, cell.y, true);
                self.mTacticsSceneRoot!.ShowGridLayer(GRIDLAYER_KOUKA, chosen, GameSettings.Instance.Colors.AttackArea2, false);
            }
            SetYesButtonEnable(self.UIParam_TargetValid);
            ShowPlates(unit);
            self.OnGimmickUpdate();
            self.SetUnitUiHeight(unit);
        }

        // What the throw costs the thrower; the others' gauges foretell nothing yet.
        private void ShowCost()
        {
            int cost = self.mTargetSelectorParam.Skill?.GetHpCost(mThrower) ?? 0;
            foreach (var figure in self.mTacticsUnits)
            {
                figure.SetHPGaugeMode(TacticsUnitController.HPGaugeModes.Normal);
                bool pays = cost > 0 && figure.Unit == mThrower;
                figure.SetHPChangeYosou(pays ? mThrower.GetCurrentHP() - cost : figure.VisibleHPValue);
            }
            if (UI.TargetMain.OrNull() is { } main)
            {
                main.SetHpGaugeParam((int)mThrower.Side, mThrower.GetCurrentHP(), mThrower.GetMaximumHP(), cost);
                main.UpdateHpGauge();
            }
            self.TargetPlateResetHpGauge(UI.TargetSub, self.mSelectedTarget);
        }

        private void ShowPlates(Unit unit)
        {
            if (UI.TargetMain.OrNull() is { } main)
            {
                main.SetNoAction(mThrower);
                main.Open();
            }
            if (UI.TargetSub.OrNull() is { } sub)
            {
                if (self.UIParam_TargetValid || unit.UnitType is EUnitType.Unit or EUnitType.EventUnit || unit is { IsBreakObj: true, IsBreakDispUI: true })
                {
                    sub.SetNoAction(unit);
                    sub.Open();
                }
                else
                {
                    sub.ForceClose();
                }
            }
            UI.TargetObjectSub.OrNull()?.Close();
            UI.TargetTrickSub.OrNull()?.Close();
        }

        private void OnClickUnit(TacticsUnitController controller)
        {
            if (!IsThrowValidForcedTargeting(controller.Unit)) self.InterpCameraTarget(controller);
            self.mFocusedUnit = controller;
            OnFocus(controller, null);
        }

        private void ShiftTarget(int delta)
        {
            if (mTargets.Count == 0) return;
            int index = Math.Max(mTargets.IndexOf(self.mFocusedUnit!), 0);
            OnClickUnit(mTargets[(index + delta + mTargets.Count) % mTargets.Count]);
        }

        private void OnDrag() => mCycle.Drag(self.mTouchController!.Velocity.Y, mTargets.Count > 0);

        private void OnNextTargetClick(GameObject go) => ShiftTarget(1);

        private void OnPrevTargetClick(GameObject go) => ShiftTarget(-1);

        private void SetArrows(bool active) => UI.TargetSub.OrNull()?.SetTargetArrows(OnNextTargetClick, OnPrevTargetClick, active);

        private void SetYesButtonEnable(bool enable) => self.SetOrderButtonEnable(enable);

        private void OnYesNoSelect(bool yes)
        {
            if (yes && !mSelectedTarget) return; // nobody stands near enough
            self.ResetForecasts();
            UI.OnThrowTargetSelectEnd();
            if (!yes)
            {
                UI.HideTargetWindows(); // before what comes next shows its own
                self.mTargetSelectorParam.OnCancel?.Invoke();
                UI.OnVersusEnd();
            }
            else
            {
                self.mTargetSelectorParam.ThrowTarget = mSelectedTarget!.Unit;
                UI.HideTargetWindows();
                self.GotoState_WaitSignal<State_PreSelectTargetV2>();
            }
        }
    }
}
