namespace VIDA;

[Wire]
public partial class Json_InvalidSkill
{
    public long iid;
    public Json_InvalidSkillApplyType[] invalid_skills;
}
