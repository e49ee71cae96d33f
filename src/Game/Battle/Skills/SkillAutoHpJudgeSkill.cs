namespace VIDA;

public partial class SkillAutoHpJudgeSkill
{
    public int hp; // percent of maximum HP
    public string skill = "";
}
