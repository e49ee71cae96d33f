/*
 * Pairs a round with the reward for clearing an area in it.
 */
namespace VIDA;

[Wire]
public partial class JSON_RaidAreaClearRewardDataParam
{
    public int round;
    public string reward_id;
}
