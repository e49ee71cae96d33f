/*
 * Carries the reward_id for a span of ranks in one season.
 */
namespace VIDA;

[Wire]
public partial class JSON_VersusRankRankingRewardParam
{
    public int schedule_id;
    public int rank_begin;
    public int rank_end;
    public string reward_id;
}
