namespace VIDA;

public partial class InspirationSkillData
{
    public bool Deserialize(Json_InspirationSkill json) => throw new NotImplementedException();
}
