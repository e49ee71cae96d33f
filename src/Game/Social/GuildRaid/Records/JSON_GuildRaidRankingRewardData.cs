/*
 * Holds a rank, a long score and the reward id, from which GuildRaidRewardList finds rewards.
 */
namespace VIDA;

public partial class JSON_GuildRaidRankingRewardData
{
    public int rank;
    public long score;
    public string reward_id;
}
