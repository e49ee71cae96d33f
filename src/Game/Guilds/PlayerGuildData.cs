/*
 * Keeps the player's guild membership as the server last told it. Deserialize replaces the fields
 * together, and the joined and role checks are worked out from them on each read.
 */
namespace VIDA;

/// <summary>The player's place in a guild.</summary>
public partial class PlayerGuildData
{
    private int mGid;
    private string mName;
    private GuildMemberData.eRole mRoleId;
    private long mAppliedAt;
    private long mJoinedAt;
    private long mLeavedAt;

    public int Gid => mGid;
    public string Name => mName;
    public GuildMemberData.eRole RoleId => mRoleId;
    public long AppliedAt => mAppliedAt;
    public long JoinedAt => mJoinedAt;
    public long LeavedAt => mLeavedAt;

    /// <summary>Who only asked to join is not in yet.</summary>
    public bool IsJoined => mJoinedAt > 0;
    public bool IsGuildMaster => mRoleId == GuildMemberData.eRole.MASTAER;
    public bool IsSubGuildMaster => mRoleId == GuildMemberData.eRole.SUB_MASTAER;
    public bool IsLeading => IsGuildMaster || IsSubGuildMaster;

    /// <summary>
    /// The role number is cast without a range check; one that matches neither master role leaves
    /// IsLeading false.
    /// </summary>
    public void Deserialize(JSON_PlayerGuild json)
    {
        mGid = json.gid;
        mName = json.guild_name;
        mRoleId = (GuildMemberData.eRole)json.role_id;
        mAppliedAt = json.applied_at;
        mJoinedAt = json.joined_at;
        mLeavedAt = json.leaved_at;
    }
}
