namespace VIDA;

public partial class SkillParam
{
    public static int CalcCurrentRankValue(int rank, int rankcap, SkillRankUpValue? param) =>
        param == null ? 0 : CalcCurrentRankValue(rank, rankcap, param.ini, param.max);

    public static int CalcCurrentRankValueShort(int rank, int rankcap, SkillRankUpValueShort? param) =>
        param == null ? 0 : CalcCurrentRankValue(rank, rankcap, param.ini, param.max);

    /// <summary>
    /// The value at a rank between the first and the cap. The step of one rank is rounded first, in hundredths, so the
    /// values of a row may differ from a straight line by one.
    /// </summary>
    public static int CalcCurrentRankValue(int rank, int rankcap, int ini, int max)
    {
        var (steps, taken) = (rankcap - 1, rank - 1);
        if (steps < 1 || taken < 1 || ini == max) return ini;
        return taken >= steps ? max : ini + (max - ini) * 100 / steps * taken / 100;
    }

    public static int CalcSkillEffectValue(SkillParamCalcTypes calctype, int skillval, int target) => calctype switch
    {
        SkillParamCalcTypes.Scale => (int)(target + (long)target * skillval / 100),
        SkillParamCalcTypes.Add => skillval + target,
        _ => skillval,
    };
}
