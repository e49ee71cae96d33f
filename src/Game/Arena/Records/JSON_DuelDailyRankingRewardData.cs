/*
 * Carries one day's rank and points with their rewards.
 */
namespace VIDA;

[Wire]
public partial class JSON_DuelDailyRankingRewardData
{
    public long date;
    public int my_rank;
    public string my_rank_point;
    public JSON_DuelRewardData[] reward;
}
