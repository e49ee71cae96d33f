using HPGaugeModes = VIDA.TacticsUnitController.HPGaugeModes;

namespace VIDA;

public partial class SceneBattle
{
    // What is in reach, and what the gauges foretell.
    private partial class State_SelectTargetV2
    {
        /// <summary>Whether somebody forces the unit to aim at him; with a unit given, whether it therefore can't be chosen.</summary>
        private bool IsValidForcedTargeting(Unit? unit)
        {
            if (Skill is null || self.FindUnitController(mUnit) is null) return false;
            var here = Here;
            return Core.IsValidForcedTargeting(mUnit, here.x, here.y, Skill) && (unit is null || unit != mUnit.FtgtFromActiveUnit);
        }

        private bool IsGridSelectable(int x, int y) => mTargetGrids?.get(x, y, false) == true;

        private bool IsGridSelectable(Unit? unit)
        {
            if (unit is null) return false;
            var cell = new IntVector2(unit.x, unit.y);
            if (self.mFocusedUnit.OrNull() is { } focused && focused.Unit == unit) cell = self.CalcCoord(focused.CenterPosition);
            for (int i = 0; !unit.IsNormalSize && i < unit.SizeX * unit.SizeY; i++)
            {
                var (dx, dy) = BattleCore.GetBigUnitOffsetPos(unit, i);
                if (IsGridSelectable(cell.x + dx, cell.y + dy)) return true;
            }
            return IsGridSelectable(cell.x, cell.y);
        }

        private bool IsValidSkillTarget(Unit? unit) =>
            unit is not null && Skill is { } skill && IsGridSelectable(unit) && Core.CheckSkillTarget(mUnit, unit, skill);

        /// <summary>Shows what the skill hits when it is aimed at a cell.</summary>
        private void HilitArea(int x, int y)
        {
            if (Skill is not { } skill) return;
            var here = Here;
            if (Core.FindUnitAtGrid(x, y) is { IsNormalSize: false } && !skill.IsTargetGridNoUnit && !skill.IsTargetValidGrid)
                (x, y) = Core.GetValidGridForSkillRange(mUnit, here.x, here.y, skill, x, y);
            var area = mTargetAreaGridMap = Core.CreateScopeGridMap(mUnit, here.x, here.y, x, y, skill);
            if (SkillParam.IsTypeLaser(skill.SkillParam.select_scope) && !area.get(x, y, false)) area.fill(false);
            self.mTacticsSceneRoot!.ShowGridLayer(GRIDLAYER_KOUKA, area, GameSettings.Instance.Colors.AttackArea2, false);
        }

        private void HilitNormalAttack(Unit attacker, bool showOnly)
        {
            if (!showOnly && attacker.GetAttackSkill() is { } skill)
            {
                var cell = self.FindUnitController(attacker) is { } figure ? self.CalcCoord(figure.CenterPosition) : new(attacker.x, attacker.y);
                mTargetAreaGridMap = Core.CreateSelectGridMap(attacker, cell.x, cell.y, skill);
            }
            if (mTargetAreaGridMap is not null)
                self.mTacticsSceneRoot!.ShowGridLayer(GRIDLAYER_SHATEI, mTargetAreaGridMap, GameSettings.Instance.Colors.AttackArea, true);
            self.ShowCastSkill();
        }

        private void ResetHPGaugeYosouDamage() => self.ResetForecasts();

        /// <param name="aim">Who is aimed at.</param>
        /// <param name="cell">Where, if nobody is.</param>
        private void SetYesButtonEnable(bool enable, Unit? aim = null, Grid? cell = null)
        {
            string? key = enable ? mIsWasted ? "sys.TOWER_UNHURT" : null : Skill is not { } skill ? null : aim is not null ? WhyNot(skill, aim) : WhyNot(skill, cell);
            self.SetOrderButtonEnable(enable, key is null ? null : LocalizedText.Get(key));
        }

        private string? WhyNot(SkillData skill, Grid? cell) =>
            cell is null ? null : !IsGridSelectable(cell.x, cell.y) ? "quest.AIM_FAR" : skill.IsTargetGridNoUnit ? "quest.AIM_FREE" : null;

        private string? WhyNot(SkillData skill, Unit aim)
        {
            bool foe = BattleCore.CheckEnemySide(mUnit, aim);
            return skill.Target switch
            {
                ESkillTarget.Self when aim != mUnit => "quest.AIM_SELF",
                ESkillTarget.SelfSide or ESkillTarget.SelfSideNotSelf when foe => "quest.AIM_ALLIES",
                ESkillTarget.EnemySide when !foe => "quest.AIM_FOES",
                ESkillTarget.NotSelf or ESkillTarget.SelfSideNotSelf when aim == mUnit => "quest.AIM_OTHERS",
                ESkillTarget.GridNoUnit => "quest.AIM_FREE",
                _ when aim.IsJump && skill.SkillParam.TargetEx == eSkillTargetEx.None => "quest.AIM_AWAY", // other skills reach whoever leaps
                _ when !IsGridSelectable(aim) => "quest.AIM_FAR",
                _ => skill is { IsTargetTeleport: true, TeleportSkillPos: eTeleportSkillPos.Back } && !Lands(skill, aim) ? "quest.AIM_BEHIND" : null,
            };
        }

        private bool Lands(SkillData skill, Unit target)
        {
            Core.GetTeleportGrid(mUnit, Here.x, Here.y, target, skill, out bool lands);
            return lands;
        }

        private void SetTargetSubArrow(int count)
        {
            if (UI.TargetSub.OrNull() is not { } plate) return;
            plate.SetNextTargetArrowActive(count > 1);
            plate.SetPrevTargetArrowActive(count > 1);
        }

        /// <summary>Marks a cell where the unit can't land.</summary>
        private void MarkBlocked(Grid? cell)
        {
            self.mDisplayBlockedGridMarker = cell is not null;
            self.mGridDisplayBlockedGridMarker = cell;
        }

        /// <summary>What the skill would do at a cell. Whoever steps in for the target becomes the target.</summary>
        private BattleCore.CommandResult Foresee(SkillData skill, int x, int y)
        {
            var here = Here;
            var result = Core.GetCommandResult(mUnit, here.x, here.y, x, y, skill, true);
            mIsWasted = result.IsHealingWasted;
            if (self.mSelectedTarget is { } target && result.covers.TryGetValue(target, out var guard)) self.mSelectedTarget = guard;
            return result;
        }

        private BattleCore.UnitResult? FindCounter(BattleCore.CommandResult result, Unit? by) =>
            result.reactions?.Find(reaction => reaction.react_unit == by && (reaction.unit == mUnit || reaction.unit == reaction.react_unit));

        private void ShowForecast(BattleCore.CommandResult result, BattleCore.UnitResult entry)
        {
            if (self.FindUnitController(entry.unit) is not { } figure) return;
            long hp = entry.unit.GetCurrentHP();
            if (!result.skill.IsDamagedSkill())
            {
                figure.SetHPGaugeMode(HPGaugeModes.Target);
                figure.SetHPChangeYosou(hp + entry.hp_heal);
                return;
            }
            figure.SetHPGaugeMode(HPGaugeModes.Attack, result.skill, mUnit);
            if (result.skill.IsMhmDamage()) figure.SetHPChangeYosou(hp, entry.hp_damage);
            else figure.SetHPChangeYosou(hp - entry.ShownLoss);
        }

        /// <summary>Shows on the acting unit's plate and gauge what it pays.</summary>
        private void ShowOwnCost(int damage, int heal = 0)
        {
            long hp = mUnit.GetCurrentHP(), max = mUnit.GetMaximumHP();
            self.FindUnitController(mUnit)?.SetHPChangeYosou(Math.Min(hp + heal - damage, max));
            if (UI.TargetMain.OrNull() is not { } plate) return;
            plate.SetHpGaugeParam((int)mUnit.Side, hp, max, damage, heal);
            plate.UpdateHpGauge();
        }

        /// <summary>Takes all forecasts back, but for what the acting unit pays.</summary>
        private void ForgetForecasts(int cost)
        {
            foreach (var figure in self.mTacticsUnits)
            {
                figure.SetHPGaugeMode(HPGaugeModes.Normal);
                if (cost <= 0 || figure.Unit != mUnit) figure.SetHPChangeYosou(figure.VisibleHPValue);
            }
        }
    }
}
