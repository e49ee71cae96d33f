namespace VIDA;

[Wire]
public partial class JSON_GuildRaidData
{
    public JSON_GuildRaidPrev prev;
    public JSON_GuildRaidCurrent current;
    public JSON_GuildRaidBattlePoint bp;
    public JSON_GuildRaidBossInfo bossinfo;
    public int can_open_area_id;
    public int refresh_wait_sec;
}
