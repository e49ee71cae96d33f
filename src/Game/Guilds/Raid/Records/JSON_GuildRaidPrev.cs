namespace VIDA;

[Wire]
public partial class JSON_GuildRaidPrev
{
    public int round;
    public int boss_id;
}
