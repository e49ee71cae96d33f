/*
 * Answers questions about cells, units and quest limits, and takes units out of the battle in two
 * ways. UnitWithdraw lets a unit leave as one of the dead, flagged and logged but still in the
 * lists, whereas RemoveUnitsByUnitFlag strikes units from the lists. GetDeadCountEnemy relies on
 * the flags that UnitWithdraw sets to tell a retreat from a kill.
 */
using System.Globalization;
using System.Text;

namespace VIDA;

/// <summary>Small questions that the scene and the menus ask, and units that leave the map.</summary>
public sealed partial class BattleCore
{
    /// <summary>Whether something on the cell answers to the unit in this way.</summary>
    public bool CheckGridEventTrigger(Unit? unit, Grid? grid, EEventTrigger trigger) =>
        unit is not null && !unit.IsDead && FindGimmickAtGrid(grid) is { } thing && thing != unit && thing.CheckEventTrigger(trigger) &&
        (unit.Side == EUnitSide.Player || thing.EventTrigger?.EventType is not (EEventType.Treasure or EEventType.Gem));

    public bool CheckGridEventTrigger(Unit? unit, EEventTrigger trigger) => CheckGridEventTrigger(unit, GetUnitGridPosition(unit), trigger);

    /// <summary>
    /// Cures the unit, marks it, kills it and then reports it, in that order. A dead unit is
    /// ignored, so a second call logs nothing.
    /// </summary>
    public void UnitWithdraw(Unit? unit)
    {
        if (unit is null || unit.IsDead) return;
        bool cured = false;
        for (int i = 0; i < Unit.MAX_UNIT_CONDITION; i++)
        {
            // Conditions are single bits, so step 3 tests the value 8. The shift is done on a long
            // because an int would wrap from bit 32 on.
            var condition = (EUnitCondition)(1L << i);
            if (!unit.IsUnitCondition(condition)) continue;
            unit.CureCondEffects(condition, false, true, false);
            cured = true;
        }
        // The conditions are renewed once after the loop, not after each cure, and not at all if
        // nothing was cured.
        if (cured) unit.UpdateCondEffects();
        // The flags come before ForceDead, so that they already stand when the death is carried
        // out.
        unit.SetUnitFlag(EUnitFlag.EntryDead | EUnitFlag.UnitWithdraw, true);
        unit.ForceDead();
        // For a transformed unit the retreat belongs to the original behind it, so the flag moves
        // there from the shape that is given up.
        if (unit.IsUnitFlag(EUnitFlag.IsDynamicTransform) && DtuDead(unit) is { } original)
        {
            original.SetUnitFlag(EUnitFlag.UnitWithdraw, true);
            unit.SetUnitFlag(EUnitFlag.UnitWithdraw, false);
        }
        UpdateEntryTriggers(UnitEntryTypes.WithdrawEnemy, unit, null);
        Log<LogUnitWithdraw>().self = unit;
        if (!unit.IsWithdrawDrop) return;
        var treasure = Log<LogGetTreasure>();
        (treasure.self, treasure.is_camera_move) = (unit, true);
    }

    /// <summary>
    /// The limits bind the player's side alone. The quest is not read for other units, but must be
    /// set for a player's.
    /// </summary>
    public bool CheckDisableAbilities(Unit unit) => unit.Side == EUnitSide.Player && mQuestParam!.CheckDisableAbilities();
    public bool CheckDisableItems(Unit unit) => unit.Side == EUnitSide.Player && mQuestParam!.CheckDisableItems();

    /// <summary>Enemies that fell. Those who left the map or took another shape did not.</summary>
    public int GetDeadCountEnemy() => mUnits.Count(static unit => unit.Side == EUnitSide.Enemy && unit.IsDead &&
        !unit.IsUnitFlag(EUnitFlag.UnitWithdraw | EUnitFlag.UnitTransformed | EUnitFlag.IsDynamicTransform));

    public void RemoveUnitsByUnitFlag(EUnitFlag flags)
    {
        // Voices go first, while mAllUnits still holds the units; after the removal they could not
        // be found. Enemies listed for other maps stay in their own lists.
        foreach (var unit in mAllUnits.Where(unit => unit.IsUnitFlag(flags))) unit.UnloadBattleVoice();
        foreach (var list in new[] { mAllUnits, mUnits, Enemys, mPlayer }) list?.RemoveAll(unit => unit.IsUnitFlag(flags));
    }

    /// <summary>
    /// Asks whether one more may enter: with a limit of 5, 4 standing objects allow it and 5 do
    /// not.
    /// </summary>
    public bool IsAllowBreakObjEntryMax() =>
        mUnits.Count(static unit => unit.IsBreakObj && !unit.IsDead) < GameSettings.Instance.Quest.BreakObjAllowEntryMax;

    public bool IsTrickExistUnit(int x, int y) => FindUnitAtGrid(x, y) is not null || FindGimmickAtGrid(x, y) is { IsBreakObj: true };

    public Unit? GetUnitUseCollaboSkill(Unit? unit, SkillData skill) => unit?.GetUnitUseCollaboSkill(skill, false);

    /// <summary>
    /// Sums the party's own units, leaving out NPCs and units without data, and also writes each
    /// share to the debug log.
    /// </summary>
    public int CalcPlayerUnitsTotalParameter()
    {
        int sum = 0;
        var text = new StringBuilder();
        foreach (var unit in mUnits)
        {
            if (!unit.IsPartyMember || unit.IsNPC || unit.UnitData is not { } data) continue;
            int total = data.CalcTotalParameter();
            sum += total;
            text.Append(CultureInfo.InvariantCulture, $"{unit.UnitName}\n    total : {total}\n");
        }
        DebugUtility.Log(text.Append(CultureInfo.InvariantCulture, $"総合値 : {sum}").ToString());
        return sum;
    }
}
