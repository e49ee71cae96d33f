namespace VIDA;

[Wire]
public partial class JSON_FilterRuneConditionParam
{
    public string cnds_iname;
    public string name;
    public int rarity;
    public int slot_index;
    public int set_eff;
    public int evo_status;
}
