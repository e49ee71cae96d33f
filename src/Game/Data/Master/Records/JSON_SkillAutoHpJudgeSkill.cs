namespace VIDA;

[Wire]
public partial class JSON_SkillAutoHpJudgeSkill
{
    public int hp;
    public string skill;
}
