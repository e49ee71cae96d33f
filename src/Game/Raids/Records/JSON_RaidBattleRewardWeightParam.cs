/*
 * Gives one reward its weight among the rows of a JSON_RaidBattleRewardParam.
 */
namespace VIDA;

[Wire]
public partial class JSON_RaidBattleRewardWeightParam
{
    public int weight;
    public string reward_id;
}
