/*
 * Marks the conditions that call waiting units onto the field, and raises the grid events tied to
 * a unit's withdrawal. UpdateEntryTriggers is told what happened, goes over the units still
 * waiting and switches a trigger on when Calls finds its terms met. Nothing here switches a
 * trigger off again or places the unit. HasFallen keeps shapes left behind by a transformation
 * from passing as deaths.
 */
namespace VIDA;

/// <summary>Units that wait off the field until they are called, and units that leave it when their time has come.</summary>
public sealed partial class BattleCore
{
    public void UpdateEntryTriggers(UnitEntryTypes type, Unit? target = null, SkillParam? skill = null)
    {
        // Counted once ahead of the loop, as the totals are the same for each waiting unit. Other
        // event types leave them at 0 and do not read them.
        int fallenParty = 0, fallenEnemies = 0;
        if (type == UnitEntryTypes.DecrementMember)
        {
            fallenParty = Fallen(EUnitSide.Player);
            fallenEnemies = Fallen(EUnitSide.Enemy);
        }
        foreach (var unit in mUnits)
        {
            // Plain gimmicks are passed over, while breakable objects and pickups that still hold
            // something may wait to be called.
            if (unit.IsGimmick && !unit.IsBreakObj && !IsPickup(unit, true)) continue;
            if (unit.IsEntry || unit.IsDead || unit.IsSub) continue;
            foreach (var trigger in unit.EntryTriggers ?? [])
                if (!trigger.on && trigger.type == (int)type && Calls(unit, trigger)) trigger.on = true;
        }

        // The arms are tried in order, so the first one stops an abandoned shape before the hp or
        // grid test could accept it. DecrementMember compares losses on the waiting unit's own
        // side: with a value of 3, an enemy is called at the third fallen enemy.
        bool Calls(Unit unit, UnitEntryTrigger trigger) => type switch
        {
            UnitEntryTypes.DecrementHp or UnitEntryTypes.OnGridEnemy when target is { IsDead: true } && !HasFallen(target) => false, // only a shape that was left
            UnitEntryTypes.DecrementMember => unit.Side switch
            {
                EUnitSide.Player => fallenParty >= trigger.value,
                EUnitSide.Enemy => fallenEnemies >= trigger.value,
                _ => false,
            },
            UnitEntryTypes.DecrementUnit => mUnits.Count(other => !other.IsGimmick && HasFallen(other) && CheckMatchUniqueName(other, trigger.unit)) >= trigger.value,
            _ => target is not null && CheckMatchUniqueName(target, trigger.unit) && type switch
            {
                UnitEntryTypes.DecrementHp => target.CurrentStatus.param.hp <= trigger.value,
                UnitEntryTypes.DeadEnemy => IsPickup(target, false)
                    ? target.EventTrigger!.Count == 0
                    : !target.IsUnitFlag(EUnitFlag.UnitTransformed) && target.IsDead,
                UnitEntryTypes.UsedSkill => skill is not null && skill.iname == trigger.skill,
                UnitEntryTypes.OnGridEnemy => !target.IsSub && target.x == trigger.x && target.y == trigger.y,
                UnitEntryTypes.WithdrawEnemy => !target.IsGimmick && target.IsDead && target.IsUnitFlag(EUnitFlag.UnitWithdraw),
                _ => false,
            },
        };

        int Fallen(EUnitSide side) => mUnits.Count(unit => unit.Side == side && !unit.IsGimmick && unit.IsDeadCondition() &&
            !unit.IsUnitFlag(EUnitFlag.UnitTransformed | EUnitFlag.IsDynamicTransform));

        // The loop above asks for a pickup with contents left. DeadEnemy passes false, since there
        // an emptied pickup is what counts as gone.
        static bool IsPickup(Unit thing, bool full) =>
            thing is { IsGimmick: true, IsBreakObj: false, EventTrigger: { EventType: EEventType.Treasure or EEventType.Gem } trigger } && (!full || trigger.Count > 0);
    }

    /// <summary>A shape that somebody took and left has not fallen, nor has whoever goes on in another one.</summary>
    private static bool HasFallen(Unit unit) => unit.IsDead && !unit.IsUnitFlag(EUnitFlag.UnitTransformed | EUnitFlag.IsDynamicTransform);

    /// <summary>
    /// The unit stands as both parties in each event, because withdrawal depends on its own state.
    /// </summary>
    public void CheckWithDrawUnit(Unit unit)
    {
        GridEventStart(unit, unit, EEventTrigger.WdHpDownRate);
        GridEventStart(unit, unit, EEventTrigger.WdHpDownValue);
        GridEventStart(unit, unit, EEventTrigger.WdElapsedTurn);
        GridEventStart(unit, unit, EEventTrigger.WdStandbyGrid);
        GridEventStart(unit, unit, EEventTrigger.WdDeadUnit);
    }
}
