/*
 * Carries a guild as the server describes it; GuildCommand turns each one in a list into GuildData
 * before showing it.
 */
namespace VIDA;

public partial class JSON_Guild
{
    public long id;
    public string created_uid;
    [Words(OrTyped = true)] public string name; // the neighbours have founded some
    public string award_id;
    [Words(OrTyped = true)] public string board;
    public int count;
    public int max_count;
    public int submaster_count;
    public JSON_GuildEntryCondition guild_subscription_condition;
    /// <summary>
    /// This list and the two below it may be null, so a reader has to allow for that.
    /// </summary>
    public JSON_GuildMember[]? guild_member;
    public string[]? have_awards;
    public JSON_GuildFacilityData[]? facilities;
    public long created_at;
    public int gvg_join_status;
    public int gvg_rate;
    public int board_unread;
}

/// <summary>
/// Comes nested in a guild as guild_subscription_condition; the comment may be null.
/// </summary>
public class JSON_GuildEntryCondition
{
    public int lower_level;
    public int is_auto_approval;
    [Words(OrTyped = true)] public string? recruit_comment;
    public int policy;
}
