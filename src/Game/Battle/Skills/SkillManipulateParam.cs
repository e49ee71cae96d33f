namespace VIDA;

public partial class SkillManipulateParam
{
    public static void Deserialize(ref Dictionary<string, SkillManipulateParam>? ref_params, JSON_SkillManipulateParam[]? json) => throw new NotImplementedException();
}
