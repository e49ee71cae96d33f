namespace VIDA;

[Wire]
public partial class JSON_SkillDuplicateResetData
{
    public string buff;
    public string skill;
    public int num;
}
