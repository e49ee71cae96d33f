namespace VIDA;

[Wire]
public partial class JSON_GuildSearchFilterParam
{
    public int id;
    public int filter_type;
    public JSON_GuildSearchFilterConditionParam[] cnds;
}
