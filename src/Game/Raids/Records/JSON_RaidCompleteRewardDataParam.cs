/*
 * Pairs a round with the reward for completing the raid in it.
 */
namespace VIDA;

[Wire]
public partial class JSON_RaidCompleteRewardDataParam
{
    public int round;
    public string reward_id;
}
