/*
 * Ties a reward id to its list of RaidReward, which RaidMaster.Entries builds with
 * RaidReward.Deserialize; a null record returns false and changes nothing.
 */
namespace VIDA;

/// <summary>Things that raids pay under one id.</summary>
public partial class RaidRewardParam : RaidMasterParam<JSON_RaidRewardParam>
{
    private string mId;
    private List<RaidReward> mRewards = new();

    public string Id => mId;
    public List<RaidReward> Rewards => mRewards;

    public override bool Deserialize(JSON_RaidRewardParam? json)
    {
        if (json == null) return false;
        mId = json.id;
        mRewards = RaidMaster.Entries<RaidReward, JSON_RaidReward>(json.rewards, (reward, row) => reward.Deserialize(row));
        return true;
    }
}
