namespace VIDA;

[Wire]
public partial class JSON_SupportRankingGuild
{
    public int id;
    [Words(OrTyped = true)] public string name;
}
