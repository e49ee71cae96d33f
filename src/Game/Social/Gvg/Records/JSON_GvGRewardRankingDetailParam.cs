/*
 * Ties one ranking value to the id of its reward.
 */
namespace VIDA;

public partial class JSON_GvGRewardRankingDetailParam
{
    public int ranking;
    public string reward_id;
}
