/*
 * Numbered kinds of healing that Deserialize casts from the record's number.
 */
namespace VIDA;

public partial class SkillCriticalHealParam
{
    public enum eHealType : byte
    {
        Fix,
        HpRate,
        MaRate,
    }
}
