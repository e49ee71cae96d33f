namespace VIDA;

[Wire]
public partial class JSON_SkillAutoHpJudgeParam
{
    public string iname;
    public int skill_skip;
    public JSON_SkillAutoHpJudgeSkill[] skills;
}
