namespace VIDA;

[Wire]
public partial class JSON_GuildRaidRewardDmgRatioParam : JSON_GuildRaidMasterParam
{
    public string id;
    public JSON_GuildRaidRewardDmgRatio[] rewards;
}
