/*
 * Gathers the rows of a damage-amount reward under one id. Each row pairs an amount with a reward,
 * read by the entry itself through the callback given to RaidMaster.Entries; a null json returns
 * false and changes nothing.
 */
namespace VIDA;

/// <summary>What damage pays, by its amount.</summary>
public partial class RaidDamageAmountRewardParam : RaidMasterParam<JSON_RaidDamageAmountRewardParam>
{
    private int mId;
    private List<RaidDamageAmountRewardWeightParam> mRewards = new();

    public int Id => mId;
    public List<RaidDamageAmountRewardWeightParam> Rewards => mRewards;

    public override bool Deserialize(JSON_RaidDamageAmountRewardParam? json)
    {
        if (json == null) return false;
        mId = json.id;
        mRewards = RaidMaster.Entries<RaidDamageAmountRewardWeightParam, JSON_RaidDamageAmountRewardAmountParam>(
            json.rewards, (reward, row) => reward.Deserialize(row));
        return true;
    }
}
