namespace VIDA;

[Wire]
public partial class JSON_GvGLeagueResult
{
    public JSON_GvGLeagueData from;
    public JSON_GvGLeagueData to;
}
