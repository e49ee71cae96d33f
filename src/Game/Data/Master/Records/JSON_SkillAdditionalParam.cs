namespace VIDA;

[Wire]
public partial class JSON_SkillAdditionalParam
{
    public string iname;
    public int cond;
    public string skill;
    public int is_target_self;
    public int is_hide;
}
