namespace VIDA;

public sealed partial class BattleCore
{
    public bool Move(Unit unit, Grid? goal, bool forceAI = false) => Move(unit, goal, EUnitDirection.Auto, false, forceAI);

    /// <summary>Walks a unit to a cell; true when it moved.</summary>
    public bool Move(Unit unit, Grid? goal, EUnitDirection direction, bool isStickControl, bool forceAI)
    {
        using var call = Enter(new(isStickControl ? BattleStep.Steer : BattleStep.Walk, goal?.x ?? -1, goal?.y ?? -1, direction, Sure: forceAI));
        DebugAssert(IsMapCommand, "マップコマンド中のみコール可");
        DebugAssert(unit is not null, "self == null");
        if (goal is null) return false;
        DebugAssert(CurrentMap is not null, "map == null");
        bool auto = forceAI || IsUnitAuto(unit!);
        if (!auto && !unit!.IsUnitFlag(EUnitFlag.ForceMoved) && !CheckMove(unit, goal)) return false;
        if (isStickControl)
        {
            int distance = Math.Abs(goal.x - unit!.x) + Math.Abs(goal.y - unit.y);
            (unit.x, unit.y, unit.Direction) = (goal.x, goal.y, direction);
            LogMove(unit, auto);
            MoveEnd(unit, distance, false);
            return true;
        }
        var map = CurrentMap!;
        map.ResetMoveRoutes();
        map.CalcMoveSteps(unit, goal, false);
        map.CalcMoveRoutes(unit);
        int count = map.GetMoveRoutesCount();
        if (map.GetNextMoveRoutes() is null)
            unit!.Direction = direction == EUnitDirection.Auto ? UnitDirectionFromVector(unit, goal.x - unit.x, goal.y - unit.y) : direction;
        LogMove(unit!, auto);
        Note(" から移動開始");
        while (map.GetNextMoveRoutes() is { } next)
        {
            var (px, py) = (unit!.x, unit.y);
            (unit.x, unit.y) = (next.x, next.y);
            Note(" へ移動");
            bool last = map.IsLastMoveGrid(next);
            if (last && direction != EUnitDirection.Auto) unit.Direction = direction;
            else
            {
                var (dx, dy) = (next.x - px, next.y - py);
                if (last && auto) (dx, dy) = LookOut(unit, next, px, py);
                unit.Direction = UnitDirectionFromVector(unit, dx, dy);
            }
            LogMove(unit, auto);
            map.IncrementMoveStep();
        }
        MoveEnd(unit!, count, false);
        Note(" で停止");
        unit!.SetCommandMoved();
        return true;

        void Note(string what) => DebugLog($"[{unit!.UnitName}] x:{unit.x}, y:{unit.y}, h:{map[unit.x, unit.y]?.height}{what}");
    }

    /// <summary>Whether a unit may stop on a cell.</summary>
    public bool CheckMove(Unit unit, Grid? goal)
    {
        DebugAssert(unit is not null, "self == null");
        DebugAssert(CurrentMap is not null, "map == null");
        if (goal is null || goal.IsDisableStopped) return false;
        return unit!.Footprint().All(cell => FindUnitAtGrid(goal.x + cell.X, goal.y + cell.Y) is not { } other || other == unit);
    }

    /// <summary>A move that another player or the stick made. Others see it by themselves, so nothing is logged.</summary>
    public bool MoveMultiPlayer(Unit unit, int x, int y, EUnitDirection direction)
    {
        using var call = Enter(new(BattleStep.Place, x, y, direction));
        if (!CheckMove(unit, GetUnitGridPosition(x, y))) return false;
        int distance = Math.Abs(x - unit.x) + Math.Abs(y - unit.y);
        (unit.x, unit.y, unit.Direction) = (x, y, direction);
        DebugLog($"[{mPlayer.IndexOf(unit)}] x:{x}, y:{y}, dir:{direction}");
        MoveEnd(unit, distance, true);
        return true;
    }

    public void MoveEnd(Unit unit, int step, bool isMultiPlayer)
    {
        unit.SetCommandMoved();
        for (int i = 0; i < Logs.Num; i++)
            if (Logs[i] is LogMapEnd or LogUnitEnd) return;
        if (unit.IsCastTiedToPlace) unit.CancelCastSkill();
        if (Logs.Last is not LogMapMove)
        {
            if (unit.IsDead) InternalLogUnitEnd();
            else if (!isMultiPlayer) Log<LogMapCommand>();
        }
        unit.RefreshMomentBuff(mUnits);
    }

    public void MapCommandEnd(Unit unit)
    {
        using var call = Enter(new(BattleStep.Spend));
        unit.SetUnitFlag(EUnitFlag.Moved | EUnitFlag.Action, true);
    }

    /// <summary>Turns the acting unit.</summary>
    public void Face(EUnitDirection direction)
    {
        using var call = Enter(new(BattleStep.Face, Direction: direction));
        CurrentUnit!.Direction = direction;
    }

    /// <summary>The cell that the player tries out for the acting unit, while its values are worked out there.</summary>
    internal IntVector2? TriedCell { get; private set; }

    // What everybody had before the acting unit began to try cells.
    private (Unit Unit, int Hp, short Gems)[]? mBeforeTrials;

    /// <summary>Gives the acting unit what it would get from a cell and its neighbours, while the player tries out a move.</summary>
    public void TryCell(int x, int y, bool is_direct = true)
    {
        using var call = Enter(new(BattleStep.TryCell, x, y, Sure: is_direct));
        TriedCell = new(x, y);
        RefreshOnTrial(CurrentUnit!, is_direct, x, y);
        TriedCell = null;
    }

    // Health that one cell would cost is there again at the next.
    private void RefreshOnTrial(Unit unit, bool is_direct = false, int x = -1, int y = -1)
    {
        mBeforeTrials ??= [.. mUnits.Select(static one => (one, one.CurrentStatus.param.hp, one.CurrentStatus.param.mp))];
        unit.RefreshMomentBuff(mUnits, is_direct, x, y);
        foreach (var (other, hp, gems) in mBeforeTrials)
            if ((other.CurrentStatus.param.hp, other.CurrentStatus.param.mp) != (hp, gems)) other.CalcCurrentStatusWith(hp, gems);
    }

    public bool CommandWait(EUnitDirection dir)
    {
        if (CurrentUnit is { IsDead: false }) Face(dir);
        return CommandWait(false);
    }

    /// <summary>Ends the acting unit's command on the cell where it stands.</summary>
    public bool CommandWait(bool is_skip_event)
    {
        using var call = Enter(new(BattleStep.Wait, Sure: is_skip_event));
        DebugAssert(IsMapCommand, "マップコマンド中のみコール可");
        var unit = CurrentUnit!;
        Log<LogMapWait>().self = unit;
        if (!is_skip_event)
        {
            TrickActionEndEffect(unit, true, false);
            ExecuteEventTriggerOnGrid(unit, EEventTrigger.Stop);
        }
        InternalLogUnitEnd();
        return true;
    }

    public void InternalLogUnitEnd()
    {
        mHasEndedTurn = true;
        Log<LogUnitEnd>().self = CurrentUnit!;
    }

    // At the end of its way a unit of the AI turns to where danger is nearest; one that flees looks back.
    private (int X, int Y) LookOut(Unit unit, Grid cell, int px, int py)
    {
        var look = unit.IsUnitFlag(EUnitFlag.Escaped) ? (px - cell.x, py - cell.y) : (cell.x - px, cell.y - py);
        if (mSafeMap is not { } safe) return look;
        int best = safe.get(px, py, int.MinValue);
        for (int i = 0; i < Unit.DIRECTION_MAX; i++)
        {
            int dx = Unit.DIRECTION_OFFSETS[i, 0], dy = Unit.DIRECTION_OFFSETS[i, 1];
            if (!safe.isValid(cell.x + dx, cell.y + dy) || safe.get(cell.x + dx, cell.y + dy) >= best) continue;
            (look, best) = ((dx, dy), safe.get(cell.x + dx, cell.y + dy));
        }
        return look;
    }

    private void LogMove(Unit unit, bool auto)
    {
        var log = Log<LogMapMove>();
        log.self = unit;
        log.ex = unit.x;
        log.ey = unit.y;
        log.dir = unit.Direction;
        log.auto = auto;
    }

    /// <summary>
    /// Adds a record for the scene. While a battle is only worked out, nobody would play it back, so it is made but not kept.
    /// </summary>
    private T Log<T>() where T : BattleLog, new()
    {
        if (mIsArenaCalc) return new T();
        return Logs.Log<T>() ?? new T();
    }
}
