namespace VIDA;

public partial class SkillBuffEffectParam
{
    public static void Deserialize(ref List<SkillBuffEffectParam>? ref_params, JSON_SkillBuffEffectParam[]? json) => throw new NotImplementedException();
}
