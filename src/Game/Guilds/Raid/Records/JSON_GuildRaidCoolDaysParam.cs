namespace VIDA;

[Wire]
public partial class JSON_GuildRaidCoolDaysParam : JSON_GuildRaidMasterParam
{
    public int period_id;
    public string[] schedule;
}
