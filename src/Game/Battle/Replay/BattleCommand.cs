namespace VIDA;

/// <summary>What can be asked of a battle. Steps that need a unit mean the one whose turn it is.</summary>
public enum BattleStep
{
    MapStart,
    BeginTurn,
    OpenTurn,
    Ask,
    Machine,
    TryCell,
    Walk,
    Steer,
    Place,
    Face,
    Skill,
    Item,
    Touch,
    Swap,
    Spend,
    Wait,
    EndIfSpent,
    EndTurn,
    StartCast,
    EndCast,
    NextTeam,
    NextMap,
    Continue,
}

/// <summary>The player's switches, which may be thrown at any time.</summary>
[Flags]
public enum BattleSwitches
{
    None = 0,
    Auto = 1,
    AutoRequested = 2,
    AutoUsesSkills = 4,
    AutoSeeksTreasure = 8,
}

/// <summary>One call into the engine.</summary>
/// <param name="Name">Of a skill or an item.</param>
/// <param name="Sure">The step's own yes or no: lock on the target, skip events, force the machine.</param>
/// <param name="OtherX">With <paramref name="OtherY"/> where the thrown unit stands; or the number of a reserve, or of a trigger.</param>
public readonly record struct BattleCommand(BattleStep Step, int X = 0, int Y = 0, EUnitDirection Direction = default, string? Name = null,
    bool Sure = false, int OtherX = 0, int OtherY = 0, BattleSwitches Switches = default)
{
    public void GiveTo(BattleCore battle)
    {
        (battle.IsAutoBattle, battle.RequestAutoBattle) = (Switches.HasFlag(BattleSwitches.Auto), Switches.HasFlag(BattleSwitches.AutoRequested));
        var unit = battle.CurrentUnit!;
        switch (Step)
        {
            case BattleStep.MapStart: battle.MapStart(); break;
            case BattleStep.BeginTurn: battle.BeginTurn(); break;
            case BattleStep.OpenTurn: battle.OpenTurn(); break;
            case BattleStep.Ask: battle.NotifyMapCommand(); break;
            case BattleStep.Machine: battle.UpdateMapAI(Sure); break;
            case BattleStep.TryCell: battle.TryCell(X, Y, Sure); break;
            case BattleStep.Walk or BattleStep.Steer: battle.Move(unit, battle.GetUnitGridPosition(X, Y), Direction, Step == BattleStep.Steer, Sure); break;
            case BattleStep.Place: battle.MoveMultiPlayer(unit, X, Y, Direction); break;
            case BattleStep.Face: battle.Face(Direction); break;
            case BattleStep.Skill: battle.UseSkill(unit, X, Y, unit.GetSkillData(Name) ?? throw Lacks(unit), Sure, OtherX, OtherY); break;
            case BattleStep.Item: battle.UseItem(unit, X, Y, battle.FindInventoryByItemID(Name!) ?? throw Lacks(unit)); break;
            case BattleStep.Touch: battle.ExecuteEventTriggerOnGrid(unit, (EEventTrigger)OtherX); break;
            case BattleStep.Swap: battle.UnitChange(unit, X, Y, Direction, battle.AllUnits.ElementAtOrDefault(OtherX)); break;
            case BattleStep.Spend: battle.MapCommandEnd(unit); break;
            case BattleStep.Wait: battle.CommandWait(Sure); break;
            case BattleStep.EndIfSpent: battle.ConditionalUnitEnd(Sure); break;
            case BattleStep.EndTurn: battle.UnitEnd(); break;
            case BattleStep.StartCast: battle.CastSkillStart(); break;
            case BattleStep.EndCast: battle.CastSkillEnd(); break;
            case BattleStep.NextTeam: battle.OrdealChangeNext(); break;
            case BattleStep.NextMap: battle.IncrementMap(); break;
            case BattleStep.Continue: battle.ContinueStart(battle.BtlID, 0); break;
        }
    }

    private InvalidOperationException Lacks(Unit unit) => new($"{unit.UnitName} has no {Name}.");
}
