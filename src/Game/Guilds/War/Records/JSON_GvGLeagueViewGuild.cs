namespace VIDA;

[Wire]
public partial class JSON_GvGLeagueViewGuild : JSON_ViewGuild
{
    public JSON_GvGLeagueData league;
}
