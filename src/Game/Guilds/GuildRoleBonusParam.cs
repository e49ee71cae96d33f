/*
 * Describes the bonus for one guild role over a period, with a list of levels and their reward
 * ids. The static Deserialize fills an array through MasterRows, and GuildRoleBonusRewardInfo
 * picks a bonus by role and server time.
 */
namespace VIDA;

/// <summary>Rewards for those who lead a guild.</summary>
public partial class GuildRoleBonusParam
{
    private int mID;
    private GuildMemberData.eRole mRoleID;
    private long mStartAt;
    private long mEndAt;
    private GuildRoleBonusDetail[] mRewards;

    public int ID => mID;
    public GuildMemberData.eRole RoleID => mRoleID;
    public long StartAt => mStartAt;
    public long EndAt => mEndAt; // exclusive
    public GuildRoleBonusDetail[] Rewards => mRewards;

    /// <summary>Without rewards the period never comes, and doesn't hide another.</summary>
    public bool Deserialize(JSON_GuildRoleBonus? json)
    {
        // Null rewards are refused before any field is set. An empty array passes and makes a
        // bonus that can be picked but lists no tiers.
        if (json?.rewards == null) return false;
        mID = json.id;
        // Cast without a check, so the row's numbers must follow eRole.
        mRoleID = (GuildMemberData.eRole)json.role;
        mStartAt = MasterDate.ToUnixSec(json.start_at);
        mEndAt = MasterDate.ToUnixSec(json.end_at);
        mRewards = MasterRows.Each<GuildRoleBonusDetail, JSON_GuildRoleBonusDetail>(
            json.rewards, (reward, row) => reward.Deserialize(row));
        return true;
    }

    public static void Deserialize(ref GuildRoleBonusParam[]? ref_params, JSON_GuildRoleBonus[]? json) =>
        MasterRows.ToArray(ref ref_params, json, (param, row) => param.Deserialize(row));
}
