namespace VIDA;

[Wire]
public partial class JSON_SupportRankingUnit
{
    public JSON_SupportUnitRanking[] ranking;
}
