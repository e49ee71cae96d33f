namespace VIDA;

public partial class Unit
{
    public const int DIRECTION_MAX = 4;

    /// <summary>The step of each facing.</summary>
    public static readonly int[,] DIRECTION_OFFSETS = { { 1, 0 }, { 0, 1 }, { -1, 0 }, { 0, -1 } };

    public static readonly EUnitDirection[] ReverseDirection =
        [EUnitDirection.NegativeX, EUnitDirection.NegativeY, EUnitDirection.PositiveX, EUnitDirection.PositiveY, EUnitDirection.NegativeX];
    public static readonly EUnitDirection[] LeftDirection =
        [EUnitDirection.PositiveY, EUnitDirection.NegativeX, EUnitDirection.NegativeY, EUnitDirection.PositiveX, EUnitDirection.PositiveY];
    public static readonly EUnitDirection[] RightDirection =
        [EUnitDirection.NegativeY, EUnitDirection.PositiveX, EUnitDirection.PositiveY, EUnitDirection.NegativeX, EUnitDirection.NegativeY];
    public static readonly EUnitDirection[] ForwardDirection =
        [EUnitDirection.PositiveX, EUnitDirection.PositiveY, EUnitDirection.NegativeX, EUnitDirection.NegativeY, EUnitDirection.PositiveX];

    private const int WorstDonsoku = 255;

    public int SizeX => mUnitData?.UnitParam?.sw ?? 1;
    public int SizeY => mUnitData?.UnitParam?.sh ?? 1;
    public int SizeZ => mUnitData?.UnitParam?.sd ?? 1;
    [Fractions]
    public float OffsZ => SizeZ * 0.5f;
    public bool IsNormalSize => SizeX == 1 && SizeY == 1;

    // An even size reaches one cell further towards larger coordinates. The upper bounds are outside.
    public int MinColX => (SizeX - 1) / -2;
    public int MaxColX => SizeX + MinColX;
    public int MinColY => (SizeY - 1) / -2;
    public int MaxColY => SizeY + MinColY;

    public eMovType MovType => mUnitData?.CurrentJob?.Param?.MovType ?? eMovType.Normal;
    public bool IsPassMovType => MovType == eMovType.Flying;
    public bool IsRiding => mUnitData?.CurrentJob?.Param?.IsRiding ?? false;
    public bool IsFlyingPassJob => mUnitData?.CurrentJob?.Param?.IsFlyingPass ?? true;
    public bool IsFlyingPassUnit => mUnitData?.UnitParam?.IsFlyingPass ?? true;

    /// <summary>Flying units of the other side may pass over it.</summary>
    public bool IsFlyingPass => IsFlyingPassJob && IsFlyingPassUnit;

    /// <summary>The difference in height that it climbs.</summary>
    public int GetMoveHeight() => Math.Max((int)mCurrentStatus.param.jmp, 1);

    /// <summary>The difference in height from which on a step is too high.</summary>
    public int DisableMoveGridHeight => Math.Max(GetMoveHeight() + 1, BattleMap.MAP_FLOOR_HEIGHT);

    public bool CheckExistMap() => !IsDead && IsEntry && !IsSub;

    /// <summary>Offsets from the unit's own cell to every cell that it covers, column by column.</summary>
    public IEnumerable<(int X, int Y)> Footprint()
    {
        for (int dx = MinColX; dx < MaxColX; dx++)
            for (int dy = MinColY; dy < MaxColY; dy++)
                yield return (dx, dy);
    }

    public bool CheckCollision(Grid grid, bool is_check_exist = true) => CheckCollision(grid.x, grid.y, is_check_exist);

    /// <summary>Whether the unit stands on a cell.</summary>
    public bool CheckCollision(int cx, int cy, bool is_check_exist = true) => CheckCollisionDirect(x, y, cx, cy, is_check_exist);

    /// <summary>Whether it would stand on a cell if it were somewhere else.</summary>
    public bool CheckCollisionDirect(int tx, int ty, int cx, int cy, bool is_check_exist = true)
    {
        int dx = cx - tx, dy = cy - ty;
        if (mUnitData?.UnitParam is { } size && (Math.Abs(dx) >= size.sw || Math.Abs(dy) >= size.sh)) return false; // asked all the time, mostly of far cells
        return dx >= MinColX && dx < MaxColX && dy >= MinColY && dy < MaxColY && (!is_check_exist || CheckExistMap());
    }

    /// <summary>Whether it stands on any cell of a rectangle, edges included.</summary>
    public bool CheckCollision(int x0, int y0, int x1, int y1) =>
        CheckExistMap() && x1 >= x + MinColX && x + MaxColX - 1 >= x0 && y1 >= y + MinColY && y + MaxColY - 1 >= y0;

    /// <summary>How many cells it may walk.</summary>
    public int GetMoveCount(bool bCondOnly = false)
    {
        if (!IsEnableMoveCondition(bCondOnly)) return 0;
        if (!IsUnitCondition(EUnitCondition.Donsoku)) return mCurrentStatus.param.mov;
        return Suffered(EUnitCondition.Donsoku).Select(DonsokuOf).DefaultIfEmpty(1).Min();
    }

    private int DonsokuOf(CondAttachment cond)
    {
        int value = RecordsOf(cond).Select(static param => param.v_donmov).Where(static steps => steps > 0).Append(WorstDonsoku).Min();
        return value == WorstDonsoku ? 1 : value;
    }
}
