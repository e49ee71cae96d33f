namespace VIDA;

[Wire]
public partial class JSON_ProtectSkillParam
{
    public string iname;
    public int type;
    public int dmg_type;
    public int ini;
    public int max;
    public int range;
    public int height;
}
