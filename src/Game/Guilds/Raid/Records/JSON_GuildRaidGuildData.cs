namespace VIDA;

[Wire]
public partial class JSON_GuildRaidGuildData
{
    public int gid;
    [Words(OrTyped = true)] public string name;
    public string guild_master;
    public string award_id;
    public int level;
    public int member_count;
    public int max_count;
}
