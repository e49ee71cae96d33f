/*
 * Pairs a round with a reward id; a null row returns false and leaves the object as it was.
 */
namespace VIDA;

public partial class RaidAreaClearRewardDataParam
{
    private int mRound;
    private string mRewardId;

    public int Round => mRound;
    public string RewardId => mRewardId;

    public bool Deserialize(JSON_RaidAreaClearRewardDataParam? json)
    {
        if (json == null) return false;
        mRound = json.round;
        mRewardId = json.reward_id;
        return true;
    }
}
