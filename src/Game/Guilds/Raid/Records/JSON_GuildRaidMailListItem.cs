namespace VIDA;

[Wire]
public partial class JSON_GuildRaidMailListItem
{
    public int mid;
    public int round;
    public string msg;
    public int boss_id;
    public string reward_id;
    public int reward_type;
}
