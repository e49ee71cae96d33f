/*
 * Numbered conditions that Deserialize casts from the record's number, so order matters.
 */
namespace VIDA;

public partial class SkillAdditionalParam
{
    public enum eAdditionalCond : byte
    {
        None,
        TargetDefeat,
    }
}
