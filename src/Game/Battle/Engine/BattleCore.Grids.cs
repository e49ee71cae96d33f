namespace VIDA;

/// <summary>Who stands where, and who may go there.</summary>
public sealed partial class BattleCore
{
    public Grid? GetUnitGridPosition(Unit? unit) => unit is null ? null : CurrentMap?[unit.x, unit.y];
    public Grid? GetUnitGridPosition(int x, int y) => CurrentMap?[x, y];

    public Unit? FindUnitAtGrid(int x, int y) => FindUnitAtGrid(GetUnitGridPosition(x, y));

    public Unit? FindUnitAtGrid(Grid? grid)
    {
        if (grid is null) return null;
        foreach (var unit in mUnits)
            if (unit.CheckCollision(grid) && !unit.IsGimmick) return unit;
        return null;
    }

    /// <summary>As <see cref="FindUnitAtGrid(Grid)"/>, but the acting unit counts where the player tries it out.</summary>
    public Unit? DirectFindUnitAtGrid(Grid? grid)
    {
        if (grid is null) return null;
        var current = CurrentUnit;
        return mUnits.Find(unit => !unit.IsGimmick && (unit == current && TriedCell is { } tried
            ? unit.CheckCollisionDirect(tried.x, tried.y, grid.x, grid.y)
            : unit.CheckCollision(grid)));
    }

    public static bool IsTargetUnitForGridMap(Unit? unit, GridMap<bool>? map)
    {
        if (unit is null || map is null) return false;
        foreach (var (dx, dy) in unit.Footprint())
            if (map.get(unit.x + dx, unit.y + dy, false)) return true;
        return false;
    }

    public Unit? FindGimmickAtGrid(int x, int y, bool is_valid_disable = false) => FindGimmickAtGrid(GetUnitGridPosition(x, y), is_valid_disable);

    /// <summary>The gimmick on a cell: a thing that breaks before all others, else the last one.</summary>
    public Unit? FindGimmickAtGrid(Grid? grid, bool is_valid_disable = false, Unit? ignore_unit = null)
    {
        if (grid is null) return null;
        Unit? found = null;
        foreach (var unit in mUnits)
        {
            if (!unit.CheckCollision(grid) || !unit.IsGimmick || unit == ignore_unit || !is_valid_disable && unit.IsDisableGimmick()) continue;
            if (unit.IsBreakObj) return unit;
            found = unit;
        }
        return found;
    }

    /// <summary>The facing along a vector; the x axis wins ties.</summary>
    public static EUnitDirection UnitDirectionFromVector(Unit? unit, int x, int y)
    {
        if (Math.Abs(x) < Math.Abs(y)) return y < 0 ? EUnitDirection.NegativeY : EUnitDirection.PositiveY;
        if (x != 0) return x < 0 ? EUnitDirection.NegativeX : EUnitDirection.PositiveX;
        return unit?.Direction ?? EUnitDirection.PositiveY;
    }
}
