namespace VIDA;

public partial class SkillAutoHpJudgeParam
{
    public static void Deserialize(ref List<SkillAutoHpJudgeParam>? ref_params, JSON_SkillAutoHpJudgeParam[]? json) => throw new NotImplementedException();
}
