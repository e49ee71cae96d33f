namespace VIDA;

[Wire]
public partial class JSON_GvGRankingData : JSON_ViewGuild
{
    public int rank;
    public int point;
}
