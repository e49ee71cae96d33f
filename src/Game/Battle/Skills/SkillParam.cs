namespace VIDA;

public partial class SkillParam
{
    public void Deserialize(string language, JSON_SkillParam json) => throw new NotImplementedException();

    public bool Deserialize(JSON_SkillParam json) => throw new NotImplementedException();

    public static void UpdateReplaceSkill(List<SkillParam> sp_lists) => throw new NotImplementedException();
}
