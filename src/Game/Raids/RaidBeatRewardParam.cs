/*
 * Gathers the rows of a beat reward under one id. RaidMaster.Entries builds the list, with each
 * entry reading its own row, and a null json returns false before anything is replaced.
 */
namespace VIDA;

/// <summary>What a boss pays when it falls, by round.</summary>
public partial class RaidBeatRewardParam : RaidMasterParam<JSON_RaidBeatRewardParam>
{
    private int mId;
    private List<RaidBeatRewardDataParam> mRewards = new();

    public int Id => mId;
    public List<RaidBeatRewardDataParam> Rewards => mRewards;

    public override bool Deserialize(JSON_RaidBeatRewardParam? json)
    {
        if (json == null) return false;
        mId = json.id;
        mRewards = RaidMaster.Entries<RaidBeatRewardDataParam, JSON_RaidBeatRewardDataParam>(
            json.rewards, (reward, row) => reward.Deserialize(row));
        return true;
    }
}
