namespace VIDA;

/// <summary>
/// Lines of fire: which cells a shot can reach on its way. Whole numbers throughout, so that every device agrees; only the arc of
/// a lobbed shot needs fractions, in one fixed order of steps.
/// </summary>
public sealed partial class BattleCore
{
    private const int NoCellDistance = 255;

    public static int Sqrt(int v) => (int)Sqrt((long)v);

    public static long Sqrt(long v)
    {
        if (v < 1) return 0;
        long x = v;
        for (long y = (x + v / x) / 2; y < x; y = (x + v / x) / 2) x = y;
        return x;
    }

    public static int CalcGridDistance(Grid? start, Grid? goal) =>
        start is null || goal is null ? NoCellDistance : Math.Abs(start.x - goal.x) + Math.Abs(start.y - goal.y);

    public int CalcGridDistance(Unit self, Unit target)
    {
        DebugAssert(self is not null, "self == null");
        DebugAssert(target is not null, "target == null");
        return CalcGridDistance(GetUnitGridPosition(self!), GetUnitGridPosition(target!));
    }

    /// <summary>A step of range for every floor that one stands higher.</summary>
    public static int GetAttackRangeBonus(int selfHeight, int targetHeight) => (selfHeight - targetHeight) / BattleMap.MAP_FLOOR_HEIGHT;

    /// <summary>The cells that a straight line crosses, the nearest first.</summary>
    public void GetGridOnLine(Grid start, int tx, int ty, List<Grid> results)
    {
        const int half = 45; // a little less than a cell, so that corners are not touched
        results.Clear();
        int sx = start.x * 100, sy = start.y * 100;
        (tx, ty) = (tx * 100, ty * 100);
        var map = CurrentMap!;
        for (int x = 0; x < map.Width; x++)
        {
            for (int y = 0; y < map.Height; y++)
            {
                if (x == start.x && y == start.y) continue;
                int x1 = x * 100 - half, x2 = x * 100 + half, y1 = y * 100 + half, y2 = y * 100 - half;
                if (x1 > Math.Max(sx, tx) || y2 > Math.Max(sy, ty) || Math.Min(sx, tx) > x2 || Math.Min(sy, ty) > y1) continue;
                if (CheckGridOnLine(x1, y1, x2, y2, sx, sy, tx, ty) || CheckGridOnLine(x2, y1, x1, y2, sx, sy, tx, ty)) results.Add(map[x, y]!);
            }
        }
        MySort.Sort(results, (a, b) => a == b ? 0 : CalcGridDistance(start, a) - CalcGridDistance(start, b));
    }

    public void GetSkillGridLines(Unit unit, int ex, int ey, SkillData skill, List<Grid> results)
    {
        DebugAssert(unit is not null, "self == null");
        DebugAssert(skill is not null, "skill == null");
        int range_max = unit!.GetAttackRangeMax(skill);
        if (range_max < 1) return;
        GetSkillGridLines(unit.x, unit.y, ex, ey, unit.GetAttackRangeMin(skill), range_max, unit.GetAttackHeight(skill, true), skill!.LineType,
            skill.IsEnableHeightRangeBonus(), results);
    }

    public void GetSkillGridLines(int sx, int sy, int ex, int ey, int range_min, int range_max, int attack_height, ELineType line_type,
        bool bHeightBonus, List<Grid> results)
    {
        results.Clear();
        if (range_max == 0 || GetUnitGridPosition(sx, sy) is not { } start || GetUnitGridPosition(ex, ey) is not { } goal) return;
        int reach = range_max + (bHeightBonus ? GetAttackRangeBonus(start.height, 0) : 0);
        int vx = (ex - sx) * 100, vy = (ey - sy) * 100, length = Sqrt(vx * vx + vy * vy);
        if (range_min >= 1 && range_max >= 1 && length <= range_min) return;
        var (fx, fy) = length == 0 ? (sx, sy) : (sx + vx * 100 / length * reach / 100, sy + vy * 100 / length * reach / 100);
        switch (line_type)
        {
            case ELineType.Stab:
                int rise = (goal.height - start.height) * 100;
                if (reach * 100 + 50 < Sqrt(vx * vx + vy * vy + rise * rise)) return;
                GetGridOnLine(start, fx, fy, results);
                CheckStraight(start, goal, length, results);
                break;
            case ELineType.Direct:
                GetGridOnLine(start, fx, fy, results);
                Cut(results, results.FindIndex(cell =>
                    range_max - CalcGridDistance(start, cell) + (bHeightBonus ? GetAttackRangeBonus(start.height, cell.height) : 0) < 0));
                CheckStraight(start, goal, length, results);
                break;
            case ELineType.Curved:
                GetGridOnLine(start, ex, ey, results);
                int worst = 0;
                Cut(results, results.FindIndex(cell =>
                {
                    worst = Math.Min(worst, GetAttackRangeBonus(start.height, cell.height));
                    return reach - CalcGridDistance(start, cell) + worst < 0;
                }));
                CheckArc(start, goal, length, attack_height, results);
                break;
        }
    }

    private static void Cut(List<Grid> line, int from)
    {
        if (from >= 0) line.RemoveRange(from, line.Count - from);
    }

    private int BodyFloors(Grid cell) => FindUnitAtGrid(cell) is { IsNormalSize: false } unit ? unit.SizeZ : 1;

    private bool IsWall(Grid cell) =>
        FindGimmickAtGrid(cell) is { IsBreakObj: true, BreakObjClashType: eMapBreakClashType.INVINCIBLE, BreakObjRayType: eMapBreakRayType.TERRAIN };

    // Tall units are aimed at high first, then lower.
    private void CheckStraight(Grid start, Grid goal, int length, List<Grid> line)
    {
        int floor = BodyFloors(goal) - 1;
        if (floor < 0) return;
        var all = line.ToArray();
        for (; floor >= 0; floor--)
        {
            line.Clear();
            line.AddRange(all);
            if (PassesStraight(start, goal, length, floor, line)) return;
        }
    }

    private bool PassesStraight(Grid start, Grid goal, int length, int floor, List<Grid> line)
    {
        const int halfFloor = BattleMap.MAP_FLOOR_HEIGHT * 100 / 2;
        int rise = (goal.height + 2 * floor - start.height) * 100;
        for (int i = 0; i < line.Count; i++)
        {
            var cell = line[i];
            int dx = (cell.x - start.x) * 100, dy = (cell.y - start.y) * 100, way = Sqrt(dx * dx + dy * dy);
            int shot = start.height * 100 + halfFloor + (length == 0 || rise == 0 ? 0 : way * 100 / length * rise / 100);
            int ground = (cell.height + (cell == goal ? 2 * floor : 0)) * 100;
            if (shot < ground)
            {
                Cut(line, i);
                return false;
            }
            int top = ground + halfFloor + BattleMap.MAP_FLOOR_HEIGHT * (BodyFloors(cell) - 1) * 100;
            if (shot > top) line.RemoveAt(i--); // it flies over
            else if (IsWall(cell))
            {
                Cut(line, i);
                return false;
            }
        }
        return true;
    }

    [Fractions]
    private void CheckArc(Grid start, Grid goal, int length, int attack_height, List<Grid> line)
    {
        if (!line.Contains(goal))
        {
            line.Clear();
            return;
        }
        if (attack_height < 1) return;
        double highest = Math.Max(0, Math.Max(start.height, line.Max(static cell => cell.height)));
        double apex = (highest > start.height ? highest : highest + 1) + 1;
        double distance = length / 100.0;
        for (int j = 0; j < attack_height; j++)
            if (PassesArc(start, start.height - goal.height, distance, apex + j, line)) return;
        line.Clear();
    }

    [Fractions]
    private bool PassesArc(Grid start, int drop, double distance, double apex, List<Grid> line)
    {
        double m = (apex - drop) * 19.6, o = m > 0 ? Math.Sqrt(m) : 0;
        double r = apex * 19.6, t = r > 0 ? Math.Sqrt(r) : 0;
        double u = (o + t) / 9.8, q = distance / u * (distance / u), v = m + q > 0 ? Math.Sqrt(m + q) : 0;
        double sine = Sine(o * u, distance);
        foreach (var cell in line)
        {
            int dx = cell.x - start.x, dy = cell.y - start.y, n = Sqrt(dx * dx + dy * dy);
            double time = u / distance * Math.Min(n, distance);
            double y = sine * (v * time) + time * time * -9.8 * 0.5;
            double ground = cell.height - start.height + -0.01;
            if (y < ground || y < ground + BattleMap.MAP_FLOOR_HEIGHT / 2 && IsWall(cell)) return false;
        }
        return true;
    }
}
