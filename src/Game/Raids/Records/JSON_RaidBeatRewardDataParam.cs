/*
 * Pairs a round with the reward for beating a boss in it.
 */
namespace VIDA;

[Wire]
public partial class JSON_RaidBeatRewardDataParam
{
    public int round;
    public string reward_id;
}
