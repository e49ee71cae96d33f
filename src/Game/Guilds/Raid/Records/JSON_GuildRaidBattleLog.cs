namespace VIDA;

[Wire]
public partial class JSON_GuildRaidBattleLog
{
    public string message;
    public int report_id;
    public int posted_at;
}
