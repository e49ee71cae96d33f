namespace VIDA;

[Wire]
public partial class JSON_GuildRaidRewardRoundParam : JSON_GuildRaidMasterParam
{
    public string id;
    public JSON_GuildRaidRewardRound[] rewards;
}
