/*
 * Carries out what the player has aimed. A figure can stand elsewhere than its unit, so each
 * handler first calls ApplyUnitMovement, and gives no order if the move is refused. Attacks and
 * skills are then announced through SendInputEntryBattle before Core.UseSkill runs them. After
 * that the scene passes to State_WaitForLog.
 */
namespace VIDA;

// Orders reach the battle: first where the figure went, then what the unit does there.
public partial class SceneBattle
{
    /// <summary>Moves the unit to where its figure stands, or only asks whether it may stop there.</summary>
    public bool ApplyUnitMovement(bool test = false)
    {
        var unit = Core.CurrentUnit!;
        // Without a figure, or once the unit counts as moved, there is nothing to apply, and true
        // lets the order go on.
        if (FindUnitController(unit) is not { } figure || unit.IsUnitFlag(EUnitFlag.Moved)) return true;
        var cell = CalcCoord(figure.CenterPosition);
        var direction = figure.CalcUnitDirectionFromRotation();
        if (cell == new IntVector2(unit.x, unit.y))
        {
            // On the same cell only the facing can differ, so the unit is turned without a move
            // and nothing is sent. This happens with test set as well.
            Core.Face(direction);
            return true;
        }
        var goal = Core.CurrentMap![cell.x, cell.y];
        if (test) return Core.CheckMove(unit, goal);
        if (!Core.Move(unit, goal, direction, isStickControl: true, forceAI: false))
        {
            DebugUtility.LogError("移動に失敗");
            return false;
        }
        // Sent only once Core.Move has succeeded, so a refused move is never announced. The cell
        // goes first, then the end of the move.
        SendInputGridXY(unit, cell.x, cell.y, unit.Direction, true);
        SendInputMoveEnd(unit, false);
        return true;
    }

    public void OnSelectAttackTarget(int x, int y, SkillData skill, bool bUnitLockTarget)
    {
        HideAllHPGauges();
        HideAllUnitOwnerIndex();
        if (!ApplyUnitMovement()) return;
        var unit = Core.CurrentUnit!;
        SendInputEntryBattle(EBattleCommand.Attack, unit, mSelectedTarget, null, null, x, y, bUnitLockTarget);
        // The state changes only if the skill was really used; otherwise the present choice stays
        // active.
        if (Core.UseSkill(unit, x, y, skill, bUnitLockTarget)) GotoState<State_WaitForLog>();
        else DebugUtility.LogError($"failed use skill. Unit:{unit.UnitName}, x:{x}, y:{y}, skill:{unit.GetAttackSkill()}");
    }

    public void OnSelectSkillTarget(int x, int y, SkillData skill, bool bUnitLockTarget)
    {
        if (!ApplyUnitMovement()) return;
        HideAllHPGauges();
        HideAllUnitOwnerIndex();
        var unit = Core.CurrentUnit!;
        int ux = 0, uy = 0;
        // A throw has two places: x and y are where it lands, ux and uy where the thrown unit
        // stands. Throwing somebody from (2, 3) to (5, 3) passes 5, 3 and 2, 3; other skills pass
        // 0, 0 for the second pair. The target must be replaced before the order is sent, since
        // mSelectedTarget goes with it.
        if (skill.EffectType == SkillEffectTypes.Throw && mTargetSelectorParam.ThrowTarget is { } thrown)
        {
            mSelectedTarget = thrown;
            (ux, uy) = (thrown.x, thrown.y);
        }
        SendInputEntryBattle(EBattleCommand.Skill, unit, mSelectedTarget, skill, null, x, y, bUnitLockTarget);
        Core.UseSkill(unit, x, y, skill, bUnitLockTarget, ux, uy);
        GotoState_WaitSignal<State_WaitForLog>();
    }

    public void OnSelectItemTarget(int x, int y, ItemData item)
    {
        if (!ApplyUnitMovement()) return;
        HideAllHPGauges();
        HideAllUnitOwnerIndex();
        // With several players the item isn't used, but the scene still goes on to
        // State_WaitForLog below.
        if (Core.IsMultiPlay)
        {
            DebugUtility.LogError("Items can't be used in a battle of several players.");
        }
        else
        {
            Core.UseItem(Core.CurrentUnit!, x, y, item);
            Core.SetManualPlayFlag();
        }
        GotoState_WaitSignal<State_WaitForLog>();
    }
}
