namespace VIDA;

[Wire]
public partial class JSON_GuildRaidCurrent
{
    public int period_id;
    public int round;
    public int is_finish;
}
