namespace VIDA;

[Wire]
public partial class JSON_SkillRevivalParam
{
    public string iname;
    public string skill;
    public int ct;
    public int is_ct;
    public JSON_SkillRevivalBuffList[] buffs;
}
