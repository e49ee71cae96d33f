/*
 * Gathers weighted rewards under one id. No draw is made here: the type reads its rows through
 * RaidMaster.Entries and hands out the list. A null json returns false and keeps the former
 * values.
 */
namespace VIDA;

/// <summary>What a battle can pay, drawn by weight.</summary>
public partial class RaidBattleRewardParam : RaidMasterParam<JSON_RaidBattleRewardParam>
{
    private int mId;
    private List<RaidBattleRewardWeightParam> mRewards = new();

    public int Id => mId;
    public List<RaidBattleRewardWeightParam> Rewards => mRewards;

    public override bool Deserialize(JSON_RaidBattleRewardParam? json)
    {
        if (json == null) return false;
        mId = json.id;
        mRewards = RaidMaster.Entries<RaidBattleRewardWeightParam, JSON_RaidBattleRewardWeightParam>(
            json.rewards, (reward, row) => reward.Deserialize(row));
        return true;
    }
}
