/*
 * Ties spans of ranks, from rank_begin to rank_end, to reward ids under one iname.
 */
namespace VIDA;

public partial class JSON_WorldRaidRankingRewardParam
{
    public string iname;
    public Reward[] rewards;

    public partial class Reward
    {
        public int rank_begin;
        public int rank_end;
        public string reward_id;
    }
}
