namespace VIDA;

[Wire]
public partial class Json_InspirationSkillExt : Json_InspirationSkill
{
    public long artifact_iid;
}
