/*
 * The server's ranking_status is cast to this enum, so order counts: 1 is Aggregating.
 */
namespace VIDA;

public partial class ReqRankMatchStatus
{
    public enum RankingStatus { Normal, Aggregating, Rewarding }
}
