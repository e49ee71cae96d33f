namespace VIDA;

[Wire]
public partial class JSON_GuildRaidRewardParam : JSON_GuildRaidMasterParam
{
    public string id;
    public JSON_GuildRaidReward[] rewards;
}
