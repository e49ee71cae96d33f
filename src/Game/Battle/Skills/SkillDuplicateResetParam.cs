namespace VIDA;

public partial class SkillDuplicateResetParam
{
    public static void Deserialize(ref List<SkillDuplicateResetParam>? ref_params, JSON_SkillDuplicateResetParam[]? json) => throw new NotImplementedException();
}
