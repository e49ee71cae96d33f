namespace VIDA;

[Wire]
public partial class JSON_SkillBuffEffectParam
{
    public string iname;
    public string[] target_eff_list;
    public string target_eff_se;
    public string[] self_eff_list;
    public string self_eff_se;
}
