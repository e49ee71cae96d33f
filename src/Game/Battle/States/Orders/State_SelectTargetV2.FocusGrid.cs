namespace VIDA;

public partial class SceneBattle
{
    // A cell comes into focus.
    private partial class State_SelectTargetV2
    {
        private void OnFocusGrid(Grid cell, bool isBegin)
        {
            if (IsValidForcedTargeting(null)) return;
            At(mUnit, Here, () =>
            {
                FocusCell(cell, isBegin);
                return true;
            });
        }

        private void FocusCell(Grid cell, bool isBegin)
        {
            HilitArea(cell.x, cell.y);
            mIsNotGridChange = false;
            mSelectGridPosition = new(cell.x, cell.y);
            var unit = Core.FindUnitAtGrid(cell);
            if (unit is not null && (Skill is null || !mSelectGrid))
            {
                self.mFocusedUnit = self.mMapModeFocusedUnit = self.FindUnitController(unit);
                OnFocus(self.mFocusedUnit, unit.IsNormalSize ? null : cell);
                SetTargetSubArrow(mTargets.Count);
                return;
            }
            mSelectedTarget = null;
            self.UIParam_TargetValid = false;
            ForgetForecasts(0);
            bool counterShown = false;
            BattleCore.UnitResult? counter = null;
            if (Skill is { } skill)
            {
                mTargets.Clear();
                ShowOwnCost(skill.GetHpCost(mUnit));
                if (self.mTargetSelectorParam.OnAccept is not null && (skill.IsAllEffect() || IsGridSelectable(cell.x, cell.y)))
                    ForeseeAt(skill, cell, unit, out counter, out counterShown);
            }
            mTargetPosition = new(cell.x, cell.y);
            SetYesButtonEnable(self.UIParam_TargetValid, unit, cell);
            var gimmick = Core.FindGimmickAtGrid(cell);
            if (gimmick is not null && gimmick.IsDisableGimmick()) gimmick = null;
            if (Skill is not null) ShowAimPlates(unit, gimmick, isBegin, counterShown ? null : counter);
            else ShowCellPlates(cell, gimmick);
            self.OnGimmickUpdate();
            self.SetUiHeight(cell.height);
            SetTargetSubArrow(mTargets.Count);
        }

        private void ForeseeAt(SkillData skill, Grid cell, Unit? unit, out BattleCore.UnitResult? counter, out bool counterShown)
        {
            (counter, counterShown) = (null, false);
            bool free = !skill.IsTargetGridNoUnit || IsFree(cell);
            if (free)
            {
                var result = Foresee(skill, cell.x, cell.y);
                if (result.targets is { Count: > 0 } targets)
                {
                    counter = FindCounter(result, targets[0].unit);
                    foreach (var entry in targets)
                    {
                        if (self.FindUnitController(entry.unit) is { } figure) mTargets.Add(figure);
                        ShowForecast(result, entry);
                        ShowOnSubPlate(result, entry);
                    }
                    self.UIParam_TargetValid = true;
                    if (unit is not null || !skill.IsAllEffect()) counterShown = ShowFirstTarget(skill, targets, result.covers, counter);
                }
                mIsNotGridChange = mSelectGrid;
            }
            if (skill.IsTargetGridNoUnit) self.UIParam_TargetValid = free;
            else if (skill.IsTargetValidGrid || skill.IsCastSkill()) self.UIParam_TargetValid = true;
            if (skill.EffectType == SkillEffectTypes.SetTrick && TrickData.SearchEffect(cell.x, cell.y) is { TrickParam.IsNoOverWrite: true })
                self.UIParam_TargetValid = false;
        }

        private bool ShowFirstTarget(SkillData skill, List<BattleCore.UnitResult> targets, Dictionary<Unit, Unit> covers, BattleCore.UnitResult? counter)
        {
            var first = targets[0].unit;
            self.mFocusedUnit = self.mMapModeFocusedUnit = self.FindUnitController(first);
            self.mSelectedTarget = first;
            UpdateTargetPlate(skill, targets, covers);
            if (UI.TargetSub.OrNull() is not { } sub) return false;
            ShowCounter(sub, first, counter);
            return true;
        }

        private void ShowOnSubPlate(BattleCore.CommandResult result, BattleCore.UnitResult entry)
        {
            if (UI.TargetSub.OrNull() is not { } sub) return;
            var (side, hp, max) = ((int)entry.unit.Side, entry.unit.GetCurrentHP(), entry.unit.GetMaximumHP());
            if (result.skill.IsDamagedSkill()) sub.SetHpGaugeParam(side, hp, max, entry.ShownLoss, 0, result.skill.IsMhmDamage());
            else sub.SetHpGaugeParam(side, hp, max, 0, entry.hp_heal);
            sub.UpdateHpGauge();
        }

        /// <summary>Whether the acting unit would fit on a cell.</summary>
        private bool IsFree(Grid cell)
        {
            if (mUnit.IsNormalSize) return Core.FindUnitAtGrid(cell) is null && Core.FindGimmickAtGrid(cell) is not { IsBreakObj: true };
            for (int x = mUnit.MinColX; x < mUnit.MaxColX; x++)
            {
                for (int y = mUnit.MinColY; y < mUnit.MaxColY; y++)
                {
                    if (Core.CurrentMap![cell.x + x, cell.y + y] is not { IsDisableStopped: false } part) return false;
                    if (Core.FindUnitAtGrid(part) is { } unit && unit != mUnit) return false;
                    if (Core.FindGimmickAtGrid(part) is { IsBreakObj: true } thing && thing != mUnit) return false;
                }
            }
            return true;
        }
    }
}
