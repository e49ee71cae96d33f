namespace VIDA;

[Wire]
public partial class JSON_SortRuneConditionParam
{
    public string cnds_iname;
    public string name;
    public int sort_type;
}
