namespace VIDA;

/// <summary>
/// A buff effect falls into six parts that are kept apart: buffs and debuffs, each by plain amounts, by plain amounts of values
/// for which less is better, and by percents.
/// </summary>
public sealed class BuffParts
{
    private static readonly (BuffTypes Type, bool LessIsBetter, SkillParamCalcTypes Calc)[] Kinds =
    [
        (BuffTypes.Buff, false, SkillParamCalcTypes.Add),
        (BuffTypes.Buff, true, SkillParamCalcTypes.Add),
        (BuffTypes.Buff, false, SkillParamCalcTypes.Scale),
        (BuffTypes.Debuff, false, SkillParamCalcTypes.Add),
        (BuffTypes.Debuff, true, SkillParamCalcTypes.Add),
        (BuffTypes.Debuff, false, SkillParamCalcTypes.Scale),
    ];

    private readonly BuffEffect effect;
    private readonly BaseStatus[] blocks = new BaseStatus[Kinds.Length];

    public BuffParts(BuffEffect effect, EElement element)
    {
        this.effect = effect;
        for (int i = 0; i < Kinds.Length; i++)
        {
            blocks[i] = new BaseStatus();
            var (type, less, calc) = Kinds[i];
            effect.CalcBuffStatus(blocks[i], element, type, is_check_negative_value: calc == SkillParamCalcTypes.Add, less, calc);
        }
    }

    /// <summary>The values of a part, counted from 0; the first three are buffs.</summary>
    public BaseStatus this[int part] => blocks[part];

    public static bool IsBuff(int part) => part < 3;

    /// <summary>The parts that the effect has entries for.</summary>
    public IEnumerable<(int Part, BuffTypes Type, bool LessIsBetter, SkillParamCalcTypes Calc)> Present()
    {
        for (int i = 0; i < Kinds.Length; i++)
        {
            var (type, less, calc) = Kinds[i];
            bool present = calc == SkillParamCalcTypes.Add ? effect.CheckBuffCalcType(type, calc, less) : effect.CheckBuffCalcType(type, calc);
            if (present) yield return (i, type, less, calc);
        }
    }
}
