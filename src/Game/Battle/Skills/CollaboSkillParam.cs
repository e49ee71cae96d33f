namespace VIDA;

public partial class CollaboSkillParam
{
    public void Deserialize(JSON_CollaboSkillParam json) => throw new NotImplementedException();

    public static void UpdateCollaboSkill(List<CollaboSkillParam> csp_lists) => throw new NotImplementedException();
}
