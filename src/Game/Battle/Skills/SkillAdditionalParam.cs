namespace VIDA;

public partial class SkillAdditionalParam
{
    public static void Deserialize(ref List<SkillAdditionalParam>? ref_params, JSON_SkillAdditionalParam[]? json) => throw new NotImplementedException();
}
