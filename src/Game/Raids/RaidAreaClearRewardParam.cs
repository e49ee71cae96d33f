/*
 * Reads one area-clear reward with its rows. Deserialize hands the rows to RaidMaster.Entries,
 * along with a callback that lets each entry read its own row; a null json returns false and
 * changes nothing.
 */
namespace VIDA;

/// <summary>What a cleared area pays, by round.</summary>
public partial class RaidAreaClearRewardParam : RaidMasterParam<JSON_RaidAreaClearRewardParam>
{
    private int mId;
    private List<RaidAreaClearRewardDataParam> mRewards = new();

    public int Id => mId;
    public List<RaidAreaClearRewardDataParam> Rewards => mRewards;

    public override bool Deserialize(JSON_RaidAreaClearRewardParam? json)
    {
        if (json == null) return false;
        mId = json.id;
        mRewards = RaidMaster.Entries<RaidAreaClearRewardDataParam, JSON_RaidAreaClearRewardDataParam>(
            json.rewards, (reward, row) => reward.Deserialize(row));
        return true;
    }
}
