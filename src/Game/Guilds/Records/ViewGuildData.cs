/*
 * Holds the short view of a guild, like JSON_ViewGuild but with the creation time as a date.
 */
namespace VIDA;

[Wire]
public partial class ViewGuildData
{
    public int id;
    public string name;
    public string award_id;
    public int level;
    public int count;
    public int max_count;
    public string guild_master;
    public DateTime create_at;
}
