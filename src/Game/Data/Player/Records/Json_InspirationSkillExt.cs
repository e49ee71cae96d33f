namespace VIDA;

public partial class Json_InspirationSkillExt : Json_InspirationSkill
{
    public long artifact_iid;
}
