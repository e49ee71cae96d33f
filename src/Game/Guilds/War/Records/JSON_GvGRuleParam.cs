namespace VIDA;

[Wire]
public partial class JSON_GvGRuleParam : JSON_GvGMasterParam
{
    public string iname;
    public string name;
    public int unit_cnt;
    public int def_unit_cnt;
    public int unit_cool_time;
    public int[] cnds_birth;
}
