/*
 * Keeps the progress of the map's gimmick events and decides when one is due. The GimmickEvent
 * methods raise counts or note a starter on the events that Counting returns, and
 * CheckEnableGimmickEvent reads them back. Completed events are passed over, and a forecast counts
 * nothing.
 */
namespace VIDA;

public sealed partial class BattleCore
{
    public void GimmickEventDamageCount(Unit? attacker, Unit? defender) => CountForGimmicks(GimmickEventTriggerType.DamageCount, attacker, defender);

    public void GimmickEventDeadCount(Unit? killer, Unit? dead_unit) => CountForGimmicks(GimmickEventTriggerType.DeadUnit, killer, dead_unit);

    public void GimmickEventTrickKillCount(TrickData trick)
    {
        foreach (var made in Counting(GimmickEventTriggerType.DeadUnit))
            if (made.condition.td_targets.Contains(trick)) made.count++;
    }

    /// <summary>Counts when the units watched together have become weak enough.</summary>
    public void GimmickEventHpLower(Unit? unit)
    {
        if (unit is null) return;
        foreach (var made in Counting(GimmickEventTriggerType.HpLower, GimmickEventTriggerType.HpLowerRatio))
        {
            // Events hold the original units, so the unit is mapped back for the lookup and the
            // watched ones are mapped forward to read their HP.
            var watched = made.condition.targets;
            if (!watched.Contains(DtuFindOrgUnit(unit)!)) continue;
            bool ratio = made.condition.type == GimmickEventTriggerType.HpLowerRatio;
            var present = watched.ConvertAll(DtuFindActUnit).FindAll(static one => one is not null);
            // The average is compared, not each unit. As ratios, 50 of 100 and 30 of 200 give 50
            // and 15, so 65 / 2 = 32.
            long sum = present.Sum(one => ratio ? one!.CurrentStatus.param.hp * 100L / one.MaximumStatus.param.hp : one!.CurrentStatus.param.hp);
            if (sum / present.Count <= made.condition.count) made.count++;
        }
    }

    public void GimmickEventOnGrid()
    {
        // A starter already noted stays. Otherwise the last match wins, by order of cells and then
        // of units.
        foreach (var made in Counting(GimmickEventTriggerType.OnGrid))
            if (made is { IsStarter: true, starter: null }) made.starter = StandingOn(made.condition).LastOrDefault();
    }

    public bool CheckEnableGimmickEvent(GimmickEvent made)
    {
        if (made.IsCompleted) return false;
        var condition = made.condition;
        // For the HP types condition.count is a threshold, so one success is enough. For the
        // others it is the number to reach.
        if (condition.count != 0)
            return condition.type is GimmickEventTriggerType.HpLower or GimmickEventTriggerType.HpLowerRatio ? made.count > 0 : made.count >= condition.count;
        if (condition.type != GimmickEventTriggerType.OnGrid) return false;
        var standing = StandingOn(condition);
        // A starter who has since left the cells no longer enables the event.
        return made.IsStarter ? made.starter is { } starter && standing.Contains(starter) : standing.Any();
    }

    private void CountForGimmicks(GimmickEventTriggerType type, Unit? doer, Unit? victim)
    {
        if (victim is null || victim.IsUnitFlag(EUnitFlag.UnitTransformed) || doer?.IsUnitFlag(EUnitFlag.UnitTransformed) == true) return;
        foreach (var made in Counting(type))
        {
            var condition = made.condition;
            // An empty list of units admits any doer, even none.
            if (condition.units.Count > 0 && (doer is null || !condition.units.Contains(DtuFindOrgUnit(doer)!))) continue;
            if (!condition.targets.Contains(DtuFindOrgUnit(victim)!) || made.IsStarter && doer is null) continue;
            made.count++;
            // With a count of 3 the third doer becomes starter, and a fourth before completion
            // takes its place.
            if (made.IsStarter && made.count >= condition.count) made.starter = doer;
        }
    }

    private IEnumerable<GimmickEvent> Counting(params GimmickEventTriggerType[] types) => IsBattleFlag(EBattleFlag.PredictResult)
        ? []
        : mGimmickEvents.FindAll(made => !made.IsCompleted && types.Contains(made.condition.type));

    /// <summary>
    /// Compares the unit's own x and y alone, so the other cells of a large unit don't count.
    /// </summary>
    private IEnumerable<Unit> StandingOn(GimmickEventCondition condition) =>
        from grid in condition.grids ?? []
        from unit in mUnits
        where !unit.IsGimmick && IsOnMap(unit) && (condition.units.Count == 0 || condition.units.Contains(DtuFindOrgUnit(unit)!))
        where unit.x == grid.x && unit.y == grid.y
        select unit;

    private static bool IsOnMap(Unit? unit) => unit is { IsEntry: true, IsDead: false, IsSub: false };
}
