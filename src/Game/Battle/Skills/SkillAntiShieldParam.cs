namespace VIDA;

public partial class SkillAntiShieldParam
{
    public static void Deserialize(ref List<SkillAntiShieldParam>? ref_params, JSON_SkillAntiShieldParam[]? json) => throw new NotImplementedException();
}
