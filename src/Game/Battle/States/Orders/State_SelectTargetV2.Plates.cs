namespace VIDA;

public partial class SceneBattle
{
    // Which plate tells what.
    private partial class State_SelectTargetV2
    {
        private static void ShowPlain(TargetPlate plate, Unit unit)
        {
            plate.SetNoAction(unit);
            plate.Open();
        }

        /// <summary>Describes a target, and how it strikes back if it does.</summary>
        private static void ShowCounter(TargetPlate plate, Unit unit, BattleCore.UnitResult? counter)
        {
            if (counter is null) plate.SetNoAction(unit);
            else plate.SetAttackAction(unit, counter.hp_damage < 1 ? counter.mp_damage : counter.hp_damage, 0, 100 - counter.avoid, counter.cond_hit_lists);
            if (counter is not null) plate.AddTurnChange(counter.ct_change, counter.ct_chance);
            plate.Open();
        }

        private void ShowActing(bool filled)
        {
            if (UI.TargetMain.OrNull() is not { } main) return;
            if (!filled) main.SetNoAction(mUnit);
            if (Skill is null) main.Close();
            else main.Open();
        }

        private void ShowUnitPlates(bool filled, BattleCore.UnitResult? counter, IntVector2 at, Grid? grid)
        {
            var target = self.mSelectedTarget!;
            ShowActing(filled);
            UI.ClearEnableAll();
            if (UI.TargetSub.OrNull() is { } sub)
            {
                if (Skill is null)
                {
                    if (target.IsGimmick)
                    {
                        sub.ForceClose();
                        UI.OnMapViewSelectGrid();
                    }
                    else
                    {
                        ShowPlain(sub, target);
                        UI.OnMapViewSelectUnit();
                        UI.IsEnableUnit = true;
                    }
                }
                else if (target is { IsBreakObj: true, IsBreakDispUI: false } ||
                    !filled && !target.IsBreakObj && target.UnitType is not (EUnitType.Unit or EUnitType.EventUnit))
                {
                    sub.ForceClose();
                }
                else
                {
                    ShowCounter(sub, target, filled ? counter : null);
                }
            }
            if (UI.TargetObjectSub.OrNull() is { } thing)
            {
                if (Skill is null && target.IsGimmick && !target.IsDisableGimmick())
                {
                    UI.OnMapViewSelectGrid();
                    thing.Open();
                    UI.IsEnableGimmick = true;
                }
                else
                {
                    if (Skill is null) UI.OnMapViewSelectUnit();
                    thing.Close();
                }
            }
            if (UI.TargetTrickSub.OrNull() is { } trap)
            {
                FillTrap(trap, grid is null ? at : new(grid.x, grid.y));
                trap.Close();
            }
            ShowFlipButtons();
        }

        // The plates while a cell is aimed at.
        private void ShowAimPlates(Unit? unit, Unit? gimmick, bool isBegin, BattleCore.UnitResult? counter)
        {
            bool allEffect = Skill!.IsAllEffect();
            bool missed = allEffect && unit is not null && !isBegin && !mTargets.Exists(figure => figure.Unit == unit);
            ShowActing(filled: mTargets.Count > 0 && !missed);
            UI.ClearEnableAll();
            if (UI.TargetSub.OrNull() is { } sub)
            {
                if (gimmick is { IsBreakObj: true, IsBreakDispUI: true })
                {
                    Reset(sub, gimmick);
                }
                else
                {
                    mIsNotGridChange = mSelectGrid;
                    if (allEffect)
                    {
                        if (unit is not null && !isBegin) Reset(sub, unit);
                    }
                    else if (mTargets.Count == 0)
                    {
                        if (unit is not null) Reset(sub, unit);
                        else sub.ForceClose();
                    }
                    else if (counter is not null)
                    {
                        ShowCounter(sub, self.mSelectedTarget!, counter);
                    }
                }
            }
            UI.TargetObjectSub.OrNull()?.Close();
            UI.TargetTrickSub.OrNull()?.Close();
            ShowFlipButtons();
        }

        // The plates while the player looks round.
        private void ShowCellPlates(Grid cell, Unit? gimmick)
        {
            ShowActing(filled: false);
            UI.ClearEnableAll();
            bool thing = gimmick is { IsBreakObj: true };
            if (UI.TargetSub.OrNull() is { } sub)
            {
                if (gimmick is { IsBreakObj: true, IsBreakDispUI: true })
                {
                    Reset(sub, gimmick);
                    UI.OnMapViewSelectUnit();
                    UI.IsEnableUnit = true;
                }
                else
                {
                    UI.OnMapViewSelectGrid();
                    sub.ForceClose();
                }
            }
            if (UI.TargetObjectSub.OrNull() is { } plate)
            {
                if (gimmick is not null && !thing)
                {
                    ShowPlain(plate, gimmick);
                    UI.IsEnableGimmick = true;
                }
                else
                {
                    plate.Close();
                }
                if (!thing) UI.OnMapViewSelectGrid();
            }
            if (UI.TargetTrickSub.OrNull() is { } trap)
            {
                FillTrap(trap, new(cell.x, cell.y));
                if (gimmick is null && UI.IsEnableTrick) trap.Open();
                else trap.Close();
                if (!thing) UI.OnMapViewSelectGrid();
            }
            ShowFlipButtons();
        }

        private void Reset(TargetPlate plate, Unit unit)
        {
            self.TargetPlateResetHpGauge(plate, unit);
            ShowPlain(plate, unit);
        }

        private void FillTrap(TargetPlate plate, IntVector2 cell)
        {
            if (TrickData.SearchEffect(cell.x, cell.y) is not { } trap || !trap.IsVisualized()) return;
            plate.SetTrick(trap.TrickParam);
            UI.IsEnableTrick = true;
        }

        private void ShowFlipButtons()
        {
            bool flip = UI.IsNeedFlip();
            UI.TargetSub.OrNull()?.SetEnableFlipButton(flip);
            UI.TargetObjectSub.OrNull()?.SetEnableFlipButton(flip);
            UI.TargetTrickSub.OrNull()?.SetEnableFlipButton(flip);
        }
    }
}
