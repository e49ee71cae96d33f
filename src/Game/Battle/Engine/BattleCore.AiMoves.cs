namespace VIDA;

/// <summary>Where the machine's units go when they do not use a skill.</summary>
public sealed partial class BattleCore
{
    /// <summary>A unit to approach, and the free cell beside it that is nearest.</summary>
    public sealed class MoveGoalTarget(Unit unit)
    {
        public readonly Unit unit = unit;
        public IntVector2 goal;
        public int step;

        public static List<MoveGoalTarget> Create(List<Unit> units) => units.ConvertAll(static unit => new MoveGoalTarget(unit));

        public override string ToString() => $"[{goal.x},{goal.y}]({step}):{unit.UnitName}";
    }

    public bool CalcMoveTargetAI(Unit self, bool forceAI)
    {
        if (self.IsCastTiedToPlace || !self.IsEnableMoveCondition(false) || self.GetMoveCount(false) == 0) return false;
        var start = GetUnitGridPosition(self)!;
        if (self.IsUnitFlag(EUnitFlag.Escaped) && GetEscapePositionAI(self) is { } escape)
        {
            if (escape == start) return false;
            if (Go(escape)) return true;
        }
        if (self.GetCurrentPatrolPoint() is { } point && CurrentMap![point.x, point.y] is { } post)
        {
            if (post == start) return false;
            if (Go(post))
            {
                if (point.length >= GetUnitGridPosition(self)!.step) self.NextPatrolPoint();
                return true;
            }
        }
        if (self.IsUnitFlag(EUnitFlag.Action) && !HasAi(self, AIFlags.DisableAction) && GetSafePositionAI(self) is { } retreat)
        {
            if (retreat == start) return false;
            if (Go(retreat)) return true;
        }
        bool careful = HasAi(self, AIFlags.CastSkillFriendlyFire), sneaking = self.IsUnitFlag(EUnitFlag.Sneaking);
        if (self.TreasureGainTarget is { } treasure)
        {
            var grids = GetEnableMoveGridList(self, true, careful, sneaking, true, true);
            var next = grids.Contains(treasure) ? treasure : grids.FirstOrDefault();
            if (next is not null && CurrentMap!.CalcMoveSteps(self, next, false) && Go(next)) return true;
        }
        return Approach(self, start, careful, sneaking, forceAI);

        bool Go(Grid grid) => Move(self, grid, EUnitDirection.Auto, false, forceAI);
    }

    /// <summary>The first cells outside the unit's body on its four sides.</summary>
    public Grid?[] GetAroundGrids(Unit unit, int gx, int gy) => Array.ConvertAll([(-1, 0), (1, 0), (0, 1), (0, -1)], ((int X, int Y) way) =>
    {
        int distance = 1;
        if (!unit.IsNormalSize)
            while (CurrentMap![gx + way.X * distance, gy + way.Y * distance] is { } body && unit.CheckCollision(body, true)) distance++;
        return CurrentMap![gx + way.X * distance, gy + way.Y * distance];
    });

    public Grid? GetEscapePositionAI(Unit self)
    {
        if (self.IsUnitFlag(EUnitFlag.Moved) || self.GetMoveCount(false) == 0) return null;
        var own = GetUnitGridPosition(self)!;
        bool careful = HasAi(self, AIFlags.CastSkillFriendlyFire);
        foreach (var healer in GetHealer(self))
        {
            if (!CurrentMap!.CalcMoveSteps(self, GetUnitGridPosition(healer), false)) continue;
            var best = own;
            foreach (var grid in Cells())
                if (mMoveMap!.get(grid.x, grid.y) >= 0 && grid.step < best.step && CheckMove(self, grid) && !(careful && CheckFriendlyFireOnGridMap(self, grid)))
                    best = grid;
            if (best != own) return best;
        }
        return own;
    }

    private bool Approach(Unit self, Grid start, bool careful, bool sneaking, bool forceAI)
    {
        var goals = FindGoals(self, start, careful, sneaking);
        // Wide water ends the usual search. When it hides every way, nobody would set out for anybody any more, and the battle would never end.
        int first = goals.FindIndex(goal => CurrentMap!.CalcMoveSteps(self, CurrentMap[goal.goal.x, goal.goal.y], false));
        bool everywhere = first < 0;
        foreach (var goal in goals.Skip(first))
        {
            var target = CurrentMap![goal.goal.x, goal.goal.y];
            if (!CurrentMap.CalcMoveSteps(self, target, false, everywhere)) continue;
            var grids = GetEnableMoveGridList(self, true, careful, sneaking, false, true);
            if (sneaking && !grids.Exists(grid => grid.step < start.step)) grids = GetEnableMoveGridList(self, true, careful, false, false, true);
            MySort.Sort(grids, (a, b) => CompareApproach(a, b, start));
            foreach (var grid in grids)
            {
                if (grid == start) break;
                if (Move(self, grid, EUnitDirection.Auto, false, forceAI)) return true;
            }
            if (target == start) return false;
            if (Move(self, target, EUnitDirection.Auto, false, forceAI)) return true;
        }
        return false;
    }

    private List<MoveGoalTarget> FindGoals(Unit self, Grid start, bool careful, bool sneaking)
    {
        mEnemyPriorities!.AddRange(mGimmickPriorities!);
        var goals = MoveGoalTarget.Create(mEnemyPriorities);
        CurrentMap!.CalcMoveSteps(self, start, false);
        foreach (var near in GetEnableMoveGridList(self, true, careful, sneaking)) near.step = OutOfReach; // an attack from there was weighed already
        foreach (var goal in goals)
        {
            var cell = GetUnitGridPosition(goal.unit)!;
            var beside = GetAroundGrids(goal.unit, cell.x, cell.y)
                .Where(grid => grid is not null && grid.step != OutOfReach && Math.Abs(grid.height - cell.height) <= mSkillMap.attackHeight)
                .MinBy(static grid => grid!.step);
            goal.step = beside is null ? FarAway : goal.unit.IsGimmick ? beside.step : -1;
            beside ??= cell;
            goal.goal = new IntVector2(beside.x, beside.y);
        }
        if (mGimmickPriorities!.Count > 0) SortUtility.StableSort(goals, static (a, b) => a.step.CompareTo(b.step));
        return goals;
    }

    // Of cells equally near, the one with the better ways on.
    private int CompareApproach(Grid a, Grid b, Grid start)
    {
        if (a.step != b.step) return a.step.CompareTo(b.step);
        if (a.step > start.step) return 0;
        var (sumA, countA) = WaysOn(a);
        var (sumB, countB) = WaysOn(b);
        return sumA == 0 || sumB == 0 ? 0 : sumA * 100 / countA < sumB * 100 / countB ? -1 : 1;
    }

    private (uint Sum, uint Count) WaysOn(Grid grid)
    {
        uint sum = 0, count = 0;
        foreach (var (dx, dy) in new[] { (-1, 0), (1, 0), (0, -1), (0, 1) })
        {
            if (CurrentMap![grid.x + dx, grid.y + dy] is not { } next || Math.Abs(next.step - grid.step) != 1) continue;
            sum += next.step;
            count++;
        }
        return (sum, count);
    }
}
