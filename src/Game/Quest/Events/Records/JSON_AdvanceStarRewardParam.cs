/*
 * Pairs a needed amount with the id of its reward.
 */
namespace VIDA;

public partial class JSON_AdvanceStarRewardParam
{
    public int need;
    public string reward_id;
}
