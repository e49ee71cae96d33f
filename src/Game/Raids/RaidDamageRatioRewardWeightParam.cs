/*
 * Pairs a damage ratio with a reward id; despite the type's name there is no weight. A null row
 * returns false.
 */
namespace VIDA;

public partial class RaidDamageRatioRewardWeightParam
{
    private int mDamageRatio;
    private string mRewardId;

    public int DamageRatio => mDamageRatio;
    public string RewardId => mRewardId;

    public bool Deserialize(JSON_RaidDamageRatioRewardRatioParam? json)
    {
        if (json == null) return false;
        mDamageRatio = json.damage_ratio;
        mRewardId = json.reward_id;
        return true;
    }
}
