/*
 * Keeps a set of attendance rewards under an id. A row that is null or has no rewards array is
 * refused before anything is set, while an empty array passes. The static overload hands the whole
 * table to RecordTable.Replace.
 */
namespace VIDA;

public partial class GuildAttendRewardParam
{
    private string mID;
    private GuildAttendReward[] mRewards;

    public string id => mID;
    public GuildAttendReward[] rewards => mRewards;

    public bool Deserialize(JSON_GuildAttendRewardParam? json)
    {
        if (json?.rewards == null) return false;
        mID = json.id;
        mRewards = MasterRows.Each<GuildAttendReward, JSON_GuildAttendReward>(
            json.rewards, (reward, row) => reward.Deserialize(row));
        return true;
    }

    public static void Deserialize(ref List<GuildAttendRewardParam>? ref_params, JSON_GuildAttendRewardParam[]? json) =>
        RecordTable.Replace(ref ref_params, json, (param, row) => param.Deserialize(row));
}
