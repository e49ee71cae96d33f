namespace VIDA;

[Wire]
public partial class JSON_GvGLeagueData
{
    public string id;
    public int rate;
    public int rank;
}
