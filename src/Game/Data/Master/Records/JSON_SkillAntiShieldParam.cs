namespace VIDA;

[Wire]
public partial class JSON_SkillAntiShieldParam
{
    public string iname;
    public int is_ignore;
    public short ignore_rate_ini;
    public short ignore_rate_max;
    public int is_destroy;
    public short destroy_rate_ini;
    public short destroy_rate_max;
}
