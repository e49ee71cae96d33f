namespace VIDA;

[Wire]
public partial class JSON_FilterUnitConditionParam
{
    public string cnds_iname;
    public string name;
    public int rarity_ini;
    public int birth;
    public int sex;
    public string[] af_tags;
    public string[] un_groups;
    public string[] job_groups;
}
