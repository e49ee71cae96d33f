namespace VIDA;

[Wire]
public partial class JSON_SortRuneParam
{
    public string iname;
    public string tab_name;
    public string name;
    public JSON_SortRuneConditionParam[] cnds;
}
