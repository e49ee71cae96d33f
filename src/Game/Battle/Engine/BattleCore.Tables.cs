namespace VIDA;

public sealed partial class BattleCore
{
    [field: ThreadStatic] private static BaseStatus BuffWorkStatus => field ??= new();
    [field: ThreadStatic] private static BaseStatus DebuffWorkStatus => field ??= new();
    [field: ThreadStatic] private static BaseStatus BuffNegativeWorkStatus => field ??= new();
    [field: ThreadStatic] private static BaseStatus DebuffNegativeWorkStatus => field ??= new();
    [field: ThreadStatic] private static BaseStatus BuffWorkScaleStatus => field ??= new();
    [field: ThreadStatic] private static BaseStatus DebuffWorkScaleStatus => field ??= new();
    [field: ThreadStatic] private static BaseStatus BuffAagWorkStatus => field ??= new();
    [field: ThreadStatic] private static BaseStatus DebuffAagWorkStatus => field ??= new();
    [field: ThreadStatic] private static BaseStatus BuffAagNegativeWorkStatus => field ??= new();
    [field: ThreadStatic] private static BaseStatus DebuffAagNegativeWorkStatus => field ??= new();
    [field: ThreadStatic] private static BaseStatus AagWorkStatus => field ??= new();

    [field: ThreadStatic]
    private static BaseStatus[] AagStatuses => field ??= [BuffAagWorkStatus, BuffAagNegativeWorkStatus, DebuffAagWorkStatus, DebuffAagNegativeWorkStatus];

    /// <summary>A sixth part of a buff: what it raises or lowers, by addition or by scale, where more or where less is better.</summary>
    private sealed record BuffPart(BuffTypes Type, SkillParamCalcTypes Calc, bool LessIsMore, BaseStatus Status)
    {
        public bool IsIn(BuffEffect effect) => Calc == SkillParamCalcTypes.Scale
            ? effect.CheckBuffCalcType(Type, Calc)
            : effect.CheckBuffCalcType(Type, Calc, LessIsMore);
    }

    [field: ThreadStatic]
    private static BuffPart[] BuffKinds => field ??=
    [
        new(BuffTypes.Buff, SkillParamCalcTypes.Add, false, BuffWorkStatus),
        new(BuffTypes.Buff, SkillParamCalcTypes.Add, true, BuffNegativeWorkStatus),
        new(BuffTypes.Buff, SkillParamCalcTypes.Scale, false, BuffWorkScaleStatus),
        new(BuffTypes.Debuff, SkillParamCalcTypes.Add, false, DebuffWorkStatus),
        new(BuffTypes.Debuff, SkillParamCalcTypes.Add, true, DebuffNegativeWorkStatus),
        new(BuffTypes.Debuff, SkillParamCalcTypes.Scale, false, DebuffWorkScaleStatus),
    ];

    /// <summary>For each status value, the bonus that protects it against buffs; -1 for none.</summary>
    private static readonly int[] BuffStatusTypesToBattleBonusTbl = [53, -1, -1, 54, 55, 56, 57, 58, 59, 60, 61, 62, 63, 64];
    private static readonly int[] DebuffStatusTypesToBattleBonusTbl = [65, -1, -1, 66, 67, 68, 69, 70, 71, 72, 73, 74, 75, 76];

    /// <summary>Cells around a big unit's own, from the middle outwards.</summary>
    private static readonly (int X, int Y)[] mBigUnitOfsPos5x5 =
    [
        (0, 0), (0, 1), (1, 1), (1, 0), (1, -1), (0, -1), (-1, -1), (-1, 0), (-1, 1), (-1, 2), (0, 2), (1, 2), (2, 2),
        (2, 1), (2, 0), (2, -1), (2, -2), (1, -2), (0, -2), (-1, -2), (-2, -2), (-2, -1), (-2, 0), (-2, 1), (-2, 2),
    ];

    /// <summary>The i-th cell that a big square unit covers, seen from its own; its own cell for every other unit.</summary>
    public static (int X, int Y) GetBigUnitOffsetPos(Unit unit, int i)
    {
        bool known = !unit.IsNormalSize && unit.SizeX == unit.SizeY && unit.SizeX < 6 && i >= 0 && i < unit.SizeX * unit.SizeY;
        return known ? mBigUnitOfsPos5x5[i] : (0, 0);
    }
}
