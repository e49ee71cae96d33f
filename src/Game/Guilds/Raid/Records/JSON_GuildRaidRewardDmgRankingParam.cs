namespace VIDA;

[Wire]
public partial class JSON_GuildRaidRewardDmgRankingParam : JSON_GuildRaidMasterParam
{
    public string id;
    public JSON_GuildRaidRewardDmgRankingRankParam[] ranking;
}
