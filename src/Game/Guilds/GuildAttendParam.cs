/*
 * Holds one period of attendance rewards from master data, with its bounds in Unix seconds and its
 * rewards as GuildAttendRewardDetail objects. The static Deserialize fills an array through
 * MasterRows, which gets the instance method as its row reader.
 */
namespace VIDA;

/// <summary>Rewards for many members looking in on one day.</summary>
public partial class GuildAttendParam
{
    private int mID;
    private long mStartAt;
    private long mEndAt;
    private GuildAttendRewardDetail[] mRewards;

    public int ID => mID;
    public long StartAt => mStartAt;
    public long EndAt => mEndAt; // exclusive
    public GuildAttendRewardDetail[] Rewards => mRewards;

    /// <summary>Without rewards the period never comes, and doesn't hide another.</summary>
    public bool Deserialize(JSON_GuildAttendParam? json)
    {
        // Checked before any field is set. Only null is refused; an empty array of rewards still
        // passes.
        if (json?.rewards == null) return false;
        mID = json.id;
        mStartAt = MasterDate.ToUnixSec(json.start_at);
        mEndAt = MasterDate.ToUnixSec(json.end_at);
        mRewards = MasterRows.Each<GuildAttendRewardDetail, JSON_GuildAttendRewardDetail>(
            json.rewards, (reward, row) => reward.Deserialize(row));
        return true;
    }

    public static void Deserialize(ref GuildAttendParam[]? ref_params, JSON_GuildAttendParam[]? json) =>
        MasterRows.ToArray(ref ref_params, json, (param, row) => param.Deserialize(row));
}
