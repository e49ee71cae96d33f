/*
 * Gives a span of ranks one reward_id, so that neighbouring ranks can share a row.
 */
namespace VIDA;

[Wire]
public partial class JSON_WorldRaidRankingRewardParam
{
    public string iname;
    public Reward[] rewards;

    [Wire]
    public partial class Reward
    {
        public int rank_begin;
        public int rank_end;
        public string reward_id;
    }
}
