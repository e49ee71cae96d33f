/*
 * Keeps the rewards that a GuildRoleBonusDetail names by reward_id; GuildRoleBonusRewardInfo looks
 * them up to fill its rows. A null row or null rewards array is refused before anything is set.
 * The static overload passes the table to RecordTable.Replace.
 */
namespace VIDA;

public partial class GuildRoleBonusRewardParam
{
    private string mID;
    private GuildRoleBonusReward[] mRewards;

    public string id => mID;
    public GuildRoleBonusReward[] rewards => mRewards;

    public bool Deserialize(JSON_GuildRoleBonusRewardParam? json)
    {
        if (json?.rewards == null) return false;
        mID = json.id;
        mRewards = MasterRows.Each<GuildRoleBonusReward, JSON_GUildRoleBonusReward>(
            json.rewards, (reward, row) => reward.Deserialize(row));
        return true;
    }

    public static void Deserialize(ref List<GuildRoleBonusRewardParam>? ref_params, JSON_GuildRoleBonusRewardParam[]? json) =>
        RecordTable.Replace(ref ref_params, json, (param, row) => param.Deserialize(row));
}
