namespace VIDA;

public partial class SkillRevivalParam
{
    public static void Deserialize(ref List<SkillRevivalParam>? ref_params, JSON_SkillRevivalParam[]? json) => throw new NotImplementedException();
}
