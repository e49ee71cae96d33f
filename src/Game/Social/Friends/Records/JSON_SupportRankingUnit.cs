/*
 * Wraps the list of ranked support units in a single field.
 */
namespace VIDA;

public partial class JSON_SupportRankingUnit
{
    public JSON_SupportUnitRanking[] ranking;
}
