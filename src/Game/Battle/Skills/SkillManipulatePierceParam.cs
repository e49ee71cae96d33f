namespace VIDA;

public partial class SkillManipulatePierceParam
{
    public static void Deserialize(ref Dictionary<string, SkillManipulatePierceParam>? ref_params, JSON_SkillManipulatePierceParam[]? json) => throw new NotImplementedException();
}
