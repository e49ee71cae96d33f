namespace VIDA;

[Wire]
public partial class MultiPlayResumeAutoHpJudge
{
    public string skillId;
    public List<string> usedSkills;
}
