/*
 * Marks the cells of a skill's area in a map that the caller passes in. Shapes around a cell go
 * through MarkAround, or step outwards by themselves as the cross does, while shapes with a
 * direction first ask Aim for a Beam and then mark by distance and side. Marks end in SetGridMap,
 * which only sets cells, so what the map held before stays in it. ClearIfMissed is the one step
 * that erases, and it has to come after the last mark.
 */
namespace VIDA;

/// <summary>The shapes that skills cover, as marked cells of the map. Cells outside are passed over.</summary>
public sealed partial class BattleCore
{
    /// <summary>
    /// The shapes count past the edges, negative coordinates included, so a cell has to exist in
    /// the battle's map and lie within the marked map as well.
    /// </summary>
    private void SetGridMap(GridMap<bool> gridmap, int x, int y)
    {
        if (CurrentMap?[x, y] is not null && gridmap.isValid(x, y)) gridmap.set(x, y, true);
    }

    /// <summary>
    /// Distance is steps along x plus steps along y. With range_min 1 and range_max 2 just the 8
    /// cells two steps away are marked; with range_min 0 it is 13, the middle included.
    /// </summary>
    public void CreateGridMapDiamond(Grid? target, int range_min, int range_max, GridMap<bool> result) =>
        MarkAround(target, range_max, range_max, range_min, result, (dx, dy) => dx + dy <= range_max, (dx, dy) => dx + dy > range_min);

    /// <summary>
    /// The inner limit has to be passed on both axes, which cuts out whole rows and columns, not
    /// just an inner block: range_min 1 and range_max 2 leave the four corners.
    /// </summary>
    public void CreateGridMapSquare(Grid? target, int range_min, int range_max, GridMap<bool> result) =>
        MarkAround(target, range_max, range_max, range_min, result, static (_, _) => true, (dx, dy) => dx > range_min && dy > range_min);

    public void CreateGridMapBishop(Grid? target, int range_min, int range_max, GridMap<bool> result) =>
        MarkAround(target, range_max, range_max, range_min, result, static (dx, dy) => dx == dy, (dx, dy) => dx > range_min && dy > range_min);

    /// <summary>The block around a cell and both diagonals.</summary>
    public void CreateGridMapHorse(Grid? target, int range_min, int range_max, GridMap<bool> result) =>
        MarkAround(target, range_max + 1, range_max + 1, range_min, result, static (dx, dy) => dx == dy || dx <= 1 && dy <= 1,
            (dx, dy) => dx > range_min && dy > range_min);

    public void CreateGridMapCross(Grid? target, int range_min, int range_max, GridMap<bool> result)
    {
        if (target is null) return;
        // Starting past range_min leaves out the middle even when range_min is 0, where the shapes
        // of MarkAround keep it.
        for (int r = range_min + 1; r <= range_max; r++)
        {
            SetGridMap(result, target.x + r, target.y);
            SetGridMap(result, target.x - r, target.y);
            SetGridMap(result, target.x, target.y + r);
            SetGridMap(result, target.x, target.y - r);
        }
    }

    /// <summary>A beam. One that does not pass through the aimed cell leaves the whole map empty.</summary>
    public void CreateGridMapLaser(Grid? self, Grid? target, int range_min, int range_max, int scope, GridMap<bool> result)
    {
        if (Aim(self, target, result) is not { } beam) return;
        // Scope counts the middle line and one flank: 1 gives a beam one cell wide, 2 gives three
        // and 3 gives five.
        int half = Math.Max(scope - 1, 0);
        for (int r = range_min + 1; r <= range_max; r++)
            for (int k = -half; k <= half; k++) beam.Mark(r, k);
        beam.ClearIfMissed(true);
    }

    public void CreateGridMapLaserSpread(Grid? self, Grid? target, int range_min, int range_max, GridMap<bool> result, bool is_chk_clear)
    {
        if (Aim(self, target, result) is not { } beam) return;
        // Each row is two cells wider than the one before, and the last lies one past range_max:
        // ranges 0 and 2 give rows of 1, 3 and 5 cells.
        for (int r = Math.Max(range_min + 1, 1); r <= range_max + 1; r++)
            for (int k = 1 - r; k <= r - 1; k++) beam.Mark(r, k);
        beam.ClearIfMissed(is_chk_clear);
    }

    public void CreateGridMapLaserWide(Grid? self, Grid? target, int range_min, int range_max, GridMap<bool> result, bool is_chk_clear)
    {
        if (Aim(self, target, result) is not { } beam) return;
        // A plus of five cells is stamped around each c. Ranges 0 and 2 give c = 2 and 3: the
        // middle line from 1 to 4, with flanks at 2 and 3.
        for (int c = Math.Max(range_min, 1) + 1; c <= range_max + 1; c++)
        {
            beam.Mark(c, 0);
            beam.Mark(c - 1, 0);
            beam.Mark(c + 1, 0);
            beam.Mark(c, -1);
            beam.Mark(c, 1);
        }
        beam.ClearIfMissed(is_chk_clear);
    }

    public void CreateGridMapLaserTwin(Grid? self, Grid? target, int range_min, int range_max, GridMap<bool> result, bool is_chk_clear)
    {
        if (Aim(self, target, result, twin: true) is not { } beam) return;
        for (int r = range_min; r <= range_max; r++)
        {
            if (r == 0) continue;
            beam.Mark(r, -1);
            beam.Mark(r, 1);
        }
        beam.ClearIfMissed(is_chk_clear);
    }

    public void CreateGridMapLaserTriple(Grid? self, Grid? target, int range_min, int range_max, GridMap<bool> result, bool is_chk_clear)
    {
        if (Aim(self, target, result) is not { } beam) return;
        for (int r = range_min; r <= range_max; r++)
        {
            // At r = 0 one cell at distance 1 is followed by three side by side at distance 2.
            // From r = 1 on the three stand two apart at distance r + 2, so ranges 0 and 1 mark 7
            // cells.
            int side = r == 0 ? 1 : 2;
            if (r == 0) beam.Mark(1, 0);
            for (int k = -side; k <= side; k += side) beam.Mark(r + 2, k);
        }
        beam.ClearIfMissed(is_chk_clear);
    }

    /// <summary>A line across the way.</summary>
    public void CreateGridMapWall(Grid? self, Grid? target, int range_min, int range_max, GridMap<bool> result) =>
        MarkAcross(self, target, range_min, range_max, result, static _ => 0, deep: false);

    public void CreateGridMapWallPlus(Grid? self, Grid? target, int range_min, int range_max, GridMap<bool> result) =>
        MarkAcross(self, target, range_min, range_max, result, static _ => 0, deep: true);

    /// <summary>A wedge that opens away from the user.</summary>
    public void CreateGridMapVictory(Grid? self, Grid? target, int range_min, int range_max, GridMap<bool> result) =>
        MarkAcross(self, target, range_min, range_max, result, Math.Abs, deep: false);

    public static EUnitDirection UnitDirectionFromGrid(Grid? self, Grid? target) => self is null || target is null
        ? EUnitDirection.PositiveY
        : UnitDirectionFromVector(null, target.x - self.x, target.y - self.y);

    /// <summary>As <see cref="UnitDirectionFromGrid"/>, but diagonals turn all the same way round.</summary>
    public static EUnitDirection UnitDirectionFromGridLaserTwin(Grid self, Grid target)
    {
        int dx = target.x - self.x, dy = target.y - self.y;
        // A zero vector also has equal sides and would pass for a diagonal, so it is left to the
        // common rule.
        if (Math.Abs(dx) != Math.Abs(dy) || dx == 0) return UnitDirectionFromVector(null, dx, dy);
        return dx > 0
            ? dy > 0 ? EUnitDirection.PositiveX : EUnitDirection.NegativeY
            : dy > 0 ? EUnitDirection.PositiveY : EUnitDirection.NegativeX;
    }

    public EUnitDirection unitDirectionFromPos(int src_gx, int src_gy, int dst_gx, int dst_gy) =>
        UnitDirectionFromGrid(GetUnitGridPosition(src_gx, src_gy), GetUnitGridPosition(dst_gx, dst_gy));

    /// <summary>
    /// Up and down count alike and the limit itself is allowed: heights 3 and 5 pass with diff_ok 2
    /// but not with 1.
    /// </summary>
    public static bool CheckEnableAttackHeight(Grid start, Grid goal, int diff_ok) => Math.Abs(goal.height - start.height) <= diff_ok;

    /// <summary>Whether two straight lines cross or touch; those on one line always do.</summary>
    public static bool CheckGridOnLine(long x1, long y1, long x2, long y2, long sx, long sy, long tx, long ty)
    {
        // p1 and p2 tell on which side of the second line the ends of the first lie, q1 and q2 the
        // reverse; a product of zero or less means opposite sides or a touch. For (0,0)-(2,2)
        // against (0,2)-(2,0) they are -4, 4 and 4, -4, so the lines cross.
        long p1 = (tx - sx) * (y1 - sy) - (ty - sy) * (x1 - sx), p2 = (tx - sx) * (y2 - sy) - (ty - sy) * (x2 - sx);
        long q1 = (sy - y1) * (x2 - x1) - (sx - x1) * (y2 - y1), q2 = (x2 - x1) * (ty - y1) - (y2 - y1) * (tx - x1);
        return p1 * p2 <= 0 && q1 * q2 <= 0;
    }

    // The inner limit counts only where the shape reaches out at all.
    private void MarkAround(Grid? target, int reach, int bound, int range_min, GridMap<bool> result, Func<int, int, bool> inside,
        Func<int, int, bool> beyondMin)
    {
        if (target is null) return;
        // With range_min 0 a test such as 0 > 0 would drop the middle, so beyondMin is not asked
        // and the middle stays in.
        bool hollow = range_min >= 1 && bound >= 1;
        for (int dy = -reach; dy <= reach; dy++)
        {
            for (int dx = -reach; dx <= reach; dx++)
            {
                var (ax, ay) = (Math.Abs(dx), Math.Abs(dy));
                if (inside(ax, ay) && (!hollow || beyondMin(ax, ay))) SetGridMap(result, target.x + dx, target.y + dy);
            }
        }
    }

    private void MarkAcross(Grid? self, Grid? target, int range_min, int range_max, GridMap<bool> result, Func<int, int> back, bool deep)
    {
        if (Aim(self, target, result) is not { } beam) return;
        for (int i = -range_max; i <= range_max; i++)
        {
            // The inner limit itself is kept here: range_min 1 drops just the aimed cell, and 0
            // drops nothing.
            if (Math.Abs(i) < range_min) continue;
            beam.MarkAtAim(back(i), i);
            if (deep) beam.MarkAtAim(1, i);
        }
    }

    private Beam? Aim(Grid? self, Grid? target, GridMap<bool> result, bool twin = false)
    {
        // A direction needs two different cells. On null the shapes return at once, so the map is
        // left as it was, not emptied.
        if (self is null || target is null || self == target) return null;
        int direction = (int)(twin ? UnitDirectionFromGridLaserTwin(self, target) : UnitDirectionFromGrid(self, target));
        return new Beam(this, self, target, Unit.DIRECTION_OFFSETS[direction, 0], Unit.DIRECTION_OFFSETS[direction, 1], result);
    }

    /// <summary>Marks cells by their distance along a direction and to its side, which is the direction with x and y exchanged.</summary>
    private sealed record Beam(BattleCore Battle, Grid From, Grid At, int X, int Y, GridMap<bool> Result)
    {
        /// <summary>
        /// For the direction (0, 1), a distance of 2 and a side of 1 lead one cell along x and two
        /// along y from the user.
        /// </summary>
        public void Mark(int distance, int side) => Battle.SetGridMap(Result, From.x + distance * X + side * Y, From.y + distance * Y + side * X);

        public void MarkAtAim(int distance, int side) => Battle.SetGridMap(Result, At.x + distance * X + side * Y, At.y + distance * Y + side * X);

        public void ClearIfMissed(bool check)
        {
            if (check && !Result.get(At.x, At.y)) Result.fill(false);
        }
    }
}
