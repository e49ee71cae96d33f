namespace VIDA;

[Wire]
public partial class JSON_GvGLeagueGuild
{
    public int gid;
    [Words(OrTyped = true)] public string name;
    public JSON_GvGLeagueData league;
}
