namespace VIDA;

[Wire]
public partial class JSON_SupportRankingGuild
{
    public int id;
    public string name;
}
