/*
 * Pairs a season's rank with its rewards; ReqDuelRankingReward.Response carries it.
 */
namespace VIDA;

[Wire]
public partial class JSON_DuelSeasonRankingRewardData
{
    public int season_id;
    public int my_rank;
    public string my_rank_point;
    public JSON_DuelRewardData[] reward;
}
