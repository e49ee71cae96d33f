namespace VIDA;

public partial class BattleMap
{
    private readonly List<Grid> mMoveRoutes = new(MAX_GRID_MOVING);
    private int mMoveStep;
    private readonly Grid?[] mCheckGrids = new Grid?[4];
    private bool[,] mTaken = new bool[0, 0];

    /// <summary>
    /// Whether a unit may stand on a cell, or pass through it with <paramref name="bSurinuke"/>; other units count unless
    /// <paramref name="ignoreObject"/>.
    /// </summary>
    public bool CheckEnableMove(Unit? self, Grid? grid, bool bSurinuke, bool ignoreObject)
    {
        if (self is null || grid is null) return false;
        foreach (var (dx, dy) in self.Footprint())
        {
            if (this[grid.x + dx, grid.y + dy] is not { } cell) return false;
            if (cell.IsDisableStopped && !(bSurinuke && cell.IsEnter(self.MovType))) return false;
            if (mBattle.FindGimmickAtGrid(cell, is_valid_disable: false, ignore_unit: self) is { IsIntoUnit: false }) return false;
            if (ignoreObject) continue;
            if (mBattle.FindUnitAtGrid(cell) is not { } other || other == self) continue;
            if (!bSurinuke)
            {
                if (!other.IsIntoUnit) return false;
            }
            else if (other.Side != self.Side && !(self.IsPassMovType && other.IsFlyingPass)) return false;
        }
        return true;
    }

    /// <summary>Whether a skill may put a unit on a cell.</summary>
    public bool CheckEnableMoveTeleport(Unit? self, Grid? grid, SkillData skill)
    {
        if (self is null || grid is null) return false;
        foreach (var (dx, dy) in self.Footprint())
        {
            if (this[grid.x + dx, grid.y + dy] is not { } cell || cell.IsDisableStopped) return false;
            if (mBattle.FindGimmickAtGrid(cell, is_valid_disable: false) is { IsIntoUnit: false }) return false;
            if (skill.IsTargetTeleport) continue;
            if (mBattle.FindUnitAtGrid(cell) is { IsIntoUnit: false } other && other != self) return false;
        }
        return true;
    }

    /// <summary>Whether the step between two neighbouring cells is low enough, up and down alike.</summary>
    public bool CheckEnableMoveHeight(Unit? self, Grid? current, Grid? next)
    {
        if (self is null || current is null || next is null) return false;
        int border = self.DisableMoveGridHeight;
        foreach (var (dx, dy) in self.Footprint())
        {
            if (this[current.x + dx, current.y + dy] is not { } from || this[next.x + dx, next.y + dy] is not { } to) return false;
            if (Math.Abs(from.height - to.height) >= border) return false;
        }
        return true;
    }

    /// <summary>
    /// Notes in every cell how far it is from the target; true when the unit's own cell was reached. A round that reaches
    /// nothing new ends the flood even when dearer cells still wait: every client must stop at the same place.
    /// </summary>
    /// <param name="everywhere">Waits for the dearer cells, too.</param>
    public bool CalcMoveSteps(Unit? unit, Grid? target, bool ignoreObject, bool everywhere = false)
    {
        if (unit is null || target is null) return false;
        ResetSteps();
        target.step = 0;
        MarkTakenCells();
        bool small = unit.IsNormalSize;
        int border = unit.DisableMoveGridHeight;
        for (int s = 0; s < Grid.NO_STEP; s++)
        {
            bool relaxed = false;
            for (int y = 0; y < mHeight; y++)
            {
                for (int x = 0; x < mWidth; x++)
                {
                    var cell = mGrid[x, y];
                    if (cell.step != s) continue;
                    TakeNeighbours(cell);
                    foreach (var next in mCheckGrids)
                    {
                        if (next is null || s + 1 >= next.step) continue;
                        bool plain = small && !next.IsDisableStopped && !mTaken[next.x, next.y];
                        bool passes = plain
                            ? Math.Abs(cell.height - next.height) < border
                            : CheckEnableMoveHeight(unit, cell, next) && CheckEnableMove(unit, next, true, ignoreObject);
                        if (!passes) continue;
                        int cost = next.IsDisableStopped && next.IsEnter(unit.MovType) ? 1 : next.cost;
                        next.step = (byte)Math.Min(s + cost, next.step);
                        relaxed = true;
                    }
                }
            }
            if (!relaxed && !everywhere) break;
        }
        return this[unit.x, unit.y] is { } own && own.step != Grid.NO_STEP;
    }

    /// <summary>Walks down the steps that <see cref="CalcMoveSteps"/> noted; true when the route leaves the unit's cell.</summary>
    public bool CalcMoveRoutes(Unit? self)
    {
        if (self is null) return false;
        mMoveRoutes.Clear();
        mMoveStep = 0;
        if (this[self.x, self.y] is not { } current) return false;
        mMoveRoutes.Add(current);
        int count = self.GetMoveCount(false);
        for (int i = 0; i < count; i++)
        {
            if (CalcNextMoveRoutes(self, current, last: i == count - 1) is not { } next) break;
            mMoveRoutes.Add(next);
            current = next;
        }
        while (mMoveRoutes.Count > 1 && !CanEndOn(self, mMoveRoutes[^1])) mMoveRoutes.RemoveAt(mMoveRoutes.Count - 1);
        return mMoveRoutes.Count > 1;
    }

    public void ResetMoveRoutes()
    {
        mMoveRoutes.Clear();
        mMoveStep = 0;
        ResetSteps();
    }

    public Grid? GetMoveRoutes(int step) => (uint)step < (uint)mMoveRoutes.Count ? mMoveRoutes[step] : null;

    public int GetMoveRoutesCount() => mMoveRoutes.Count;

    public Grid? GetCurrentMoveRoutes() => GetMoveRoutes(mMoveStep);

    public Grid? GetNextMoveRoutes() => GetMoveRoutes(mMoveStep + 1);

    public bool IsLastMoveGrid(Grid last) => mMoveRoutes.Count > 0 && mMoveRoutes[^1] == last;

    public void IncrementMoveStep() => mMoveStep = Math.Min(mMoveStep + 1, mMoveRoutes.Count - 1);

    private bool CanEndOn(Unit self, Grid cell) => CheckEnableMove(self, cell, false, false) && !IsUnderFriendlyFire(self, cell);

    private bool IsUnderFriendlyFire(Unit self, Grid cell) =>
        self.AI is { } ai && ai.CheckFlag(AIFlags.CastSkillFriendlyFire) && mBattle.CheckFriendlyFireOnGridMap(self, cell);

    private Grid? CalcNextMoveRoutes(Unit self, Grid current, bool last)
    {
        TakeNeighbours(current);
        // Always three draws, also for absent neighbours, so that every client stays in step.
        for (int i = mCheckGrids.Length; i > 1; i--)
        {
            int j = (int)(mBattle.GetRandom() % (uint)i);
            (mCheckGrids[j], mCheckGrids[i - 1]) = (mCheckGrids[i - 1], mCheckGrids[j]);
        }
        Grid? best = null;
        int bestStep = current.step;
        foreach (var next in mCheckGrids)
        {
            if (next is null || next.step == Grid.NO_STEP || next.step >= bestStep) continue;
            if (!CheckEnableMoveHeight(self, current, next) || !CheckEnableMove(self, next, true, false)) continue;
            if (last && IsUnderFriendlyFire(self, next)) continue;
            (best, bestStep) = (next, next.step);
        }
        return best;
    }

    // Most cells are empty, and about those nobody has to be asked.
    private void MarkTakenCells()
    {
        if (mTaken.Length != GridCount) mTaken = new bool[mWidth, mHeight];
        Array.Clear(mTaken);
        foreach (var unit in mBattle.Units)
            for (int x = Math.Max(unit.x + unit.MinColX, 0); x < Math.Min(unit.x + unit.MaxColX, mWidth); x++)
                for (int y = Math.Max(unit.y + unit.MinColY, 0); y < Math.Min(unit.y + unit.MaxColY, mHeight); y++) mTaken[x, y] = true;
    }

    private void TakeNeighbours(Grid cell)
    {
        mCheckGrids[0] = this[cell.x, cell.y - 1];
        mCheckGrids[1] = this[cell.x - 1, cell.y];
        mCheckGrids[2] = this[cell.x + 1, cell.y];
        mCheckGrids[3] = this[cell.x, cell.y + 1];
    }

    private void ResetSteps()
    {
        foreach (var cell in mGrid) cell.step = Grid.NO_STEP;
        Array.Clear(mCheckGrids);
    }
}
