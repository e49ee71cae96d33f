/*
 * Gathers the rows of a completion reward under one id. The list is replaced as a whole by what
 * RaidMaster.Entries builds from the JSON, and a null json returns false and leaves the old list.
 */
namespace VIDA;

/// <summary>What a full stamp card pays, by round.</summary>
public partial class RaidCompleteRewardParam : RaidMasterParam<JSON_RaidCompleteRewardParam>
{
    private int mId;
    private List<RaidCompleteRewardDataParam> mRewards = new();

    public int Id => mId;
    public List<RaidCompleteRewardDataParam> Rewards => mRewards;

    public override bool Deserialize(JSON_RaidCompleteRewardParam? json)
    {
        if (json == null) return false;
        mId = json.id;
        mRewards = RaidMaster.Entries<RaidCompleteRewardDataParam, JSON_RaidCompleteRewardDataParam>(
            json.rewards, (reward, row) => reward.Deserialize(row));
        return true;
    }
}
