/*
 * Ties one round value to the id of its reward.
 */
namespace VIDA;

public partial class JSON_RaidBeatRewardDataParam
{
    public int round;
    public string reward_id;
}
