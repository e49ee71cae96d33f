/*
 * Pairs a damage amount with a reward id; despite the type's name there is no weight. A null row
 * returns false.
 */
namespace VIDA;

public partial class RaidDamageAmountRewardWeightParam
{
    private int mDamageAmount;
    private string mRewardId;

    public int DamageAmount => mDamageAmount;
    public string RewardId => mRewardId;

    public bool Deserialize(JSON_RaidDamageAmountRewardAmountParam? json)
    {
        if (json == null) return false;
        mDamageAmount = json.damage_Amount;
        mRewardId = json.reward_id;
        return true;
    }
}
