/*
 * Pairs a weight with a reward id as one row of RaidBattleRewardParam; a null row returns false
 * and changes nothing.
 */
namespace VIDA;

public partial class RaidBattleRewardWeightParam
{
    private int mWeight;
    private string mRewardId;

    public int Weight => mWeight;
    public string RewardId => mRewardId;

    public bool Deserialize(JSON_RaidBattleRewardWeightParam? json)
    {
        if (json == null) return false;
        mWeight = json.weight;
        mRewardId = json.reward_id;
        return true;
    }
}
