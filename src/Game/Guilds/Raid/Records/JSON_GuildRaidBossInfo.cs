namespace VIDA;

[Wire]
public partial class JSON_GuildRaidBossInfo
{
    public int boss_id;
    public int current_hp;
}
