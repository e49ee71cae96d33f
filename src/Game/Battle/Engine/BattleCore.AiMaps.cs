namespace VIDA;

/// <summary>What the machine knows of the field as a unit's turn begins: where it can go, where it is safe, where traps lie.</summary>
public sealed partial class BattleCore
{
    private const int OutOfReach = 127;
    private const int FarAway = 255;

    public GridMap<int>? MoveMap => mMoveMap;
    public GridMap<bool>? RangeMap => mRangeMap;
    public GridMap<bool>? ScopeMap => mScopeMap;
    public GridMap<bool>? SearchMap => mSearchMap;
    public SkillMap SkillMap => mSkillMap;
    public TrickMap TrickMap => mTrickMap;

    public void UpdateMoveMap(Unit unit, GridMap<int> movmap) => UpdateMoveMap(unit, movmap, MoveReach(unit));

    public void UpdateMoveMap(Unit unit, GridMap<int> movmap, int movcount)
    {
        var map = CurrentMap!;
        movmap.fill(-1);
        map.CalcMoveSteps(unit, GetUnitGridPosition(unit), false);
        for (int dx = -movcount; dx <= movcount; dx++)
        {
            int rest = movcount - Math.Abs(dx);
            for (int dy = -rest; dy <= rest; dy++)
                if (map[unit.x + dx, unit.y + dy] is { } grid && grid.step <= movcount) movmap.set(grid.x, grid.y, grid.step);
        }
    }

    public void UpdateSafeMap(Unit unit)
    {
        var map = CurrentMap!;
        var enemies = mUnits.FindAll(other => !other.IsGimmick && !other.IsDeadCondition() && !other.IsSub && other.IsEntry && CheckEnemySide(unit, other));
        int reach = MoveReach(unit);
        mSafeMap!.fill(-1);
        foreach (var enemy in enemies)
        {
            FindNearGridAndDistance(unit, enemy, out _, out var near);
            if (!map.CalcMoveSteps(unit, near, false)) continue;
            for (int dx = -reach; dx <= reach; dx++)
                for (int dy = -reach; dy <= reach; dy++)
                    if (map[unit.x + dx, unit.y + dy] is { } grid) mSafeMap.set(grid.x, grid.y, mSafeMap.get(grid.x, grid.y) + grid.step);
        }

        mSafeMapEx!.fill(FarAway);
        foreach (var enemy in enemies)
        {
            map.CalcMoveSteps(enemy, GetUnitGridPosition(enemy), false);
            Lower(Cells());
            if (enemy.CastSkill is not { } cast || cast.IsAllEffect() || cast.IsHealSkill() || enemy.UnitTarget == unit) continue;
            foreach (var grid in Cells())
                if (enemy.CastSkillGridMap?.get(grid.x, grid.y) == true) mSafeMapEx.set(grid.x, grid.y, -1);
        }
        var apart = (from y in Enumerable.Range(0, map.Height)
                     from x in Enumerable.Range(0, map.Width)
                     where mSafeMapEx.get(x, y) == FarAway
                     select map[x, y]).ToArray();
        foreach (var enemy in enemies)
        {
            map.CalcMoveSteps(enemy, GetUnitGridPosition(enemy), true);
            Lower(apart);
        }

        void Lower(IEnumerable<Grid> cells)
        {
            foreach (var grid in cells)
                if (grid.step != OutOfReach && grid.step < mSafeMapEx!.get(grid.x, grid.y)) mSafeMapEx.set(grid.x, grid.y, grid.step);
        }
    }

    public void UpdateTrickMap(Unit unit)
    {
        mTrickMap.owner = unit;
        mTrickMap.Clear();
        foreach (var trick in TrickData.GetEffectAll()) mTrickMap.SetData(new TrickMap.Data(trick));
    }

    public bool IsFailTrickData(Unit unit, int x, int y) => mTrickMap.GetData(x, y) is { } trick && trick.IsVisual(unit) && trick.IsVaild(unit) && trick.IsFail(unit);
    public bool IsGoodTrickData(Unit unit, int x, int y) => mTrickMap.GetData(x, y) is { } trick && trick.IsVisual(unit) && trick.IsVaild(unit) && !trick.IsFail(unit);

    public int GetCurrentEnemyNum(Unit self) =>
        mUnits.Count(unit => !unit.IsDead && unit.IsEntry && !unit.IsGimmick && unit != self && !unit.IsSub && CheckEnemySide(self, unit));

    /// <summary>Whether the unit would be hit there by a skill that somebody is casting at another.</summary>
    public bool CheckFriendlyFireOnGridMap(Unit self, Grid grid) => mUnits.Exists(caster => caster.CastSkill is { } skill && !skill.IsAllEffect() &&
        skill.IsDamagedSkill() && caster.UnitTarget != self && CheckSkillTarget(caster, self, skill) && caster.CastSkillGridMap?.get(grid.x, grid.y) == true);

    public List<Grid> GetEnableMoveGridList(Unit self, bool is_move = true, bool is_friendlyfire = true, bool is_sneaked = false, bool is_treasure = false,
        bool is_trickpanel = false)
    {
        var (map, own) = (CurrentMap!, GetUnitGridPosition(self)!);
        int reach = self.GetMoveCount(false);
        if (!is_move || reach <= 0 || self.IsUnitFlag(EUnitFlag.Moved) || !self.IsEnableMoveCondition(false)) return [own];
        var treasure = is_treasure ? self.TreasureGainTarget : null;
        int turns = 0;
        if (treasure is not null)
        {
            map.CalcMoveSteps(self, treasure, true);
            turns = Turns(own);
        }
        List<Grid> grids = [];
        foreach (var grid in Cells())
        {
            if (mMoveMap!.get(grid.x, grid.y) < 0 || is_friendlyfire && CheckFriendlyFireOnGridMap(self, grid)) continue;
            if (is_trickpanel && IsFailTrickData(self, grid.x, grid.y)) continue;
            bool wanted = treasure is not null ? Turns(grid) <= turns : !(is_sneaked && mSearchMap!.get(grid.x, grid.y));
            if (wanted && CheckMove(self, grid)) grids.Add(grid);
        }
        if (treasure is null) return grids;
        if (grids.Contains(treasure)) grids = [treasure];
        else if (grids.Count > 0)
        {
            int least = grids.Min(static grid => grid.step);
            grids.RemoveAll(grid => grid.step != least);
        }
        if (self.IsEnableActionCondition() && !grids.Contains(own)) grids.Add(own);
        return grids;

        int Turns(Grid grid) => (byte)((grid.step + reach - 1) / reach);
    }

    public bool GetSafePositionEx(Unit self, GridMap<bool> rangeMap, ref IntVector2 pos)
    {
        int best = int.MinValue;
        foreach (var grid in Cells())
        {
            int value = mSafeMapEx!.get(grid.x, grid.y);
            if (!rangeMap.get(grid.x, grid.y) || value == FarAway || value <= best) continue;
            (best, pos) = (value, new IntVector2(grid.x, grid.y));
        }
        return best != int.MinValue;
    }

    public int GetSafeValue(Unit self, Grid grid)
    {
        var map = CurrentMap!;
        int sum = mSafeMapEx!.get(grid.x, grid.y), count = 1;
        foreach (var (dx, dy) in new[] { (-1, 0), (1, 0), (0, 1), (0, -1) })
        {
            if (map[grid.x + dx, grid.y + dy] is not { } next || !map.CheckEnableMove(self, next, false, false)) continue;
            sum += mSafeMapEx.get(next.x, next.y);
            count++;
        }
        return sum * 10 / count;
    }

    /// <summary>The cells of two units' bodies that lie nearest to each other.</summary>
    public int FindNearGridAndDistance(Unit self, Unit target, out Grid? self_grid, out Grid? target_grid)
    {
        DebugAssert(self is not null, "self == null");
        DebugAssert(target is not null, "target == null");
        DebugAssert(CurrentMap is not null, "map == null");
        (self_grid, target_grid) = (null, null);
        int best = FarAway;
        var others = Body(target!).ToArray();
        foreach (var from in Body(self!))
            foreach (var to in others)
            {
                int distance = CalcGridDistance(from, to);
                if (distance < best) (best, self_grid, target_grid) = (distance, from, to);
            }
        return best;

        IEnumerable<Grid> Body(Unit unit) => from cell in unit.Footprint()
                                             let grid = CurrentMap![unit.x + cell.X, unit.y + cell.Y]
                                             where grid is not null
                                             select grid;
    }

    public int CalcNearGridDistance(Unit self, Unit target) => FindNearGridAndDistance(self, target, out _, out _);

    /// <summary>The nearest cell that is far enough from all enemies; none when there is no such place, or no need for one.</summary>
    public Grid? GetSafePositionAI(Unit self)
    {
        int enemies = GetCurrentEnemyNum(self);
        if (enemies == 0 || self.IsUnitFlag(EUnitFlag.Moved) || self.GetMoveCount(false) == 0) return null;
        var own = GetUnitGridPosition(self)!;
        int wanted = Math.Max(mSafeMap!.get(own.x, own.y) + enemies * (self.AI?.safe_border ?? 0), 0);
        bool careful = self.AI is { } ai && ai.CheckFlag(AIFlags.CastSkillFriendlyFire);
        return Cells()
            .Where(grid => mMoveMap!.get(grid.x, grid.y) >= 0 && mSafeMap.get(grid.x, grid.y) >= wanted)
            .Where(grid => !(careful && CheckFriendlyFireOnGridMap(self, grid)) && CheckMove(self, grid))
            .MinBy(grid => CalcGridDistance(own, grid));
    }

    private static int MoveReach(Unit unit) => unit.IsUnitFlag(EUnitFlag.Moved) ? 0 : unit.GetMoveCount(false);

    private IEnumerable<Grid> Cells()
    {
        var map = CurrentMap!;
        for (int x = 0; x < map.Width; x++)
            for (int y = 0; y < map.Height; y++)
                yield return map[x, y]!;
    }
}
