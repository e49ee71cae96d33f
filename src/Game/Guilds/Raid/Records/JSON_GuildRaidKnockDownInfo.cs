namespace VIDA;

[Wire]
public partial class JSON_GuildRaidKnockDownInfo
{
    public int guildraid_boss_id;
    public int boss_id;
    public int area_id;
    public int area_no;
}
