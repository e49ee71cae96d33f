namespace VIDA;

[Wire]
public partial class JSON_SkillCriticalHealParam
{
    public string iname;
    public int heal_type;
    public int eff_val;
}
