namespace VIDA;

public partial class SceneBattle
{
    // A unit comes into focus.
    private partial class State_SelectTargetV2
    {
        /// <param name="grid">The cell of a large unit that was touched.</param>
        private void OnFocus(TacticsUnitController? controller, Grid? grid)
        {
            if (controller?.Unit is null || IsValidForcedTargeting(controller.Unit)) return;
            if (Skill is not null)
            {
                if (!IsValidSkillTarget(controller.Unit)) controller = TargetOnSameCell(controller) ?? controller;
                if (mSelectGrid && !mTargets.Contains(controller)) return;
            }
            else if (controller.Unit.IsGimmick)
            {
                if (Core.CurrentMap?[controller.Unit.x, controller.Unit.y] is { } cell) OnFocusGrid(cell, false);
                return;
            }
            var unit = controller.Unit!;
            if (unit.IsGimmick && unit.IsDisableGimmick()) return;

            if (!mSelectGrid)
            {
                if (mSelectedTarget) self.HideUnitMarkers(mSelectedTarget!.Unit);
                self.ShowUnitMarker(unit, UnitMarkerTypes.Target);
            }
            mSelectedTarget = controller;
            var at = self.CalcCoord(controller.CenterPosition);
            if (!mIsNotGridChange) mTargetPosition = grid is null ? at : new(grid.x, grid.y);
            self.mSelectedTarget = unit;
            self.UIParam_TargetValid = false;

            int cost = Skill?.GetHpCost(mUnit) ?? 0;
            if (Skill is { IsTargetTeleport: true })
            {
                self.mTacticsSceneRoot!.HideGridLayer(GRIDLAYER_MOVABLE);
                MarkBlocked(null);
            }
            else if (Skill is null)
            {
                self.ShowWalkableGrids(Core.CreateMoveMap(unit, unit.GetMoveCount()), GRIDLAYER_MOVABLE);
            }
            ShowOwnCost(cost);
            self.TargetPlateResetHpGauge(UI.TargetSub, unit);

            bool filled = false;
            BattleCore.UnitResult? counter = null;
            if (Skill is { } skill)
            {
                foreach (var trigger in self.mTutorialTriggers ?? []) trigger.OnTargetChange(unit, unit.TurnCount);
                if (!mIsNotGridChange) ForgetForecasts(cost);
                if (self.mTargetSelectorParam.OnAccept is not null && (IsGridSelectable(unit) || mIsNotGridChange))
                    filled = ForeseeFor(skill, unit, grid, cost, out counter);
                else if (!mSelectGrid)
                    HilitArea(at.x, at.y); // or it would stay under whom one aimed at before
            }
            else
            {
                HilitNormalAttack(unit, false);
            }
            SetYesButtonEnable(self.UIParam_TargetValid, unit);
            ShowUnitPlates(filled, counter, at, grid);
            self.OnGimmickUpdate();
            self.SetUnitUiHeight(unit);
        }

        private TacticsUnitController? TargetOnSameCell(TacticsUnitController controller) => self.mTacticsUnits.Find(other =>
            other != controller && other.Unit is { } unit && unit.x == controller.Unit!.x && unit.y == controller.Unit.y && IsValidSkillTarget(unit));

        // Works out what the skill would do to a unit. Answers whether the acting unit's plate tells it.
        private bool ForeseeFor(SkillData skill, Unit unit, Grid? grid, int cost, out BattleCore.UnitResult? counter)
        {
            counter = null;
            bool forced = IsValidForcedTargeting(null), selectable = true;
            var aim = mIsNotGridChange && (mSelectGrid || forced) ? mSelectGridPosition : new IntVector2(unit.x, unit.y);
            if (grid is not null && (skill.IsAreaSkill() || skill.IsTargetValidGrid))
            {
                aim = new(grid.x, grid.y);
                selectable = IsGridSelectable(aim.x, aim.y);
            }
            if (unit == mUnit && !(mIsNotGridChange && mSelectGrid)) aim = Here;
            if (!mSelectGrid) HilitArea(aim.x, aim.y);

            if (skill.IsTargetGridNoUnit && (!mIsNotGridChange || forced && skill.TeleportType != eTeleportType.None)) return false;
            if (skill.IsTargetValidGrid)
            {
                self.UIParam_TargetValid = selectable;
                return false;
            }
            if (!selectable) return false;

            var result = Foresee(skill, aim.x, aim.y);
            var targets = result.targets ?? [];
            if (forced && !targets.Exists(entry => entry.unit == mUnit.FtgtFromActiveUnit)) targets = [];
            if (targets.Count == 0)
            {
                if (grid is not null && skill.IsCastSkill()) self.UIParam_TargetValid = true;
                return false;
            }
            counter = FindCounter(result, self.mSelectedTarget);
            if (forced)
            {
                mTargets.Clear();
                mTargets.AddRange(targets.Select(entry => self.FindUnitController(entry.unit)).OfType<TacticsUnitController>());
            }
            foreach (var entry in targets) ShowForecast(result, entry);
            if (result.self_effect is { } own && (own.hp_damage > 0 || own.hp_heal > 0)) ShowOwnCost(cost + own.hp_damage, own.hp_heal);
            return UpdateTargetPlate(skill, targets, result.covers);
        }

        /// <summary>Shows on the plates what the skill does to the chosen target.</summary>
        private bool UpdateTargetPlate(SkillData skill, List<BattleCore.UnitResult> targets, Dictionary<Unit, Unit> covers)
        {
            if (targets.Count == 0) return false;
            bool filled = false;
            var target = self.mSelectedTarget;
            if (targets.Find(entry => entry.unit == target) is { } chosen && UI.TargetMain.OrNull() is { } main)
            {
                ShowAction(skill, chosen, main);
                UI.TargetSub.OrNull()?.UpdateHpGauge();
                filled = true;
            }
            self.UIParam_TargetValid = skill.IsAreaSkill() || target is null || Core.CheckSkillTarget(mUnit, target, skill);
            if (skill.IsTargetTeleport && target is not null) ShowLanding(skill, target, targets);
            UI.TargetSub.OrNull()?.SetProtectAction(target is not null && covers.ContainsValue(target));
            return filled;
        }

        private void ShowAction(SkillData skill, BattleCore.UnitResult chosen, TargetPlate main)
        {
            var sub = UI.TargetSub.OrNull();
            var unit = chosen.unit;
            if (skill.IsHealSkill())
            {
                main.SetHealAction(mUnit, (int)Math.Min(chosen.hp_heal, Math.Max(unit.GetMaximumHP() - unit.GetCurrentHP(), 0)), 0, 0); // nobody gains more than he lacks
                sub?.SetHpGaugeParam((int)unit.Side, unit.GetCurrentHP(), unit.GetMaximumHP(), 0, chosen.hp_heal);
            }
            else if (skill.IsDamagedSkill() || skill.EffectType == SkillEffectTypes.Debuff)
            {
                int damage = chosen.hp_damage < 1 ? chosen.mp_damage : chosen.hp_damage, hit = 100 - chosen.avoid;
                if (skill.IsNormalAttack()) main.SetAttackAction(mUnit, damage, chosen.critical, hit, chosen.cond_hit_lists);
                else main.SetSkillAction(mUnit, damage, 0, hit, chosen.cond_hit_lists);
                if (chosen.blows > 1) main.TellBlows(chosen.blows, damage / chosen.blows);
                sub?.SetHpGaugeParam((int)unit.Side, unit.GetCurrentHP(), unit.GetMaximumHP(), chosen.ShownLoss, 0, skill.IsMhmDamage());
            }
            else
            {
                main.SetNoAction(mUnit, chosen.cond_hit_lists);
            }
            main.AddTurnChange(chosen.ct_change, chosen.ct_chance);
        }

        // Whoever leaps to a target needs a place beside it.
        private void ShowLanding(SkillData skill, Unit target, List<BattleCore.UnitResult> targets)
        {
            var here = Here;
            if (Core.GetTeleportGrid(mUnit, here.x, here.y, target, skill, out bool lands) is not { } landing)
            {
                foreach (var entry in targets)
                {
                    self.ResetHpGauge(self.FindUnitController(entry.unit));
                    self.TargetPlateResetHpGauge(UI.TargetSub, entry.unit);
                }
                UI.TargetMain.OrNull()?.SetNoAction(mUnit);
            }
            else
            {
                var map = new GridMap<int>(Core.CurrentMap!.Width, Core.CurrentMap.Height);
                map.fill(-1);
                map.set(landing.x, landing.y, 0);
                self.ShowWalkableGrids(map, GRIDLAYER_MOVABLE);
                if (!lands) MarkBlocked(landing);
            }
            if (!lands) self.UIParam_TargetValid = false;
        }
    }
}
