namespace VIDA;

[Wire]
public partial class Json_JobSelectable
{
    public long[] abils;
    public long[] artifacts;
    public Json_InspirationSkillExt[] inspiration_skills;
}
