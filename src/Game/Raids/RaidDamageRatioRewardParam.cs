/*
 * Gathers the rows of a damage-ratio reward under one id. Each row pairs a ratio with a reward,
 * read by the entry itself through the callback given to RaidMaster.Entries; a null json returns
 * false and changes nothing.
 */
namespace VIDA;

/// <summary>What damage pays, by its share of the whole.</summary>
public partial class RaidDamageRatioRewardParam : RaidMasterParam<JSON_RaidDamageRatioRewardParam>
{
    private int mId;
    private List<RaidDamageRatioRewardWeightParam> mRewards = new();

    public int Id => mId;
    public List<RaidDamageRatioRewardWeightParam> Rewards => mRewards;

    public override bool Deserialize(JSON_RaidDamageRatioRewardParam? json)
    {
        if (json == null) return false;
        mId = json.id;
        mRewards = RaidMaster.Entries<RaidDamageRatioRewardWeightParam, JSON_RaidDamageRatioRewardRatioParam>(
            json.rewards, (reward, row) => reward.Deserialize(row));
        return true;
    }
}
