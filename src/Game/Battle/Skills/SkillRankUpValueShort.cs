/*
 * Holds the 16-bit ends between which CalcCurrentRankValueShort interpolates.
 */
namespace VIDA;

public partial class SkillRankUpValueShort
{
    public short ini;
    public short max;
}
