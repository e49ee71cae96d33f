/*
 * Carries the short view of a guild, with its creation time as a number.
 */
namespace VIDA;

[Wire]
public partial class JSON_ViewGuild
{
    public int id;
    [Words(OrTyped = true)] public string name;
    public string award_id;
    public int level;
    public int count;
    public int max_count;
    public string guild_master;
    public long created_at;
}
