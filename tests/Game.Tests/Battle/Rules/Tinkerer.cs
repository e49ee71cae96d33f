namespace VIDA.Tests;

/// <summary>Plays the party without a plan: any command that the screens would allow, also those that the machine never gives.</summary>
internal sealed class Tinkerer(BattleCore battle, int seed)
{
    private readonly Random dice = new(seed);

    public void Command()
    {
        var unit = battle.CurrentUnit!;
        if (battle.ConditionalUnitEnd()) return;
        if (unit.IsEnableMoveCondition() && dice.Next(3) > 0 && Move(unit)) return;
        if (unit.IsEnableActionCondition() && (Swap(unit) || Use(unit))) return;
        battle.CommandWait((EUnitDirection)dice.Next(Unit.DIRECTION_MAX));
    }

    private Grid[] Cells(Func<Grid, bool> wanted) =>
        [.. Enumerable.Range(0, battle.CurrentMap!.GridCount).Select(i => battle.CurrentMap[i]!).Where(wanted).OrderBy(_ => dice.Next())];

    private bool Move(Unit unit)
    {
        if (Cells(cell => battle.MoveMap!.get(cell.x, cell.y) > 0 && battle.CheckMove(unit, cell)) is not [var goal, ..]) return false;
        battle.TryCell(goal.x, goal.y);
        return battle.Move(unit, goal, (EUnitDirection)dice.Next(Unit.DIRECTION_MAX), isStickControl: true, forceAI: false);
    }

    private bool Swap(Unit unit)
    {
        if (dice.Next(25) > 0 || battle.GetSubMemberFirst(-1) is not { } reserve) return false;
        battle.UnitChange(unit, unit.x, unit.y, unit.Direction, reserve);
        battle.MapCommandEnd(unit);
        return battle.CommandWait(true);
    }

    private bool Use(Unit unit)
    {
        var usable = unit.BattleSkills.Append(unit.GetAttackSkill()!).Where(skill => skill.Timing == ESkillTiming.Used && unit.CheckEnableUseSkill(skill));
        foreach (var skill in usable.OrderBy(_ => dice.Next()).ToArray())
        {
            var range = battle.CreateSelectGridMap(unit, unit.x, unit.y, skill);
            if (Cells(cell => range.get(cell.x, cell.y) && IsAim(unit, skill, cell)) is not [var aim, ..]) continue;
            var thrown = skill.EffectType != SkillEffectTypes.Throw
                ? unit
                : battle.Units.Find(other => other is { IsThrow: true, IsGimmick: false, IsJump: false } && other.CheckExistMap() && battle.CalcGridDistance(unit, other) == 1);
            if (thrown is not null) return battle.UseSkill(unit, aim.x, aim.y, skill, dice.Next(2) == 0, thrown.x, thrown.y);
        }
        return false;
    }

    private bool IsAim(Unit unit, SkillData skill, Grid cell)
    {
        var before = BattleSnapshot.Of(battle);
        var forecast = battle.GetCommandResult(unit, unit.x, unit.y, cell.x, cell.y, skill, true);
        if (before.FirstDifference(BattleSnapshot.Of(battle)) is { } change) Assert.Fail($"The forecast of {skill.SkillID} has changed {change}");
        if (skill.IsTargetGridNoUnit) return !cell.IsDisableStopped && !battle.IsTrickExistUnit(cell.x, cell.y);
        return skill.IsTrickSkill() || forecast.targets is { Count: > 0 };
    }
}
