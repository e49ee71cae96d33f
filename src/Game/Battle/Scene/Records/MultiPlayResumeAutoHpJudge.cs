namespace VIDA;

public partial class MultiPlayResumeAutoHpJudge
{
    public string skillId;
    public List<string> usedSkills;
}
