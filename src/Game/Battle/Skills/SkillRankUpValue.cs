namespace VIDA;

/// <summary>A value at the first rank and at the rank cap; see <see cref="SkillParam.CalcCurrentRankValue(int, int, SkillRankUpValue?)"/>.</summary>
public partial class SkillRankUpValue
{
    public int ini;
    public int max;
}
