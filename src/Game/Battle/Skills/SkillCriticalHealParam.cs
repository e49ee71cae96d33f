namespace VIDA;

public partial class SkillCriticalHealParam
{
    public static void Deserialize(ref List<SkillCriticalHealParam>? ref_params, JSON_SkillCriticalHealParam[]? json) => throw new NotImplementedException();
}
