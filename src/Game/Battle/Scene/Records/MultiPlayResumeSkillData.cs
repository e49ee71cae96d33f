namespace VIDA;

[Wire]
public partial class MultiPlayResumeSkillData
{
    public Unit user;
    public Unit check;
    public SkillData skill;
}
